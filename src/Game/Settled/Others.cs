/*
 * Short public members of panels, widgets and helpers. Some read out a field, some pass a call on,
 * and the pair for the processing popup does nothing. Those that use mTabs, mStatLines or a view
 * need the panel to have filled these first. Pause works on the clock of the current world, and
 * the UICamera method converts a place through Move.
 */
using System.Numerics;

namespace Varrow.Game;

// Classes of which only a member or two have no caller.

public sealed partial class ArtifactPanel
{
    /// <summary>
    /// The enum's number is the index, so mTabs must keep the order of ArtifactTab.
    /// </summary>
    public void SwitchTab(ArtifactTab tab) => mTabs[(int)tab].Tab.IsOn = true;
}

public sealed partial class BuildingPanel
{
    public CastleView GetCastleView => mCastleView;
}

public sealed partial class ChallengePanel
{
    public ChallengeType GetCurrentTab() => mCurrentTab;
}

public sealed partial class ChestAnimationUI
{
    public void Close() => chestAnimation.Tracks.Set(0, IDLE_CLOSE, true);
}

public sealed partial class CurrencyShow
{
    public RectArea GetValueRect() => mTxtValuePro.Rect;
}

public sealed partial class HeroSlotItem
{
    public IHeroData? getData() => mHeroData;
}

public sealed partial class LeaderPanelStat
{
    public int TotalLines => mStatLines.Count;
}

public sealed partial class MainPanel
{
    public void ShowBlackSmithBreakPanel() => ShowBlackSmithPanel();
}

public sealed partial class MessagesPopup
{
    /// <summary>Shown where something cannot be bought.</summary>
    public static Message CreateComingSoonMessage() => CreateNotice(Localization.Get(Localization.COMING_SOON_INFO));
}

public sealed partial class RewardDisplay
{
    public Image imgBox => tile.Frame;
}

public sealed partial class ShopPanel
{
    /// <summary>
    /// The prefix Game. makes the name mean the class, since the property is called the same.
    /// </summary>
    public ChestInfoPopup? ChestInfoPopup => GetCachedPanel(Game.ChestInfoPopup.Template);
}

public sealed partial class SystemPanel
{
    /// <summary>Purchases need no waiting here.</summary>
    public void ShowProcessingPopup() { }

    /// <summary>
    /// Empty like its counterpart, so callers can use the two as a pair.
    /// </summary>
    public void HideProcessingPopup() { }
}

public sealed partial class TavernHeroStat
{
    public int TotalLines => mStatLines.Count;
}

public sealed partial class TavernPanel
{
    /// <summary>
    /// The first tab that is on counts: the third gives (HeroTab)2. With none on, FindIndex returns
    /// -1 and the result is (HeroTab)(-1).
    /// </summary>
    public HeroTab CurrentTab => (HeroTab)Array.FindIndex(mTabs, tab => tab.Tab.IsOn);
}

public partial class TutorialController
{
    /// <summary>Stops the game's whole time.</summary>
    public static void Pause(bool pPaused) => World.Current.Clock.TimeScale = pPaused ? 0 : 1;
}

public static partial class UICamera
{
    /// <summary>The place in the interface that lies over a place on the battlefield now.</summary>
    public static Vector3 GetCorrespondedPositionInUICamera(Vector3 pWorldPosition) =>
        Move(pWorldPosition.AsVector2(), DrawOrder.WorldView, DrawOrder.InterfaceView);
}

public sealed partial class UIControlHUD
{
    public ExtButton BtnSetting => mBtnSettingPanel;
}

public sealed partial class WorkingSlots
{
    /// <summary>
    /// Hands out the field itself, not a copy, so later changes to it show through.
    /// </summary>
    public IReadOnlyList<CraftBreakSlot> Slots => slots;
}
