using System;
using Quillmar.Engine;

namespace Quillmar.Game;

public partial class VehicleCtrller
{
    const float Floor = 0.9f;

    readonly Cargo m_LstObjDelivers = new();
    /// <summary>How high each column is.</summary>
    readonly float[] m_DObjsColumHeight = new float[6];

    /// <summary>With how many pieces it was loaded at once.</summary>
    public int carCapacity { get; private set; } = 3;

    /// <summary>Puts a piece onto the bed.</summary>
    public void AddDeliverObj(SceneObject obj, ItemTypeEnum type) => m_LstObjDelivers.Add(obj, Transform, NextPlace(obj, type));

    /// <summary>
    /// Parcels stand three by three, long things lie in three columns behind the cab, and when
    /// those are high in three more behind them.
    /// </summary>
    Vector3 NextPlace(SceneObject obj, ItemTypeEnum type)
    {
        const float Parcel = 0.55f, Gap = 0.01f, Column = 0.4f, Front = 0.8f, Length = 1.15f;
        const int Heap = 15;
        var count = m_LstObjDelivers.Count;
        if (TDItemConfTable.Find((int)type) is { stackRowCount: 3, offsetPos.Y: var thickness })
            return new((count % 3 - 1) * Parcel, Floor + count / 9 * (thickness < Parcel / 2 ? thickness + Gap : Parcel),
                Front - count % 9 / 3 * Parcel);
        var heap = count / Heap % 2;
        ref var height = ref m_DObjsColumHeight[3 * heap + count % 3];
        var place = new Vector3((count % 3 - 1) * Column, Floor + height, Front - heap * Length);
        height += obj.Name.Contains("Board") ? 0.2f : 0.4f;
        return place;
    }

    /// <summary>Loads it with so many pieces at once.</summary>
    public void ShipDeliverObj(int capacity, ItemTypeEnum type)
    {
        carCapacity = capacity;
        for (var i = 0; i < capacity; i++)
            AddDeliverObj(ItemPile.TakeModel(Transform, type, 0).Object, type);
    }

    /// <summary>Throws the load to a place. The call comes for each piece that has landed.</summary>
    public void UnloadDeliverObj(Vector3 pos, Action? callback)
    {
        foreach (var piece in m_LstObjDelivers.Pieces)
            piece.JumpTo(pos + new Vector3(0, 0.5f, 0), 1.5f, 0.3f).Delayed(0.2f).OnComplete(() =>
            {
                piece.LocalScale = default;
                callback?.Invoke();
            });
    }

    public void CleanDeliverObjs()
    {
        m_LstObjDelivers.Clear();
        Array.Clear(m_DObjsColumHeight);
    }
}
