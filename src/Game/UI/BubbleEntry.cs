using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>An icon over the world that can be tapped.</summary>
public class BubbleEntry : SceneComponent;
