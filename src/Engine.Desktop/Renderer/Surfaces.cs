/*
 * Joins GLSL source from constant pieces and keeps the table in which a material's shader name
 * finds its surface. World opens with Version; Light and Bones both begin with World, so a vertex
 * shader made from Bones and a fragment shader made from Light each get the version line and the
 * shared block exactly once. SolidOutput has neither and is appended after Light. The two halves
 * of a surface meet by the names of their outputs and inputs, such as place, normal, tone and
 * gloss, so these change together. The static constructor fills the table through Add, and Of
 * reads it, falling back to Paint.
 */
using System.Collections.Generic;
using Game.Core.Rendering;

namespace Quillmar.Engine.Desktop;

/// <summary>The surfaces of the world, and the pieces of shaders from which others can be made. All lit ones share one light.</summary>
public static class Surfaces
{
    /// <summary>
    /// GLSL wants this directive before any other code, so it leads each chain, and its line break
    /// must stay because a directive ends with its line. Never join two pieces that both contain
    /// World, such as Light and Bones: the directive and the block would appear twice and the
    /// shader would not compile.
    /// </summary>
    public const string Version = "#version 410\n";

    /// <summary>What all shaders know of a camera's picture; <see cref="WorldInputs"/> fills it.</summary>
    public const string World = Version + """
        layout(std140) uniform World
        {
            mat4 view, sunView;
            vec3 eye; float reach;
            vec3 sun; float time;
            vec3 sunColor; float shadows;
            vec3 skyColor; float haze;
            vec3 bounceColor; float nearPlane;
            vec3 hazeColor; float farPlane;
            vec4 lights; float reflection;
        };

        """;

    /// <summary>Offers "lit" for linear colours, and "develop" to bring light into the picture.</summary>
    public const string Light = World + """
        uniform sampler2DShadow shadow;
        uniform sampler2D lightMap;

        float sunlight(vec3 place, vec3 normal)
        {
            if (shadows == 0.0) return 1.0;
            vec3 p = (sunView * vec4(place + normal * 0.05, 1)).xyz * 0.5 + 0.5;
            // Four soft taps on a turned square: no two lie in one row, so the edge is five texels wide without a step.
            vec2 texel = 1.0 / vec2(textureSize(shadow, 0));
            float light = 0.25 * (texture(shadow, vec3(p.xy + vec2(-1.5, -0.5) * texel, p.z)) + texture(shadow, vec3(p.xy + vec2(0.5, -1.5) * texel, p.z))
                + texture(shadow, vec3(p.xy + vec2(1.5, 0.5) * texel, p.z)) + texture(shadow, vec3(p.xy + vec2(-0.5, 1.5) * texel, p.z)));
            // Shadows run out softly where their map ends.
            vec2 off = abs(p.xy - 0.5);
            return mix(light, 1.0, smoothstep(0.47, 0.5, max(off.x, off.y)));
        }

        // Keeps bright colours colourful: the brightest channel is eased into 1 and takes the others along.
        vec3 develop(vec3 color)
        {
            float peak = max(color.r, max(color.g, color.b));
            float eased = peak < 0.6 ? peak : 0.6 + 0.4 * (1.0 - exp((0.6 - peak) / 0.4));
            color = pow(color * eased / max(peak, 0.0001), vec3(1.0 / 2.2));
            // A little more contrast and colour, as on a sunny postcard.
            color = mix(color, color * color * (3.0 - 2.0 * color), 0.28);
            return clamp(mix(vec3(dot(color, vec3(0.3, 0.59, 0.11))), color, 1.08), 0.0, 1.0);
        }

        vec3 lit(vec3 color, vec3 normal, float gloss, vec3 place)
        {
            float direct = max(dot(normal, sun), 0.0);
            if (direct > 0.0) direct *= sunlight(place, normal);
            vec3 toEye = eye - place;
            float away = length(toEye);
            vec3 ambient = mix(bounceColor, skyColor, normal.y * 0.5 + 0.5);
            // Warm light, cool shade. It takes on a breath of the sky, or it looks dirty.
            vec3 result = color * (ambient * mix(vec3(0.80, 0.88, 1.06), vec3(1), min(direct * 1.6, 1.0)) + sunColor * direct) + skyColor * 0.035 * (1.0 - direct);
            // The sky glances off upper edges, which lifts things off the ground behind them. The ground itself has none.
            float edge = 1.0 - max(dot(normal, toEye) / away, 0.0);
            if (gloss >= 0.0) result += skyColor * reflection * (0.10 + 0.25 * color) * (0.3 + 0.7 * direct) * max(normal.y + 0.3, 0.0) * edge * edge * edge;
            if (gloss > 0.0) result += sunColor * gloss * direct * pow(max(dot(normal, normalize(toEye / away + sun)), 0.0), 40.0);
            // Lamps stand low: what is high, or faces down, gets less of them.
            if (lights.z > 0.0)
                result += color * texture(lightMap, (place.xz + lights.xy) / lights.z).rgb * clamp(1.3 - place.y * 0.3, 0.0, 1.0) * (0.55 + 0.45 * normal.y);
            // Panes and lanterns: somebody has put a light behind them.
            if (gloss > 0.99) result = mix(result, vec3(1.35, 0.92, 0.38) * (0.55 + 0.5 * color.g), lights.w);
            return develop(mix(result, hazeColor, haze * clamp((away / reach - 38.0) * 0.005, 0.0, 0.12)));
        }

        """;

