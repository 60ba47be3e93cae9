using Tolvane;

namespace Quillmar.Game;

/// <summary>What hangs over things of the world, below all other panels.</summary>
public partial class WorldNormalUIPanel : AbstractPanel;
