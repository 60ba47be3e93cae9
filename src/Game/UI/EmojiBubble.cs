using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What somebody feels.</summary>
public class EmojiBubble : SceneComponent;
