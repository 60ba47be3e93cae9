using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A piece of the screen with a life of its own: made once, opened and closed any number of times. Almost every page is a
/// <see cref="AbstractPanel"/>; others can be attached to one and open and close with it.
/// </summary>
public abstract class AbstractPage : AbstractUIElement
{
    /// <summary>If there are any, the page finds its pictures here and nowhere else.</summary>
    [Authored] public SpritesData[]? m_SpritesData;
    [Authored] public PanelEventLogType m_PanelEventLogType;

    int m_PanelID = -1;
    EventRegisterHelper? m_EventRegisterHelper;
    SpritesHandler? m_SpritesHandler;
    ResLoader? m_GlobalResLoader;
    bool m_HasInitUI;

    /// <summary>The page that it is attached to; none for a panel.</summary>
    public AbstractPage? parentPage { get; internal set; }
    public bool hasOpen { get; private set; }
    public int uiID { get; set; } = -1;

    /// <summary>That of the whole panel.</summary>
    public int panelID
    {
        get => GetParentPanelID();
        set => m_PanelID = value;
    }

    /// <summary>The short name under which the panel is registered.</summary>
    public string uiName => uiID < 0 ? "" : UIDataTable.Get(uiID)?.shortName ?? "";

    /// <summary>What it holds is let go with the page.</summary>
    public ResLoader GlobalResloader => m_GlobalResLoader ??= ResLoader.Allocate("AbstractPage");

    public int GetParentPanelID() => parentPage?.GetParentPanelID() ?? m_PanelID;

    /// <summary>Once, before it opens for the first time.</summary>
    protected internal virtual void OnUIInit() { }

    /// <summary>What is registered here with <see cref="RegisterEvent{T}"/> ends by itself when the page closes.</summary>
    protected internal virtual void OnOpen() { }
    protected internal virtual void OnClose() { }
    protected internal virtual void OnSortingLayerUpdate() { }

    /// <summary>The panel was opened, or opened again with other arguments.</summary>
    protected internal virtual void OnParamUpdate() { }
    protected internal virtual void OnViewEvent(ViewEvent e, object[]? args) { }
    protected internal virtual void BeforDestroy() { }

    public virtual void CloseSelfPanel() => SendViewEvent(ViewEvent.Action_ClosePanel);
    public void HideSelfPanel() => SendViewEvent(ViewEvent.Action_HidePanel);
    public void ShowSelfPanel() => SendViewEvent(ViewEvent.Action_ShowPanel);

    protected override void OnCreated()
    {
        if (m_HasInitUI)
            return;
        m_HasInitUI = true;
        if (panelID > 0)
            UIMgr.S.uiEventSystem.Register(panelID, OnParentPanelEvent);
        ERunner.Run(OnUIInit);
    }

    protected override void OnDestroyed()
    {
        if (MonoSingleton.isApplicationQuit)
            return;
        ClosePage();
        if (panelID > 0)
            UIMgr.S.uiEventSystem.UnRegister(panelID, OnParentPanelEvent);
        ERunner.Run(BeforDestroy);
        ReleaseAllGlobalRes();
        parentPage = null;
    }

    void OnParentPanelEvent(int key, params object[] param)
    {
        if (param is not [ViewEvent e, ..])
            return;
        switch (e)
        {
            case ViewEvent.OnPanelOpen: OpenPage(); break;
            case ViewEvent.OnPanelClose: ClosePage(); break;
            case ViewEvent.OnParamUpdate: ERunner.Run(OnParamUpdate); break;
            case ViewEvent.OnSortingLayerUpdate: ERunner.Run(OnSortingLayerUpdate); break;
        }
        ERunner.Run(() => OnViewEvent(e, param.Length > 1 ? param[1..] : null));
    }

    internal void OpenPage()
    {
        if (hasOpen)
            return;
        hasOpen = true;
        ERunner.Run(OnOpen);
        if (parentPage == null)
            UIMgr.S.LogPanelOpen(uiName, m_PanelEventLogType);
    }

    internal void ClosePage()
    {
        if (!hasOpen)
            return;
        hasOpen = false;
        UnRegisterAllEvent();
        ERunner.Run(OnClose);
        if (parentPage == null)
            UIMgr.S.LogPanelClose(uiName, m_PanelEventLogType);
    }

    /// <summary>To the panel and all its pages.</summary>
    public void SendViewEvent(ViewEvent key, params object[] args) => UIMgr.S.uiEventSystem.Send(panelID, key, args);

    /// <summary>Until the page closes.</summary>
    public void RegisterEvent<T>(T key, OnEvent callback) where T : struct, Enum
    {
        if (m_EventRegisterHelper == null)
        {
            m_EventRegisterHelper = ObjectPool<EventRegisterHelper>.S.Allocate();
            m_EventRegisterHelper.eventSystem = EventSystem.S;
        }
        m_EventRegisterHelper.Register(key, callback);
    }

