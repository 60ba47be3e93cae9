/*
 * Makes the glow in Render and lays it over the film later, in FastBloomCombinePass. Render
 * filters the bright parts into a smaller target, blurs them, and draws three sizes of the result
 * into one atlas, which is blurred in turn. The combined glow ends in m_BloomRT1 and is published
 * as a global together with its strength and tint. The later pass reads these globals, so Render
 * has to run before it. DrawRegion and the _BloomCombine_MipParams vectors describe the same atlas
 * layout and must change together.
 */
using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;

namespace Game.Core.PostProcessing;

/// <summary>Gathers what is bright, blurs it in three sizes and publishes the glow; a pass of its own lays it over the picture.</summary>
[PostProcess("FastBloom", PostProcessInjectionPoint.BeforeRenderingDeferredLights)]
public sealed class FastBloomRenderer : PostProcessVolumeRenderer<FastBloom>
{
    /// <summary>
    /// These are positions in the list of passes below, so reordering the shaders means changing
    /// them too.
    /// </summary>
    const int BrightPass = 0, DownSample = 1, Combine = 2, Compose = 3;

    /// <summary>
    /// The bright pass fades in around the threshold. With a threshold of 1 and a knee of 0.5, a
    /// peak of 0.5 gives nothing, a peak of 1 gives 0.125, and from 1.5 on the plain difference
    /// counts.
    /// </summary>
    public static readonly EffectShader Effect = new("FastBloom", """
        uniform vec4 _BloomParams, _UVParams, _BloomCombine_MipParams1, _BloomCombine_MipParams2, _BloomCombine_MipParams3, _Bloom_Params;
        uniform sampler2D _BloomCombine_Tex2, _Bloom_Texture;

        // The parts lie close together: at its edges none may take in another.
        vec3 part(vec4 place)
        {
            vec2 size = vec2(textureSize(_BloomCombine_Tex2, 0)), low = vec2(0, place.w * size.y);
            return texture(_BloomCombine_Tex2, clamp(uv * place.xy + low, low + 0.5, low + place.xy - 0.5) / size).rgb;
        }

        """,
    [
        """
        void main()
        {
            vec3 color = min(pow(texture(picture, uv).rgb, vec3(2.2)), _BloomParams.yyy);
            float peak = max(color.r, max(color.g, color.b)),
                soft = clamp(peak - _BloomParams.z + _BloomParams.w, 0.0, 2.0 * _BloomParams.w);
            soft = soft * soft / (4.0 * _BloomParams.w + 0.0001);
            result = vec4(color * max(peak - _BloomParams.z, soft) / max(peak, 0.0001), 1);
        }
        """,
        """
        void main()
        {
            vec2 t = _UVParams.xy * 0.25;
            vec2 t2 = vec2(t.x, -t.y);
            result = 0.25 * (texture(picture, uv + t) + texture(picture, uv - t) + texture(picture, uv + t2) + texture(picture, uv - t2));
        }
        """,
        """
        void main()
        {
            float wide = _BloomParams.x;
            vec3 sum = texture(picture, uv).rgb + part(_BloomCombine_MipParams1) * wide + part(_BloomCombine_MipParams2) * wide * wide
                + part(_BloomCombine_MipParams3) * wide * wide * wide;
            result = vec4(sum / (1.0 + wide * (0.5 + wide * (0.5 + wide * 0.5))), 1);
        }
        """,
        """
        void main()
        {
            vec4 color = texture(picture, uv);
            vec3 glow = texture(_Bloom_Texture, uv).rgb * _Bloom_Params.yzw * _Bloom_Params.x;
            result = vec4(pow(pow(color.rgb, vec3(2.2)) + glow, vec3(1.0 / 2.2)), color.a);
        }
        """,
    ]);

    /// <summary>The first pass blurs a whole picture, the others each a part of one, without mixing in its neighbours.</summary>
    public static readonly EffectShader Gauss = new("GaussFilter", """
        uniform vec4 _PixelOffsetXY, _UVParams, _UVParams2;

        vec4 blurred(vec2 at, vec2 stride, vec4 area)
        {
            vec4 sum = texture(picture, at) * 0.227;
            for (int side = -1; side <= 1; side += 2)
            {
                sum += texture(picture, clamp(at + stride * 1.3846 * float(side), area.xy, area.zw)) * 0.3162;
                sum += texture(picture, clamp(at + stride * 3.2308 * float(side), area.xy, area.zw)) * 0.0703;
            }
            return sum;
        }

        void part()
        {
            vec2 texel = 1.0 / vec2(textureSize(picture, 0));
            result = blurred(gl_FragCoord.xy * texel, _PixelOffsetXY.xy * texel, _UVParams2 + vec4(texel, -texel) * 0.5);
        }

        """,
        ["void main() { result = blurred(uv, _PixelOffsetXY.xy / vec2(textureSize(picture, 0)), vec4(0, 0, 1, 1)); }",
            "void main() { part(); }", "void main() { part(); }", "void main() { part(); }"]);

