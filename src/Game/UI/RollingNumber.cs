using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An amount on a counter. It stands there at once the first time, and runs to every later value.</summary>
sealed class RollingNumber
{
    const float Seconds = 0.5f;

    long? m_Value;
    double m_Shown, m_From;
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
        // Another world has its own coins: the counter would still run when the curtain opens.
        if (m_Value == null || FarmMgr.S.isSwitching)
            Set(counter, value);
        if (m_Value == value)
            return;
        m_Value = value;
        m_From = m_Shown;
        // Money that flows changes it in every frame: a new tween each time would never take its first step.
        if (m_Rolling is { IsActive: true })
            m_Rolling.Restart();
        else
            m_Rolling = Tweens.Value(0, 1, Seconds,
                share => Show(counter, share < 1 ? m_From + (m_Value.Value - m_From) * share : m_Value.Value))
                .Eased(Ease.OutQuad).For(counter).OnComplete(counter.Transform.Pulse);
    }

    void Show(Label counter, double value)
    {
        m_Shown = value;
        counter.Text = LongToShortHelper.Long2ShortStr((long)value);
    }
}
