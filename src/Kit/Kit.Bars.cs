using System.Numerics;

namespace Varrow.Ui;

public static partial class Kit
{
    private static readonly Art TroughArt = new("bar_trough", 36, 4), ChipArt = new("chip", 68, 4), PlateArt = new("plate", 0, 4);

    /// <summary>Heights: 26 without a text, 34, 48 or 62.</summary>
    /// <param name="fill">Which of the fills: gold, energy, enemy, player, ready, white.</param>
    public static ProgressView Progress(SceneObject parent, Spot spot, string fill = "gold")
    {
        var trough = Draw(parent, spot, TroughArt, "Progress").Rect.Object;
        var rim = 3.5f * spot.Height / TroughArt.Height;
        var inner = Area(trough, Spot.Fill(rim), "Inner").Object;
        var filled = Area(inner, Spot.Fill(), "Filled");
        filled.Object.Add<ClipArea>();
        var bar = Area(filled.Object, Spot.Fill(), "Fill").Object.Add<Image>();
        (bar.BorderScale, bar.CatchesTouches) = ((spot.Height - 2 * rim) / 29, false);
        var size = spot.Height switch { < 30 => 0, < 40 => 25, < 55 => 30, _ => 36 };
        return trough.Add<ProgressView>(p =>
        {
            (p.Line, p.Filled, p.Fill, p.FillName) = (inner, filled, bar, fill);
            p.Text = Text(trough, Spot.Fill(), "", Math.Max(20, size));
            // Letters may be as high as the line: only its length makes them smaller.
            p.Text.Rect.Stretch(4, -8, 4, -8);
            p.Text.Outline = SmallTextRim;
            p.Text.Object.SetActive(size > 0);
        });
    }

    /// <summary>The same line with a value and a total.</summary>
    public static T Progress<T>(SceneObject parent, Spot spot, string fill = "gold") where T : ProgressBar, new()
    {
        var line = Progress(parent, spot, fill);
        return line.Object.Add<T>(b =>
        {
            b.view = line;
            b.imgBackground = line.Get<Image>()!;
            b.imgProgressValue = line.Fill;
            b.txtProgessValue = line.Text;
        });
    }

    /// <summary>A rank on its hexagon, and in a line the way to the next one.</summary>
    /// <param name="line">Of the line; the hexagon stands over its left end.</param>
    /// <param name="hexagon">Its height; 0: twice that of the line.</param>
    /// <param name="gap">From the line's end to the middle of the hexagon.</param>
    /// <param name="steps">Cuts the line into so many parts.</param>
    public static ProgressBar2 RankBar(SceneObject parent, Spot line, float hexagon = 0, float gap = 0, int steps = 0, string fill = "gold")
    {
        var bar = Progress<ProgressBar2>(parent, line, fill);
        if (steps > 0) bar.Object.Add<StepMarks>(marks => marks.Steps = steps);
        bar.txtRank = Hexagon(bar.Object, -line.Width / 2 - gap, 0, hexagon > 0 ? hexagon : 2 * line.Height, 0, "");
        bar.imgRank = bar.txtRank.Object.Parent!.Get<Image>();
        return bar;
    }

    /// <summary>A clock, and the time that is left.</summary>
    /// <param name="hasPlate">White on plum; otherwise for parchment.</param>
    public static Label Clock(SceneObject parent, Spot spot, float size = 30, bool hasPlate = false)
    {
        var place = (hasPlate ? PlumPlate(parent, spot) : Area(parent, spot, "Clock")).Object;
        var row = new Row(spot.Inside.Inset(hasPlate ? 14 : 0, 0), 10);
        Icon(place, row.Next(size * 1.4f), "clock_mark");
        return hasPlate ? Text(place, row.Rest, "", size, Align.Left) : Words(place, row.Rest, "", size);
    }

    /// <summary>A currency: its icon over the left end, its value in the middle. 232 x 54; in the control bar 292 x 76 and 194 x 54.</summary>
    public static ChipView Chip(SceneObject parent, Spot spot, string icon, string value, bool canBuyMore = false)
    {
        var chip = Draw(parent, spot, ChipArt, "Chip").Object;
        return chip.Add<ChipView>(c =>
        {
            c.Icon = Icon(chip, At(0, 0, 0, 0), icon);
            c.Value = Text(chip, At(0, 0, 0, 0), value, 0);
            c.Fit();
            if (canBuyMore) c.Plus = PictureButton(chip, At(spot.Width / 2 - spot.Height * 0.48f, 0, spot.Height * 0.8f, spot.Height * 0.8f), "plus");
        });
    }

    /// <summary>Plum with soft corners, for white text: amounts, countdowns, messages.</summary>
    public static RectArea PlumPlate(SceneObject parent, Spot spot) => Draw(parent, spot, PlateArt, "Plate").Rect;

