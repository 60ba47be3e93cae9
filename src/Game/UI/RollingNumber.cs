using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An amount on a counter. It stands there at once the first time, and runs to every later value.</summary>
sealed class RollingNumber
{
    const float Seconds = 0.5f;

    long? m_Value;
    long m_Shown;
    Tween? m_Rolling;

    Label m_Counter = null!;
    ItemTypeEnum m_Type;

    /// <summary>Shows what the player has of a kind, for as long as the page is open.</summary>
    public void Follow(AbstractPage page, Label counter, ItemTypeEnum type)
    {
        (m_Counter, m_Type) = (counter, type);
        Set(counter, PackMgr.S.GetPlayerPackItemCurrent(type));
        page.RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
    }

    void OnPackItemStack(int key, params object[] args)
    {
        if (PackMgr.ChangedOfPlayer(args) == m_Type)
            RollTo(m_Counter, PackMgr.S.GetPlayerPackItemCurrent(m_Type));
    }

    public void Set(Label counter, long value)
    {
        m_Rolling?.Kill();
        m_Value = value;
        Show(counter, value);
    }

    public void RollTo(Label counter, long value)
    {
        if (m_Value == null)
            Set(counter, value);
        if (m_Value == value)
            return;
        m_Rolling?.Kill();
        m_Value = value;
        var from = m_Shown;
        m_Rolling = Tweens.Value(0, 1, Seconds, share => Show(counter, share < 1 ? from + (long)((value - from) * (double)share) : value))
            .Eased(Ease.OutQuad).For(counter).OnComplete(counter.Transform.Pulse);
    }

    void Show(Label counter, long value)
    {
        m_Shown = value;
        counter.Text = LongToShortHelper.Long2ShortStr(value);
    }
}
