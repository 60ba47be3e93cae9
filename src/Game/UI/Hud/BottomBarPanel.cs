using Tolvane;

namespace Quillmar.Game;

/// <summary>The tabs at the bottom of the screen.</summary>
public partial class BottomBarPanel : AbstractPanel
{
    public void ShowAll(bool isShown) { }
}
