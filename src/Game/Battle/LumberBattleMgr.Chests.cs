using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// Chests, and the equipment that comes out of them.
public sealed partial class LumberBattleMgr
{
    static readonly Vector4[] qualityColors =
    [
        new(0.5f, 0.5f, 0.5f, 1), new(0.07f, 0.77f, 0.07f, 1), new(0, 0.65f, 1, 1),
        new(0.72f, 0.03f, 0.99f, 1), new(1, 0.45f, 0, 1), new(0.91f, 0.22f, 0.16f, 1),
    ];

    /// <summary>The parts that chests can hold now.</summary>
    public List<int> lstUnlockParts { get; } = [];

    /// <summary>Follows the stars of the maps.</summary>
    public void CheckUnlockPartIds()
    {
        lstUnlockParts.Clear();
        foreach (var part in TDBattleEquipUnlockConfTable.dataList)
            if (WorldInfoMgr.data.mapData.GetMapStarLevel(part.mapId - 1) >= part.agreementId)
                lstUnlockParts.Add(part.id);
    }

    /// <summary>What was found waits in the save until the player has decided about it; before that there is no further find.</summary>
    /// <returns>None without a chest.</returns>
    public BattleEquipmentInfoRecorder? OpenChest()
    {
        if (Chests.found != null)
            return Chests.found;
        CheckUnlockPartIds();
        if (Chests.chestCount < 1 || lstUnlockParts.Count == 0)
            return null;
        Chests.AddChestCount(-1);
        Chests.AddChestOpenCount();
        Chests.SetFound(Find());
        Rewards.Keep();
        return Chests.found;
    }

    BattleEquipmentInfoRecorder Find()
    {
        var part = lstUnlockParts[RandomHelper.Range(0, lstUnlockParts.Count)];
        var quality = DrawQuality(TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel)!);
        var level = Math.Clamp(Data.playerLvl + DrawLevelOffset(), Define.BATTLE_EQUIP_LVL_MIN, Define.BATTLE_EQUIP_LVL_MAX);
        var gifts = TDBattleEquipQualityConfTable.GetData(quality)!;
        var attributes = TDBattleEquipAttrConfTable.GetLevelAttrConf(level + gifts.bonusLevel)!;
        // One of the three gifts, or two: all but one.
        var kind = gifts.extraAttrNum switch { 1 => RandomHelper.Range(1, 4), 2 => RandomHelper.Range(4, 7), _ => 0 };
        var strength = GetRealAttrByVary(attributes.str, attributes.strVaryRatio);
        var stamina = GetRealAttrByVary(attributes.sta, attributes.staVaryRatio);
        var speed = GetRealAttrByVary(attributes.dex, attributes.dexVaryRatio);
        return new(part, level, quality, GetEquipSellPiece(attributes, quality), strength, stamina, speed,
            kind is 1 or 4 or 5 ? gifts.ranCritRatio : 0,
            kind is 2 or 4 or 6 ? gifts.ranRecRatio : 0,
            kind is 3 or 5 or 6 ? gifts.ranBoostRatio : 0, kind);
    }

    internal static int DrawQuality(TDBattleChestConf chest)
    {
        var drawn = RandomHelper.Range(0, chest.totalRatio);
        return 1 + Math.Max(0, chest.weights.FindIndex(sum => sum > drawn));
    }

    static int DrawLevelOffset()
    {
        var drawn = RandomHelper.Range(0f, 100);
        return Array.FindIndex(Define.BATTLE_EQUIP_LVL_WEIGHTS, weight => drawn < weight) is >= 0 and var i ? i - 1 : 0;
    }

    public int GetEquipSellPiece(TDBattleEquipAttrConf attrConf, int quality) => quality switch
    {
        2 => attrConf.sellPrice2,
        3 => attrConf.sellPrice3,
        4 => attrConf.sellPrice4,
        5 => attrConf.sellPrice5,
        6 => attrConf.sellPrice6,
        _ => attrConf.sellPrice1,
    };

    /// <summary>Up to that share more or less.</summary>
    public int GetRealAttrByVary(int attrValue, float varyRatio) =>
        (int)MathF.Round(attrValue * RandomHelper.Range(-varyRatio, varyRatio) + attrValue);

    public Vector4 GetBattleEquipQualityColor(int quality) =>
        qualityColors[quality is > 1 and <= Define.BATTLE_EQUIP_QUALITY_COUNT ? quality - 1 : 0];

    /// <summary>The find takes the place of what is worn there, and that is broken up.</summary>
    public void WearFound()
    {
        if (Chests.found is not { } found)
            return;
        AddDestroyEquipmentPiece(found.partId);
        Data.equipmentData.AddEquipment(found);
        Chests.SetFound(null);
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnBattleEquipChanged);
    }

    public void BreakUpFound()
    {
        AddDestroyEquipmentPiece(Chests.found);
        Chests.SetFound(null);
        Rewards.Keep();
        EventSystem.S.Send(EventID.OnBattleEquipDestroyed);
    }

    /// <summary>What is worn there.</summary>
    public void AddDestroyEquipmentPiece(int partId) => AddDestroyEquipmentPiece(Data.equipmentData.GetPartEquipment(partId));

    /// <summary>Breaks it up: for experience, and for pieces that pay for better chests.</summary>
    public void AddDestroyEquipmentPiece(BattleEquipmentInfoRecorder? info)
    {
        if (info == null)
            return;
        var experience = TDBattleEquipQualityConfTable.GetData(info.qualityLvl)?.deleteExp ?? 0;
        if (experience > 0)
            Data.AddPlayerExp(experience);
        Chests.AddChestPiece(info.sellPiece);
        (UIMgr.S.FindPanel(UIID.BattleInventoryPanel) as BattleInventoryPanel)?.ShowBrokenUp(experience, info.sellPiece);
    }
}
