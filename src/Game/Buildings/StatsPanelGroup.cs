using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The buildings of one production line.</summary>
public class StatsPanelGroup : MgrListGroup
{
    /// <summary>Not shown: the rows tell it all.</summary>
    [Authored] public Label m_TxtIncome = null!;

    protected override void OnCreated() => m_TxtIncome.Transform.Parent!.Object.SetActive(false);
}
