/*
 * Drives a headless host with a root stack and five panels by text commands, and keeps one list of
 * what happens to them. Do splits a script and calls the matching PanelStack method, on the root
 * or on a named panel, which is a PanelStack itself. The root and the panels write to the same
 * Notes, so the order of their notes can be compared. Among the commands, frame and wait are there
 * to run frames, through Frame and Settle.
 */
using System.Collections;

namespace Varrow.Ui.Tests;

/// <summary>A root with panels a to e, which are led by short commands and write down what happens to them.</summary>
internal sealed class PanelStage : IDisposable
{
    private readonly HeadlessHost host = new();
    /// <summary>
    /// Filled in the order a to e and never removed from, which gives Seen its order.
    /// </summary>
    private readonly Dictionary<string, Probe> panels = [];

    /// <param name="effectFrames">How long the panels' effects take.</param>
    public PanelStage(int effectFrames = 2)
    {
        // Notes has its list already, since property initializers run before the constructor's
        // body.
        Root = host.World.Create("root").Add<Recorder>(root => root.Notes = Notes);
        foreach (var name in new[] { "a", "b", "c", "d", "e" })
        {
            panels[name] = new PanelTemplate<Probe>(name, panel =>
            {
                (panel.Notes, panel.EffectFrames) = (Notes, effectFrames);
                panel.enableFXTransition = effectFrames > 0;
            }).Create(Root.Object);
        }
    }

    public Recorder Root { get; }
    public List<string> Notes { get; } = [];
    public Probe this[string name] => panels[name];

    /// <summary>
    /// From the bottom to the front, and just the root's own panels: popups opened on a panel are
    /// missing here but count in Seen.
    /// </summary>
    public string Stack => Root.Names;
    public string Seen => string.Join(' ', panels.Values.Where(panel => panel.Object.IsActiveInScene).Select(panel => panel.Object.Name));

    public void Frame() => host.Frame();
    public void Settle() => host.Run(1);

    /// <summary>Commands with commas between them: a verb and the name of a panel, or of the panel on which it is opened.</summary>
    public void Do(string script)
    {
        foreach (var command in script.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var words = command.Split(' ');
            var panel = words.Length > 1 ? this[words[1]] : null;
            // In "over b on a" words[3] is a, so b goes into the stack of a. With one or two words
            // the root is meant.
            PanelStack on = words.Length > 2 ? this[words[3]] : Root;
            switch (words[0])
            {
                case "over": on.PushPanelToTop(panel); break;
                // The second argument tells whether the panel in front stays stacked beneath the
                // new one, the fourth whether the new one comes at once or after the old one has
                // left.
                case "replace": on.PushPanel(panel, false, true, true); break;
                case "cover": on.PushPanel(panel, true, true, true); break;
                case "replace-later": on.PushPanel(panel, false, true, false); break;
                case "cover-later": on.PushPanel(panel, true, true, false); break;
                case "instead": on.PopAllThenPush(panel!); break;
                case "pop": on.PopPanel(true); break;
                case "pop-later": on.PopPanel(false); break;
                case "pop-all": on.PopAllPanel(); break;
                case "pop-to-one": on.PopTillOneLeft(); break;
                case "pop-to": on.PopTillNoPanel(panel!); break;
                // Takes the innermost popup first: with c on b on a, the first back closes c and
                // the next one b.
                case "back": on.PopChildrenThenParent(); break;
                case "close": panel!.Close(); break;
                case "lock": panel!.Lock(true); break;
                case "unlock": panel!.Lock(false); break;
                case "frame": Frame(); break;
                case "wait": Settle(); break;
                default: throw new ArgumentException(command);
            }
        }
    }

    public void Dispose() => host.Dispose();

    internal sealed class Recorder : PanelStack
    {
        public List<string> Notes { get; set; } = null!;
        public string Names => string.Join(' ', panelStack.Select(panel => panel.Object.Name));
        public override void OnAnyChildShow(PanelController panel) => Notes.Add($"root hears show {panel.Object.Name}");
        public override void OnAnyChildHide(PanelController panel) => Notes.Add($"root hears hide {panel.Object.Name}");
    }

    internal sealed class Probe : PanelController
    {
        public List<string> Notes { get; set; } = null!;
        public int EffectFrames { get; set; }
        /// <summary>
        /// The words of a note without the panel's name, such as "before hiding". With null nothing
        /// fails.
        /// </summary>
        public string? FailsAt { get; set; }

        protected override void OnCreate()
        {
            base.OnCreate();
            onWillShow += () => Note("will show");
            onDidShow += () => Note("did show");
            onWillHide += () => Note("will hide");
            onDidHide += () => Note("did hide");
        }

        protected override void BeforeShowing() { base.BeforeShowing(); Note("before showing"); }
        protected override void AfterShowing() { base.AfterShowing(); Note("after showing"); }
        protected override void BeforeHiding() { base.BeforeHiding(); Note("before hiding"); }
        protected override void AfterHiding() { base.AfterHiding(); Note("after hiding"); }
        protected override IEnumerator IE_ShowFX() => Play("show effect");
        protected override IEnumerator IE_HideFX() => Play("hide effect");

        /// <summary>
        /// As an iterator it writes the note when the effect is first advanced, not when IE_ShowFX
        /// or IE_HideFX is called. With 0 frames it ends without a pause.
        /// </summary>
        private IEnumerator Play(string effect)
        {
            Note(effect);
            for (var i = 0; i < EffectFrames; i++) yield return null;
        }

        private void Note(string what)
        {
            // Written before the throw, so that a failing step is on the list too.
            Notes.Add($"{Object.Name} {what}");
            if (what == FailsAt) throw new InvalidOperationException(what);
        }
    }
}
