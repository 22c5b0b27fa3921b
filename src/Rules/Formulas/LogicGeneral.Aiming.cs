using System.Numerics;

namespace Varrow.Rules;

// Distances on the battlefield, and aiming at what moves.
public static partial class LogicGeneral
{
    private const float DefaultAimScale = 0.95f, LongestCompensation = 1000.5f;

    /// <summary>The field is seen at a slant: height counts three times, depth not at all.</summary>
    public static float getBattleDistance(Vector3 p1, Vector3 p2) => new Vector2(p2.X - p1.X, 3 * (p2.Y - p1.Y)).Length();

    /// <summary>Horizontal and vertical radius of an area with that reach.</summary>
    public static Vector2 getEllipseRange(float pReach) => new(pReach, pReach * Constants.ELLIPSE_FACTOR);

    /// <summary>
    /// The velocity with which a projectile meets a target that moves on evenly, and the time until then. False when nothing
    /// meets it: then the shot goes the likeliest way.
    /// </summary>
    /// <param name="pPersonalScale">Scales the time of flight; 0 for the usual.</param>
    public static bool predictiveAim(Vector3 pMuzzlePosition, float pProjectileSpeed, Vector3 pTargetPosition, Vector3 pTargetVelocity, float pGravity,
        out Vector3 pProjectileVelocity, out float pImpactTime, float pPersonalScale)
    {
        if (pMuzzlePosition == pTargetPosition)
        {
            var (sin, cos) = MathF.SinCos(World.Current.Random.Unit() * MathF.Tau);
            pProjectileVelocity = new Vector3(cos, sin, 0) * pProjectileSpeed;
            pImpactTime = 0;
            return true;
        }
        var toMuzzle = pMuzzlePosition - pTargetPosition;
        var met = findImpactTime(toMuzzle, pProjectileSpeed, pTargetVelocity, pPersonalScale > 0 ? pPersonalScale : DefaultAimScale);
        pImpactTime = met ?? PredictiveAimWildGuessAtImpactTime();
        pProjectileVelocity = pTargetVelocity - toMuzzle / pImpactTime;
        if (met == null) pProjectileVelocity = Vector3.Normalize(pProjectileVelocity) * pProjectileSpeed;
        if (!MathUtils.approximately(pGravity, 0)) pProjectileVelocity.Y += liftAgainst(pGravity, pImpactTime, pProjectileSpeed);
        return met != null;
    }

    /// <summary>1 to 4 seconds.</summary>
    public static float PredictiveAimWildGuessAtImpactTime() => MathUtils.random(1, 4);

    private static float? findImpactTime(Vector3 pToMuzzle, float pSpeed, Vector3 pTargetVelocity, float pScale)
    {
        var distance = pToMuzzle.Length();
        var targetSpeed = pTargetVelocity.Length();
        var cos = targetSpeed > 0 ? Vector3.Dot(pToMuzzle / distance, pTargetVelocity / targetSpeed) : 0;
        if (MathUtils.approximately(pSpeed * pSpeed, targetSpeed * targetSpeed)) return cos > 0 ? 0.5f * distance / (targetSpeed * cos) : null;

        var a = pSpeed * pSpeed - targetSpeed * targetSpeed;
        var b = 2 * distance * targetSpeed * cos;
        var discriminant = b * b + 4 * a * distance * distance;
        if (discriminant < 0) return null;
        var root = MathF.Sqrt(discriminant);
        var t0 = pScale * (-b + root) / a;
        var t1 = pScale * (-b - root) / a;
        var sooner = Math.Min(t0, t1);
        var time = sooner >= float.Epsilon ? sooner : Math.Max(t0, t1);
        return time >= float.Epsilon ? time : null;
    }

    private static float liftAgainst(float pGravity, float pTime, float pSpeed)
    {
        var lift = 0.5f * pGravity * pTime;
        var most = pSpeed * LongestCompensation;
        return Math.Clamp(lift, -most, most);
    }
}
