using System.Collections.Generic;

namespace Quillmar.Engine.Desktop;

/// <summary>How the surfaces of the interface are drawn. Materials name one of these; more can be added at the start.</summary>
public static class InterfaceShaders
{
    const string Version = "#version 410\n";

    /// <summary>One instance a quad; its four corners are told apart by their number.</summary>
    internal const string Vertex = Version + """
        layout(location = 0) in vec4 upper;
        layout(location = 1) in vec4 lower;
        layout(location = 2) in vec4 part;
        layout(location = 3) in vec4 clip;
        layout(location = 4) in vec4 tint;
        layout(location = 5) in vec4 kind;
        uniform vec2 size;
        out vec2 uv, place;
        out float gl_ClipDistance[4];
        flat out vec4 color;
        flat out float source, gray, sweep, light;
        out vec2 around;

        void main()
        {
            vec2 corner = vec2(gl_VertexID & 1, gl_VertexID >> 1);
            place = mix(mix(upper.xy, upper.zw, corner.x), mix(lower.xy, lower.zw, corner.x), corner.y);
            uv = mix(part.xy, part.zw, corner);
            gl_ClipDistance[0] = place.x - clip.x;
            gl_ClipDistance[1] = place.y - clip.y;
            gl_ClipDistance[2] = clip.z - place.x;
            gl_ClipDistance[3] = clip.w - place.y;
            color = tint;
            source = kind.x;
            gray = kind.y;
            sweep = kind.z;
            light = kind.w;
            around = (corner - 0.5) * vec2(distance(upper.xy, upper.zw), distance(upper.xy, lower.xy));
            gl_Position = vec4(place / size * 2.0 - 1.0, 0, 1);
        }
        """;

    /// <summary>
    /// What every surface knows: its share of the quad or texture (uv), its pixel from the lower left corner of the
    /// target (place), the size of the target, the pixels a canvas unit, and the picture itself. Colours are premultiplied.
    /// </summary>
    const string Surface = Version + """
        in vec2 uv, place;
        flat in vec4 color;
        flat in float source, gray, sweep, light;
        in vec2 around;
        uniform sampler2DArray sheet;
        uniform sampler2D single;
        uniform vec2 size;
        uniform float unit;
        out vec4 result;

        vec4 picture()
        {
            vec4 texel = source >= 0.0 ? texture(sheet, vec3(uv, source)) : source > -1.5 ? texture(single, uv) : vec4(1);
            return texel * vec4(color.rgb * color.a, color.a);
        }

        """;

    /// <summary>
    /// A full turn is seen clockwise from the top. For grey, a fifth of the colour is left, and all is a
    /// little paler: clearly off, still friendly.
    /// </summary>
    const string Main = """

        void main()
        {
            result = paint();
            if (sweep > 0.0)
            {
                float hand = sweep * 6.2831853;
                float begun = clamp(around.x + 0.5, 0.0, 1.0), passed = clamp(0.5 - around.x * cos(hand) - around.y * sin(hand), 0.0, 1.0);
                result *= sweep > 0.5 ? max(begun, passed) : min(begun, passed);
            }
            if (gray > 0.0)
                result.rgb = vec3(dot(result.rgb, vec3(0.35, 0.41, 0.06)), dot(result.rgb, vec3(0.16, 0.58, 0.06)), dot(result.rgb, vec3(0.16, 0.41, 0.22))) + vec3(0.13, 0.12, 0.11) * result.a;
            result.rgb = min(result.rgb * (1.0 + 0.07 * light) + 0.03 * light * result.a, result.a);
        }
        """;

    /// <summary>
    /// A dark veil with a hole over the one thing that matters now. A bright line runs round the hole; distances are in pixels.
    /// </summary>
    const string Veil = """
        vec4 veil(float away)
        {
            float line = 5.0 * unit;
            float dark = 0.62 * smoothstep(-0.5, 0.5, away);
            float bright = 1.0 - smoothstep(line - 0.5, line + 0.5, abs(away));
            return mix(vec4(vec3(0.118, 0.071, 0.125) * dark, dark), vec4(1, 0.894, 0.541, 1), bright) * color.a;
        }

        """;

    static readonly Dictionary<string, string> surfaces = new()
    {
        [""] = "vec4 paint() { return picture(); }",

        // The hole's middle and radius are in canvas units from the middle of the window.
        ["CircleMask"] = Veil + """
            uniform vec4 _Position;
            uniform float _Radius;

            vec4 paint() { return veil(distance(place, size * 0.5 + _Position.xy * unit) - _Radius * unit); }
            """,

        // Everything is in shares of the window; _Width and _Height are half the size of the hole. 1 square, 2 round, 3 with round corners.
        ["HighlightMask"] = Veil + """
            uniform float _CenterX, _CenterY, _Width, _Height, _Shape, _Radium, _CheckEdge;
            uniform vec4 _Edge;

            float box(vec2 from, vec2 reach, float curve)
            {
                vec2 beyond = abs(from) - reach + curve;
                return length(max(beyond, 0.0)) + min(max(beyond.x, beyond.y), 0.0) - curve;
            }

            vec4 paint()
            {
                vec2 from = place - vec2(_CenterX, _CenterY) * size, reach = vec2(_Width, _Height) * size;
                float curve = _Shape > 2.5 ? min(_Radium * size.y, min(reach.x, reach.y)) : 0.0;
                float away = _Shape < 0.5 ? 100000.0 : _Shape > 1.5 && _Shape < 2.5 ? length(from) - max(reach.x, reach.y) : box(from, reach, curve);
                // What lies in a list is only seen as far as the list reaches.
                if (_CheckEdge > 0.0)
                    away = max(away, box(place - (_Edge.xy + _Edge.zw) * 0.5 * size, (_Edge.zw - _Edge.xy) * 0.5 * size, 0.0));
                return veil(away);
            }
            """,

        // Grows from the corners to the middle while the value falls from 0.46 to -0.1.
        ["Switch"] = """
            uniform float _Radium;

            vec4 paint() { return picture() * smoothstep(_Radium, _Radium + 0.1, distance(place / size, vec2(0.5)) * 0.65); }
            """,
    };

    /// <param name="paint">The function "vec4 paint()" with the inputs that the material sets.</param>
    public static void Add(string name, string paint) => surfaces[name] = paint;

    internal static IEnumerable<string> Names => surfaces.Keys;

    internal static string Fragment(string name) => Surface + surfaces[name] + Main;
}
