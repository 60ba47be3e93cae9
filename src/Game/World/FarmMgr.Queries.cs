using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    public bool IsTriggerPlayer(SceneObject obj) => obj.Layer == Layers.Player;
    /// <summary>The player, standing still.</summary>
    public bool IsTriggerIdlePlayer(SceneObject obj) => IsTriggerPlayer(obj) && player?.curStateMain == RoleStateEnum.Idle;
    public bool IsTriggerMovingPlayer(SceneObject obj) =>
        IsTriggerPlayer(obj) && player?.curStateMain is RoleStateEnum.Walk or RoleStateEnum.Run;
    /// <summary>The player or somebody of the staff.</summary>
    public bool IsTriggerWorker(SceneObject obj) => obj.Layer is Layers.Player or Layers.Staff;

    /// <summary>A panel covers the world, or is about to.</summary>
    public bool IsSubUIOpened()
    {
        foreach (var panel in CoversWorldAttribute.Panels)
            if (UIMgr.S.IsPanelWanted(panel))
                return true;
        return UIMgr.S.IsPanelWanted(EngineUI.RatePanel);
    }

    /// <summary>A free place on the ground near the player; zero if none was found.</summary>
    public Vector3 GetPlayerAroundCleanGround(float dis)
    {
        const int Tries = 16;
        const float Height = 10, Depth = 100;
        if (TrsPlayer is not { } at)
            return default;
        for (var i = 0; i < Tries; i++)
        {
            // The later ones look farther away.
            var aside = RandomHelper.InDisc(i < Tries / 2 ? dis : 2 * dis);
            var above = at.Position + new Vector3(aside.X, Height, aside.Y);
            if (!Physics.RayCast(above, -Vector3.UnitY, Depth, 1 << Layers.Building, out _)
                && Physics.RayCast(above, -Vector3.UnitY, Depth, 1 << Layers.Ground, out var ground))
                return ground.Point;
        }
        return default;
    }

    /// <summary>Whole, but at least 1 for anything above 0.</summary>
    public long GetGuaranteePositiveVal(float val) => val is > 0 and < 1 ? 1 : val >= 1 ? (long)val : 0;
}
