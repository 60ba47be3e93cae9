/*
 * Lists what the player carries and tells when the pack is full. InitPackDataPage makes the
 * entries once; UpdatePackContent then runs after changes to the pack, its upgrade or the mode,
 * sizes the list and refreshes the entries. The sign for a full pack goes through ShowMax, at once
 * when it is taken away but delayed when it appears, with the waiting call kept in arrival.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What the player carries.
public partial class GamingPanel
{
    const float Row = 65, Margin = 35;

    [Authored] public RectTransform m_TransPackRoot = null!;
    [Authored] public PackItemEntry m_PackTemplate = null!;
    [Authored] public Label m_TxtMax = null!;

    readonly List<PackItemEntry> m_LstItems = [];
    Tween? arrival;

    /// <summary>
    /// In the little game the pack never counts as full.
    /// </summary>
    bool IsFull => m_GameMode != RavazeRoveZide.LittleGame && PackMgr.S.IsPlayerPackFull();

    void InitPackDataPage()
    {
        m_PackTemplate.Object.SetActive(false);
        foreach (var item in TDItemConfTable.dataList)
        {
            if (((ItemTypeEnum)item.id).IsCurrency())
                continue;
            var entry = Templates.Instantiate(m_PackTemplate.Object, m_PackTemplate.Transform.Parent).Get<PackItemEntry>()!;
            m_LstItems.Add(entry);
            entry.Init(item.id, this);
        }
    }

    void OnPackItemAdd(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == Define.PLAYER_ROLE_ID)
            UpdatePackContent();
    }

    void OnUpgradeInfo(int key, params object[] args)
    {
        // Other upgrades do not change the pack. If the role has no record, the right side is null
        // and nothing matches.
        if (args.Length > 0 && args.Int(0) == TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)?.packUpId)
            UpdatePackContent();
    }

    /// <summary>The player carries something else, or can carry more.</summary>
    public void UpdatePackContent()
    {
        var kinds = PackMgr.S.GetPlayerPackItemData()?.GetUnstackItemDict().Values.Count(static items => items.Count > 0) ?? 0;
        // Three kinds give 3 * 65 + 35 = 230; with none the margin goes too.
        m_TransPackRoot.Height = kinds == 0 ? 0 : kinds * Row + Margin;
        m_TransPackRoot.Object.SetActive(kinds > 0);
        foreach (var entry in m_LstItems)
            entry.UpdatePackPropData();
        // Only the latest change may have a call waiting. It asks IsFull again when it runs, since
        // the pack may have been emptied meanwhile.
        arrival?.Kill();
        // Not before the last piece lies on the back.
        if (IsFull)
            arrival = Tweens.Call(RoleBackpackComponent.Flight, () => ShowMax(IsFull)).For(this);
        else
            ShowMax(false);
    }

    void ShowMax(bool isFull)
    {
        m_TxtMax.Object.SetActive(isFull);
        WorldNormalUIPanel.S.ShowMaxHint(isFull ? FarmMgr.S.TrsPlayer : null);
    }
}