    /// <summary>
    /// One texel to the side or upwards; the blur shader divides by the size of the texture it
    /// reads.
    /// </summary>
    static readonly Vector4 across = new(1, 0, 0, 0), up = new(0, 1, 0, 0);

    /// <summary>
    /// The targets work in pairs, because a pass must not read the texture it writes. The first
    /// pair holds the whole glow, the second the atlas.
    /// </summary>
    EffectTarget m_BloomRT0 = null!, m_BloomRT1 = null!, m_BloomRT_MipsTemp0 = null!, m_BloomRT_MipsTemp1 = null!;
    Material m_BloomMaterial = null!, m_GaussFilterMaterial = null!;
    /// <summary>
    /// Made once and then kept, along with the target it owns.
    /// </summary>
    FastBloomCombinePass? m_CombinePass;

    /// <summary>The picture itself waits for the pass that lays the glow over it.</summary>
    public override bool renderToCamera => false;

    public override void Setup()
    {
        (m_BloomRT0, m_BloomRT1, m_BloomRT_MipsTemp0, m_BloomRT_MipsTemp1) =
            (NewTarget(), NewTarget(), NewTarget(), NewTarget());
        m_BloomMaterial = GetMaterial(postProcessFeatureData.shaders.fastBloomPS);
        // The blur sets its own material apart from the shared one by copying it; without a shared
        // one GetMaterial supplies it.
        m_GaussFilterMaterial = postProcessFeatureData.materials.GaussFilter?.Copy() ?? GetMaterial(null);
    }

    /// <summary>
    /// Needs Setup to have run, since the pass holds on to the material it is given here.
    /// </summary>
    public override void AddRenderPasses(View view) => view.Add(m_CombinePass ??= new(m_BloomMaterial, NewTarget()));

    public override void Render(View view, IDrawn source, IDrawn? destination)
    {
        view.Film.Resolve();
        var (w, h) = DescriptorDownSample(view.Width, view.Height, 2);
        // Room for three sizes on top of each other: with h at 540 this is 540 + 270 + 135 = 945
        // rows.
        var height = h + h / 2 + h / 4;
        m_BloomRT0.Fit(w, h, InternalFormat.Rgba16f);
        m_BloomRT1.Fit(w, h, InternalFormat.Rgba16f);
        m_BloomRT_MipsTemp0.Fit(w, height, InternalFormat.Rgba16f);
        m_BloomRT_MipsTemp1.Fit(w, height, InternalFormat.Rgba16f);
        // The shader compares with colours raised to 2.2, so the threshold has to become linear as
        // well. A setting of 0.5 becomes about 0.214, with a knee of 0.107.
        var threshold = ToLinear(settings.threshold.value);
        m_BloomMaterial.Set("_BloomParams", new Vector4(settings.scatter.value, settings.clamp.value, threshold, threshold * 0.5f));

        Painter.Blit(source.Texture, m_BloomRT0, m_BloomMaterial, BrightPass);
        // A blur in two directions costs five samples each way instead of a full square. The five
        // weights add up to 1, so the brightness stays the same.
        Painter.SetGlobal("_PixelOffsetXY", across);
        Painter.Blit(m_BloomRT0.Texture, m_BloomRT1, m_GaussFilterMaterial, 0);
        Painter.SetGlobal("_PixelOffsetXY", up);
        Painter.Blit(m_BloomRT1.Texture, m_BloomRT0, m_GaussFilterMaterial, 0);

        // The same in three sizes, side by side in one picture.
        for (var region = 0; region < 3; region++)
            DrawRegion(m_BloomRT0, m_BloomRT_MipsTemp0, region, m_BloomMaterial, DownSample);
        Painter.SetGlobal("_PixelOffsetXY", across);
        // Pass 0 blurs a whole picture; passes 1 to 3 clamp their samples to the region set by
        // DrawRegion.
        for (var region = 0; region < 3; region++)
            DrawRegion(m_BloomRT_MipsTemp0, m_BloomRT_MipsTemp1, region, m_GaussFilterMaterial, 1 + region);
        Painter.SetGlobal("_PixelOffsetXY", up);
        for (var region = 0; region < 3; region++)
            DrawRegion(m_BloomRT_MipsTemp1, m_BloomRT_MipsTemp0, region, m_GaussFilterMaterial, 1 + region);

        Painter.SetGlobal("_BloomCombine_Tex2", m_BloomRT_MipsTemp0.Texture);
        // The size of the region in texels, and last its lower edge as a share of the atlas
        // height. The shader multiplies that share by the height again, so 541 / 945 becomes row
        // 541.
        Painter.SetGlobal("_BloomCombine_MipParams1", new Vector4(w, h, 0, 0));
        Painter.SetGlobal("_BloomCombine_MipParams2", new Vector4(w / 2, h / 2, 0, (h + 1f) / height));
        Painter.SetGlobal("_BloomCombine_MipParams3", new Vector4(w / 4, h / 4, 0, (h + h / 2 + 1f) / height));
        // The first blur in m_BloomRT1 is used up by now, so the target can take the result. At a
        // scatter of 0 only m_BloomRT0 counts; at 1 four equal weights are divided by 2.5, which
        // makes an even area 1.6 times as bright.
        Painter.Blit(m_BloomRT0.Texture, m_BloomRT1, m_BloomMaterial, Combine);
        Painter.SetGlobal("_Bloom_Texture", m_BloomRT1.Texture);
        var tint = Tint(settings.tint.value);
        // The shader takes the intensity from the first component and the tint from the other
        // three.
        Painter.SetGlobal("_Bloom_Params", new Vector4(settings.intensity.value, tint.X, tint.Y, tint.Z));
    }

