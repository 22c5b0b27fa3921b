using System.Collections;

namespace Varrow.Foundation;

public static partial class CoroutineUtil
{
    public static void StopCoroutine(Routine? pRoutine) => pRoutine?.Stop();

    /// <param name="pRoutine">The steps with which it was started.</param>
    public static void StopCoroutine(IEnumerator pRoutine) => World.Current.Routines.Stop(pRoutine);

    /// <summary>For another routine to wait on. It runs on while the game's time stands.</summary>
    public static IEnumerator WaitForRealSeconds(float time)
    {
        if (time > 0) yield return Wait.RealSeconds(time);
    }

    public static void WaitUntilSecond(int pId, Action pAction, float pDelayStart, bool pIgnoreTimeScale) =>
        KeyedRoutines.Current.Start(pId, WaitThen(pAction, pDelayStart, pIgnoreTimeScale));

    /// <summary>Acts inside the call when the condition already holds.</summary>
    public static void WaitUntilCondition(int pId, Action pAction, Func<bool> pTriggerCondition)
    {
        CheckListCoroutine(pId);
        if (pTriggerCondition()) pAction();
        else KeyedRoutines.Current.Start(pId, Then(Wait.Until(pTriggerCondition), pAction));
    }

    /// <summary>Acts at once and then after every interval.</summary>
    public static void Update(int pId, Action pAction, float pTime) => KeyedRoutines.Current.Start(pId, Repeat(pAction, pTime));

    /// <summary>Ends the routine that was last started under the id.</summary>
    public static void CheckListCoroutine(int pId) => KeyedRoutines.Current.End(pId);

    internal static IEnumerator WaitThen(Action action, float seconds, bool inRealTime) =>
        Then(inRealTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds), action);

    private static IEnumerator Then(Wait wait, Action action)
    {
        yield return wait;
        action();
    }

    private static IEnumerator Repeat(Action action, float interval)
    {
        while (true)
        {
            action();
            yield return Wait.Seconds(interval);
        }
    }
}
