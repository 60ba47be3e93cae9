using Tolvane;

namespace Quillmar.Game;

/// <summary>Tells the analytics services of milestones in the income from ads.</summary>
public sealed partial class DataCustomMgr : TSingleton<DataCustomMgr>
{
    public void Init() { }
}
