/*
 * Loads pages asynchronously and hangs them into open panels. A request passes from the manager to
 * the panel's PanelInfo, which loads the template, makes an inactive copy under the wanted parent
 * and hands it back to the manager to be given its ids, switched on and opened. Only then do the
 * listeners hear of it. Single pages are shared through the panel's list of wraps, which is filled
 * before loading starts.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class UIMgr
{
    /// <summary>Hangs a page into an open panel. A single one is shared by all who ask for it.</summary>
    public void AttachPage<T>(int panelID, T uiID, Transform? parent, Action<AbstractPage>? listener, bool singleton)
        where T : struct, Enum =>
        LoadPageAsync(panelID, EventSystem.NumberOf(uiID), parent, listener, singleton);

    void LoadPageAsync(int panelID, int uiID, Transform? parent, Action<AbstractPage>? listener, bool singleton)
    {
        if (parent == null)
            Log.e("Failed to Open Page, parent is Null.");
        else if (FindPanelInfoByPanelID(panelID) is { } info)
            info.LoadPageResAsync(uiID, parent, listener, singleton);
        else
            Log.e("Not Find Panel To Attach Page:" + panelID);
    }

    /// <summary>
    /// None while the page still loads, and for pages attached with singleton false, since those
    /// get no wrap.
    /// </summary>
    public AbstractPage? FindPanelPage<T>(int panelID, T uiID) where T : struct, Enum =>
        FindPanelInfoByPanelID(panelID)?.FindPage(EventSystem.NumberOf(uiID));

    /// <summary>The page comes to life and opens as part of its panel.</summary>
    AbstractPage? ProcessAttachPage(int panelID, int uiID, SceneObject thing)
    {
        // The info exists from the moment a panel is requested, but its abstractPanel may still be
        // missing; a page needs both.
        if (FindPanelInfoByPanelID(panelID) is not { abstractPanel: { } panel } info)
        {
            Log.e("AttachPage Failed To Find Panel:" + panelID);
            return null;
        }
        info.SetSortingOrderDirty();
        var page = thing.Get<AbstractPage>();
        if (page == null)
            Log.e("Failed To Find Page In UI:" + uiID);
        else
        {
            // The id is in the table, or LoadPageResAsync would have returned before loading.
            UIDataTable.Get(uiID)!.CheckClass(page);
            (page.parentPage, page.uiID) = (panel, uiID);
        }
        // Only now, so that whatever runs on waking already finds parentPage and uiID set.
        thing.SetActive(true);
        page?.OpenPage();
        SetPanelSortingOrderDirty();
        return page;
    }

    public sealed partial class PanelInfo
    {
        /// <summary>A single page, and those who wait for it.</summary>
        sealed class PageWrap(int uiID)
        {
            Action<AbstractPage>? m_Listeners;

            public int uiID { get; } = uiID;
            public AbstractPage? page { get; private set; }

            public void AddListener(Action<AbstractPage>? listener)
            {
                if (page != null)
                    listener?.Invoke(page);
                else
                    m_Listeners += listener;
            }

            public void SetPage(AbstractPage page)
            {
                // Set before the listeners run: one that asks for the same page again is answered
                // at once instead of being queued.
                this.page = page;
                var listeners = m_Listeners;
                m_Listeners = null;
                listeners?.Invoke(page);
            }
        }

        readonly List<PageWrap> m_PageWrapList = [];

        public AbstractPage? FindPage(int uiID) => m_PageWrapList.Find(wrap => wrap.uiID == uiID)?.page;

        internal void LoadPageResAsync(int uiID, Transform parent, Action<AbstractPage>? listener, bool singleton)
        {
            if (UIDataTable.Get(uiID) is not { } data)
            {
                Log.e("Failed to load UI, Not Find UIData For:" + uiID);
                return;
            }
            PageWrap? wrap = null;
            if (singleton)
            {
                // Two single requests for id 7 make one copy: the second only adds its listener,
                // and its parent is ignored. With singleton false there would be two copies.
                if (m_PageWrapList.Find(wrap => wrap.uiID == uiID) is { } known)
                {
                    known.AddListener(listener);
                    return;
                }
                m_PageWrapList.Add(wrap = new(uiID));
                wrap.AddListener(listener);
            }
            m_ResLoader ??= ResLoader.Allocate("PanelInfo");
            CollectDynamicResource(data, m_ResLoader, []);
            m_ResLoader.Add2Load(data.fullPath, (_, res) =>
            {
                var page = OnPageResLoadSuccess(res.asset as SceneObject, uiID, parent);
                // On failure no listener is called. Removing the wrap lets the next request load
                // afresh; without a wrap, nothing is removed.
                if (page == null)
                    m_PageWrapList.Remove(wrap!);
                else if (wrap != null)
                    wrap.SetPage(page);
                else
                    listener?.Invoke(page);
            });
            m_ResLoader.LoadAsync();
        }

        AbstractPage? OnPageResLoadSuccess(SceneObject? template, int uiID, Transform parent)
        {
            // Loading may end after the panel has closed; no copy is made then.
            if (nextMaster < 0)
            {
                Log.i("PanelInfo Already Close，But Still Call OnPageResLoadSuccess");
                return null;
            }
            if (template == null)
            {
                Log.e("Failed to Attach Page!");
                return null;
            }
            // Under the switched-off root the copy cannot wake before SetActive(false) takes
            // effect; moving it to a live parent first would wake it too early.
            var copy = Templates.Instantiate(template, S.uiRoot.hideRoot);
            copy.SetActive(false);
            copy.Transform.SetParent(parent, keepPlace: false);
            return S.ProcessAttachPage(panelID, uiID, copy);
        }
    }
}
