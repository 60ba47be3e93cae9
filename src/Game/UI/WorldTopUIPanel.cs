using Tolvane;

namespace Quillmar.Game;

/// <summary>What flies over all panels: coins, gems and notes.</summary>
public partial class WorldTopUIPanel : AbstractPanel;
