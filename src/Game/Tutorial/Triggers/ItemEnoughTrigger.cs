using Tolvane;

namespace Quillmar.Game;

/// <summary>The player owns or carries enough of something. Arguments: the kind and the count.</summary>
public sealed class ItemEnoughTrigger() : NewsTrigger(EventID.OnPackItemStack, EventID.OnPackItemAdd)
{
    ItemTypeEnum m_Type;
    int m_NeedCount;

    public override bool isReady => PackMgr.S.GetPlayerPackItemCurrent(m_Type) >= m_NeedCount;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 1)
            (m_Type, m_NeedCount) = (param.Enum<ItemTypeEnum>(0), param.Int(1));
    }
}
