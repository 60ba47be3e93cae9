using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows a picture from the network. Views of the same address share it.</summary>
public class NetImageView : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public RawImage? m_Image;
    [Authored] public string m_PrefixKey = NetImageRes.PREFIX_KEY;
    [Authored] public string m_Url = "";
    /// <summary>Else the old picture stays until the new one is there.</summary>
    [Authored] public bool m_HideWhenLoading = true;
    /// <summary>Shown as long as there is no picture, perhaps for ever.</summary>
    [Authored] public SceneObject? m_Placeholder;

    IRes? m_Res, m_PreRes;
    Action? m_ShowCallback;

    public RawImage? RawImage => m_Image ??= Object.Get<RawImage>();
    public string prefixKey { get => m_PrefixKey; set => m_PrefixKey = value; }

    public string imageUrl
    {
        get => m_Url;
        set
        {
            if (value == m_Url)
                return;
            Release(ref m_Res);
            m_Url = value;
            RequestUpdateImage();
        }
    }

    /// <summary>Called each time a picture has arrived.</summary>
    public void RegisterShowCallback(Action? callback) => m_ShowCallback = callback;

    protected override void OnCreated()
    {
        // Somebody may have set the address before.
        if (m_Res == null)
            RequestUpdateImage();
    }

    public void RequestUpdateImage()
    {
        Release(ref m_PreRes);
        if (m_HideWhenLoading)
            Release(ref m_Res);
        (m_PreRes, m_Res) = (m_Res, null);
        if (m_PreRes == null)
            ShowImage(false);
        if (string.IsNullOrEmpty(m_Url))
            return;
        m_Res = ResMgr.S.GetRes(m_PrefixKey + m_Url, true);
        m_Res?.AddRef();
        m_Res?.RegisteResListener(OnResLoadFinish);
        m_Res?.LoadAsync();
    }

    void OnResLoadFinish(bool result, IRes res)
    {
        Release(ref m_PreRes);
        ShowImage(result);
        if (!result || RawImage == null)
            return;
        RawImage.Texture = res.asset as Texture;
        m_ShowCallback?.Invoke();
    }

    void ShowImage(bool isShown)
    {
        if (RawImage != null)
            RawImage.IsEnabled = isShown;
        m_Placeholder?.SetActive(!isShown);
    }

    void Release(ref IRes? res)
    {
        if (res == null)
            return;
        res.UnRegisteResListener(OnResLoadFinish);
        res.SubRef();
        res = null;
        ResMgr.S.SetResMapDirty();
    }

    protected override void OnDestroyed()
    {
        if (MonoSingleton.isApplicationQuit)
            return;
        Release(ref m_Res);
        Release(ref m_PreRes);
    }
}
