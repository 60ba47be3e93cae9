using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Opens the upgrades of a building. Those that the player can pay stand beside it.</summary>
public class UpgradeEntry : TappedBubble
{
    /// <summary>From its middle to the edges of the window, in canvas units: the buttons and counters lie there.</summary>
    static readonly Vector2 margin = new(270, 280);
    /// <summary>From one of those beside it to the next.</summary>
    const float Step = 94;

    [Authored] public UpgradeEntryHintItem m_ItemBase = null!;

    readonly PopUp m_PopUp = new(0.2f, 0.1f);
    readonly LatePicture m_Picture = new();
    readonly Dictionary<int, UpgradeEntryHintItem> m_Items = [];
    int m_SrcIndex;
    float m_Beside;
    Vector2 m_Inwards;

    /// <summary>None while it is hidden.</summary>
    int[]? m_UpgradeIndexes;

    /// <summary>What stands beside it.</summary>
    internal Dictionary<int, UpgradeEntryHintItem>.ValueCollection offers => m_Items.Values;

    static UpgradeData Upgrades => WorldInfoMgr.data.mapData.GetCurMapUpgradeData();

    protected override void OnCreated()
    {
        m_Icon.Object.SetActive(false);
        m_ItemBase.Object.SetActive(false);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EventSystem.S.Register(EventID.OnUpgradeInfo, OnEvtCheckUpgradable);
        EventSystem.S.Register(EventID.OnPackItemStack, OnEvtCheckUpgradable);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EventSystem.S.UnRegister(EventID.OnUpgradeInfo, OnEvtCheckUpgradable);
        EventSystem.S.UnRegister(EventID.OnPackItemStack, OnEvtCheckUpgradable);
    }

    /// <param name="baseIndex">The building.</param>
    /// <param name="indexes">The upgrades that it offers.</param>
    public void Show(int baseIndex, string name, AbstractPage panel, int[] indexes)
    {
        panel.FindSpriteAsync(name, m_Picture.For(m_Icon));
        var isShown = m_UpgradeIndexes != null;
        (m_UpgradeIndexes, m_SrcIndex) = (indexes, baseIndex);
        if (isShown)
            return;
        CheckUpgrades();
        // The first steps of the game find it by this name.
        m_Icon.Object.Name = name.Contains("Machine") || name.Contains("jiajuji") ? $"machine{baseIndex}"
            : name.Contains("Employment") ? "role" : name.Contains("Car") ? $"car{baseIndex}" : "default";
        m_Icon.Object.SetActive(true);
        m_PopUp.Show(Transform, () => EventSystem.S.Send(EngineEventID.OnPanelUpdate));
    }

    public void Hide(Action? callback)
    {
        m_UpgradeIndexes = null;
        CleanItems();
        m_PopUp.Hide(Transform, () =>
        {
            m_Icon.Object.SetActive(false);
            callback?.Invoke();
        });
    }

    /// <summary>
    /// Seen from near, or in a narrow window, it would hang outside or behind the counters. While the camera shows another place, it
    /// stays over its building.
    /// </summary>
    protected override void KeepInWindow()
    {
        if (m_UpgradeIndexes != null)
            FindWayInwards();
        targetUI.LocalPosition += new Vector3(m_Inwards, 0);
    }

    /// <summary>It slides, for a finger may be on its way.</summary>
    void FindWayInwards()
    {
        var area = m_Click.RectTransform;
        var place = area.ToScreen(area.Rect.Middle) / Interface.Scale;
        var share = MathF.Min(1, Haste * Clock.UnscaledDelta);
        m_Beside = float.Lerp(m_Beside, m_Items.Count * Step, share);
        m_Inwards = Vector2.Lerp(m_Inwards, !GameCamMgr.S.seesPlayer ? default
            : Vector2.Clamp(place, margin, Interface.Size - margin - new Vector2(m_Beside, 0)) - place, share);
    }

    protected override void OnClickButton()
    {
        if (m_UpgradeIndexes != null)
            UIMgr.S.OpenPanel(UIID.UpgradePanel, m_UpgradeIndexes, m_SrcIndex);
    }

    void OnEvtCheckUpgradable(int key, params object[] args)
    {
        if (args.Length == 0 || m_UpgradeIndexes == null)
            return;
        if (key == (int)EventID.OnUpgradeInfo)
            CheckUpgrade(args.Int(0));
        // What the player owns decides about all of them.
        else if (PackMgr.ChangedOfPlayer(args) != ItemTypeEnum.None)
            CheckUpgrades();
    }

    void CheckUpgrades()
    {
        foreach (var id in m_UpgradeIndexes ?? [])
            CheckUpgrade(id);
    }

    void CheckUpgrade(int id)
    {
        if (Array.IndexOf(m_UpgradeIndexes!, id) < 0)
            return;
        var isPayable = Upgrades.IsUpgradable(id);
        if (isPayable && !m_Items.ContainsKey(id))
            AddNewItem(id);
        else if (!isPayable && m_Items.Remove(id, out var item))
            Clones.GiveBack(item.Object);
    }

    void AddNewItem(int id)
    {
        var item = Clones.Take(m_ItemBase.Object, m_ItemBase.Transform.Parent).Get<UpgradeEntryHintItem>()!;
        item.Transform.ResetTrans();
        item.SetIcon(TDUpgradeConfTable.GetData(id)?.upgradeIcon ?? "");
        m_Items.Add(id, item);
    }

    void CleanItems()
    {
        foreach (var item in m_Items.Values)
            Clones.GiveBack(item.Object);
        m_Items.Clear();
    }
}
