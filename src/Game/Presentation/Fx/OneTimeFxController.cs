using System.Numerics;
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>An effect of particles and a figure that play once by themselves, wherever it is put.</summary>
public sealed class OneTimeFxController : Component
{
    public bool mInit { get; private set; }

    public void init() => mInit = true;

    /// <param name="pZOrder">Not used: it keeps the order of its template.</param>
    public void show(Vector3 pPosition, int pZOrder) => Object.Position = pPosition;
}
