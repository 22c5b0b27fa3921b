namespace Varrow.Engine;

/// <summary>
/// An atlas page: rows from the top, four bytes a pixel, red first, premultiplied. Letters are distance fields, the same
/// value in all four bytes.
/// </summary>
/// <param name="Group">Pages that are wanted together, such as "battle" or "home".</param>
/// <param name="IsKept">It stays in memory once it was seen; others go when nobody has seen them for a while.</param>
public sealed record PageInfo(string Group, int Width, int Height, bool IsKept);
