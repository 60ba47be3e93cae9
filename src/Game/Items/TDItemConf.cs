using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What an item looks like, by its <see cref="ItemTypeEnum"/>.</summary>
public class TDItemConf : TableRow<TDItemConf>
{
    public string icon { get; private set; } = "";
    public string prefab { get; private set; } = "";
    public string itemName { get; private set; } = "";
    public string itemDes { get; private set; } = "";
    public string posOffset { get; private set; } = "";
    public string backPosOffset { get; private set; } = "";
    public string recyclePrice { get; private set; } = "";
    /// <summary>3: a factory piles it in layers of 3 by 3, else in rows of 3.</summary>
    public int stackRowCount { get; private set; }

    /// <summary>The models; an item knows which of them it is by its variant.</summary>
    public List<string>? prefabs { get; private set; }
    /// <summary>From one item to the next in a pile.</summary>
    public Vector3 offsetPos { get; private set; }
    /// <summary>On a carrier's back: the height that one item adds, and how far to the side (z) it hangs.</summary>
    public Vector3 backOffsetPos { get; private set; }
    public long recyclePriceVal { get; private set; }

    public override void Reset()
    {
        prefabs = prefab == "" ? null : [.. prefab.Split('|')];
        offsetPos = Helper.String2Vector3(posOffset, '|');
        backOffsetPos = Helper.String2Vector3(backPosOffset, '|');
        recyclePriceVal = recyclePrice == "" ? 0 : Decode(recyclePrice, long.Parse);
    }
}

public class TDItemConfTable : Table<TDItemConf>
{
    static readonly Dictionary<string, Picture> m_DictItemIcons = [];
    static readonly Dictionary<string, SceneObject> m_DictItemPrefabs = [];

    static TDItemConfTable() => Statics.OnReset(() =>
    {
        m_DictItemIcons.Clear();
        m_DictItemPrefabs.Clear();
    });

    public static void GetItemIcon(ItemTypeEnum type, Action<Picture?> callback) => GetItemIcon((int)type, callback);

    /// <summary>Answers at once if the icon has been asked for before, and with none if there is no such icon.</summary>
    public static void GetItemIcon(int id, Action<Picture?> callback) => Load(m_DictItemIcons, GetData(id)?.icon, "icon", callback);

    public static void GetItemPrefab(ItemTypeEnum type, Action<SceneObject?> callback, int extra = 0) =>
        GetItemPrefab((int)type, callback, extra);

    /// <summary>The template of a variant: at once if it was loaded before, none if there is no such variant.</summary>
    public static void GetItemPrefab(int id, Action<SceneObject?> callback, int extra = 0) =>
        Load(m_DictItemPrefabs, GetData(id)?.prefabs is { } prefabs && (uint)extra < prefabs.Count ? prefabs[extra] : null,
            "prefab", callback);

    public static void ResetItemPrefabs() => m_DictItemPrefabs.Clear();

    static void Load<T>(Dictionary<string, T> loaded, string? name, string kind, Action<T?> callback) where T : class
    {
        T? known = null;
        if (string.IsNullOrEmpty(name) || loaded.TryGetValue(name, out known))
        {
            callback(known);
            return;
        }
        Assets.Load<T>(name, asset =>
        {
            if (asset == null)
                Log.e($">>>>> not find item {kind}: {name}");
            else
                loaded[name] = asset;
            callback(asset);
        });
    }
}
