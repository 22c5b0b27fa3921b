using System.Numerics;

namespace Varrow.Game;

// The hole over what the player shall press. It closes while something else needs an answer first.
public sealed partial class TutorialsManager
{
    /// <summary>A panel may be on its way in between.</summary>
    private const double CoveredSeconds = 0.5;

    /// <summary>How long a lesson waits for what cannot be pressed, or for what it does not even point at.</summary>
    private const double LostSeconds = 4, IdleSeconds = 20;

    private (RectArea Target, Alignment Pointer, bool IsRound, RectArea? Window)? focus;

    /// <summary>When the player could go on the last time.</summary>
    private double usableAt;

    private bool hasMadeWay;

    /// <summary>A lesson has come to a step that is the player's.</summary>
    public void BeginToWait() => usableAt = quietSince = World.Clock.UnscaledTime;

    /// <summary>Asked in each frame in which a lesson waits for the player.</summary>
    /// <returns>False when it would wait for ever.</returns>
    public bool CanGoOn()
    {
        var (isAsked, isUsable, now) = (IsSomethingElseAsked(), IsUsable(), World.Clock.UnscaledTime);
        if (isAsked || isUsable || Main.HintWidget is { IsRunning: true, Stays: false }) usableAt = now;
        if (isUsable && !isAsked)
        {
            if (!Cover.IsFocusing) OpenHole();
            if (!CountPress()) RepeatWords(focus!.Value.Target);
        }
        else if (isAsked || now - usableAt > CoveredSeconds)
        {
            CloseHole();
            if (isUsable && hurried != null) CountPress();      // before a boss, too
        }
        return now - usableAt < (focus == null ? IdleSeconds : LostSeconds);
    }

    private void OpenHole()
    {
        if (Cover.IsChangingScene || focus is not { } it || !it.Target.Object.Exists()) return;
        Cover.SetOverlayAlpha(it.Window == null ? CoverAlpha : 0);      // around a window it is dark already
        Cover.FocusToTarget(it.Target, it.Pointer, it.IsRound, it.Window);
    }

    private static void CloseHole()
    {
        TakeBackWords();
        if (Cover.IsFocusing) Cover.StopFX();
    }

    /// <summary>A message over all else, a question, a boss, news of the fight, or a popup that a lesson has let the player open.</summary>
    private bool IsSomethingElseAsked()
    {
        if (Main.IsAsking || MakesWayForBoss()) return true;
        if (!Main.IsActive) return BattleNews.IsTelling;
        if (Main.GetHighestPanel() is not { } top || mCurrentLockedPanels.Contains(top)) return false;
        return top.IsLock || focus == null && top is not BuildingPanel;
    }

    /// <summary>
    /// The hand goes when a boss comes, and is back with the next wave. It neither comes nor goes while a screen is open: the player may have opened that
    /// against the boss. A lesson that stops the fight keeps its hand, also when the fight goes on without the player.
    /// </summary>
    private bool MakesWayForBoss()
    {
        if (!Main.InBattle || standstill != null) hasMadeWay = false;
        else if (!Main.IsActive) hasMadeWay = GameManager.instance?.isFightingBoss() == true;
        return hasMadeWay;
    }

    /// <summary>A click on the middle of the target would reach it.</summary>
    private bool IsUsable() => focus?.Target is { } target && target.Object.Exists() && target.Object.IsActiveInScene && IsHit(target, PixelOf(target));

    private Vector2 PixelOf(RectArea target) => Vector2.Transform(target.WorldCenter, World.Cameras.ToScreen(DrawOrder.InterfaceView));

    private bool IsHit(RectArea target, Vector2 pixel) =>
        PointerEvents.Of(World).HitAt(pixel)?.GetAbove<Control>() is { IsUsable: true } control && control == target.Object.GetAbove<Control>();
}
