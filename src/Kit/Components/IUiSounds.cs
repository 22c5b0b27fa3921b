namespace Varrow.Ui;

/// <summary>How buttons and panels are heard. They are silent where nobody answers to it.</summary>
public interface IUiSounds
{
    void Click();
    void PanelOpened();
    void PanelClosed();
}
