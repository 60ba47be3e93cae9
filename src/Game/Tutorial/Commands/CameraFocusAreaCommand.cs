namespace Quillmar.Game;

/// <summary>Shows where a piece of land is paid for. For the arguments see <see cref="CameraCommand"/>.</summary>
public sealed class CameraFocusAreaCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id) => FarmMgr.S.GetBuilding(id)?.Transform.Position + new Vector3(1.72f, 0, 11.16f);
}
