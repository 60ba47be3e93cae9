using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The experience that buying a building brings, as it lies beside the prices.</summary>
public class BuildingExpItem : SceneComponent
{
    [Authored] public TextRenderer m_TxtVal = null!;
    [Authored] public PictureRenderer m_SprIcon = null!;

    internal static string Reward => $"+{TDMapStarConstTable.GetData(0)?.exp}";

    public void SetExpAdd() => m_TxtVal.Text = Reward;
}
