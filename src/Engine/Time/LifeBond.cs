namespace Varrow.Engine;

/// <summary>Binds something to the present life of an object: it lapses when that life is over.</summary>
internal readonly struct LifeBond(SceneObject? owner)
{
    private readonly int life = owner?.Life ?? 0;

    public SceneObject? Owner => owner;
    public bool HasLapsed => owner != null && (!owner.Exists() || owner.Life != life);
}
