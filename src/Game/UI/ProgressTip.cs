using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A ring that fills.</summary>
public class ProgressTip : SceneComponent;