    /// <summary>
    /// Draws one size into its place in the atlas, and tells the shaders where that place is.
    /// </summary>
    void DrawRegion(EffectTarget source, EffectTarget atlas, int region, Material material, int pass)
    {
        // The layout follows from the size of m_BloomRT0, which must have been fitted before.
        var (w, h) = (m_BloomRT0.Width, m_BloomRT0.Height);
        // For 960 by 540 the regions start at rows 0, 541 and 811.
        var (bottom, width, height) = region switch { 0 => (0, w, h), 1 => (h + 1, w / 2, h / 2), _ => (h + h / 2 + 1, w / 4, h / 4) };
        // Of a tiny picture there may be nothing left.
        if (width == 0 || height == 0)
            return;
        atlas.Bind();
        // The viewport confines the fill to the region, which leaves those drawn before untouched.
        Renderer.GL.Viewport(0, bottom, (uint)width, (uint)height);
        // The downsampling shader moves by a quarter of a target texel. At half size that is half
        // a source texel, so its four samples hit the middles of the four texels covered.
        Painter.SetGlobal("_UVParams", new Vector4(1f / width, 1f / height, width, height));
        // Left, bottom, right and top in atlas coordinates. The topmost region can reach a row
        // past the end, as 811 + 135 = 946 of 945, so the top is held at 1.
        Painter.SetGlobal("_UVParams2",
            new Vector4(0, (float)bottom / atlas.Height, (float)width / w, MathF.Min(1, (float)(bottom + height) / atlas.Height)));
        Painter.Fill(source.Texture, material, pass);
    }

    /// <summary>The colour alone; how bright it is does not count. Black is white.</summary>
    internal static Vector3 Tint(Vector4 color)
    {
        var linear = new Vector3(ToLinear(color.X), ToLinear(color.Y), ToLinear(color.Z));
        var luminance = Vector3.Dot(linear, new(0.2126729f, 0.7151522f, 0.072175f));
        // Dividing by the luminance gives the tint a luminance of 1: a grey of 0.5 and a grey of
        // 0.9 both become white.
        return luminance > 0 ? linear / luminance : Vector3.One;
    }

    /// <summary>
    /// The sRGB curve, which is a straight line near black and a power above it.
    /// </summary>
    static float ToLinear(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);

    /// <summary>
    /// Runs after post-processing and adds the published glow to the finished picture, in linear
    /// light.
    /// </summary>
    sealed class FastBloomCombinePass(Material m_BloomMaterial, EffectTarget m_FinalRT) : RenderPass(PassPoint.AfterPostProcessing)
    {
        public override void Draw(View view)
        {
            var painter = view.Renderer.Painter;
            // The film can't be read and written at once, so the sum goes to a target of its own
            // and is copied back.
            painter.Blit(view.Film.Color, m_FinalRT.Fit(view.Width, view.Height, repeats: true), m_BloomMaterial, Compose);
            painter.Blit(m_FinalRT.Texture, view.Film);
        }
    }
}
