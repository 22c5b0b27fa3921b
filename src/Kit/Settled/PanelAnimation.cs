namespace Varrow.Ui;

/// <summary>What animated popups write into the "trigger" of their animator.</summary>
public static class PanelAnimation
{
    public const int APPEAR = 1, HIDE = 2;
}
