/*
 * Draws nothing: Render is empty, and renderToCamera is false because there is no picture to hand
 * on.
 */
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

[PostProcess("GlobalRenderSettings", PostProcessInjectionPoint.BeforeRenderingGBuffer)]
public sealed class GlobalRenderSettingsRenderer : PostProcessVolumeRenderer<GlobalRenderSettings>
{
    public override bool renderToCamera => false;
    public override void Render(View view, IDrawn source, IDrawn? destination) { }
}
