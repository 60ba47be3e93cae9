/*
 * Loads a panel's template together with the resources its class names, and turns the template
 * into a panel. LoadPanelResAsync queues everything on one loader, whose callback ends in Take on
 * success or in GiveUp on failure. The panel may be closed while loading runs, so the callback
 * first checks that a master still wants it.
 */
using System;
using System.Collections.Generic;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class UIMgr
{
    public sealed partial class PanelInfo
    {
        public void LoadPanelResAsync()
        {
            if (panelState != ePanelState.UnInit || UIDataTable.Get(uiID) is not { } data)
                return;
            panelState = ePanelState.Loading;
            m_ResLoader ??= ResLoader.Allocate("PanelInfo");
            CollectDynamicResource(data, m_ResLoader, GetOpenInfo(nextMaster)?.Args ?? []);
            m_ResLoader.Add2Load(data.fullPath, (_, res) => OnPanelResLoadSuccess(res.asset as SceneObject));
            // What is loaded already answers above, and then it may all be over.
            m_ResLoader?.LoadAsync();
        }

        /// <summary>A panel class may name more that it needs, in a static function PrepareDynamicResource.</summary>
        static void CollectDynamicResource(UIData data, ResLoader loader, object[] args)
        {
            if (data.panelClassType?.GetMethod("PrepareDynamicResource", BindingFlags.Static | BindingFlags.Public) is not { } prepare)
                return;
            ERunner.Run(() =>
            {
                // The whole argument array is passed as one parameter. A list of names or a single
                // name is queued; other results are ignored.
                var names = prepare.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [args], null);
                if (names is IReadOnlyList<string> list)
                    loader.Add2Load(list);
                else if (names is string name)
                    loader.Add2Load(name);
            });
        }

        void OnPanelResLoadSuccess(SceneObject? template)
        {
            if (nextMaster < 0)
            {
                Log.i("PanelInfo Already Close，But Still Call OnPanelResLoadSuccess");
                // Back to UnInit, since LoadPanelResAsync refuses to start from another state.
                panelState = ePanelState.UnInit;
                return;
            }
            if (template == null || !ERunner.Run(out var error, () => Take(template)))
            {
                Log.e("Failed to Load UI Prefab:{0} Path:{1}", uiID, UIDataTable.Get(uiID)!.fullPath);
                S.GiveUp(this);
            }
        }

        void Take(SceneObject template)
        {
            var (data, copy) = (UIDataTable.Get(uiID)!, Templates.Instantiate(template, S.uiRoot.hideRoot));
            copy.SetActive(false);
            copy.Transform.SetParent(S.uiRoot.panelRoot, keepPlace: false);
            // Giving up here returns normally, so the caller does not give up a second time.
            if (copy.Get<AbstractPanel>() is not { } panel)
            {
                copy.Destroy();
                Log.e("Not Find Panel Class In Prefab For Panel:" + uiID);
                S.GiveUp(this);
                return;
            }
            data.CheckClass(panel);
            panelState = ePanelState.Ready;
            panel.customVisibleFlag = m_CustomVisibleFlag;
            // Hands the ids to the panel and makes isReady true, so the steps above come first.
            abstractPanel = panel;
            S.SetPanelSortingOrderDirty();
        }
    }

    /// <summary>Nothing came of it: whoever opens the panel next tries again.</summary>
    void GiveUp(PanelInfo info)
    {
        // The id and the sort index are read before Recycle, because OnCacheReset sets both to -1.
        var panelID = info.panelID;
        RemovePanelInfo(info);
        uiRoot.ReleasePanelSortingOrder(info.sortIndex);
        DropMaster(panelID);
        ObjectPool<PanelInfo>.S.Recycle(info);
    }
}
