namespace Varrow.AutoPlay;

/// <summary>What a player does between two journeys: makes artifacts of his drops, and sets out anew in better boots.</summary>
public sealed class HomeVisit(Playthrough game)
{
    private static MainPanel Main => MainPanel.instance!;

    private ArtifactGroup Artifacts => game.Data.artifactGroup;
    private PowerUpData? Boots => game.Mode.getPowerUpById(IDs.POWER_UPS_SPEED);

    /// <summary>At home he sees to everything and leaves at once.</summary>
    public void Leave()
    {
        if (!Main.InHome || TransitionFXController.Instance!.Transiting) return;
        FillSlots();
        UIControlHUD.instance!.BtnBattle.Click();
    }

    /// <summary>False while he still has a way to go; then he wears boots as long as there are any. Each way home brings two pairs.</summary>
    public bool Go(int fromStage)
    {
        foreach (var achievement in game.Data.challengeGroup.GetAchievements())
            if (achievement.CanClaim()) achievement.Claim(-1);
        if (game.Mode.CurrentStageData.CurrentStage < fromStage)
        {
            if (Boots is { stockNumber: > 0 } boots && !boots.IsRunning()) boots.Claim();
            return false;
        }
        if (Main.GoHomePanel is { IsShowing: true } panel) panel.btnGoHome.Click();
        else Main.showGoHomePanel();
        return true;
    }

    /// <summary>New artifacts first. What is left over makes the first one better: another could lose what it is needed for.</summary>
    private void FillSlots()
    {
        while ((Artifacts.GetFirstLockedSlot(false) ?? Artifacts.BuySlot(false)) is { } slot && slot.CanRoll()) slot.ApplyRollResult(slot.Roll());
        var first = Artifacts.GetNormalArtifacts(false)[0];
        while (first.IsUnlock() && first.Roll() is { } better) first.ApplyRollResult(better);
    }
}
