/*
 * Shows one door with its animation, a help button and, below, either the button to enter or a
 * line that says why not. Create builds the door for a fixed mode and ties its buttons to the gate
 * panel. ShowData asks the battle group whether the mode is unlocked and picks the animation and
 * the message from that, so a refresh is enough after an unlock.
 */
namespace Varrow.Game;

/// <summary>The door to a kind of battle: open, barred, or behind a curtain.</summary>
public sealed class BattleModeShow : DataView
{
    private const string Open = "gate1Avaiable", Barred = "gate1Lock", Curtain = "comingGate";

    /// <summary>So that not everybody looks out at the same moment.</summary>
    private const float SecondsApart = 1.25f;

    private SkeletonGraphic mGateAnim = null!;
    private Label mTxtMessage = null!;
    private int mMode;

    public ExtButton BtnEnter { get; private set; } = null!;

    private bool IsUnlocked => GameData.getInstance().arenaGroup.IsModeUnlocked(mMode);

    public static BattleModeShow Create(SceneObject parent, Spot spot, int mode, BattleGatePanel gate) =>
        Kit.Field(parent, spot).Object.Add<BattleModeShow>(show => show.Build(spot.Inside, mode, gate));

    protected override void ShowData()
    {
        BtnEnter.SetActive(IsUnlocked);
        mTxtMessage.SetActive(!IsUnlocked);
        mTxtMessage.Text = WhatIsMissing();
        // The mode comes before the lock: each mode but the dungeon has the curtain, and for the
        // dungeon the lock chooses between open and barred.
        mGateAnim.PlayFromStart(mMode != IDs.MODE_DUNGEON ? Curtain : IsUnlocked ? Open : Barred, true);
        // Moves the loop that was just started: mode 1 begins at 0 seconds, mode 2 at 1.25, mode 3
        // at 2.5. It must follow the start, which creates the track.
        mGateAnim.Tracks.Current()!.Time = SecondsApart * (mMode - 1);
    }

    private string WhatIsMissing()
    {
        // The modes behind a curtain have no condition to name, so the lock feature is looked up
        // for the dungeon alone.
        if (mMode != IDs.MODE_DUNGEON) return Localization.Get(Localization.COMING_SOON).ToUpperInvariant();
        return Captions.OpensAt(GameData.getInstance().challengeGroup.GetLockFeature(IDs.FEATURE_DUNGEON_MODE));
    }

    private void Build(Spot area, int mode, BattleGatePanel gate)
    {
        mMode = mode;
        var places = new Column(area.Inset(20, 20), 8);
        var picture = places.Next(620);
        // Wall and skin are both chosen by the number of the mode: mode 2 needs the picture
        // gate_wall_2 and a skin named 2.
        var wall = Kit.Scenery(Object, picture, "gate_wall_" + NumberText.Of(mode));
        // Stands on the lower edge of the wall, half of the picture's height under its middle.
        mGateAnim = Kit.Figure(wall, 0, -picture.Height / 2, "gate", animation: "");
        mGateAnim.InitialSkin = NumberText.Of(mode);
        Kit.InfoButton(Object, picture.X + picture.Width / 2 - 40, picture.Y + picture.Height / 2 - 40).Clicked += () => gate.ShowModeInfo(mode);

        // Button and message share this place. ShowData shows one and hides the other.
        var below = places.Rest with { Height = 118 };
        BtnEnter = Kit.Button(Object, below with { Width = 440 }).Says(Localization.ID.DUNGEON);
        BtnEnter.Clicked += () => gate.ShowModePanel(mode);
        mTxtMessage = Kit.Words(Object, below, "", 36, Align.Center);
        mTxtMessage.Tint = KitColors.Secondary;
    }
}
