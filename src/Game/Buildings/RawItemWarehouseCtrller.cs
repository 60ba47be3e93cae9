using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A yard for raw wood. The player and the lumberjacks bring it, machines fetch it.</summary>
public class RawItemWarehouseCtrller : BuildingCtrller
{
    [Authored] public ItemTypeEnum m_PropType;
    /// <summary>Where workers hand in and fetch goods. The queue at the exit runs along its forward axis.</summary>
    [Authored] public Transform m_TrsPointIn = null!, m_TrsPointOut = null!;
    /// <summary>Shows what is in store; takes from the player; gives to the player.</summary>
    [Authored] public BuildingTrigger m_TriggerShow = null!, m_TriggerEnter = null!, m_TriggerExit = null!;
    /// <summary>Where its lumberjacks go.</summary>
    [Authored] public List<int> m_FocusForestIds = [];
}
