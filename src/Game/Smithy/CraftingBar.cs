/*
 * Shows the odds of each rarity as columns that glide to their share of the whole. SetChances
 * keeps the array and refreshes; ShowData turns its entries into shares, writes the percentages
 * and has Glide bring each column to its height through SetHeight. The heights last drawn are
 * kept, so that the next glide can start from them.
 */
using System.Numerics;

namespace Varrow.Game;

/// <summary>How likely each rarity is to come out of the fire: a column for each, above a sword of that rarity.</summary>
public sealed class CraftingBar : DataView
{
    private const float maxHeight = 370, Width = 112, Step = 126, Foot = -184, Seconds = 0.2f;

    /// <summary>By rarity, from common to legendary.</summary>
    private static readonly float[] Default = [0.5f, 0.2f, 0.15f, 0.1f, 0.05f];

    private readonly Image[] mRarityBars = new Image[IDs.RARITY_LEGENDARY];
    private readonly Label[] shares = new Label[IDs.RARITY_LEGENDARY];
    private readonly float[] heights = new float[IDs.RARITY_LEGENDARY];
    private float[]? mChances;

    /// <param name="chances">Only their proportions matter. Null hides the columns.</param>
    public void SetChances(float[]? chances)
    {
        mChances = chances;
        Refresh();
    }

    protected override void Build()
    {
        for (var i = 0; i < mRarityBars.Length; i++)
        {
            var (rarity, x) = (i + 1, (i - 1.5f) * Step);
            var column = Kit.Round(Object, new Spot(x, Foot + maxHeight / 2, Width, maxHeight), KitColors.Tan.WithAlpha(0.45f), 16).Object;
            var bar = mRarityBars[i] = Kit.Round(column, new Spot(0, 0, Width, 0), KitColors.Ink, 18);
            // Anchor and pivot both lie at the bottom, so a new height moves only the top edge.
            bar.Rect.Anchor(0.5f, 0);
            bar.Rect.Pivot = new Vector2(0.5f, 0);
            Kit.Round(bar.Object, Spot.Fill(4), KitColors.RarityShade(rarity), 14);
            Kit.Round(bar.Object, Spot.Fill(), KitColors.Rarity(rarity), 14).Rect.Stretch(4, 10, 4, 4);
            shares[i] = Kit.Text(column, new Spot(0, 0, Width, 34), "", 26);
            Kit.Tile(Object, x, Foot - 46, 64, rarity, $"item_0{IDs.HERO_KNIGHT}_0_{rarity}").Button.Interactable = false;
        }
    }

    protected override void ShowData()
    {
        // A sum of zero falls back on Default and so is never divided by; null comes here too, but
        // its shares become 0 below.
        var chances = mChances?.Sum() > 0 ? mChances : Default;
        var sum = chances.Sum();
        for (var i = 0; i < mRarityBars.Length; i++)
        {
            // Entry 0 counts in the sum but has no column. With Default the first column gets 0.2
            // / 1, which is 20% and 74 high.
            var share = mChances == null ? 0 : chances[i + 1] / sum;
            // Rounding must not turn a chance into none or into certainty: 0.004 reads 1%, 0.997
            // reads 99%.
            shares[i].Text = share > 0 ? Math.Clamp(MathF.Round(share * 100), 1, share < 1 ? 99 : 100) + "%" : "";
            Glide(i, share * maxHeight);
        }
    }

    private void Glide(int bar, float height)
    {
        var item = mRarityBars[bar].Object;
        // Two tweens on one column would both write its height, so the running one ends first.
        World.Tweens.CancelAll(item);
        World.Tweens.Value(heights[bar], height, Seconds, now => SetHeight(bar, now), item).Unscaled();
    }

    private void SetHeight(int bar, float height)
    {
        heights[bar] = height;
        mRarityBars[bar].SetActive(height > 0);
        mRarityBars[bar].Rect.Height = Math.Max(height, 22);
        shares[bar].Rect.AnchoredPosition = new Vector2(0, height - maxHeight / 2 + 24);
    }
}