    /// <summary>Every solid surface writes its colour and its facing in the world.</summary>
    public const string SolidOutput = """
        layout(location = 0) out vec4 result;
        layout(location = 1) out vec4 facingOut;

        void finish(vec3 color, vec3 normal) { result = vec4(color, 1); facingOut = vec4(normal * 0.5 + 0.5, 1); }

        """;

    /// <summary>The corners of a model. Each bone has four texels: the three rows of its matrix and a tint.</summary>
    public const string Bones = World + """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 facing;
        layout(location = 2) in uvec4 bone; // in its last part
        layout(location = 3) in vec4 color;
        uniform samplerBuffer bones;
        uniform ivec2 boneRange; // the first one, and how many each copy has

        vec4 row(int index) { return texelFetch(bones, (boneRange.x + gl_InstanceID * boneRange.y + int(bone.w)) * 4 + index); }

        """;

    /// <summary>
    /// Each row of the bone's matrix is multiplied with the position and a 1, so its fourth number
    /// is the shift: a row (1, 0, 0, 5) takes x = 2 to 7. The facing uses only the first three
    /// numbers, as a direction must not be shifted. A tint with alpha 0 leaves the corner's colour,
    /// alpha 1 replaces it; only then is the mix made linear by the power of 2.2, as lit expects.
    /// The colour's alpha is not opacity here but travels on as gloss.
    /// </summary>
    public const string ModelVertex = Bones + """
        out vec3 place, normal, tone;
        out float gloss;

        void main()
        {
            vec4 x = row(0), y = row(1), z = row(2), tint = row(3), p = vec4(position, 1);
            place = vec3(dot(x, p), dot(y, p), dot(z, p));
            normal = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
            tone = pow(mix(color.rgb, tint.rgb, tint.a), vec3(2.2));
            gloss = color.a;
            gl_Position = view * vec4(place, 1);
        }
        """;

    /// <summary>
    /// Interpolation between corners shortens the normal, so it gets its length back before it is
    /// used for light and for the facing. What lit returns has already gone through develop and is
    /// written as it is; a second gamma step would wash it out. Gloss chooses the extras: below 0
    /// not even the sky's edge light, at 0 that alone, above 0 also a highlight, above 0.99 also
    /// the lamp glow, mixed in by lights.w. In develop a peak of 0.6 stays 0.6, while 1.0 is eased
    /// to about 0.85.
    /// </summary>
    const string PaintFragment = Light + SolidOutput + """
        in vec3 place, normal, tone;
        in float gloss;

        void main()
        {
            vec3 n = normalize(normal);
            finish(lit(tone, n, gloss, place), n);
        }
        """;

