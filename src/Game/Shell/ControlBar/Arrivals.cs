namespace Varrow.Game;

/// <summary>Things on their way. Each arrival is told once, and those that never came are told at the end.</summary>
internal sealed class Arrivals
{
    private readonly List<Action> open = [];

    /// <returns>To be called on arrival; only the first call counts.</returns>
    public Action Expect(Action? onArrival)
    {
        Action arrive = null!;
        arrive = () =>
        {
            if (open.Remove(arrive)) onArrival?.Invoke();
        };
        open.Add(arrive);
        return arrive;
    }

    public void EndAll()
    {
        while (open.Count > 0) open[0]();
    }
}
