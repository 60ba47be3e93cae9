namespace Quillmar.Game;

/// <summary>The ground of a world. It takes a moment until it shows what was built on it.</summary>
public interface IWorldGround
{
    bool IsPainted { get; }
}
