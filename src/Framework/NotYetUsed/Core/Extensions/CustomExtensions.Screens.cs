using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>Puts a part of the interface where the scene's camera has a point of its screen.</summary>
    public static void ScreenPosition2UIPosition(Camera sceneCamera, Camera uiCamera, Vector3 screenPos, Transform uiTarget) =>
        Show(uiCamera, screenPos / new Vector3(sceneCamera.Pixels.Width, sceneCamera.Pixels.Height, 1), uiTarget);

    public static Vector3 UIPosToScenePos(Camera sceneCamera, Camera uiCamera, Vector3 uiPos) =>
        sceneCamera.FromViewport(uiCamera.ToViewport(uiPos)) with { Z = 0 };

    /// <summary>The place behind a part of the interface, as deep in the scene as the other place.</summary>
    public static Vector3 UIScreenToWorldPoint(Camera sceneCamera, Camera uiCamera, Vector3 uiPos, Vector3 scenePos) =>
        sceneCamera.FromScreen(uiCamera.ToScreen(uiPos) with { Z = Depth(sceneCamera, scenePos) });
}
