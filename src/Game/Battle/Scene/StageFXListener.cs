using Varrow.Engine;

namespace Varrow.Game;

/// <summary>Hears the events of the stage transition and calls back once.</summary>
public sealed class StageFXListener : Component
{
    public void clearEvents() => throw new NotImplementedException();
    public void setOnNewWorldStartListener(Action? pListener) => throw new NotImplementedException();
    public void setOnNewWorldEndListener(Action? pListener) => throw new NotImplementedException();
    public void onNewWorldStart() => throw new NotImplementedException();
    public void onNewWorldAnimEnd() => throw new NotImplementedException();
}
