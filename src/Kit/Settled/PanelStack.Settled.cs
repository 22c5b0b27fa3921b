/*
 * Logs messages under the name of the stack's object, errors in red.
 */
namespace Varrow.Ui;

public partial class PanelStack
{
    public void Log(string message) => World.Log.Info($"<b><color=yellow>[{Object.Name}]</color></b>: {message}");

    public void LogError(string message) => World.Log.Error($"<b><color=red>[{Object.Name}]</color></b>: {message}");
}