    /// <summary>What lies on the side that the plane faces is not there.</summary>
    const string CutFragment = Light + SolidOutput + """
        in vec3 place, normal, tone;
        in float gloss;
        uniform vec4 _PlaneNormal; // and the distance from the origin, below zero

        void main()
        {
            if (dot(place, _PlaneNormal.xyz) + _PlaneNormal.w > 0.0) discard;
            vec3 n = normalize(normal);
            finish(lit(tone, n, gloss, place), n);
        }
        """;

    /// <summary>Effects on panels end where the list around them does.</summary>
    const string FramedFragment = Light + SolidOutput + """
        in vec3 place, normal, tone;
        in float gloss;
        uniform float _MinX, _MinY, _MaxX, _MaxY;

        void main()
        {
            if (place.x < _MinX || place.x > _MaxX || place.y < _MinY || place.y > _MaxY) discard;
            vec3 n = normalize(normal);
            finish(lit(tone, n, gloss, place), n);
        }
        """;

    /// <summary>Blades sway in the wind and make room for whoever walks there.</summary>
    const string GrassVertex = Bones + """
        uniform vec4 _PlayerPos;
        out vec3 place, normal, tone;
        out float gloss;

        void main()
        {
            vec4 x = row(0), y = row(1), z = row(2), tint = row(3), p = vec4(position, 1);
            vec3 foot = vec3(x.w, y.w, z.w);
            place = vec3(dot(x, p), dot(y, p), dot(z, p));
            float height = max(place.y - foot.y, 0.0) / 0.3;
            place.xz += height * 0.03 * vec2(sin(time * 1.7 + foot.x * 0.6 + foot.z * 0.4), 0.6 * sin(time * 1.3 + foot.z * 0.7));
            vec2 away = foot.xz - _PlayerPos.xz;
            float near = 1.0 - smoothstep(0.0, 0.9, length(away));
            if (near > 0.0 && abs(foot.y - _PlayerPos.y) < 1.0)
            {
                place.xz += height * near * 0.3 * normalize(away + vec2(0.001, 0.0));
                place.y -= height * near * 0.08;
            }
            normal = vec3(dot(x.xyz, facing), dot(y.xyz, facing), dot(z.xyz, facing));
            tone = pow(mix(color.rgb, tint.rgb, tint.a), vec3(2.2));
            gloss = color.a;
            gl_Position = view * vec4(place, 1);
        }
        """;

