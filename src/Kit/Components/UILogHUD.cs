namespace Varrow.Ui;

/// <summary>Shows the frame rate while developers ask for it.</summary>
public sealed class UILogHUD : Component, IUpdate
{
    public DisplayFPS displayFPS = null!;

    public void Update(float delta) => displayFPS.SetActive(DevSetting.ShowFPS);

    protected override void OnStart() => Update(0);
}
