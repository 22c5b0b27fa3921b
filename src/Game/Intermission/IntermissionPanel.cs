/*
 * Plays a short sketch on a stage and tells the caller whether it was watched to its end. Init
 * stores the callback and starts a sketch, whose routine ends in Leave(true). The skip button
 * needs two clicks: the first shows what leaving costs, the second ends in Leave(false). Every way
 * out goes through Tell, which answers at most once for each Init.
 */
using System.Collections;

namespace Varrow.Game;

/// <summary>Some seconds of theatre. Whoever leaves before the end leaves his gift there.</summary>
public sealed class IntermissionPanel : MyVarrowBasePanel
{
    public static readonly PanelTemplate<IntermissionPanel> Template = new("IntermissionPanel");

    private ShowStage stage = null!;
    private ProgressView progress = null!;
    private Label txtWarning = null!;
    private ExtButton btnSkip = null!;
    private Routine? playing;
    /// <summary>
    /// Index of the sketch played last, or -1 before the first.
    /// </summary>
    private int last = -1;

    /// <summary>Null once it has been told.</summary>
    private Action<bool>? onEnd;

    /// <summary>The next click on the button leaves.</summary>
    private bool isWarned;

    public ExtButton BtnSkip => btnSkip;

    public void Init(Action<bool> pOnEnd)
    {
        (onEnd, isWarned) = (pOnEnd, false);
        // The panel is kept and used again, and the last show may have ended while Warn still had
        // the button disabled.
        btnSkip.enabledExt = true;
        Lock(true);
        Refresh();
        Play(ChooseNext());
    }

    /// <param name="number">Its place on the programme.</param>
    public void Play(int number)
    {
        // A routine left running would reach Leave(true) and report the new sketch as watched.
        playing?.Stop();
        playing = StartRoutine(Play(Sketches.All[last = number]));
    }

    protected override void Build()
    {
        onlyButtonsClose = true;
        window = Kit.Popup(Object, new Spot(0, -20, 1500, 878), hasClose: false).Says(Localization.ID.SHOW_TITLE);
        var places = new Column(window.Content, 22);
        stage = ShowStage.Create(window.Object, places.Next(640));
        var below = new Row(places.Next(104), 30);
        btnSkip = Kit.Button(window.Object, below.Last(320), color: ButtonColor.Violet).Says(Localization.ID.SKIP);
        btnSkip.Clicked += OnBtnSkip_Pressed;
        // Shares its place with the warning below; ShowData shows one or the other, depending on
        // isWarned.
        progress = Kit.Progress(window.Object, below.Rest with { Height = 26 });
        txtWarning = Kit.Paragraph(window.Object, below.Rest, "", 32, Align.Center);
    }

    protected override void ShowData()
    {
        progress.SetActive(!isWarned);
        txtWarning.SetActive(isWarned);
        txtWarning.Text = OfflinePopup.StakedGold is var gold && gold.HasValue()
            ? Utils.formatString(Localization.Get(Localization.ID.SHOW_LEAVE_GOLD), gold.GetKKKString())
            : Localization.Get(Localization.ID.SHOW_LEAVE);
        btnSkip.color = isWarned ? ButtonColor.Red : ButtonColor.Violet;
    }

    protected override void AfterHiding()
    {
        base.AfterHiding();
        // Covers a panel that was closed without Leave. After Leave has told its answer, onEnd is
        // null and this does nothing.
        Tell(false);
    }

    private IEnumerator Play(Sketch sketch)
    {
        // The length includes both moves of the curtain, so the bar is full just as the curtain
        // has closed. It runs in real time, as the stage does.
        World.Tweens.Value(0, 1, ShowStage.LengthOf(sketch), share => progress.Value = share, progress.Object).With(Easing.Linear).Unscaled();
        yield return stage.Play(sketch);
        Leave(true);
    }

    /// <summary>Never the same twice in a row.</summary>
    private int ChooseNext()
    {
        // Draws from one fewer once something was played, then steps over the last one. With 5
        // sketches and last = 2 it draws 0 to 3: 0 and 1 stay, 2 becomes 3 and 3 becomes 4. This
        // needs at least two sketches.
        var next = World.Random.Int(0, last < 0 ? Sketches.All.Length : Sketches.All.Length - 1);
        return last >= 0 && next >= last ? next + 1 : next;
    }

    private void OnBtnSkip_Pressed()
    {
        if (isWarned) Leave(false);
        else StartRoutine(Warn());
    }

    /// <summary>Impatient clicks have not read what leaving costs.</summary>
    private IEnumerator Warn()
    {
        isWarned = true;
        // Shows the warning before the button is disabled and the wait begins, so that there is
        // time to read it.
        Refresh();
        btnSkip.enabledExt = false;
        yield return WaitForCalm(World.Clock.UnscaledTime);
        btnSkip.enabledExt = true;
    }

    private void Leave(bool isWatched)
    {
        Lock(false);
        Close();
        Tell(isWatched);
    }

    private void Tell(bool isWatched)
    {
        var waiting = onEnd;
        // Cleared before the call, because the callback may open this panel again; clearing it
        // afterwards would wipe out the new callback.
        onEnd = null;
        waiting?.Invoke(isWatched);
    }
}
