using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The way between places of the world, of the screen and of the interface.</summary>
public static partial class CustomExtensions
{
    /// <summary>Puts a part of the interface over a place in the scene.</summary>
    public static void ScenePosition2UIPosition(Camera sceneCamera, Camera uiCamera, Vector3 scenePos, Transform uiTarget) =>
        Show(uiCamera, sceneCamera.ToViewport(scenePos), uiTarget);

    static void Show(Camera uiCamera, Vector3 viewport, Transform uiTarget)
    {
        uiTarget.Position = uiCamera.FromViewport(viewport);
        uiTarget.SetLocalZ(0);
    }

    /// <summary>The place of the interface that lies over a place in the scene.</summary>
    public static Vector3 ScenePosToUIPos(Camera sceneCamera, Camera uiCamera, Vector3 scenePos) =>
        uiCamera.FromScreen(sceneCamera.ToScreen(scenePos) with { Z = Depth(sceneCamera, scenePos) });

    static float Depth(Camera sceneCamera, Vector3 scenePos) => MathF.Abs(scenePos.Z - sceneCamera.Transform.Position.Z);
}