    /// <summary>What is still missing: a lock, a heading, and a line for each thing.</summary>
    public static NoteView Note(SceneObject parent, Spot spot, string heading = "", string lines = "")
    {
        var plate = PlumPlate(parent, spot).Object;
        Icon(plate, At(-spot.Width / 2 + 46, 0, 44, 56), "icon_lock");
        var width = spot.Width - 108;
        return plate.Add<NoteView>(n =>
        {
            n.Heading = Letters(plate, At(34, spot.Height / 2 - 26, width, 30), heading, 22, Align.Left);
            n.Heading.Tint = KitColors.PaleViolet;
            n.Lines = Letters(plate, At(34, -16, width, spot.Height - 52), lines, 24, Align.Left);
            n.Lines.Wraps = true;
        });
    }

    /// <summary>ON and OFF, 146 x 62.</summary>
    public static CustomToggle Switch(SceneObject parent, float x, float y, string on = "ON", string off = "OFF")
    {
        const float reach = 42, wordX = 26;
        var track = Icon(parent, At(x, y, 146, 62), "switch_off");
        track.CatchesTouches = true;
        var word = Text(track.Object, At(0, 0, 70, 40), off, 26);
        Area(track.Object, At(reach, 0, 0, 0), "On");
        Area(track.Object, At(-reach, 0, 0, 0), "Off");
        var knob = Icon(track.Object, At(-reach, 0, 62, 62), "switch_knob");
        var toggle = track.Object.Add<CustomToggle>(t =>
        {
            t.mButton = knob.Object.Add<Button>();
            (t.mOnBtnPosition, t.mOffBtnPosition) = (track.Object.FindBelow("On"), track.Object.FindBelow("Off"));
            (t.mImgObjects, t.mSpritesEnable, t.mSpritesDisable) = ([track], [FindSprite("switch_on")], [FindSprite("switch_off")]);
            (t.mTxtObjects, t.mStringsEnable, t.mStringsDisable) = ([word], [on], [off]);
            t.mSlideSeconds = 0.12f;
        });
        // One button, wherever its knob is. The word stands on the free side.
        track.Object.Add<ExtButton>(b => b.hoveredScale = 1).Clicked += () => toggle.mButton!.Click();
        toggle.onValueChanged += isOn => word.Rect.AnchoredPosition = new Vector2(isOn ? -wordX : wordX, 1);
        return toggle;
    }

    /// <summary>A value chosen by dragging.</summary>
    public static Slider Slider(SceneObject parent, Spot spot)
    {
        var track = Progress(parent, spot);
        var slider = track.Object.Add<Slider>();
        var path = Area(track.Object, Spot.Fill(), "Path");
        path.Stretch(spot.Height / 2, 0, spot.Height / 2, 0);
        slider.Handle = Icon(path.Object, At(0, 0, 56, 62), "slider_knob").Rect;
        slider.Changed += _ => track.Value = slider.Fraction;
        return slider;
    }

    /// <summary>One of some words, chosen from a list that unfolds below.</summary>
    public static Dropdown Dropdown(SceneObject parent, Spot spot, params string[] options)
    {
        const float rowHeight = 58, mostRows = 6;
        var plate = PlumPlate(parent, spot).Object;
        var caption = Text(plate, At(-20, 0, spot.Width - 84, spot.Height), "", 28, Align.Left);
        Text(plate, At(spot.Width / 2 - 34, 0, 40, 40), "\u0083", 28);
        var listSize = new Vector2(spot.Width - 44, Math.Min(mostRows, options.Length) * rowHeight);
        return plate.Add<Dropdown>(d =>
        {
            d.Caption = caption;
            d.Options = options;
            d.List = new Template("list", item =>
            {
                PlumPlate(item, Spot.Fill());
                List(item, At(-10, 0, listSize.X, listSize.Y), 0);
            })
            { Size = new Vector2(0, listSize.Y + 24) };
            d.Row = new Template("row", item =>
            {
                item.Add<TouchArea>();
                item.Add<ExtButton>();
                Text(item, Spot.Fill(8), "", 28, Align.Left);
            })
            { Size = new Vector2(listSize.X, rowHeight) };
        });
    }

    /// <summary>One line for the player to write.</summary>
    public static TextField TextField(SceneObject parent, Spot spot, string placeholder)
    {
        var rim = Round(parent, spot, KitColors.Ink, 24);
        rim.CatchesTouches = true;
        var frame = rim.Object;
        Round(frame, Spot.Fill(5), Color.Rgb(0xFFFBEE), 19);
        var view = Area(frame, Spot.Fill(18), "View");
        view.Object.Add<ClipArea>();
        // To the right of the cursor.
        var hint = Words(view.Object, Spot.Fill() with { X = 4, Width = -8 }, placeholder, 30);
        hint.Tint = KitColors.Secondary;
        var text = Words(view.Object, Spot.Fill(), "", 30);
        (text.IsPlain, text.Shrinks) = (true, false);
        var selection = Round(text.Object, At(0, 0, 0, 38), KitColors.Yellow.WithAlpha(0.4f), 6);
        var cursor = Round(text.Object, At(0, 0, 4, 38), KitColors.Text, 1);
        return frame.Add<TextField>(f =>
        {
            f.Label = text;
            f.Placeholder = hint.Object;
            f.Cursor = cursor;
            f.Selection = selection;
            f.ShowsHand = false;
        });
    }
}
