using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The way between places of the world, of the screen and of the interface.</summary>
public static partial class CustomExtensions
{
    /// <summary>Puts a part of the interface where the scene's camera has a point of its screen.</summary>
    public static void ScreenPosition2UIPosition(Camera sceneCamera, Camera uiCamera, Vector3 screenPos, Transform uiTarget) =>
        Show(uiCamera, screenPos / new Vector3(sceneCamera.Pixels.Width, sceneCamera.Pixels.Height, 1), uiTarget);

    /// <summary>Puts a part of the interface over a place in the scene.</summary>
    public static void ScenePosition2UIPosition(Camera sceneCamera, Camera uiCamera, Vector3 scenePos, Transform uiTarget) =>
        Show(uiCamera, sceneCamera.ToViewport(scenePos), uiTarget);

    static void Show(Camera uiCamera, Vector3 viewport, Transform uiTarget)
    {
        uiTarget.Position = uiCamera.FromViewport(viewport);
        uiTarget.SetLocalZ(0);
    }

    public static Vector3 UIPosToScenePos(Camera sceneCamera, Camera uiCamera, Vector3 uiPos) =>
        sceneCamera.FromViewport(uiCamera.ToViewport(uiPos)) with { Z = 0 };

    /// <summary>The place behind a part of the interface, as deep in the scene as the other place.</summary>
    public static Vector3 UIScreenToWorldPoint(Camera sceneCamera, Camera uiCamera, Vector3 uiPos, Vector3 scenePos) =>
        sceneCamera.FromScreen(uiCamera.ToScreen(uiPos) with { Z = Depth(sceneCamera, scenePos) });

    /// <summary>The place of the interface that lies over a place in the scene.</summary>
    public static Vector3 ScenePosToUIPos(Camera sceneCamera, Camera uiCamera, Vector3 scenePos) =>
        uiCamera.FromScreen(sceneCamera.ToScreen(scenePos) with { Z = Depth(sceneCamera, scenePos) });

    static float Depth(Camera sceneCamera, Vector3 scenePos) => MathF.Abs(scenePos.Z - sceneCamera.Transform.Position.Z);
}
