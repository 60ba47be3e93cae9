/*
 * Turns the object towards the main camera of GameCamMgr, once per frame or once per physics step
 * as type says. Both hooks run, but only the chosen one calls Look, which takes its up direction
 * from GetDirType.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Keeps its face to the camera.</summary>
public class AlwaysLookAtCam : SceneComponent
{
    public enum LookAtType { Frame, PhysicsStep }
    public enum DirType { Up, Down, Right, Left, Foward, Back }

    [Authored] public LookAtType type;
    /// <summary>The way that its upper side looks.</summary>
    [Authored] public DirType dirType;

    protected override void OnFrame()
    {
        if (type == LookAtType.Frame)
            Look();
    }

    protected override void OnFixedStep()
    {
        if (type == LookAtType.PhysicsStep)
            Look();
    }

    void Look()
    {
        // Without a camera the object keeps its last rotation.
        if (GameCamMgr.S.mainCam is { } camera)
            Transform.LookAt(camera.Transform.Position, GetDirType(dirType));
    }

    /// <summary>
    /// Up, like a value outside the enum, gives +Y.
    /// </summary>
    public static Vector3 GetDirType(DirType direction) => direction switch
    {
        DirType.Down => -Vector3.UnitY,
        DirType.Right => Vector3.UnitX,
        DirType.Left => -Vector3.UnitX,
        DirType.Foward => Vector3.UnitZ,
        DirType.Back => -Vector3.UnitZ,
        _ => Vector3.UnitY,
    };
}
