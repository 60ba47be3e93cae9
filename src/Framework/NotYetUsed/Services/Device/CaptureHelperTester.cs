using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows what the camera of the interface saw when it was made.</summary>
public sealed class CaptureHelperTester : SceneComponent
{
    [Authored] public RawImage m_Image = null!;

    protected override void OnCreated() =>
        StartRoutine(CaptureHelper.Capture(UIMgr.S.uiRoot.uiCamera, false, (picture, _) => m_Image.Texture = picture));
}
