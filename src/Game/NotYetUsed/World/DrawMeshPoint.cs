using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Marks a point of a model for those who build a world. The game does nothing with it.</summary>
public class DrawMeshPoint : SceneComponent;
