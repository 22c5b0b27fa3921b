using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The king's companion, who circles him. It neither fights nor can it be hit.</summary>
public sealed class PetController : Component, IUpdate
{
    public int Priority => BattleOrder.Pet;

    public Skeleton? skeletonAnimation { get; set; }
    public GameCharacterRenderController? renderController { get; set; }
    public MovementController movementController { get; set; } = null!;

    /// <summary>None while the pet is in its pool.</summary>
    public GameCharacterController? king { get; set; }
    public Pool<PetController>? pool { get; set; }
    public int petId { get; set; }

    public void startGame() => throw new NotImplementedException();
    public void setWin() => throw new NotImplementedException();
    public void free() => throw new NotImplementedException();
    public void Update(float delta) { }
}
