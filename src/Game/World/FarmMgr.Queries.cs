using Quillmar.Engine;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    public bool IsTriggerPlayer(SceneObject obj) => obj.Layer == Layers.Player;
    /// <summary>The player, standing still.</summary>
    public bool IsTriggerIdlePlayer(SceneObject obj) => IsTriggerPlayer(obj) && player?.curStateMain == RoleStateEnum.Idle;
    public bool IsTriggerMovingPlayer(SceneObject obj) => IsTriggerPlayer(obj) && player?.curStateMain is RoleStateEnum.Walk or RoleStateEnum.Run;
    /// <summary>The player or somebody of the staff.</summary>
    public bool IsTriggerWorker(SceneObject obj) => obj.Layer == Layers.Player || obj.Layer == Layers.Staff;

    /// <summary>A panel covers the world.</summary>
    public bool IsSubUIOpened() => false;

    /// <summary>A free place on the ground near the player; zero if none was found.</summary>
    public Vector3 GetPlayerAroundCleanGround(float dis) => default;

    /// <summary>Whole, but at least 1 for anything above 0.</summary>
    public long GetGuaranteePositiveVal(float val) => val is > 0 and < 1 ? 1 : val >= 1 ? (long)val : 0;

    /// <summary>Shows the research house for a while.</summary>
    public void FocusResearchHouse(int focusLevel, float duration) { }

    /// <summary>Shows a place for a while.</summary>
    public void FocusAreaPos(Vector3 pos, Transform? follow, int focusLevel, float duration) { }

    /// <summary>Something flies from the player to a place.</summary>
    public void FlyObjToPos(Vector3 target, ItemTypeEnum type) { }
}