    public void UnRegisterAllEvent()
    {
        ObjectPool<EventRegisterHelper>.S.Recycle(m_EventRegisterHelper);
        m_EventRegisterHelper = null;
    }

    public void SendEvent<T>(T key, params object[] args) where T : struct, Enum => EventSystem.S.Send(key, args);

    /// <summary>Open for as long as this panel; by its offset above it, or below.</summary>
    public void OpenDependPanel<T>(T uiID, params object[] args) where T : struct, Enum =>
        UIMgr.S.OpenDependPanel(panelID, uiID, null, 1, args);
    public void OpenDependPanel<T>(T uiID, int sortIndexOffset, params object[] args) where T : struct, Enum =>
        UIMgr.S.OpenDependPanel(panelID, uiID, null, sortIndexOffset, args);
    public void CloseDependPanel<T>(T uiID) where T : struct, Enum => UIMgr.S.CloseDependPanel(panelID, uiID);

    public void AttachPage<T>(T uiID, Transform? parent, Action<AbstractPage>? listener, bool singleton) where T : struct, Enum =>
        UIMgr.S.AttachPage(panelID, uiID, parent, listener, singleton);
    public AbstractPage? GetPage<T>(T uiID) where T : struct, Enum => UIMgr.S.FindPanelPage(panelID, uiID);

    /// <summary>All elements that slide, grow or fade by themselves.</summary>
    public void ShowSubUiAnim()
    {
        foreach (var element in Object.GetAllBelow<ElementUIAnimCustomStart>())
            element.ShowAnim(0.2f);
    }

    public void HideSubUiAnim()
    {
        foreach (var element in Object.GetAllBelow<ElementUIAnimCustomStart>())
            element.HideAnim(0.2f);
    }

    bool hasSprites => m_SpritesData is { Length: > 0 };

    Picture? FindOwnSprite(string spriteName)
    {
        if (m_SpritesHandler == null)
        {
            m_SpritesHandler = new();
            m_SpritesHandler.SetData(m_SpritesData ?? []);
        }
        return m_SpritesHandler.FindSprite(spriteName);
    }

    /// <summary>In the page's own sets, then in those of the pages above it.</summary>
    /// <param name="global">Else it is loaded at once by its name.</param>
    public Picture? FindSprite(string spriteName, bool global = true)
    {
        var sprite = (hasSprites ? FindOwnSprite(spriteName) : null) ?? FindSpriteFromParent(spriteName, global);
        if (sprite == null && global)
            sprite = LoadPageRes(spriteName) as Picture;
        if (sprite == null)
            Log.w("Not Find Sprite:" + spriteName);
        return sprite;
    }

    public Picture? FindSpriteFromParent(string spriteName, bool global = true) => parentPage?.FindSprite(spriteName, global);

    /// <summary>
    /// The nearest page with sets of its own answers alone, with none if they lack the picture. Without any, the picture is
    /// loaded by its name; who is gone when it arrives is not called.
    /// </summary>
    public void FindSpriteAsync(string spriteName, Action<Picture?> callback, bool global = true)
    {
        if (string.IsNullOrEmpty(spriteName))
            return;
        if (hasSprites)
            callback(FindOwnSprite(spriteName));
        else if (parentPage != null)
            FindSpriteFromParentAsync(spriteName, callback, global);
        else if (global)
            LoadSpriteAsync(spriteName, callback);
    }

    public void FindSpriteFromParentAsync(string spriteName, Action<Picture?> callback, bool global = true) =>
        parentPage?.FindSpriteAsync(spriteName, callback, global);

    void LoadSpriteAsync(string spriteName, Action<Picture?> callback)
    {
        if (UIMgr.S.uiRoot.uiInAddressable)
            AddressableResMgr.S.LoadAssetAsyncByName<Picture>(spriteName, (sprite, _) =>
            {
                if (sprite == null)
                    Log.e("Not Find Sprite:" + spriteName);
                else if (this.Exists())
                    ERunner.Run(() => callback(sprite));
            });
        else
        {
            GlobalResloader.Add2Load(spriteName, (isLoaded, res) =>
            {
                if (isLoaded)
                    ERunner.Run(() => callback(res.asset as Picture));
                else
                    Log.w("Not Find Sprite:" + spriteName);
            });
            GlobalResloader.LoadAsync();
        }
    }

    public object? LoadPageRes(string resName) => GlobalResloader.LoadSync(resName);
    public void ReleasePageRes(string resName) => m_GlobalResLoader?.ReleaseRes(resName);

    public void ReleaseAllGlobalRes()
    {
        m_GlobalResLoader?.Recycle2Cache();
        m_GlobalResLoader = null;
    }
}
