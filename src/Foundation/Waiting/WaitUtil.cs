namespace Varrow.Foundation;

/// <summary>Calls something later: after some seconds, or as soon as a condition holds.</summary>
public static partial class WaitUtil
{
    public static void Start(float pTime, Action<float> pDoSomething) => World.Current.Delayed.After(pTime, pDoSomething);
    public static void Start(Action pDoSomething, Func<bool> pTriggerCondition) => World.Current.Delayed.When(pTriggerCondition, pDoSomething);

    /// <summary>A record that already waits under its own id goes on as it is.</summary>
    public static void Start(CountdownEvent pScheduleEvent)
    {
        if (pScheduleEvent.id == 0 || !pScheduleEvent.IsWaiting) pScheduleEvent.Start();
    }

    public static void Start(ConditionEvent pScheduleEvent) =>
        World.Current.Delayed.When(pScheduleEvent.triggerCondition, pScheduleEvent.doSomething, pScheduleEvent.id);

    public sealed class CountdownEvent
    {
        /// <summary>Other than 0, it replaces a countdown of the same id.</summary>
        public int id;

        /// <summary>Told by how many seconds it came late.</summary>
        public required Action<float> doSomething;

        /// <summary>Once true, the countdown ends without its action.</summary>
        public Func<bool>? breakCondition;
        public float waitTime;

        /// <summary>Runs on while the game's time stands.</summary>
        public bool unscaledTime;

        /// <summary>Begins anew at its end.</summary>
        public bool autoRestart;

        private DelayedCall? call;

        /// <summary>Seconds counted so far.</summary>
        public float elapsed => call == null ? 0 : waitTime - call.Remaining;

        /// <summary>Seconds left.</summary>
        public float remain => Math.Max(waitTime - elapsed, 0);
        public bool timeOut => elapsed >= waitTime;

        public void AddElapsedTime(float pSeconds)
        {
            if (call != null) call.Remaining -= pSeconds;
        }

        /// <summary>Counts from 0 again.</summary>
        public void Restart() => AddElapsedTime(-elapsed);

        /// <summary>Takes over everything but <see cref="autoRestart"/>. One that waits already goes on from where the other has come to.</summary>
        public void Set(CountdownEvent pOther)
        {
            id = pOther.id;
            doSomething = pOther.doSomething;
            breakCondition = pOther.breakCondition;
            waitTime = pOther.waitTime;
            unscaledTime = pOther.unscaledTime;
            if (call != null) call.Remaining = waitTime - pOther.elapsed;
        }

        internal bool IsWaiting => call is { IsOver: false };

        internal void Start() =>
            call = World.Current.Delayed.After(waitTime, Finish, id, unscaledTime, breakCondition == null ? null : Break);

        private void Finish(float late)
        {
            doSomething(late);
            if (autoRestart && !IsWaiting) Start();
        }

        private bool Break()
        {
            if (!breakCondition!()) return false;
            if (autoRestart) Start();
            return true;
        }
    }

    public sealed class ConditionEvent
    {
        /// <summary>Other than 0, it replaces a condition wait of the same id.</summary>
        public int id;

        /// <summary>Asked once per frame.</summary>
        public required Func<bool> triggerCondition;
        public required Action doSomething;

        public void Set(ConditionEvent pOther) =>
            (id, triggerCondition, doSomething) = (pOther.id, pOther.triggerCondition, pOther.doSomething);
    }
}
