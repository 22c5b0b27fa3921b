using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>What the graphics card does with corners and pixels. Colours are premultiplied behind the corners.</summary>
internal sealed class ShaderProgram : IDisposable
{
    // A light that adds is one that covers nothing: its opacity is 0. So both ways of blending fit into one batch.
    private const string Corners = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 fill;
        layout(location = 4) in vec4 effects;   // greyness, strength of the fill, outline of a letter, kind
        uniform vec2 screen;
        uniform float edge;
        out vec2 at;
        out vec4 color;
        flat out vec4 filling;                  // for letters, the outline's colour
        flat out vec4 how;                      // greyness, what the fill leaves, opacity, whether a letter
        flat out vec3 field;                    // where the letter and its outline end, softness
        void main()
        {
            gl_Position = vec4(position / screen * 2.0 - 1.0, 0.0, 1.0);
            at = uv;
            color = vec4(tint.rgb * tint.a, tint.a);
            float kind = mod(effects.w * 255.0 + 0.5, 128.0);
            float letter = kind >= 1.0 && kind < 2.0 ? 1.0 : 0.0;
            float plain = kind >= 2.0 ? 1.0 : 0.0;
            how = vec4(effects.x, 1.0 - effects.y * (1.0 - letter), effects.w < 0.5 ? 1.0 : 0.0, letter);
            filling = vec4(fill.rgb * effects.y, plain);
            if (letter > 0.0) filling = effects.z > 0.0 ? vec4(fill.rgb * fill.a, fill.a) : color;
            field = vec3(edge, edge - edge * effects.z, edge * effects.y);
        }
        """;

    private const string Pixels = """
        #version 330
        in vec2 at;
        in vec4 color;
        flat in vec4 filling;
        flat in vec4 how;
        flat in vec3 field;
        uniform sampler2D page;
        out vec4 result;
        const float Crisp = -0.6;               // pages are shown smaller than they are: lines stay sharp
        vec4 texel() { return texture(page, at, Crisp); }
        vec4 greyed(vec4 c) { return vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), how.x), c.a); }
        vec4 picture(vec4 t)
        {
            vec4 c = greyed(max(t, filling.a) * color);
            return vec4(c.rgb * how.y + filling.rgb * c.a, c.a * how.z);
        }

        """;

    private const string TintMain = """
        void main() { result = texel() * color; }
        """;

    private const string PictureMain = """
        void main() { result = picture(texel()); }
        """;

    // The distance field says how far a pixel is from the outline; its slope, how much of that is one pixel.
    private const string LetterMain = """
        void main()
        {
            vec4 t = texel();
            float pixel = max(length(vec2(dFdx(t.a), dFdy(t.a))), 0.002) + field.z;
            vec2 inside = clamp((vec2(t.a) - field.xy) / pixel + 0.5, 0.0, 1.0);
            vec4 letter = greyed(mix(filling, color, inside.x) * inside.y);
            result = how.w > 0.0 ? vec4(letter.rgb, letter.a * how.z) : picture(t);
        }
        """;

    private readonly uint id;
    private readonly int screen, edge;

    private ShaderProgram(string corners, string pixels)
    {
        using var vertex = corners.ToAnsiBuffer();
        using var fragment = pixels.ToAnsiBuffer();
        unsafe { id = Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer()); }
        if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new NotSupportedException("The graphics driver does not take the game's shaders. They need OpenGL 3.3.");
        var shader = new Shader { Id = id };
        screen = Raylib.GetShaderLocation(shader, "screen");
        edge = Raylib.GetShaderLocation(shader, "edge");
    }

    /// <summary>
    /// For pictures that are only tinted. The result is that of the others, but sooner where a processor stands in for the
    /// graphics card.
    /// </summary>
    public static ShaderProgram ForTints() => new(Corners, Pixels + TintMain);

    /// <summary>For pages that hold pictures alone.</summary>
    public static ShaderProgram ForPictures() => new(Corners, Pixels + PictureMain);

    /// <summary>For pages that also hold letters, as distance fields.</summary>
    public static ShaderProgram ForLetters() => new(Corners, Pixels + LetterMain);

    /// <summary>Everything drawn from now on goes through it.</summary>
    /// <param name="letterEdge">The value of the field on a letter's outline.</param>
    public unsafe void Use(Vector2 screenSize, float letterEdge)
    {
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(screen, &screenSize, (int)ShaderUniformDataType.Vec2, 1);
        if (edge >= 0) Rlgl.SetUniform(edge, &letterEdge, (int)ShaderUniformDataType.Float, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);
}
