using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The bar of the wave's remaining hit points.</summary>
public sealed class WaveHpController : Component
{
    public Label? waveHeader { get; set; }
    public Image? hpProgress { get; set; }

    public void Init() => throw new NotImplementedException();
    public void refreshHp(bool pRefreshMax) => throw new NotImplementedException();
}
