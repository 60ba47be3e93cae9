using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What hangs over things of the world, below all other panels. Whoever shows something keeps what he gets, gives it back
/// once and forgets it then.
/// </summary>
public partial class WorldNormalUIPanel : AbstractPanel
{
    static WorldNormalUIPanel? m_Panel;

    // Templates
    [Authored] public BubbleEntry m_BubbleEntry = null!;
    [Authored] public UpgradeEntry m_UpgradeEntry = null!;
    [Authored] public ProgressTip m_ProgressTip = null!;
    [Authored] public WarehouseDes m_WarehouseDes = null!;
    [Authored] public GetPropTip m_GetPropTip = null!;
    [Authored] public EmojiBubble m_EmojiBubble = null!;
    [Authored] public UnlockTip m_UnlockTip = null!;
    [Authored] public MoneyBubble m_MoneyBubble = null!;
    [Authored] public MoneyBubble m_CrystalBubble = null!;

    // There is one of each, switched off while it is not shown.
    [Authored] public LackItemBubble m_LackItemBubble = null!;
    [Authored] public MaxHint m_MaxHint = null!;

    readonly Dictionary<int, UpgradeEntry> m_DictUpEntries = [];
    readonly Dictionary<int, WarehouseDes> m_DictWarehouseDes = [];
    GameObjectPoolGroup m_GroupPool = null!;

    internal Dictionary<int, UpgradeEntry>.ValueCollection upgradeEntries => m_DictUpEntries.Values;

    static WorldNormalUIPanel() => Statics.OnReset(() => m_Panel = null);

    /// <summary>Open as long as the game lasts.</summary>
    public static WorldNormalUIPanel S => m_Panel!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Panel = this;
        m_GroupPool = GameObjectPoolMgr.S.CreatePoolGroup(UIPoolStrategy.S);
        AddPool("bubbleEntry", m_BubbleEntry);
        AddPool("upgradeEntry", m_UpgradeEntry, 3);
        AddPool("progressTip", m_ProgressTip);
        AddPool("warehouseDes", m_WarehouseDes);
        AddPool("getPropTip", m_GetPropTip, 20, 5);
        AddPool("emojiBubble", m_EmojiBubble, -1, 3);
        AddPool("unlockTip", m_UnlockTip);
        AddPool("moneyBubble", m_MoneyBubble);
        AddPool("crystalBubble", m_CrystalBubble);
    }

    void AddPool(string name, WorldUI template, int kept = -1, int made = 0) => m_GroupPool.AddPool(name, template.Object, kept, made);

    T Take<T>(string pool) where T : WorldUI
    {
        var widget = m_GroupPool.Allocate(pool)!.Get<T>()!;
        widget.Transform.SetParent(Transform, keepPlace: false);
        // In its pool it lay outside the canvas, in other units.
        widget.Transform.LocalScale = Vector3.One;
        return widget;
    }

    T Take<T>(string pool, Vector3 offset) where T : WorldUI
    {
        var widget = Take<T>(pool);
        widget.worldOffset = offset;
        return widget;
    }

    /// <summary>What has been given back already stays where it is: somebody else may have it by now.</summary>
    void Recycle(WorldUI widget)
    {
        if (widget.Exists() && widget.Object.Layer != LayerDefine.LAYER_HIDE_UI)
            m_GroupPool.Recycle(widget.Object);
    }
}
