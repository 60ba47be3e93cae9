using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A window with something that the player has earned. He gets it once: when he takes it, or at the latest when the window or
/// the game closes.
/// </summary>
public abstract class EarningsPanel : AdOfferPanel
{
    protected ItemTypeEnum m_Type;

    /// <summary>What waits to be taken.</summary>
    protected long m_Value;

    protected override void ReportOpening() { }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EngineEventID.OnApplicationQuit, (_, _) => PayRest());
    }

    /// <summary>What waits already comes on top.</summary>
    protected void Offer(long amount, ItemTypeEnum type)
    {
        if (type != m_Type)
            PayRest();
        (m_Type, m_Value) = (type, m_Value + amount);
    }

    /// <summary>Nothing is left to be taken.</summary>
    protected long Empty()
    {
        var amount = m_Value;
        m_Value = 0;
        return amount;
    }

    void PayRest()
    {
        if (Empty() is > 0 and var rest)
            Pay(rest);
    }

    protected virtual void Pay(long amount, string source = "") => PackMgr.S.AddPlayerItem(amount, m_Type, source);

    protected override void OnClose()
    {
        base.OnClose();
        PayRest();
    }
}
