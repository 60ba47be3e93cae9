using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>For whoever tests ways: the key A sends somebody from place to place.</summary>
public class TestPath : SceneComponent
{
    const int Arrived = 12321312;

    [Authored] public List<Vector3> lstVecs = [];
    [Authored] public RoleBaseCtrller role = null!;

    protected override void OnCreated() => role.Register(false);

    protected override void OnFrame()
    {
        if (AppConfig.S.appMode == APP_MODE.DebugMode && Input.WentDown(Key.A))
            role.PathMove(lstVecs, () => Log.e(Arrived), 0.05f);
    }
}
