/*
 * Lets callers reach the settings button of the bar.
 */
namespace Varrow.Game;

public sealed partial class UIControlHUD
{
    public ExtButton BtnSetting => mBtnSettingPanel;
}
