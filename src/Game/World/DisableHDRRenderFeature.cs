/*
 * Asks the graphics device on start whether it draws floats, and sets the first renderer feature
 * named _featureName active or inactive to match.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Switches a render feature off on graphics cards that cannot draw into pictures of floating-point numbers.</summary>
public sealed class DisableHDRRenderFeature : SceneComponent
{
    [Authored] public RenderSettings? _rendererData;
    [Authored] public string _featureName = "HDRPostProcess";

    /// <summary>
    /// Without a device the answer counts as yes, so the feature is switched on.
    /// </summary>
    protected override void OnStarted() => CheckTargetFeature(Cameras.Device?.DrawsFloats ?? true);

    public void CheckTargetFeature(bool isSupported)
    {
        if (_rendererData == null)
        {
            Log.e("The renderer data is not assigned");
            return;
        }
        foreach (var feature in _rendererData.Features)
            if (feature.Name == _featureName)
            {
                // Written in both cases, so a capable card also turns on a feature that was off.
                feature.IsActive = isSupported;
                return;
            }
        Log.w("未找到RenderFeature: " + _featureName);
    }
}
