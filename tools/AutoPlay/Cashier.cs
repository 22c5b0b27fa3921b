using System.Numerics;

namespace Varrow.AutoPlay;

/// <summary>
/// Reads the price on each button that is pressed. What leaves the purse without one comes out as an exception, and so does what a
/// double click pays twice. Gold goes level by level, and food helping by helping: those are not counted.
/// </summary>
public sealed class Cashier
{
    /// <summary>In the lab one pays when the brew is ready, and for an answer when the question has gone; everywhere else before the next press.</summary>
    private const double LongestBrew = 10, LongestAnswer = 1;

    /// <summary>Prices are shown with three digits.</summary>
    private const float Cut = 1.01f;

    private static readonly int[] Counted = [IDs.CURRENCY_GEM, IDs.CURRENCY_HOLYDROP, IDs.CURRENCY_CRYSTAL, IDs.CURRENCY_BRICK];

    private readonly World world;
    private readonly List<(BigNumberAlpha Price, double Until)> agreed = [];
    private (Vector2 Place, double Time) lastPress;

    /// <summary>Before the first frame: a button that is pressed shrinks away from a pointer at its edge.</summary>
    public Cashier(World world)
    {
        this.world = world;
        world.InputRead += NotePrice;
        PointerEvents.Of(world).ClickingLate += Agree;
        TGame.addListener<CurrencyChangeEvent>(TakePayment);
    }

    private double Now => world.Clock.UnscaledTime;

    /// <summary>Who clicks twice has agreed once; a third click is a new one.</summary>
    private void NotePrice()
    {
        var input = world.Input;
        if (!input.WasPressed) return;
        var isSecond = input.Pointer == lastPress.Place && Now - lastPress.Time < BuyButtonTMP.SecondsBetweenPurchases;
        lastPress = isSecond ? default : (input.Pointer, Now);
        if (isSecond) return;
        agreed.RemoveAll(price => Now > price.Until);
        Agree(input.Pointer);
    }

    private void Agree(Vector2 place)
    {
        if (PointerEvents.Of(world).HitAt(place)?.GetAbove<Button>()?.Object is not { } button) return;
        var question = button.GetAbove<MessagesPopup>()?.Object;
        var price = (question ?? button).FindComponentsInChildren<Label>().SelectMany(static label => label.Text.Split()).Select(Read).DefaultIfEmpty().Max();
        var wait = question != null ? LongestAnswer : button.GetAbove<ArtifactPanel>() != null ? LongestBrew : 0;
        if (price.HasValue()) agreed.Add((price, Now + wait));
    }

    private void TakePayment(CurrencyChangeEvent e)
    {
        var paid = -(e.additionalValueBig ?? e.additionalValue);
        if (!paid.HasValue() || !Counted.Contains(e.currencyId)) return;
        var at = agreed.FindIndex(price => paid <= price.Price * Cut);
        if (at < 0) throw new InvalidOperationException($"{paid} of currency {e.currencyId} are paid, and no price was shown for them that is not paid already.");
        agreed.RemoveAt(at);
    }

    private static BigNumberAlpha Read(string price)
    {
        var digits = price.TrimEnd([.. Enumerable.Range('A', 26).Select(static letter => (char)letter)]);
        return NumberText.TryFloat(digits, out var value) ? new BigNumberAlpha(value, price[digits.Length..]) : BigNumberAlpha.Zero;
    }
}
