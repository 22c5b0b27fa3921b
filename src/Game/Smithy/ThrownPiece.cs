using System.Numerics;

namespace Varrow.Game;

/// <summary>A picture that flies in an arc from one widget to another, and is gone when it has landed.</summary>
internal static class ThrownPiece
{
    public const float Seconds = 0.2f;

    private const float Side = 112, Rise = 90;

    /// <param name="screen">It flies over all that lies on it.</param>
    public static void Throw(SceneObject screen, Sprite? picture, SceneObject from, SceneObject to, Action landed, float seconds = Seconds, float delay = 0)
    {
        var piece = Kit.Icon(screen, new Spot(0, 0, Side, Side), null);
        piece.SetIcon(picture);
        var (start, end) = (Place(from), Place(to));
        Fly(0);
        screen.World.Tweens.Value(0, 1, seconds, Fly, piece.Object).After(delay).With(Easing.InOutQuad).Unscaled().OnComplete(() =>
        {
            piece.Object.Destroy();
            landed();
        });

        Vector2 Place(SceneObject widget) => screen.ToLocal(widget.Rect!.WorldCenter);

        void Fly(float way)
        {
            var at = Vector2.Lerp(start, end, way) + new Vector2(0, Rise * MathF.Sin(way * MathF.PI));
            piece.Object.LocalPosition = new Vector3(at, 0);
        }
    }
}
