using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player wears in duels: one piece for each part of the body.</summary>
public sealed class BattleEquipmentData : DataDirtyHandler
{
    public List<BattleEquipmentInfoRecorder> lstEquipments = [];

    readonly RecordIndex<int, BattleEquipmentInfoRecorder> m_Equipments;

    public BattleEquipmentData() => m_Equipments = new(this, () => lstEquipments, piece => piece.partId);

    public BattleEquipmentInfoRecorder? GetPartEquipment(int partId) => m_Equipments.Find(partId);

    /// <summary>Takes the place of what is worn there.</summary>
    public void AddEquipment(BattleEquipmentInfoRecorder info)
    {
        m_Equipments.Remove(info.partId);
        m_Equipments.Add(info);
    }

    public void DestroyEquipment(int partId) => m_Equipments.Remove(partId);
}

/// <summary>What is worn in duels. Pictures bear these names.</summary>
public enum BattleEquipmentType { Axe = 1, Shirt, Trousers, Belt, Shoes, Coat, Cap, Glove, Glass, Knee, Elbow, Bag, Max }
