using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Asks before a journey to another world. Argument: the map. Nobody opens it yet, and its button leads nowhere.</summary>
public class MapLevelConfirmPanel : FeaturePanel
{
    [Authored] public Button m_BtnGo = null!;
}
