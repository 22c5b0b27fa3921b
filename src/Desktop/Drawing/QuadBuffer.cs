/*
 * Holds the corners of up to 16384 quads in one vertex buffer, with a vertex array that remembers
 * how to read them. LoadTriangles makes the list of corner numbers once, and the buffers
 * constructed with it share it. Fill the buffer, then call Use before Draw, because Draw takes its
 * corners from whichever array is in use.
 */
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>Room on the graphics card for as many quads as 16-bit corner numbers can tell apart.</summary>
internal sealed unsafe class QuadBuffer : IDisposable
{
    public const int Capacity = 65536 / 4;

    private const int GlFloat = 0x1406, GlByte = 0x1401;

    private readonly uint array, corners;

    /// <param name="triangles">The shared list of corner numbers; see <see cref="LoadTriangles"/>.</param>
    public QuadBuffer(uint triangles)
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        corners = Rlgl.LoadVertexBuffer(null, Capacity * 4 * sizeof(DrawVertex), true);
        Attribute(0, 2, GlFloat, 0);
        Attribute(1, 2, GlFloat, 8);
        Attribute(2, 4, GlByte, 16);
        Attribute(3, 4, GlByte, 20);
        Attribute(4, 4, GlByte, 24);
        // The vertex array records this binding, so Use alone brings the shared list back; it has
        // to happen before the array is disabled.
        Rlgl.EnableVertexBufferElement(triangles);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Two triangles for every quad: corners 0 1 2 and 0 2 3.</summary>
    public static uint LoadTriangles()
    {
        var numbers = new ushort[Capacity * 6];
        // The last quad, 16383, has corners 65532 to 65535, which just fits a ushort.
        for (int quad = 0, at = 0; quad < Capacity; quad++)
            foreach (var corner in (ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])
                numbers[at++] = (ushort)(quad * 4 + corner);
        fixed (ushort* first = numbers) return Rlgl.LoadVertexBufferElement(first, numbers.Length * sizeof(ushort), false);
    }

    public void Fill(ReadOnlySpan<DrawVertex> vertices)
    {
        fixed (DrawVertex* first = vertices) Rlgl.UpdateVertexBuffer(corners, first, vertices.Length * sizeof(DrawVertex), 0);
    }

    public void Use() => Rlgl.EnableVertexArray(array);

    /// <summary>
    /// Six numbers make a quad: 3 quads from quad 2 read 18 numbers, starting at number 12.
    /// </summary>
    public static void Draw(int firstQuad, int quads) => Rlgl.DrawVertexArrayElements(firstQuad * 6, quads * 6, null);

    private static void Attribute(uint location, int numbers, int type, int offset)
    {
        Rlgl.EnableVertexAttribute(location);
        // Bytes are normalized, so 255 reaches the shader as 1.0; floats go through unchanged.
        Rlgl.SetVertexAttribute(location, numbers, type, type == GlByte, Unsafe.SizeOf<DrawVertex>(), offset);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(corners);
    }
}
