using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>What lies on the field to be picked up. Everything is given at once yet.</summary>
public class GiftManager : Component
{
    public static GiftManager instance => World.Current.FindSingleton<GiftManager>() ?? World.Current.Create(nameof(GiftManager)).Add<GiftManager>();

    public void ThrowUp(RewardInfo pReward, Vector3 pSpawnPosition, int pNumberOfDropout) => LogicGeneral.CollectReward(pReward);

    /// <summary>Collects what lies on the field.</summary>
    public void Prestige() { }

    protected override void OnCreate() => World.SetSingleton(this);
    protected override void OnDestroy() => World.SetSingleton<GiftManager>(null);
}