    /// <summary>
    /// The map of the ground holds soft shapes (red path, green yard, blue water, alpha shade); cutting them at
    /// one half gives edges that stay crisp at every zoom. The area is its left and near edge, its width and its depth.
    /// </summary>
    const string GroundFragment = Light + SolidOutput + """
        in vec3 place, normal;
        uniform vec4 area;
        uniform sampler2D map, detail;
        uniform vec4 grass, meadow, path, yard, bank, _WaterColor, _WaveColor;
        uniform float paving;

        float cut(float value, float edge) { float w = fwidth(value) * 0.7 + 0.002; return smoothstep(edge - w, edge + w, value); }

        // Flagstones with round corners in staggered rows, each of its own tone.
        vec3 stones(vec2 at)
        {
            at /= vec2(0.8, 1.2);
            at.y += 0.5 * floor(at.x);
            float luck = fract(sin(dot(floor(at), vec2(12.9898, 78.233))) * 437.585);
            float rim = length(max(abs(fract(at) - 0.5) * vec2(0.8, 1.2) - vec2(0.26, 0.46), 0.0));
            return (0.97 + 0.07 * luck) * mix(vec3(1), vec3(1.0, 0.95, 0.93), step(0.8, fract(luck * 7.0))) * mix(vec3(1), vec3(0.89, 0.87, 0.86), smoothstep(0.09, 0.13, rim));
        }

        // A course of small stones runs along the kerb, and the wind has swept petals together.
        vec3 pavement(vec2 uv, float grain)
        {
            vec2 near = vec2(0.75) / area.zw;
            float inside = min(min(textureLod(map, uv + vec2(near.x, 0), 0.0).r, textureLod(map, uv - vec2(near.x, 0), 0.0).r),
                min(textureLod(map, uv + vec2(0, near.y), 0.0).r, textureLod(map, uv - vec2(0, near.y), 0.0).r));
            vec3 stone = mix(path.rgb * vec3(0.90, 0.76, 0.74) * stones(place.xz * 2.1), path.rgb * stones(place.xz), cut(inside, 0.5));
            float swept = texture(detail, place.zx / 23.0).b;
            return mix(stone, vec3(1.0, 0.62, 0.74), smoothstep(0.45, 0.55, grain) * cut(swept, 0.5));
        }

        void main()
        {
            vec2 uv = (place.xz - area.xy) / area.zw;
            vec4 kind = texture(map, uv);
            vec4 mark = texture(detail, place.xz / 12.0);
            vec3 color = mix(grass.rgb, meadow.rgb, cut(texture(detail, place.xz / 64.0).b, 0.5));
            // Here the land is warmer, there cooler.
            vec3 drift = vec3(1) + vec3(0.07, 0.02, -0.05) * sin(place.x * 0.19 + 1.7 * sin(place.z * 0.13)) * sin(place.z * 0.16 + place.x * 0.05);
            color *= drift;
            color *= 1.0 + mark.r * 0.10;
            // The turf is thick: its edge shines towards the sun, and on the other side it throws a narrow shadow on the path.
            float bare = max(kind.r, kind.g);
            float open = bare, width = fwidth(bare) * 0.7 + 0.002;
            if (abs(bare - 0.5) < 0.48)
            {
                vec4 sunward = textureLod(map, uv + vec2(0.16, 0.10) / area.zw, 0.0);
                open = smoothstep(0.5 - width, 0.5 + width, max(sunward.r, sunward.g));
            }
            color = mix(color, color * mix(vec3(0.74, 0.82, 0.62), vec3(1.16, 1.14, 0.98), open), cut(bare, 0.36));
            vec3 way = path.rgb * (0.94 + 0.06 * smoothstep(0.5, 0.9, kind.r) - mark.g * 0.13);
            if (paving > 0.0) way = mix(vec3(0.93, 0.9, 0.85), pavement(uv, mark.g), cut(kind.r, 0.84));
            color = mix(color, way * drift, cut(kind.r, 0.5));
            color = mix(color, yard.rgb * (0.94 + 0.06 * smoothstep(0.5, 0.9, kind.g) - mark.g * 0.10), cut(kind.g, 0.5));
            color *= mix(vec3(1), vec3(0.80, 0.78, 0.80), cut(bare, 0.5) * (1.0 - open) * (1.0 - paving));
            color *= 1.0 - 0.42 * kind.a;
            color = pow(color, vec3(2.2));
            // Neighbouring pixels come along: without them the card cannot tell how sharp its textures must be.
            if (kind.b + 2.0 * fwidth(kind.b) > 0.45)
            {
                // The far bank of the water shows its side: earth, as deep as the water lies below the grass.
                float far = texture(map, uv + vec2(-0.45, 0.27) / area.zw).b;
                vec3 wet = mix(pow(_WaterColor.rgb, vec3(2.2)), pow(_WaveColor.rgb, vec3(2.2)), 1.0 - cut(kind.b, 0.62 + 0.05 * mark.b + 0.025 * sin(time * 1.1 + place.x * 0.5 + place.z * 0.35)));
                // Ripples drift, and come and go in patches.
                float ripple = texture(detail, vec2(-place.z, place.x) / 16.0 + vec2(time * 0.01, 0.004 * sin(time * 0.8 + place.z * 0.6))).r;
                wet *= 1.0 + ripple * (0.26 + 0.2 * sin(time * 0.9 + place.x * 0.8 + 2.0 * sin(place.z * 0.5)));
                // It is darker where it is deep.
                float deep = texture(map, uv + vec2(-3.0, 0.6 * sin(place.z * 0.5 + time * 0.4)) / area.zw).b * texture(map, uv + vec2(2.0, 0) / area.zw).b * kind.b;
                wet *= mix(vec3(1), vec3(0.72, 0.8, 0.92), deep * (0.6 + 0.4 * cut(texture(detail, place.xz / 40.0 + vec2(0, time * 0.002)).b, 0.5)));
                wet = mix(pow(bank.rgb, vec3(2.2)), wet, cut(far, 0.5));
                color = mix(color, wet, cut(kind.b, 0.5));
            }
            vec3 n = normalize(normal);
            finish(lit(color, n, -1.0, place), n);
        }
        """;

