using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A lane of the world's roads.</summary>
public class Segment : SceneComponent;
