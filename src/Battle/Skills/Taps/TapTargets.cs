namespace Varrow.Battle;

/// <summary>Whom the strikes in flight will hit, the oldest first. A unit that has gone back to its pool meanwhile is no target any more.</summary>
public sealed class TapTargets
{
    private readonly Queue<(GameCharacterController Unit, int Life)> queue = [];

    public void add(GameCharacterController pUnit) => queue.Enqueue((pUnit, pUnit.Object.Life));

    /// <summary>Null when there is none.</summary>
    public GameCharacterController? popTarget() =>
        queue.TryDequeue(out var next) && next.Unit.Object.Life == next.Life ? next.Unit : null;
}
