/*
 * Builds a depth pyramid in the levels of HiZDepthRT. Begin fits the targets to the view and
 * publishes the texture; Draw then fills it from the finest level to the coarsest. Every coarser
 * level is first reduced into a separate target and then copied into its level, so the shader
 * doesn't read the texture it draws into. The reduced target is also the source for the next step,
 * which makes the order of the loop essential.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;

namespace Game.Core.PostProcessing;

/// <summary>
/// Makes the depth readable in ever coarser levels, each texel as far away as the farthest of those it covers: what lies
/// behind it is hidden.
/// </summary>
public sealed class PyramidDepthGenerator(WorldRenderer renderer) : RenderPass(PassPoint.Opaque + 15)
{
    const int CopyKernel = 0, ReduceKernel = 1;

    /// <summary>
    /// The reduction rounds its range outwards, so no texel is lost at odd sizes. From 5 texels to
    /// 2 the first covers 0 to 2 and the second 2 to 4; the middle one counts for both.
    /// </summary>
    public static readonly EffectShader Effect = new("PyramidDepth", "",
    [
        "void main() { result = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); }",
        """
        uniform vec4 destinationSize;

        void main()
        {
            ivec2 size = textureSize(picture, 0);
            vec2 share = vec2(size) / destinationSize.xy, at = floor(gl_FragCoord.xy);
            ivec2 from = ivec2(at * share), to = min(ivec2(ceil((at + 1.0) * share)), size);
            float far = 0.0;
            for (int y = from.y; y < to.y; y++)
                for (int x = from.x; x < to.x; x++)
                    far = max(far, texelFetch(picture, ivec2(x, y), 0).r);
            result = vec4(far);
        }
        """,
    ]);

    readonly Material m_ComputeShader = new(Effect.Name);
    /// <summary>
    /// Entry i has the size of level i + 1, as level 0 comes straight from the film.
    /// </summary>
    readonly List<EffectTarget> m_HiZMipsLevelRT = [];

    public EffectTarget HiZDepthRT { get; } = new(renderer.GL);

    /// <summary>How many levels a picture of this width has. The width alone decides.</summary>
    public static int LevelsOf(int width) => (int)MathF.Log2(Math.Max(1, width));

    public override void Begin(View view)
    {
        // A width of 1920 gives 10 levels. A width of 1 gives none, and the pyramid still gets its
        // one level below.
        var levels = LevelsOf(view.Width);
        HiZDepthRT.Fit(view.Width, view.Height, InternalFormat.R32f, isSmooth: false, levels: Math.Max(1, levels));
        // After a change of size, surplus targets are disposed from the end, so the remaining ones
        // keep their index.
        while (m_HiZMipsLevelRT.Count > levels)
        {
            m_HiZMipsLevelRT[^1].Dispose();
            m_HiZMipsLevelRT.RemoveAt(m_HiZMipsLevelRT.Count - 1);
        }
        while (m_HiZMipsLevelRT.Count < levels)
            m_HiZMipsLevelRT.Add(new(renderer.GL));
        for (var i = 0; i < levels; i++)
            m_HiZMipsLevelRT[i].Fit(view.Width >> i + 1, view.Height >> i + 1, InternalFormat.R32f, isSmooth: false);
        // Only the texture is published here; its content follows in Draw.
        renderer.Painter.SetGlobal("_HizDepthTexture", HiZDepthRT.Texture);
    }

    public override void Draw(View view)
    {
        renderer.Painter.PublishDepth(view);
        CopyTexture(view.Film.Depth, 0);
        // With 10 levels this runs from 0 to 8 and fills levels 1 to 9.
        for (var i = 0; i < m_HiZMipsLevelRT.Count - 1; i++)
        {
            // The first step reads the full depth, later ones the target reduced just before.
            ReduceTexture(i == 0 ? HiZDepthRT : m_HiZMipsLevelRT[i - 1], m_HiZMipsLevelRT[i]);
            CopyTexture(m_HiZMipsLevelRT[i].Texture, i + 1);
        }
    }

    void CopyTexture(uint source, int level)
    {
        // Binding selects the level that the fill writes to. The copy fetches the texel at the
        // same position, so source and level need the same size.
        HiZDepthRT.BindLevel(level);
        renderer.Painter.Fill(source, m_ComputeShader, CopyKernel);
    }

    void ReduceTexture(EffectTarget source, EffectTarget destination)
    {
        // The shader divides the source size by this to find the texels it covers, so it has to be
        // set before the draw.
        m_ComputeShader.Set("destinationSize", new Vector4(destination.Width, destination.Height, 0, 0));
        renderer.Painter.Blit(source.Texture, destination, m_ComputeShader, ReduceKernel);
    }

    public override void Dispose()
    {
        // The pyramid belongs to this pass, so users of HiZDepthRT must not keep it beyond this
        // point.
        HiZDepthRT.Dispose();
        foreach (var level in m_HiZMipsLevelRT)
            level.Dispose();
        m_HiZMipsLevelRT.Clear();
        base.Dispose();
    }
}
