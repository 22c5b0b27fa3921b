namespace Varrow.AutoPlay;

/// <summary>What a player does with the mouse besides fighting: he claims his goals, makes artifacts of his drops, and wears boots on the old road.</summary>
public sealed class Errands(Playthrough game)
{
    private const double SecondsBetweenLooks = 60;

    private readonly Mouse mouse = new(game);
    private double claimedAt = -SecondsBetweenLooks, rolledAt = -SecondsBetweenLooks;

    private static MainPanel Main => MainPanel.instance!;
    private static UIControlHUD Bar => UIControlHUD.instance!;
    private static GameData Data => GameData.getInstance();
    private static List<ArtifactData> Artifacts => Data.artifactGroup.GetNormalArtifacts(false);

    /// <summary>An empty slot, or else his first artifact: the second one skips waves.</summary>
    private static ArtifactData Next => Data.artifactGroup.GetFirstLockedSlot(false) ?? Artifacts[0];

    private bool HasDropsToUse => Now - rolledAt > SecondsBetweenLooks && Data.buildingGroup.magicLabData is { isUpgrading: false } lab && lab.IsUnlocked() && Next.CanRoll();

    private double Now => game.World.Clock.UnscaledTime;

    /// <summary>What he clicks next; null while there is nothing to see to.</summary>
    public Button? Choose()
    {
        if (Main.IsActive) return ChooseOn(Main.GetHighestPanel());
        if (!Bar.displayControls || !game.Battle!.isGameRunning()) return null;
        return FindBoots() ?? ChooseOnBar();
    }

    private Button? ChooseOn(PanelController panel) => panel switch
    {
        { IsTransiting: true } => null,
        BuildingPanel tower => ChooseOnBar() ?? (HasDropsToUse ? FindLab(tower) : null),
        ChallengePanel goals => goals.Object.FindComponentsInChildren<ChallengeInfo>().SelectMany(static row => row.Object.FindComponentsInChildren<ExtButton>())
            .FirstOrDefault(button => button.enabledExt && mouse.CanClick(button)),
        ArtifactPanel lab => FindRoll(lab),
        _ => null,
    };

    /// <summary>Boots are for stages that he knows.</summary>
    private Button? FindBoots()
    {
        if (game.Mode.getPowerUpById(IDs.POWER_UPS_SPEED) is not { stockNumber: > 0 } boots || boots.IsRunning() || game.Mode.currentStage >= game.Mode.highestStage) return null;
        return Main.PowerUpWidget is { IsRunning: true } tray ? tray.Object.FindComponentsInChildren<UsePowerUpButton>().Find(button => button.Data == boots)?.BtnUse : Bar.BtnPowerUp;
    }

    private Button? ChooseOnBar()
    {
        if (!Data.challengeGroup.HasSomethingToClaim() || Now - claimedAt < SecondsBetweenLooks || !mouse.CanClick(Bar.BtnGoals)) return null;
        claimedAt = Now;
        return Bar.BtnGoals;
    }

    /// <summary>He turns the wheel until the tower has come to the lab.</summary>
    private Button FindLab(BuildingPanel tower)
    {
        var way = HeightOf(tower.GetMagicLabView) - HeightOf(tower.CurrentBuilding!);
        game.World.Input.ReportPointer(game.World.Input.ScreenSize / 2);
        if (way != 0) game.World.Input.ReportWheel(Math.Sign(way));
        return tower.BtnMagicLab;

        static float HeightOf(BuildingView floor) => floor.Object.Rect!.AnchoredPosition.Y;
    }

    /// <summary>Gems buy slots first.</summary>
    private Button? FindRoll(ArtifactPanel lab)
    {
        rolledAt = Now;
        var slots = lab.Object.FindComponentsInChildren<ArtifactSlotDisplay>().FindAll(static slot => slot.Object.IsActiveInScene);
        if (slots.Find(static slot => slot is { buyableSlot: true, BtnBuySlot.enabledExt: true }) is { } forSale) return forSale.BtnBuySlot;
        if (!Next.CanRoll() || slots.Find(static slot => slot.data == Next) is not { } slot) return null;
        if (!Next.IsUnlock()) return slot.BtnRoll;
        if (!lab.InfoBoard.IsRunning) return slot.BtnInfo;
        return lab.InfoBoard.BtnReroll.enabledExt ? lab.InfoBoard.BtnReroll : null;
    }
}
