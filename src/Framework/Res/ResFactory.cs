/*
 * Turns a name into a record, taken from the pool of its kind and not yet loaded. Create by name
 * asks the catalogue, then the creators from the last to the first, and falls back to an address;
 * Create with a type goes by the type alone. The creators sit in one shared list, which the
 * Creators property fills with the built-in ones on first use and again after a reset, so lookups
 * and registrations have to go through that property.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Decides by its name what a resource is: an entry of the catalogue, else by the prefix, else an address.</summary>
public static class ResFactory
{
    public interface IResCreatorWrap
    {
        bool CheckResType(string name);
        IRes? CreateRes(string name);
    }

    sealed record ResCreatorWrap(string Key, Func<string, IRes?> Creator) : IResCreatorWrap
    {
        /// <summary>
        /// Upper and lower case count: "resources/UI/UIRoot" does not match the key "Resources/".
        /// </summary>
        public bool CheckResType(string name) => name.StartsWith(Key, StringComparison.Ordinal);
        public IRes? CreateRes(string name) => Creator(name);
    }

    static readonly List<IResCreatorWrap> s_CreatorList = [];

    static ResFactory() => Statics.OnReset(s_CreatorList.Clear);

    static List<IResCreatorWrap> Creators
    {
        get
        {
            if (s_CreatorList.Count == 0)
                Init();
            return s_CreatorList;
        }
    }

    static void Init()
    {
        Log.i("Init[ResFactory]");
        ObjectPool<AssetBundleRes>.S.maxCacheCount = 20;
        ObjectPool<AssetRes>.S.maxCacheCount = 40;
        ObjectPool<InternalRes>.S.maxCacheCount = 40;
        ObjectPool<NetImageRes>.S.maxCacheCount = 20;
        ObjectPool<LocalAudioRes>.S.maxCacheCount = 5;
        ObjectPool<AddressableRes>.S.maxCacheCount = 20;
        // Goes to the field itself: through Creators, the list that is still empty would start
        // Init again without end.
        s_CreatorList.AddRange([
            new ResCreatorWrap(InternalRes.PREFIX_KEY, InternalRes.Allocate),
            new ResCreatorWrap(NetImageRes.PREFIX_KEY, NetImageRes.Allocate),
            new ResCreatorWrap(NetTextRes.PREFIX_KEY, NetTextRes.Allocate),
            new ResCreatorWrap(HotUpdateRes.PREFIX_KEY, HotUpdateRes.Allocate),
            new ResCreatorWrap(LocalAudioRes.PREFIX_KEY, LocalAudioRes.Allocate),
            new ResCreatorWrap(AddressableRes.PREFIX_KEY, AddressableRes.Allocate),
        ]);
    }

    /// <summary>Names that begin with the key are made by the creator. The last one registered goes first.</summary>
    public static void RegisterResCreate(string key, Func<string, IRes?>? creator)
    {
        if (creator == null || string.IsNullOrEmpty(key))
            Log.e("Register InValid Creator.");
        else
            RegisterResCreateWarp(new ResCreatorWrap(key, creator));
    }

    /// <summary>
    /// Adding through Creators puts the built-in ones in first, so a new one is found before them.
    /// A creator for "Resources/UI/" then gets "Resources/UI/UIRoot", while
    /// "Resources/Config/AppConfig" still goes to InternalRes.
    /// </summary>
    public static void RegisterResCreateWarp(IResCreatorWrap? wrap)
    {
        if (wrap == null)
            Log.e("Register InValid Wrap.");
        else
            Creators.Add(wrap);
    }

    public static IRes? Create(string name)
    {
        // An entry here wins over any prefix. One of a type not listed below, such as kInternal,
        // becomes an AddressableRes.
        if (AssetDataTable.S.GetAssetData(name) is { } data)
            return (eResType)data.assetType switch
            {
                eResType.kAssetBundle => AssetBundleRes.Allocate(name),
                eResType.kABAsset => AssetRes.Allocate(name),
                eResType.kABScene => SceneRes.Allocate(name),
                _ => AddressableRes.Allocate(name),
            };
        if (Creators.FindLast(creator => creator.CheckResType(name)) is { } wrap)
            return wrap.CreateRes(name);
        Log.w("Not Find ResCreate For Res, try addressable instead:" + name);
        return AddressableRes.Allocate(name);
    }

    public static IRes? Create(string name, short assetType)
    {
        switch ((eResType)assetType)
        {
            case eResType.kAssetBundle: return AssetBundleRes.Allocate(name);
            case eResType.kABAsset: return AssetRes.Allocate(name);
            case eResType.kABScene: return SceneRes.Allocate(name);
            case eResType.kInternal: return InternalRes.Allocate(name);
            case eResType.kNetImageRes: return NetImageRes.Allocate(name);
            case eResType.kHotUpdateRes: return HotUpdateRes.Allocate(name);
        }
        // The types run from 0 to 5; any other, such as 6, ends here with null, which the caller
        // has to expect.
        Log.e("Invalid assetType :" + assetType);
        return null;
    }
}
