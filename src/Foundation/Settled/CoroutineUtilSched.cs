using System.Collections;

namespace Varrow.Foundation;

/// <summary>
/// The same as <see cref="CoroutineUtil"/> for those who want to stop what they start: every call answers the routine. Its
/// ids are its own.
/// </summary>
public static class CoroutineUtilSched
{
    private static KeyedRoutines Keyed => World.Current.Singleton(static () => new OwnRoutines());

    public static Routine StartCoroutine(IEnumerator pRoutine) => CoroutineUtil.StartCoroutine(pRoutine);
    public static void StopCoroutine(Routine? pRoutine) => CoroutineUtil.StopCoroutine(pRoutine);
    public static IEnumerator IEWaitForRealSeconds(float time) => CoroutineUtil.WaitForRealSeconds(time);

    public static Routine WaitUntil(int pId, Action pAction, float pTime, bool pIgnoreTimeScale) =>
        Keyed.Start(pId, CoroutineUtil.WaitThen(pAction, pTime, pIgnoreTimeScale));

    public static Routine WaitUntil(Action pOnFinished, float pTime, bool pIgnoreTimeScale) =>
        StartCoroutine(CoroutineUtil.WaitThen(pOnFinished, pTime, pIgnoreTimeScale));

    /// <param name="pOnUpdated">Called in each frame, the last one included.</param>
    public static Routine WaitUntil(Action pOnFinish, Action? pOnUpdated, float pTime) => StartCoroutine(CountFrames(pOnFinish, pOnUpdated, pTime));

    /// <summary>Acts as soon as the condition holds.</summary>
    public static Routine WaitUntil(Action pAction, Func<bool> pBreakCondition) => StartCoroutine(Watch(pAction, pBreakCondition));

    /// <summary>Acts at once and then after every interval.</summary>
    /// <param name="pCancelWith">It ends when this object is gone or switched off.</param>
    /// <param name="pTime">0 for every frame.</param>
    public static Routine Update(SceneObject? pCancelWith, Action pUpdateAction, float pTime) => StartCoroutine(Repeat(pCancelWith, pUpdateAction, pTime));

    /// <summary>Cycles until the condition holds, which is asked at the start of each.</summary>
    /// <param name="pTime">Length of a cycle; 0 for one frame.</param>
    public static Routine Update(Action? pFirstUpdate, Func<bool> pBreakCondition, Action? pOnBreak, Action? pLateUpdate, float pTime) =>
        StartCoroutine(Cycle(pFirstUpdate, pBreakCondition, pOnBreak, pLateUpdate, pTime));

    /// <summary>Ends the routine that was last started under the id.</summary>
    public static void CheckListCoroutine(int pId) => Keyed.End(pId);

    private static IEnumerator CountFrames(Action finish, Action? update, float seconds)
    {
        for (var passed = 0f; ;)
        {
            update?.Invoke();
            passed += World.Current.Clock.Delta;
            if (passed > seconds) break;
            yield return null;
        }
        finish();
    }

    private static IEnumerator Watch(Action action, Func<bool> condition)
    {
        while (!condition()) yield return null;
        action();
    }

    private static IEnumerator Repeat(SceneObject? owner, Action action, float interval)
    {
        while (owner == null || owner.Exists() && owner.IsActiveInScene)
        {
            action();
            yield return Wait.Seconds(interval);
        }
    }

    private static IEnumerator Cycle(Action? first, Func<bool> ends, Action? atEnd, Action? last, float length)
    {
        while (!ends())
        {
            first?.Invoke();
            yield return Wait.Seconds(length);
            last?.Invoke();
        }
        atEnd?.Invoke();
    }

    private sealed class OwnRoutines : KeyedRoutines;
}
