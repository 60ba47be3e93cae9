using Quillmar.Engine;

namespace Tolvane;

/// <summary>Finds a control, if it is to be seen now.</summary>
public interface IUINodeFinder
{
    Transform? FindNode(bool search);
}
