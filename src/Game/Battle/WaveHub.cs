/*
 * Shows progress through the waves of a stage, or through a whole dungeon run, from the wave and
 * stage events that Init subscribes to. Wave events store the counters and then refresh the bar;
 * stage events change the numbers and the milestone, and only in the normal mode. SetWaveProgress
 * is where the two modes part.
 */
using System.Globalization;

namespace Varrow.Game;

/// <summary>How far the stage has come, and where the next milestone lies; in the dungeon, how far the whole run has.</summary>
public sealed class WaveHub : Component
{
    private const float PulseSeconds = 0.6f;

    private int mWave;
    private int mStage;
    /// <summary>
    /// Starts at 1 because Init lays out the lines with it before any wave event has come, and
    /// PlaceLines divides by it.
    /// </summary>
    private int mTotalWaveOfStage = 1;
    private bool isBossless;

    public Label? txtCurrentStage { get; set; }
    public Label? txtNextStage { get; set; }
    public ProgressView? waveProgress { get; set; }

    /// <summary>Between the waves of a stage.</summary>
    public SceneObject? waveLines { get; set; }

    /// <summary>The boss's mark, shown on the last wave. The first stages have no boss.</summary>
    public SceneObject? lastWaveFlag { get; set; }
    public SceneObject? milestoneFlag { get; set; }
    public Label? txtMilestoneStage { get; set; }

    /// <summary>The end of a dungeon.</summary>
    public SceneObject? finishFlag { get; set; }

    private static GameModeData Mode => GameData.getInstance().CurrentGameMode();
    private static bool IsNormal => Mode.getGameId() == IDs.MODE_NORMAL;

    public void Init()
    {
        TGame.addListener<WaveChangeEvent>(OnWaveChange);
        TGame.addListener<StageChangeEvent>(OnStageChanged);
        TGame.addListener<AfterGoHomeEvent>(_ =>
        {
            // Only the wave goes back to the start; the stage and its number of waves stay for the
            // refresh.
            mWave = 0;
            RefreshWaveProgress();
        });
        // With the discs on which they stand.
        txtCurrentStage?.Object.Parent!.SetActive(IsNormal);
        txtNextStage?.Object.Parent!.SetActive(IsNormal);
        milestoneFlag?.SetActive(IsNormal);
        waveLines?.SetActive(IsNormal);
        PlaceLines(mTotalWaveOfStage);
        finishFlag?.SetActive(!IsNormal);
        lastWaveFlag?.SetActive(false);
        if (!IsNormal) return;
        var stage = Math.Max(1, Mode.getCurrentStage());
        // Comes after the flags are switched above, because showStage hides the milestone flag
        // again when no milestone is left.
        showStage(stage);
        SetWaveProgress(stage, 0);
    }

    public void RefreshWaveProgress() => SetWaveProgress(mStage, LogicGeneral.calcStageProgress(mWave, mTotalWaveOfStage));

    /// <summary>
    /// pStageProgress runs from 0 to 1 within the stage. The normal mode shows it as it is; a
    /// dungeon spreads it over the run: stage 3 of 10, half done, gives (2 + 0.5) / 10 = 0.25.
    /// Math.Max keeps stage 0, before the first wave event, from pulling the bar below zero.
    /// </summary>
    public void SetWaveProgress(int pCurrentStage, float pStageProgress)
    {
        if (IsNormal) lastWaveFlag?.SetActive(pStageProgress >= 1 && !isBossless);
        else pStageProgress = (Math.Max(0, pCurrentStage - 1) + pStageProgress) / Mode.getMaxGameModeStage();
        waveProgress?.Value = pStageProgress;
    }

    private void OnWaveChange(WaveChangeEvent e)
    {
        // Must come before the fields are overwritten, or the old and new counts would always
        // match and the lines would stay put.
        if (mTotalWaveOfStage != e.totalWaveOfStage) PlaceLines(e.totalWaveOfStage);
        (mWave, mStage, mTotalWaveOfStage, isBossless) = (e.wave, e.stage, e.totalWaveOfStage, !e.hasBoss);
        RefreshWaveProgress();
    }

    private void PlaceLines(int waves)
    {
        if (waveLines == null) return;
        for (var i = 0; i < waveLines.Children.Count; i++)
        {
            var line = waveLines.Children[i];
            // A stage of n waves needs n - 1 lines. With 4 waves, the first three children stand
            // at -0.25, 0 and 0.25 of the width from the middle, and the rest are hidden.
            line.SetActive(i + 1 < waves);
            line.Rect!.SetX(waveLines.Rect!.Width * ((i + 1f) / waves - 0.5f));
        }
    }

    private void OnStageChanged(StageChangeEvent e)
    {
        if (!IsNormal) return;
        showStage(e.currentStage);
        // Only a climb is celebrated, and only in battle: falling back or staying on a stage just
        // changes the numbers.
        if (e.currentStage > e.previousStage && MainPanel.instance is { InBattle: true }) celebrate();
    }

    /// <summary>The stage before is won.</summary>
    private void celebrate()
    {
        if (txtCurrentStage?.Object.Parent is not { } disc) return;
        LeanFX.instance.BubbleHeavy(disc, PulseSeconds);
        UIFXManager.instance?.PlayFX(UIFXManager.mFXStageStars, disc);
        SoundManager.instance.PlaySFX(SoundIDs.SOUND_UI_REWARD, false);
    }

    private void showStage(int stage)
    {
        txtCurrentStage?.Text = stage.ToString(CultureInfo.InvariantCulture);
        txtNextStage?.Text = (stage + 1).ToString(CultureInfo.InvariantCulture);
        // Looked up from the highest stage reached, not the one shown, so going back to an earlier
        // stage doesn't bring an old milestone back.
        var milestone = GameData.getInstance().challengeGroup.GetNextVisibleMilestone2(Mode.highestStage);
        milestoneFlag?.SetActive(milestone != null);
        if (milestone != null) txtMilestoneStage?.Text = milestone.baseData.stage.ToString(CultureInfo.InvariantCulture);
    }
}
