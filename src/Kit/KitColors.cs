namespace Varrow.Ui;

/// <summary>The colours of a button say what it does.</summary>
public enum ButtonColor
{
    /// <summary>The one main step.</summary>
    Gold,

    /// <summary>Take, buy, upgrade.</summary>
    Green,

    /// <summary>Go somewhere.</summary>
    Blue,

    /// <summary>Open, tools, videos.</summary>
    Violet,

    /// <summary>Decline, leave.</summary>
    Red,
    Grey,
}

public static class KitColors
{
    /// <summary>Every rim.</summary>
    public static readonly Color Ink = Color.Rgb(0x2B1A40);

    /// <summary>What covers the whole screen while something loads.</summary>
    public static readonly Color Night = Color.Rgb(0x180F28);

    /// <summary>Texts on parchment: plain, secondary, gains, losses.</summary>
    public static readonly Color Text = Color.Rgb(0x4A2F63), Secondary = Color.Rgb(0x8A6A86), Gain = Color.Rgb(0x009438), Loss = Color.Rgb(0xB62A55);

    /// <summary>Gains and losses on dark ground.</summary>
    public static readonly Color LightGain = Color.Rgb(0xC8F06A), LightLoss = Color.Rgb(0xFF9A7A);

    public static readonly Color Parchment = Color.Rgb(0xFFF4DC), Tan = Color.Rgb(0xD9BE94), Watermark = Color.Rgb(0xF7E6C6);
    public static readonly Color Plum = Color.Rgb(0x3A2A63), LightPlum = Color.Rgb(0x4C3A86), PaleViolet = Color.Rgb(0xC6B8F0);
    public static readonly Color Yellow = Color.Rgb(0xFFC933), Ring = Color.Rgb(0xFFE14A);

    private static readonly Color[] Base = Colors(0xB5C8DE, 0x3FDB86, 0x3F97FF, 0xCE62F2, 0xFF8A24, 0xFF3B72);
    private static readonly Color[] Shade = Colors(0x7488B0, 0x1B9670, 0x2560C8, 0x8735BA, 0xCF4B1E, 0xAC1A60);
    private static readonly Color[] Light = Colors(0xE8F0F8, 0xB4F8CE, 0xA5D2FF, 0xF0BBFF, 0xFFCB7A, 0xFFA6BC);

    /// <summary>From common, 0, to mythical, 5.</summary>
    public static Color Rarity(int rarity) => Base[Math.Clamp(rarity, 0, 5)];
    public static Color RarityShade(int rarity) => Shade[Math.Clamp(rarity, 0, 5)];
    public static Color RarityLight(int rarity) => Light[Math.Clamp(rarity, 0, 5)];

    private static Color[] Colors(params uint[] values) => Array.ConvertAll(values, Color.Rgb);
}
