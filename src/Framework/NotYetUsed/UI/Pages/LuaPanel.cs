using Quillmar.Engine;

namespace Tolvane;

/// <summary>A panel that is driven by a script. The game has no scripts, so nothing is bound.</summary>
public class LuaPanel : AbstractPanel
{
    [Authored] public string m_LuaSciptName = "";
}
