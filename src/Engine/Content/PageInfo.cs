namespace Varrow.Engine;

/// <summary>
/// An atlas page: rows from the top, four bytes a pixel, red first, premultiplied. Letters are distance fields, the same
/// value in all four bytes.
/// </summary>
/// <param name="Group">Pages that are wanted together, such as "battle" or "home".</param>
public sealed record PageInfo(string Group, int Width, int Height);
