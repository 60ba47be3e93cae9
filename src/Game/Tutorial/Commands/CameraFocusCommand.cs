namespace Quillmar.Game;

/// <summary>Shows an unlocked building. For the arguments see <see cref="CameraCommand"/>.</summary>
public sealed class CameraFocusCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id) => FarmMgr.S.GetAcitveBuilding(id)?.Transform.Position + new Vector3(4, 0, -1.5f);
}
