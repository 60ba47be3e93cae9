namespace Quillmar.Game;

/// <summary>One of the things that a building costs.</summary>
public sealed class BuildingLockElem
{
    public ItemTypeEnum m_Type;
    /// <summary>What is still to be paid.</summary>
    public long m_Need;

    public ItemTypeEnum type => m_Type;
    public long need { get => m_Need; set => m_Need = value; }
}
