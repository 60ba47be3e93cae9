using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Marks a thing of the scene that has no rules.</summary>
public class SceneBaseCtrller : SceneComponent;
