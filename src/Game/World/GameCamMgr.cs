using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The camera of the world. It follows the player, and for a while something else.</summary>
public sealed class GameCamMgr : TMonoSingleton<GameCamMgr>
{
    /// <summary>It shows something else than the player.</summary>
    public bool m_IsCamMove;

    public Camera? mainCam => Cameras.Main;

    /// <summary>Back to the player. With none it is the same player as before.</summary>
    public void SetDefaultTarget(Transform? target) { }

    /// <param name="disLvl">0 as usual, 1 from afar, 2 near.</param>
    public void SetCustomTarget(Transform? target, int disLvl) { }
    public void SetCustomPos(Vector3 pos, int disLvl) { }

    /// <summary>The player's own choice of the distance.</summary>
    public void SwitchDis() { }

    public void SetCamMoveState(bool isMove) => m_IsCamMove = isMove;

    /// <summary>Whether it moves with the fixed steps instead of the frames.</summary>
    public void SetBrainPhysicsUpdate(bool state) { }
}
