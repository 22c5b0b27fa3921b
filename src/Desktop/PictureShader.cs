/*
 * Compiles the shader pair, looks up its two uniforms and binds it for drawing. Positions run from
 * (0, 0) at the lower left to the screen size at the upper right. The last effect number, times
 * 255, chooses the way of drawing: 1 is a letter, 2 plain colour, anything else a picture, and 128
 * more makes it additive. So 129 is an additive letter: 128 is taken off, kind 1 remains, and the
 * resulting opacity is 0. Use needs the window's OpenGL context, as do the constructor and
 * Dispose.
 */
using System.Numerics;
using Raylib_cs;

namespace Varrow.Desktop;

/// <summary>The one shader of the game: pictures, letters from distance fields, and plain colour.</summary>
internal sealed class PictureShader : IDisposable
{
    // The corner's numbers are those of DrawVertex. Colours are premultiplied from here on.
    private const string Vertex = """
        #version 330
        layout(location = 0) in vec2 position;
        layout(location = 1) in vec2 uv;
        layout(location = 2) in vec4 tint;
        layout(location = 3) in vec4 fill;
        layout(location = 4) in vec4 effects;
        uniform vec2 screen;
        out vec2 at;
        out vec4 color;
        flat out vec4 filling;
        flat out vec4 how;
        void main()
        {
            gl_Position = vec4(position / screen * 2.0 - 1.0, 0.0, 1.0);
            at = uv;
            color = vec4(tint.rgb * tint.a, tint.a);
            filling = fill;
            how = effects;
        }
        """;

    // A light that adds is one that covers nothing: its opacity is 0. So both ways of blending fit into one batch.
    private const string Fragment = """
        #version 330
        in vec2 at;
        in vec4 color;
        flat in vec4 filling;
        flat in vec4 how;
        uniform sampler2D page;
        uniform float letterEdge;
        out vec4 result;
        void main()
        {
            float code = floor(how.w * 255.0 + 0.5);
            float additive = step(128.0, code);
            float kind = code - 128.0 * additive;
            vec4 texel = texture(page, at);
            vec4 c;
            if (kind == 1.0)
            {
                float field = texel.a;
                float pixel = max(length(vec2(dFdx(field), dFdy(field))), 0.002) + how.y * letterEdge;
                float body = clamp((field - letterEdge) / pixel + 0.5, 0.0, 1.0);
                float outline = clamp((field - letterEdge * (1.0 - how.z)) / pixel + 0.5, 0.0, 1.0);
                vec4 rim = how.z > 0.0 ? vec4(filling.rgb * filling.a, filling.a) * color.a : color;
                c = mix(rim, color, body) * outline;
            }
            else
            {
                c = kind == 2.0 ? color : texel * color;
                c.rgb = mix(c.rgb, filling.rgb * c.a, how.y);
            }
            c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), how.x);
            result = vec4(c.rgb, c.a * (1.0 - additive));
        }
        """;

    private readonly uint id;
    /// <summary>
    /// Places of the uniforms in the linked program, looked up once by name. The names must match
    /// those in the shader text.
    /// </summary>
    private readonly int screen, letterEdge;

    public PictureShader()
    {
        // The buffers hold the text as null-terminated bytes and are needed only while the driver
        // compiles, so they are freed when the constructor ends.
        using var vertex = Vertex.ToAnsiBuffer();
        using var fragment = Fragment.ToAnsiBuffer();
        unsafe { id = Rlgl.LoadShaderCode(vertex.AsPointer(), fragment.AsPointer()); }
        // When compiling or linking fails, the library can hand back its own default shader
        // instead of 0. Drawing with that would go on without letters or effects, so both count as
        // failure.
        if (id == 0 || id == Rlgl.GetShaderIdDefault()) throw new NotSupportedException("The graphics driver does not take the game's shader. It needs OpenGL 3.3.");
        screen = Raylib.GetShaderLocation(Handle, "screen");
        letterEdge = Raylib.GetShaderLocation(Handle, "letterEdge");
    }

    private Shader Handle => new() { Id = id };

    /// <summary>Everything drawn from now on goes through it.</summary>
    public unsafe void Use(Vector2 screenSize, float edgeOfLetters)
    {
        // Uniforms are set on the program in use, so it must be enabled before the two calls
        // below.
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(screen, &screenSize, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.SetUniform(letterEdge, &edgeOfLetters, (int)ShaderUniformDataType.Float, 1);
    }

    public void Dispose() => Rlgl.UnloadShaderProgram(id);
}
