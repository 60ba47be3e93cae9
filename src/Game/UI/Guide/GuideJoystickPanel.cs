using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows how to walk.</summary>
public class GuideJoystickPanel : AbstractPanel;
