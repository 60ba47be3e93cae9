using Quillmar.Engine;

namespace Tolvane;

/// <summary>Names objects of a layout for tools that write code.</summary>
public sealed class SerializeFieldData(string varName, SceneObject?[]? targets = null)
{
    public string VarName = varName;
    public SceneObject?[] Targets = targets ?? [null];
    public string VarType = "";
    public int VarPrefix;
}
