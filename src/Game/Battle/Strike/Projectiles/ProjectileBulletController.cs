using Varrow.Engine;

namespace Varrow.Game;

/// <summary>A bullet that flies in an arc and strikes what stands on the ground line it was aimed at.</summary>
public class ProjectileBulletController : Component, IPoolItem, IUpdate
{
    public int Priority => BattleOrder.Bullets;

    /// <summary>Around the bullet's place while it points right.</summary>
    public Bounds collisionRect { get; set; }

    /// <summary>Shown where it hits a unit, and where it hits the ground; none when null.</summary>
    public Template? hitFx { get; set; }
    public Template? hitGroundFx { get; set; }

    public static Pool<ProjectileBulletController> createPool(Template pPrefab, SceneObject? pParent) => throw new NotImplementedException();

    public virtual void onItemObtain() => throw new NotImplementedException();
    public virtual void onItemFree() => throw new NotImplementedException();

    public ProjectileBulletController setPool(Pool<ProjectileBulletController> pPool) => throw new NotImplementedException();

    /// <summary>The bullet strikes the ground only.</summary>
    public ProjectileBulletController setIgnoreLiveTarget(bool pIgnore) => throw new NotImplementedException();
    public ProjectileBulletController setMaxTargetHit(int pMax) => throw new NotImplementedException();
    public GameCharacterController? getIntendTarget() => throw new NotImplementedException();
    public GameCharacterController getOwner() => throw new NotImplementedException();
    public int getTotalTargetHit() => throw new NotImplementedException();

    public void release(GameCharacterController pOwer, RangeBulletInfo pBulletInfo, GameCharacterController? pIntendTarget, RangeBulletAction pAcion) => throw new NotImplementedException();
    public void Update(float delta) { }
    public void setSortingOrder(int pValue) => throw new NotImplementedException();
    public bool showHitFx(GameCharacterController? pTarget, bool pGround) => throw new NotImplementedException();
    public bool checkCollisionWithTarget(GameCharacterController pTarget) => throw new NotImplementedException();
    public bool checkCollisionWithTarget(List<GameCharacterController> pTargets, out GameCharacterController? pHitTarget) => throw new NotImplementedException();
    public bool isHitGround() => throw new NotImplementedException();
    public void freeBullet() => throw new NotImplementedException();
    public void resetBullet() => throw new NotImplementedException();
}
