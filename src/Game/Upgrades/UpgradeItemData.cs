using Tolvane;

namespace Quillmar.Game;

/// <summary>How far something has been upgraded on a map.</summary>
public sealed class UpgradeItemData : DataDirtyHandler
{
    public int id;
    [Reach(1, 10_000)]
    public int level = 1;

    AbstractUpgradeHandler? m_Handler;
    bool m_IsHandlerMade;

    /// <summary>Made on first use. None if the upgrade table knows no class for it: then there is no such upgrade.</summary>
    /// <param name="mapId">The map that has it.</param>
    public AbstractUpgradeHandler? GetHandler(bool isNew, int mapId)
    {
        if (m_IsHandlerMade)
            return m_Handler;
        m_IsHandlerMade = true;
        m_Handler = CustomExtensions.CreateHandler<AbstractUpgradeHandler>(TDUpgradeConfTable.GetData(id)?.handler);
        m_Handler?.RegisterData(this, mapId);
        if (isNew)
            m_Handler?.InitNewData();
        return m_Handler;
    }

    /// <summary>Only its handler knows where the upgrade ends.</summary>
    public void LimitLevel(int most)
    {
        if (level <= most || most == 0)
            return;
        level = most;
        SetDataDirty();
    }

    public void AddLevel()
    {
        level++;
        SetDataDirty();
    }
}
