/*
 * Holds the labels, bar areas and flags that show the progress of a stage; each is assigned from
 * outside and may be null. The battle's panel calls Init when it is created and
 * RefreshWaveProgress only after a battle has started.
 */
using Varrow.Engine;

namespace Varrow.Game;

/// <summary>How far the stage has come, and where the next milestone lies.</summary>
public sealed class WaveHub : Component
{
    public Label? txtCurrentStage { get; set; }
    public Label? txtNextStage { get; set; }
    public RectArea? waveProgressHub { get; set; }
    public RectArea? waveProgress { get; set; }
    public SceneObject? lastWaveFlag { get; set; }
    public SceneObject? milestoneFlag { get; set; }
    public Label? txtMilestoneStage { get; set; }
    public SceneObject? finishFlag { get; set; }

    public void Init() => throw new NotImplementedException();
    public void RefreshWaveProgress() => throw new NotImplementedException();
    public void SetWaveProgress(int pCurrentStage, float pStageProgress) => throw new NotImplementedException();
}
