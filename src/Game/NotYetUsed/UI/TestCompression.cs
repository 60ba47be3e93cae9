using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Marks an object whose pictures are being tried out. The game does nothing with it.</summary>
public class TestCompression : SceneComponent;
