namespace Quillmar.Game;

public enum TreeStateEnum
{
    Stand,
    /// <summary>Lies on the ground, to be cut up.</summary>
    Fallen,
    Stump,
    /// <summary>Falls or grows.</summary>
    Waiting,
}
