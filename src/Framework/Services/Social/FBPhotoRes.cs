using System.Collections;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The picture of somebody on the social network, kept as a file. Its key is his number, and the size if one is wanted.</summary>
public sealed class FBPhotoRes : FetchedRes
{
    public const string PREFIX_KEY = "FBPhoto:";

    public static FBPhotoRes Allocate(string name) => Allocate<FBPhotoRes>(name, PREFIX_KEY);

    public override string localResPath => FilePath.persistentDataPath4Photo + "FBPhoto_" + StableHash.Of(url);

    public static string CreatePhotoURL(string userID, int width, int height) => $"{userID}?{width}&{height}";

    /// <summary>What the network is asked for.</summary>
    public static string URL2FBGetParam(string url) =>
        url.Split('?', '&') is [var user, var width, var height]
            ? $"/{user}/picture?width={Helper.String2Int(width)}&height={Helper.String2Int(height)}" : $"/{url}/picture";

    public override void LoadAsync()
    {
        if (!CheckLoadAble())
            return;
        if (File.Exists(localResPath))
        {
            PostLoad();
            return;
        }
        // Not in the queue of all loads: the network may never answer.
        resState = eResState.kLoading;
        SocialNetwork.Ask(URL2FBGetParam(url), answer =>
        {
            asset = answer.Picture;
            if (answer.Picture is { } picture)
                KeepLater(picture, localResPath);
            EndLoad(refCount > 0);
        });
    }

    void KeepLater(Texture picture, string file) => Workers.Run(() =>
    {
        Keep(file, picture.ToJpeg());
        return picture;
    }, static _ => { }, name);

    protected override IEnumerator Load() => Work(() => ReadKept(localResPath), texture => asset = texture);

    public override void Recycle2Cache() => ObjectPool<FBPhotoRes>.S.Recycle(this);
}

/// <summary>Shows somebody's picture.</summary>
public sealed class FBPhotoView : NetImageView
{
    /// <summary>Below 0: as the network has it.</summary>
    [Authored] public int m_PhotoWidth = -1, m_PhotoHeight = -1;

    UserInfoBase? m_UserBase;

    public UserInfoBase? userBase
    {
        get => m_UserBase;
        set
        {
            m_UserBase = value;
            prefixKey = FBPhotoRes.PREFIX_KEY;
            imageUrl = value == null ? "" : m_PhotoWidth < 0 || m_PhotoHeight < 0 ? value.userID
                : FBPhotoRes.CreatePhotoURL(value.userID, m_PhotoWidth, m_PhotoHeight);
        }
    }
}
