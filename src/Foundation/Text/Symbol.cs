/*
 * Names single characters from U+0080 to U+008E for use inside texts.
 */
namespace Varrow.Foundation;

/// <summary>Letters of the icon font.</summary>
public static class Symbol
{
    public const string ARROW_LEFT = "\u0080";
    public const string ARROW_RIGHT = "\u0081";
    public const string ARROW_UP = "\u0082";
    public const string ARROW_DOWN = "\u0083";
    public const string RELOAD_RIGHT = "\u0084";
    public const string RELOAD_LEFT = "\u0085";
    public const string HEART = "\u0086";
    /// <summary>
    /// The codes skip from 0086 to 0089 and mute sits between levels 0 and 1, so no level can be
    /// computed by adding.
    /// </summary>
    public const string VOLUME_LV0 = "\u0089";
    public const string VOLUME_MUTE = "\u008A";
    public const string VOLUME_LV1 = "\u008B";
    public const string VOLUME_LV3 = "\u008C";
    public const string STAR = "\u008D";
    public const string X = "\u008E";
}
