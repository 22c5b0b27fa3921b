using System.Numerics;

namespace Varrow.Game;

/// <summary>Those who fight, on a meadow below their rows. The more there are, the less room is left for it.</summary>
public sealed class PartyPicture : Component
{
    private const int Most = 4;

    /// <summary>Of a king at his natural size, with air above his crown.</summary>
    private const float FigureHeight = 350, Pitch = 270, Ground = 34;

    private readonly SkeletonGraphic[] figures = new SkeletonGraphic[Most];
    private RectArea frame = null!;

    public static PartyPicture Create(SceneObject parent, Spot spot)
    {
        var root = Kit.Area(parent, spot, "Party");
        var inside = Kit.Picture(root.Object, spot.Inside, IDs.RARITY_RARE, hasMeadow: true).Object;
        return root.Object.Add<PartyPicture>(party =>
        {
            party.frame = inside.Parent!.Parent!.Rect!;
            for (var i = 0; i < Most; i++) party.figures[i] = Kit.Area(inside, new Spot(0, 0, 0, 0), "Fighter").Object.Add<SkeletonGraphic>();
        });
    }

    /// <param name="party">The king first.</param>
    /// <param name="height">What is left for the picture; it keeps its lower edge.</param>
    public void Show(IReadOnlyList<IHeroData> party, float height)
    {
        Object.SetActive(party.Count is > 0 and <= Most);
        if (!Object.IsActive) return;
        frame.Size = frame.Size with { Y = height };
        frame.SetY((height - Object.Rect!.Height) / 2);
        var scale = height / FigureHeight;
        for (var i = 0; i < Most; i++)
        {
            figures[i].SetActive(i < party.Count);
            if (i < party.Count) Show(figures[i], party[i], new Vector2((i - (party.Count - 1) / 2f) * Pitch, Ground * scale - height / 2), scale);
        }
    }

    private static void Show(SkeletonGraphic figure, IHeroData who, Vector2 feet, float scale)
    {
        var art = GeneralSetting.instance;
        var data = who is HeroData ? art.GetHeroAnimationAsset(who.getId()) : art.GetLeaderAnimationAsset(who.getId());
        if (figure.Data != data)
        {
            figure.Data = data;
            figure.Tracks.Set(0, "idle1", true);
        }
        if (who.GetEquipedSkin()?.baseData.skinId is { } skin) figure.SetSkin(skin);
        figure.Object.Rect!.AnchoredPosition = feet;
        figure.Object.LocalScale = new Vector2(scale);
    }
}
