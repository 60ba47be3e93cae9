/*
 * Reduces the picture to a palette of eight colours on coarse pixels, with ordered dithering
 * between them. Render packs the colours into two matrices through Rows, sets the three controls
 * and draws once. The shader samples the middle of a coarse pixel, shifts that colour by its place
 * in a four by four pattern, and takes the palette entry with the smallest weighted distance.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

[PostProcess("Eight Color", PostProcessInjectionPoint.AfterRenderingPostProcessing)]
public sealed class EightColorRenderer : PostProcessVolumeRenderer<EightColor>
{
    public static readonly EffectShader Effect = new("EightColor", """
        uniform mat4 _Palette1, _Palette2;
        uniform float _Dithering, _Downsampling, _Opacity;

        """,
    [
        """
        void main()
        {
            vec2 size = vec2(textureSize(picture, 0)) / _Downsampling, pixel = floor(uv * size);
            vec4 own = texture(picture, uv);
            vec3 color = texture(picture, (pixel + 0.5) / size).rgb, best = color;
            // Neighbours decide differently between two colours, in a pattern of four by four.
            ivec2 at = ivec2(pixel) & 3;
            int order = ((at.x ^ at.y) & 1) * 8 + (at.y & 1) * 4 + (((at.x ^ at.y) >> 1) & 1) * 2 + (at.y >> 1);
            color += (float(order) / 15.0 - 0.5) * _Dithering * 4.0;
            float nearest = 1e9;
            for (int i = 0; i < 8; i++)
            {
                vec3 other = i < 4 ? _Palette1[i].rgb : _Palette2[i - 4].rgb, off = (other - color) * vec3(0.55, 0.77, 0.33);
                if (dot(off, off) < nearest) { nearest = dot(off, off); best = other; }
            }
            result = vec4(mix(own.rgb, best, _Opacity), own.a);
        }
        """,
    ]);

    Material m_Material = null!;

    public override void Setup() => m_Material = GetMaterial(postProcessFeatureData.shaders.EightColorPS);

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        // The shader counts through both matrices: index 5 is entry 1 of the second one, Color6.
        // At equal distance the earlier colour wins.
        m_Material.Set("_Palette1", Rows(settings.Color1, settings.Color2, settings.Color3, settings.Color4))
            .Set("_Palette2", Rows(settings.Color5, settings.Color6, settings.Color7, settings.Color8));
        // A dithering of 0.1 shifts colours by -0.2 to 0.2. Downsampling divides the size, so 4
        // makes 480 cells of 1920 texels. Opacity mixes with the picture at full resolution, and 0
        // leaves it as it was.
        m_Material.Set("_Dithering", settings.Dithering.value).Set("_Downsampling", settings.Downsampling.value)
            .Set("_Opacity", settings.Opacity.value);
        Painter.Blit(source.Texture, destination!, m_Material, 0);
    }

    /// <summary>
    /// The order of the arguments is the order of the palette indices.
    /// </summary>
    static Matrix4x4 Rows(Vector4Parameter first, Vector4Parameter second, Vector4Parameter third, Vector4Parameter fourth) =>
        Matrix4x4.Create(first.value, second.value, third.value, fourth.value);
}
