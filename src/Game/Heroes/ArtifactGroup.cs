/*
 * Answers each question about artifact bonuses with zero or BuffData.ZERO, so callers get a value
 * and not null.
 */
namespace Varrow.Game;

/// <summary>Holds no artifact yet.</summary>
public sealed class ArtifactGroup(int id) : DataGroup(id)
{
    public float GetAttributeValue(int pId) => 0;
    public BuffData getHeroArtifactBonus() => BuffData.ZERO;
    public BuffData getKingArtifactBonus() => BuffData.ZERO;
    public BuffData getNormalEnemyArtifactBonus() => BuffData.ZERO;
    public BuffData getEnemyBossArtifactBonus() => BuffData.ZERO;
}