    /// <summary>One triangle over the whole picture, behind everything; see <see cref="WorldRenderer.Fill"/>.</summary>
    public const string ScreenVertex = Version + """
        out vec2 uv;

        void main()
        {
            uv = vec2(gl_VertexID == 1 ? 2 : 0, gl_VertexID == 2 ? 2 : 0);
            gl_Position = vec4(uv * 2.0 - 1.0, 1, 1);
        }
        """;

    /// <summary>
    /// Takes its uv from ScreenVertex, whose three corners have uv (0, 0), (2, 0) and (0, 2) and so
    /// land at (-1, -1), (3, -1) and (-1, 3): one triangle that reaches past the picture, with uv
    /// running from 0 to 1 inside it. It needs nothing of the World block and therefore starts from
    /// Version alone. Colour and alpha pass unchanged, without develop, as a finished picture must
    /// not be developed twice.
    /// </summary>
    internal const string CopyFragment = Version + """
        in vec2 uv;
        uniform sampler2D picture;
        layout(location = 0) out vec4 result;

        void main() { result = texture(picture, uv); }
        """;

    /// <summary>Fills what nothing stands before.</summary>
    internal const string SkyFragment = Light + SolidOutput + "void main() { finish(develop(hazeColor), vec3(0, 1, 0)); }";

    /// <summary>
    /// Places corners by the same rows as ModelVertex, so that a shadow fits its model. In row, a
    /// boneRange of (10, 3), copy 2 and bone 1 give bone 10 + 2 * 3 + 1 = 17, whose texels are 68
    /// to 71. The sun's projection is orthographic and w stays 1, which is why sunlight can read
    /// the map without dividing by w; it only brings -1..1 to 0..1.
    /// </summary>
    internal const string ShadowVertex = Bones + """
        void main()
        {
            vec4 p = vec4(position, 1);
            gl_Position = sunView * vec4(dot(row(0), p), dot(row(1), p), dot(row(2), p), 1);
        }
        """;

    /// <summary>
    /// Depth is written from gl_Position without any help from here, and a shadow map needs no more
    /// than that. The empty main is still required to make a complete program.
    /// </summary>
    internal const string ShadowFragment = Version + "void main() {}";

    /// <summary>Pictures, texts and lines: corners that were placed in the world beforehand.</summary>
    internal const string SheetVertex = World + """
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 corner;
        layout(location = 2) in vec3 facing;
        layout(location = 3) in vec4 color;
        layout(location = 4) in vec4 kind;
        out vec3 place, normal;
        out vec2 uv;
        out vec4 tone;
        flat out vec4 source;

        void main()
        {
            place = position; normal = facing; uv = corner; tone = color; source = kind;
            gl_Position = view * vec4(place, 1);
        }
        """;

