/*
 * Chooses the passes that a view needs and keeps them for later frames. AddRenderPasses builds the
 * depth generator and BlurPass when they are first wanted, and Dispose releases those that exist.
 * BlurPass finds the depth pyramid through its owner, paints the chosen level over the film and
 * then blurs the film, so with both switched on the level itself appears blurred.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>Makes the depth pyramid, shows one of its levels, or blurs the picture.</summary>
sealed class PyramidFeatureRenderer(WorldRenderer renderer, PyramidFeature feature) : FeatureRenderer
{
    PyramidDepthGenerator? depth;
    BlurPass? blur;

    public override void AddRenderPasses(View view)
    {
        if (feature.EnableDepthPyramid)
            view.Add(depth ??= new(renderer));
        // One pass serves both uses, so either is enough to add it. A negative ShownLevel means
        // that no level is shown.
        if (feature.BlurRadius > 0 || feature is { EnableDepthPyramid: true, ShownLevel: >= 0 })
            view.Add(blur ??= new(renderer, this, feature));
    }

    public override void Dispose()
    {
        depth?.Dispose();
        blur?.Dispose();
    }

    sealed class BlurPass : RenderPass
    {
        /// <summary>
        /// Grey falls from white at distance 20 to black at 60, with faint bands that repeat every
        /// 4 units. At 40 the band is 0 and the fade half done, which gives 0.5.
        /// </summary>
        public static readonly EffectShader Effect = new("PyramidLevel", "uniform float _Level;\n",
        [
            """
            void main()
            {
                float away = distanceOf(textureLod(picture, uv, _Level).r);
                result = vec4(vec3(fract(away * 0.25) * 0.15 + 1.0 - smoothstep(20.0, 60.0, away)), 1);
            }
            """,
        ]);

        readonly WorldRenderer renderer;
        readonly PyramidFeatureRenderer owner;
        readonly PyramidFeature feature;
        readonly PyramidBlur pyramid;
        readonly EffectTarget copy;
        readonly Material level = new(Effect.Name);

        public BlurPass(WorldRenderer renderer, PyramidFeatureRenderer owner, PyramidFeature feature) : base(PassPoint.AfterPostProcessing)
        {
            (this.renderer, this.owner, this.feature, pyramid, copy) = (renderer, owner, feature, new(renderer), new(renderer.GL));
            pyramid.Initialize(new("DualBlur"));
        }

        public override void Draw(View view)
        {
            // AddRenderPasses has built owner.depth under the same flag, provided that the flag
            // does not change before this draw.
            if (feature is { EnableDepthPyramid: true, ShownLevel: >= 0 })
                renderer.Painter.Blit(owner.depth!.HiZDepthRT.Texture, view.Film, level.Set("_Level", feature.ShownLevel), 0);
            if (feature.BlurRadius <= 0)
                return;
            // The blur writes into the film, and OpenGL does not define reading a texture while
            // drawing into it, so the source is a copy.
            renderer.Painter.Blit(view.Film.Color, copy.Fit(view.Width, view.Height));
            pyramid.ComputeBlurPyramid(copy, view.Film, feature.BlurRadius);
        }

        public override void Dispose()
        {
            pyramid.Dispose();
            copy.Dispose();
            base.Dispose();
        }
    }

    /// <summary>
    /// BlurPass is private, so this lets other code reach its shader.
    /// </summary>
    public static EffectShader Effect => BlurPass.Effect;
}
