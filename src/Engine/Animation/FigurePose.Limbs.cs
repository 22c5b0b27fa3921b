using System.Numerics;

namespace Varrow.Engine;

// What the animations leave to the figure: feet on the ground, legs that join them to the hips, loose parts.
internal sealed partial class FigurePose
{
    private const float Degrees = 180 / MathF.PI;

    /// <summary>Springs are stepped at least this often.</summary>
    private const float LongestSpringStep = 1 / 50f;

    /// <summary>After this many seconds out of sight a figure is found with all loose parts at rest.</summary>
    private const float LongestSwing = 0.5f;

    private static Matrix3x2 Local(Vector2 pivot, in Offset offset)
    {
        var (sin, cos) = offset.Turn == 0 ? (0, 1) : MathF.SinCos(offset.Turn / Degrees);
        var matrix = new Matrix3x2(offset.ScaleX * cos, offset.ScaleX * sin, -offset.ScaleY * sin, offset.ScaleY * cos, 0, 0);
        matrix.Translation = pivot + new Vector2(offset.X, offset.Y) - Vector2.Transform(pivot, matrix);
        return matrix;
    }

    /// <summary>A turned foot stands on its toes or its heel: how far it must rise for that.</summary>
    private static float Sunk(BoneData foot, float y, float turn)
    {
        const float Sole = 6, Rounding = 8;
        if (turn == 0) return Math.Max(0, y);
        var (sin, cos) = MathF.SinCos(turn / Degrees);
        var low = foot.Max.Y - Sole;
        var lowest = Math.Max((foot.Min.X + Rounding - foot.Pivot.X) * sin, (foot.Max.X - Rounding - foot.Pivot.X) * sin);
        return Math.Max(0, foot.Pivot.Y + y + lowest + (low - foot.Pivot.Y) * cos - low);
    }

    /// <summary>The free end of a loose part hangs on a spring and turns the part.</summary>
    private void Swing(int at, BoneData bone, SwingData swing, float delta, float moved)
    {
        var matrix = matrices[at];
        if (swing.Hang != 0) matrix = Turn((TurnOf(matrices[0]) - TurnOf(matrix)) * swing.Hang, bone.Pivot) * matrix;
        var pivot = Vector2.Transform(bone.Pivot, matrix);
        var goal = Vector2.Transform((bone.Min + bone.Max) / 2, matrix);
        ref var tip = ref tips[at];
        ref var speed = ref tipSpeeds[at];
        if (isNew || delta > LongestSwing)
        {
            delta = 0;
            tip = goal;
            speed = Vector2.Zero;
        }
        else tip.X -= moved;
        var pace = MathF.Tau * swing.Speed;
        var steps = (int)MathF.Ceiling(delta / LongestSpringStep);
        var step = delta / Math.Max(steps, 1);
        for (; steps > 0; steps--)
        {
            speed += (pace * pace * (goal - tip) - 2 * swing.Damping * pace * speed) * step;
            tip += speed * step;
        }
        var angle = MathF.IEEERemainder(Angle(tip - pivot) - Angle(goal - pivot), MathF.Tau);
        var limit = swing.Limit / Degrees;
        matrices[at] = Turn(limit * MathF.Tanh(angle / limit), bone.Pivot) * matrix;
    }

    /// <summary>Stretches and bends a leg so that it joins the hip to the foot.</summary>
    private void Join(LegData leg)
    {
        BoneData upper = data.Bones[leg.Upper], foot = data.Bones[leg.Foot];
        var hip = Vector2.Transform(upper.Pivot, matrices[1]);
        var ankle = Vector2.Transform(foot.Pivot, matrices[leg.Foot]);
        if (leg.Lower < 0)
        {
            matrices[leg.Upper] = Span(foot.Pivot, upper.Pivot, ankle, hip);
            return;
        }
        var middle = data.Bones[leg.Lower].Pivot;
        float thigh = Vector2.Distance(upper.Pivot, middle), shin = Vector2.Distance(middle, foot.Pivot);
        var distance = Math.Max(Vector2.Distance(hip, ankle), 1);
        var stretch = Math.Max(1, distance / (thigh + shin));
        thigh *= stretch;
        shin *= stretch;
        distance = Math.Max(distance, Math.Abs(thigh - shin) + 1);
        var along = (thigh * thigh - shin * shin + distance * distance) / (2 * distance);
        var aside = MathF.Sqrt(Math.Max(0, thigh * thigh - along * along));
        var way = (ankle - hip) / distance;
        var knee = hip + way * along + new Vector2(way.Y, -way.X) * aside;        // knees bend forward
        matrices[leg.Upper] = Span(upper.Pivot, middle, hip, knee);
        matrices[leg.Lower] = Span(foot.Pivot, middle, ankle, knee);
    }

    /// <summary>
    /// Lays a limb drawn from a to b on the line from c to d. It grows by 15 % at most, since more would draw out its round
    /// ends; a limb that is still too short floats in the middle, and the overlap of the parts hides it.
    /// </summary>
    private static Matrix3x2 Span(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        float drawn = Vector2.Distance(a, b), wanted = Vector2.Distance(c, d);
        var size = Math.Clamp(wanted / drawn, 0.3f, 1.15f);
        var from = (b - a) / drawn;
        var to = wanted > 0 ? (d - c) / wanted : from;
        var matrix = new Matrix3x2(
            size * to.X * from.X + to.Y * from.Y, size * to.Y * from.X - to.X * from.Y,
            size * to.X * from.Y - to.Y * from.X, size * to.Y * from.Y + to.X * from.X, 0, 0);
        matrix.Translation = c + to * (Math.Max(0, wanted - drawn * size) / 2) - Vector2.Transform(a, matrix);
        return matrix;
    }

    private static Matrix3x2 Turn(float radians, Vector2 pivot) => Matrix3x2.CreateRotation(radians, pivot);
    private static float TurnOf(in Matrix3x2 matrix) => Angle(new Vector2(matrix.M11, matrix.M12));
    private static float Angle(Vector2 way) => MathF.Atan2(way.Y, way.X);
}