    /// <summary>Colours are premultiplied. A little light of their own keeps prices readable in the shade.</summary>
    internal const string SheetFragment = Light + """
        in vec3 place, normal;
        in vec2 uv;
        in vec4 tone;
        flat in vec4 source;
        uniform sampler2DArray sheet;
        uniform sampler2D single;
        layout(location = 0) out vec4 result;

        void main()
        {
            // A little sharper than the rule, which counts by the shorter side of what lies aslant.
            vec2 at = uv, across = dFdx(uv) * 0.7, down = dFdy(uv) * 0.7;
            if (source.w > 0.0)
            {
                at.y = source.z + fract(uv.y) * source.w;
                across.y *= source.w;
                down.y *= source.w;
            }
            vec4 color = source.x >= 0.0 ? textureGrad(sheet, vec3(at, source.x), across, down) : source.x > -1.5 ? textureGrad(single, at, across, down) : vec4(1);
            if (color.a < 0.004) discard;
            vec3 own = color.rgb / color.a * tone.rgb;
            float opacity = color.a * tone.a;
            result = vec4(mix(lit(pow(own, vec3(2.2)), normalize(normal), 0.0, place), own, source.y) * opacity, opacity);
        }
        """;

    /// <summary>
    /// Keyed by the surface's own name, upper and lower case being different. As a field
    /// initializer it runs before the constructor's body, which already needs it. Of can write to
    /// it as well as read.
    /// </summary>
    static readonly Dictionary<string, Surface> all = [];

    /// <summary>
    /// Runs once, before the first use of any static member that is not a constant, so a caller's
    /// own Add comes after these and may replace them by name.
    /// </summary>
    static Surfaces()
    {
        // Of falls back to this very name. Without this entry an unknown shader name would end in
        // an exception instead of a painted model.
        Add(new("Paint", ModelVertex, PaintFragment));
        // Cutting opens a model, and then the backs of its far walls come into view, hence both
        // sides. With a plane of (0, 1, 0, -2), a point at height 3 gives 1 and is discarded, one
        // at height 2 gives 0 and stays.
        Add(new("Cut", ModelVertex, CutFragment) { HasTwoSides = true });
        Add(new("Framed", ModelVertex, FramedFragment));
        // GrassVertex has the same four outputs as ModelVertex, so the ordinary paint fits.
        // Bending grows with the height above the foot, counted in steps of 0.3: the foot stays
        // put, and a tip at 0.3 sways by up to 0.03 in x and 0.018 in z. Within 0.9 of _PlayerPos
        // it is also pushed outwards and down; the added 0.001 keeps normalize from getting a zero
        // vector when both stand on one spot.
        Add(new("Grass", GrassVertex, PaintFragment) { Order = 1 });
        // The highest order of those made here, as the ground lies behind so much. Its shader
        // takes place and normal from ModelVertex and ignores tone and gloss, since its colours
        // come from the map. With an area of (-20, -10, 40, 20) the place (0, 0) reads the map at
        // (0.5, 0.5). In cut, a value that changes by 0.01 per pixel is blended from 0.491 to
        // 0.509, so edges stay about a pixel wide at any distance.
        Add(new("Ground", ModelVertex, GroundFragment) { Order = 2, HasTwoSides = true });
        // These come from classes of their own. The shader pieces above are constants, so building
        // a surface from them there does not depend on this constructor having finished.
        Add(EarthSurface.Surface);
        Add(EarthSurface.Crumb);
        Add(VirtualLightPass.Surface);
        Add(AfterImageEffectPass.Surface);
    }

    /// <summary>
    /// A live view, not a copy: a new name added while somebody walks through it breaks the
    /// enumeration, and Of may add one. Paint appears again for each unknown name that was mapped
    /// to it.
    /// </summary>
    public static IReadOnlyCollection<Surface> All => all.Values;

    /// <summary>Materials may name it from now on.</summary>
    public static void Add(Surface surface) => all[surface.Name] = surface;

    /// <summary>
    /// Looks the name up at each call, so a surface replaced through Add is found the next time,
    /// while callers that kept the old one go on with it.
    /// </summary>
    public static Surface Of(Material material)
    {
        if (all.TryGetValue(material.Shader, out var surface))
            return surface;
        EngineLog.Error($"No surface is called {material.Shader}; it is painted instead");
        // Paint is stored under the missing name too, so the error is logged once and not at each
        // lookup. A later Add with that name still takes its place.
        return all[material.Shader] = all["Paint"];
    }
}
