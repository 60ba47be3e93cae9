namespace Tolvane;

/// <summary>A scene in a bundle: ready as soon as the bundle is. <see cref="SceneMgr"/> opens it.</summary>
public sealed class SceneRes : AssetRes
{
    public new static SceneRes Allocate(string name)
    {
        var res = ObjectPool<SceneRes>.S.Allocate();
        res.InitAssetBundleName(name);
        return res;
    }

    public override bool LoadSync()
    {
        if (!CheckLoadAble() || assetBundleName == null || !HasBundle())
            return false;
        resState = eResState.kReady;
        return true;
    }

    public override void LoadAsync() => LoadSync();

    public override void Recycle2Cache() => ObjectPool<SceneRes>.S.Recycle(this);
}
