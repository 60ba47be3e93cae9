using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Holds the extra tasks of the day.</summary>
public class TaskDailyExtraGroup : SceneComponent
{
    [Authored] public Transform m_TrsRoot = null!;

    public Transform GetGroupRoot() => m_TrsRoot;
}
