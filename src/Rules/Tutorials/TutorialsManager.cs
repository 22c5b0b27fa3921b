namespace Varrow.Rules;

/// <summary>Leads new players. It has no lesson yet.</summary>
public class TutorialsManager : Component
{
    public static TutorialsManager? Instance => World.Current.FindSingleton<TutorialsManager>();

    public static bool IsShowing => false;

    public void Init() { }
    public void Ready() { }

    /// <summary>Ends every lesson, after another save was loaded.</summary>
    public void ReInit() { }
}
