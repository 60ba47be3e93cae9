using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The small town beside the main world whose buildings go on producing while the game is closed.</summary>
public sealed partial class HometownMgr : TSingleton<HometownMgr>
{
    public HometownBuildingSO? dataSO { get; internal set; }

    HometownInfoMgr? m_SaveData;

    public void Init() => m_SaveData ??= new();

    public void Tick(float deltaTime) { }

    public void MoveToHometown() { }

    /// <param name="root">What shows the town.</param>
    public void SetHometown(SceneObject? root) { }

    public void BackToMainGame() { }

    public void Try2UnlockBuilding(int index) { }

    public void TakeBuildingProduction(int id, bool isSingle) { }

    public void TakeAllBuildProduction() { }
}
