/*
 * Walks the runs of a draw list in order and changes texture, shader or clip area only where a run
 * differs from the one before. The vertices go to the card in pieces of one QuadBuffer each,
 * filled when a run first reaches them. Draw sets the frame and filledBuffers fields, which
 * DrawQuads and FillNextBuffer rely on until the list ends.
 */
using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>Draws the sorted list of a frame in as few calls as it has runs.</summary>
internal sealed class Renderer : IDisposable
{
    /// <summary>A buffer is written again only when the card is done with it.</summary>
    private const int FramesInFlight = 3;

    private readonly ShaderProgram tints = ShaderProgram.ForTints();
    private readonly ShaderProgram pictures = ShaderProgram.ForPictures();
    private readonly ShaderProgram letters = ShaderProgram.ForLetters();
    private readonly uint triangles = QuadBuffer.LoadTriangles();
    private readonly List<QuadBuffer>[] buffers = new List<QuadBuffer>[FramesInFlight];
    private readonly TexturePages pages;
    private int frame;
    private int filledBuffers;

    public Renderer(TexturePages pages)
    {
        this.pages = pages;
        for (var i = 0; i < FramesInFlight; i++) buffers[i] = [];
    }

    /// <summary>What a list shows, over what is there. Sizes are pixels of the window or of the texture drawn to.</summary>
    public void Draw(DrawList list, Vector2 size)
    {
        // Each call, for a screenshot too, moves on to the next of the three sets of buffers, so a
        // set is rewritten on every third call.
        frame = (frame + 1) % FramesInFlight;
        filledBuffers = 0;
        BeginDrawing(size);

        int page = DrawList.NoPage, clip = 0;
        // Only the clip areas need this, since the shader divides corners by the list's own size.
        // With a list of 800 x 600 in 1600 x 1200 pixels, a clip edge at 100 lands on 200.
        var toPixels = Matrix3x2.CreateScale(size / list.ScreenSize);   // the window can have grown since the list was made
        ShaderProgram? shader = null;
        foreach (ref readonly var run in list.Runs)
        {
            // A run without a page leaves the last texture bound, and page keeps its number, so
            // returning to that page costs no new binding.
            if (run.Page != page && run.Page != DrawList.NoPage) Rlgl.EnableTexture(pages.Get(page = run.Page));
            var wanted = !run.HasEffects ? tints : pages.HasLetters(run.Page) ? letters : pictures;
            if (wanted != shader) (shader = wanted).Use(list.ScreenSize, pages.LetterEdge);
            if (run.Clip != clip) Confine(list.ClipOf(clip = run.Clip).Through(toPixels), clip != 0);
            DrawQuads(list.Vertices, run.FirstQuad, run.Quads);
        }

        // A scissor left on would also cut off later clearing and drawing.
        if (clip != 0) Rlgl.DisableScissorTest();
        EndDrawing();
    }

    private static void BeginDrawing(Vector2 size)
    {
        // What the library has batched so far must be drawn before the state changes under it.
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(0, 0, (int)size.X, (int)size.Y);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.ActiveTextureSlot(0);
    }

    private static void EndDrawing()
    {
        Rlgl.DisableVertexArray();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// <summary>A run can reach from one buffer into the next.</summary>
    private void DrawQuads(ReadOnlySpan<DrawVertex> vertices, int first, int count)
    {
        while (count > 0)
        {
            // Runs have to climb through the quads: a filled buffer is not bound again in this
            // frame. With first 16000 and count 1000, 384 quads come from the first buffer, then
            // 616 from the start of the second.
            if (first / QuadBuffer.Capacity == filledBuffers) FillNextBuffer(vertices);
            var at = first % QuadBuffer.Capacity;
            var fits = Math.Min(count, QuadBuffer.Capacity - at);
            QuadBuffer.Draw(at, fits);
            first += fits;
            count -= fits;
        }
    }

    private void FillNextBuffer(ReadOnlySpan<DrawVertex> vertices)
    {
        var own = buffers[frame];
        // Sets grow to the longest list they have met and keep their buffers until Dispose.
        if (filledBuffers == own.Count) own.Add(new QuadBuffer(triangles));
        var buffer = own[filledBuffers];
        var from = filledBuffers * QuadBuffer.Capacity * 4;
        buffer.Fill(vertices.Slice(from, Math.Min(QuadBuffer.Capacity * 4, vertices.Length - from)));
        buffer.Use();
        filledBuffers++;
    }

    private static void Confine(Bounds area, bool isClipped)
    {
        if (!isClipped)
        {
            Rlgl.DisableScissorTest();
            return;
        }
        // Edges are rounded, not sizes, so areas that share an edge still meet: 10.4 to 20.6
        // becomes 10 to 21, a width of 11.
        var (left, bottom) = ((int)MathF.Round(area.Min.X), (int)MathF.Round(area.Min.Y));
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(left, bottom, (int)MathF.Round(area.Max.X) - left, (int)MathF.Round(area.Max.Y) - bottom);
    }

    public void Dispose()
    {
        foreach (var own in buffers)
            foreach (var buffer in own) buffer.Dispose();
        Rlgl.UnloadVertexBuffer(triangles);
        tints.Dispose();
        pictures.Dispose();
        letters.Dispose();
    }
}
