/*
 * Holds the shaders for a flat sheet of earth and for the crumbs that fly from it. For the sheet,
 * Vertex works out where a corner lies on the map and how deep below the top edge, and Fragment
 * turns the map's soft values into earth, cave wall, edges, lamp light and moss. Map, colours and
 * lamp arrive as uniforms, so the draw has to supply them.
 */
namespace Quillmar.Engine.Desktop;

/// <summary>
/// The cut through the earth of the digging game, in its own flat light. Its map holds soft shapes (red dug away, green
/// stones, blue clay); cutting them at one half keeps edges crisp at every zoom. The lamp is its place, its reach and how
/// dark it is without it.
/// </summary>
static class EarthSurface
{
    /// <summary>
    /// Takes the sheet's size from the corner itself, so the mesh must be centred on its origin and
    /// have vertices at its corners only. Corner (4, -3) gives size (8, 6), uv (1, 1) and depth 6;
    /// the top edge has uv.y 0 and depth 0.
    /// </summary>
    const string Vertex = Surfaces.Bones + """
        out vec2 place, uv, size;
        out vec3 normal;
        out float depth;

        void main()
        {
            vec4 p = vec4(position, 1);
            place = vec2(dot(row(0), p), dot(row(1), p));
            size = 2.0 * abs(position.xy);
            uv = vec2(position.x, -position.y) / size + 0.5;
            depth = size.y / 2.0 - position.y;
            normal = facing;
            gl_Position = view * vec4(place, dot(row(2), p), 1);
        }
        """;

    /// <summary>
    /// Later mixes cover earlier ones, so their order matters: moss comes after the lamp's darkness
    /// and is not dimmed by it. cut() widens its step with fwidth, which keeps edges about as soft
    /// on screen at any zoom. at() takes offsets in the sheet's units, not in uv: 0.20 up on a
    /// sheet 6 high moves uv.y by -0.033. With a reach of 10, the lamp's light is full up to 3 and
    /// gone, as far as lamp.w says, from 10 on.
    /// </summary>
    const string Fragment = Surfaces.World + Surfaces.SolidOutput + """
        in vec2 place, uv, size;
        in vec3 normal;
        in float depth;
        uniform sampler2D map;
        uniform vec4 soil, grass, moss, lamp;

        float cut(float value, float edge) { float w = fwidth(value) * 0.7 + 0.002; return smoothstep(edge - w, edge + w, value); }
        vec3 at(float right, float up) { return texture(map, uv + vec2(right, -up) / size).rgb; }

        void main()
        {
            vec3 kind = at(0.0, 0.0);

            // Earth in layers, with clay and stones in it. Light falls from the top left.
            float layers = sin(place.y * 1.5 + sin(place.x * 0.55) * 0.9 + sin(place.x * 0.21 + 2.0) * 1.4);
            vec3 earth = soil.rgb * (1.0 - 0.07 * cut(layers, 0.35)) * (1.0 - 0.09 * cut(kind.b, 0.5));
            vec3 stone = mix(soil.rgb, vec3(1.0, 0.96, 0.86), 0.30 + 0.20 * cut(1.0 - at(-0.07, 0.10).g, 0.5));
            earth = mix(earth, soil.rgb * 0.72, cut(max(kind.g, at(0.03, 0.09).g), 0.32));
            earth = mix(earth, stone, cut(kind.g, 0.5));
            earth = mix(earth, mix(soil.rgb, vec3(1.0, 0.95, 0.8), 0.32), 1.0 - cut(depth, 0.3 + 0.07 * sin(place.x * 2.3)));
            if (grass.g > 0.0)
            {
                float blades = 0.62 + 0.16 * abs(sin(place.x * 2.6)) + 0.06 * sin(place.x * 1.1);
                earth = mix(grass.rgb * 0.72, earth, cut(depth, blades + 0.09));
                earth = mix(mix(grass.rgb, mix(grass.rgb, vec3(1.0, 1.0, 0.7), 0.3), 1.0 - cut(depth, 0.18)), earth, cut(depth, blades));
            }

            // Edges: a bright lip where the cave lies above, a dark one where it lies below.
            earth = mix(earth, mix(earth, vec3(1.0, 0.95, 0.8), 0.35), cut(at(-0.08, 0.20).r, 0.5));
            earth = mix(earth, earth * 0.74, cut(at(0.05, -0.16).r, 0.5));

            // The wall behind lies deeper: the earth around throws its shadow on it.
            vec3 wall = mix(soil.rgb, soil.rgb * soil.rgb, 0.5) * (0.50 - 0.05 * cut(layers, 0.1)) * (1.0 + 0.12 * cut(kind.g, 0.4));
            wall *= 1.0 - 0.38 * (1.0 - cut(at(-0.30, 0.42).r, 0.5));

            vec3 color = mix(earth, wall, cut(kind.r, 0.5));
            color = mix(color, vec3(0.23, 0.13, 0.10), cut(kind.r, 0.44) * (1.0 - cut(kind.r, 0.54)));
            // Darkness keeps the colour of the earth.
            color *= mix(vec3(1), vec3(0.36, 0.22, 0.34), lamp.w * smoothstep(lamp.z * 0.3, lamp.z, distance(place, lamp.xy)));
            // Moss on the floors of the deepest caves shines by itself.
            color = mix(color, moss.rgb, moss.a * cut(at(-0.04, 0.26).r, 0.5) * (1.0 - cut(kind.r, 0.5)));
            finish(color, normal);
        }
        """;

    /// <summary>What flies out of the earth is as flat as the earth itself.</summary>
    const string CrumbFragment = Surfaces.World + Surfaces.SolidOutput + """
        in vec3 place, normal, tone;
        in float gloss;

        void main() { finish(pow(tone, vec3(1.0 / 2.2)), normalize(normal)); }
        """;

    /// <summary>
    /// Raises the tone to 1 / 2.2 before finish, so 0.5 becomes about 0.73; the earth's colours go
    /// in as they are.
    /// </summary>
    public static readonly Surface Crumb = new("Crumb", Surfaces.ModelVertex, CrumbFragment) { HasTwoSides = true };

    /// <summary>
    /// Fragment's inputs must match Vertex's outputs by name and type, or the program does not
    /// link.
    /// </summary>
    public static readonly Surface Surface = new("Earth", Vertex, Fragment) { HasTwoSides = true };
}
