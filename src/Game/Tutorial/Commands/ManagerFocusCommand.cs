using System.Linq;

namespace Quillmar.Game;

/// <summary>
/// Shows the building of a manager, who bears its id; 0 means the first manager. For the arguments see <see cref="CameraCommand"/>.
/// </summary>
public sealed class ManagerFocusCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id)
    {
        var managers = WorldInfoMgr.data.mapData.commonMgrData;
        if (id <= 0)
            id = managers.GetMgrDataDict().Keys.FirstOrDefault();
        return managers.GetMgrData(id) == null ? null : FarmMgr.S.GetAcitveBuilding(id)?.Transform.Position + new Vector3(1, 0, 3);
    }
}
