using Varrow.Engine;

namespace Varrow.Game;

/// <summary>The battle's part of the screen; hidden until a battle has started.</summary>
public sealed class GamePanel : Component
{
    public WaveHub? mStageProgressHub { get; set; }
    public WaveHpController? mWaveHPHub { get; set; }
    public GameTimerController? mGameTimer { get; set; }
}
