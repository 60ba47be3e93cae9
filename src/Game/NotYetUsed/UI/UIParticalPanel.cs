using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows the effects that its layout holds.</summary>
public class UIParticalPanel : AbstractPanel;
