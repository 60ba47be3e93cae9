/*
 * Tracks one panel from the first request to its closing. AddMaster and RemoveMaster change the
 * list of requests, SelectNextMaster chooses one and derives the sort index from it, and OpenPanel
 * passes its arguments to the panel once that is loaded and active. nextMaster is the choice and
 * currentMaster the one last shown; OpenPanel acts only while they differ. SetActive turns
 * visibility into layer, position and touch. Set has to come before the panel object arrives,
 * because the ids are copied to it at that moment.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

public sealed partial class UIMgr
{
    /// <summary>
    /// Loading moves through the first three states; SetActive chooses among the last three.
    /// </summary>
    public enum ePanelState : byte
    {
        UnInit, Loading, Ready,
        /// <summary>Hidden, far outside the window.</summary>
        UnVisible,
        /// <summary>In sight, but touches go through.</summary>
        OnlyVisible,
        Interactive,
    }

    /// <summary>A panel that is open, or closed and kept for reuse: who asked for it, where it lies, how it is seen.</summary>
    public sealed partial class PanelInfo : ICacheAble
    {
        readonly List<OpenParam> m_OpenInfoList = [];
        AbstractPanel? m_Panel;
        Vector3 m_DefaultPos;
        bool m_CustomVisibleFlag = true, m_IsStateDirty;
        int m_SortIndex = -1;
        ResLoader? m_ResLoader;
        Action<AbstractPanel>? m_OpenListeners;

        public int panelID { get; private set; } = -1;
        public int uiID { get; private set; } = -1;

        /// <summary>The panel that it is to belong to; -1: nobody needs it.</summary>
        public int nextMaster { get; private set; } = -1;

        /// <summary>The one whose arguments it shows.</summary>
        public int currentMaster { get; private set; } = -1;
        public ePanelState panelState { get; private set; }
        public bool cacheFlag { get; set; }

        /// <summary>None until its template is there.</summary>
        public AbstractPanel? abstractPanel
        {
            get => m_Panel;
            private set
            {
                m_Panel = value;
                // AbstractPage.OnCreated registers for panel events only with a panelID above 0,
                // so the ids are handed over here. The position is remembered because hiding moves
                // the panel away.
                if (value != null)
                    (value.panelID, value.uiID, m_DefaultPos) = (panelID, uiID, value.Transform.LocalPosition);
            }
        }

        public bool isReady => m_Panel != null;
        public int maxSortingOrder => m_Panel?.maxSortingOrder ?? -1;

        /// <summary>A panel hidden by code hides nothing itself.</summary>
        public PanelHideMask hideMask => m_Panel != null && m_CustomVisibleFlag ? m_Panel.hideMask : PanelHideMask.None;

        public int sortIndex
        {
            // A panel's own index wins if it is above 0: with 500 the result is 500 whatever was
            // set, with the default -1 it is m_SortIndex.
            get => m_Panel is { sortIndex: > 0 and var own } ? own : m_SortIndex;
            set => m_SortIndex = value;
        }

        public bool customVisibleFlag
        {
            get => m_CustomVisibleFlag;
            set
            {
                // The field changes first, because the panel's setter calls into UIMgr, and
                // hideMask and isComing read this field.
                m_CustomVisibleFlag = value;
                m_Panel?.customVisibleFlag = value;
            }
        }

        public void Set(int uiID, int panelID) => (this.uiID, this.panelID) = (uiID, panelID);

        /// <summary>
        /// Requests and loader are given back, while the panel object is only let go, not
        /// destroyed.
        /// </summary>
        public void OnCacheReset()
        {
            m_Panel = null;
            m_OpenListeners = null;
            m_CustomVisibleFlag = true;
            m_IsStateDirty = false;
            panelState = ePanelState.UnInit;
            nextMaster = -1;
            currentMaster = -1;
            panelID = -1;
            uiID = -1;
            m_SortIndex = -1;
            m_ResLoader?.Recycle2Cache();
            m_ResLoader = null;
            m_PageWrapList.Clear();
            foreach (var request in m_OpenInfoList)
                ObjectPool<OpenParam>.S.Recycle(request);
            m_OpenInfoList.Clear();
        }

        /// <summary>A master has one wish at most: the last one.</summary>
        public void AddMaster(int master, int sortIndexOffset, object[] args)
        {
            if (master < 1)
                return;
            // Removing the old wish also puts the new one at the end of the list, where it wins a
            // tie in SelectNextMaster.
            RemoveRequest(master);
            m_OpenInfoList.Add(ObjectPool<OpenParam>.S.Allocate().Set(master, sortIndexOffset, args));
            SelectNextMaster();
        }

        /// <summary>Who closes the panel itself also withdraws the wish that shows it now.</summary>
        public void RemoveMaster(int panelID)
        {
            if (panelID < 1)
                return;
            // If panel 7 is shown for master 3, RemoveMaster(7) drops the wishes of both 3 and 7.
            // A wish of master 5 stays and may take over.
            if (panelID == this.panelID && nextMaster != panelID)
                RemoveRequest(nextMaster);
            RemoveRequest(panelID);
            if (panelID == nextMaster || panelID == this.panelID)
                SelectNextMaster();
        }

        void RemoveRequest(int master)
        {
            if (GetOpenInfo(master) is not { } request)
                return;
            // Out of the list before it goes to the pool, which may hand the same object out for
            // another wish.
            m_OpenInfoList.Remove(request);
            ObjectPool<OpenParam>.S.Recycle(request);
        }

        public OpenParam? GetOpenInfo(int master) => m_OpenInfoList.FindLast(request => request.MasterID == master);

        /// <summary>The panels that asked for it, and the place that it would have for each.</summary>
        internal IEnumerable<(AbstractPanel Panel, int Place)> masters
        {
            // Masters whose panel is not loaded are skipped. The list is read while the caller
            // iterates, so adding or removing a wish meanwhile makes the enumeration throw.
            get
            {
                foreach (var request in m_OpenInfoList)
                    if (S.FindPanelInfoByPanelID(request.MasterID) is { m_Panel: { } panel } master)
                        yield return (panel, master.sortIndex + request.SortIndexOffset);
            }
        }

        /// <summary>Wanted, but not yet open.</summary>
        internal bool isComing => nextMaster > 0 && currentMaster < 0 && sortIndex >= 0 && m_CustomVisibleFlag;

        /// <summary>It belongs to the highest open panel that asked for it.</summary>
        public void SelectNextMaster()
        {
            // currentMaster is cleared too, so OpenPanel shows the arguments again even if the
            // same master wins.
            nextMaster = currentMaster = -1;
            var (best, offset) = (-1, 0);
            // Backwards, so that RemoveRequest does not shift entries still to be visited, and so
            // that the latest wish wins among equal places. A master at -1 is not chosen.
            for (var i = m_OpenInfoList.Count - 1; i >= 0; i--)
            {
                var request = m_OpenInfoList[i];
                if (S.FindPanelInfoByPanelID(request.MasterID) is not { } master)
                    RemoveRequest(request.MasterID);
                else if (master.sortIndex > best)
                    (best, nextMaster, offset) = (master.sortIndex, request.MasterID, request.SortIndexOffset);
            }
            // A master at 10 with offset 1 gives 11. For the panel's own wish the offset is left
            // out, or its index would climb with each selection.
            m_SortIndex = nextMaster < 0 || nextMaster == panelID ? best : best + offset;
        }

        public void AddOpenCallback(Action<AbstractPanel>? listener)
        {
            if (listener == null)
                return;
            // A loaded panel answers at once, even if it is not open; otherwise the listener waits
            // for OpenPanel.
            if (m_Panel != null)
                ERunner.Run(() => listener(m_Panel));
            else
                m_OpenListeners += listener;
        }

        void CallOpenCallbck()
        {
            // Taken and cleared before the calls, so that a listener that leads back here is not
            // called twice.
            var listeners = m_OpenListeners;
            m_OpenListeners = null;
            foreach (var listener in Delegate.EnumerateInvocationList(listeners))
                ERunner.Run(() => listener(m_Panel!));
        }

        /// <summary>Shows the panel what its master wants, unless it knows already.</summary>
        public void OpenPanel()
        {
            if (nextMaster == currentMaster)
                return;
            if (nextMaster < 0)
            {
                currentMaster = nextMaster;
                return;
            }
            // currentMaster stays as it is, so a later call tries again. Take leaves the copy
            // inactive, which means SetActive has to show it first.
            if (m_Panel is not { Object.IsActive: true } panel)
                return;
            // Set before Open runs, so that a nested call for the same master returns at once.
            currentMaster = nextMaster;
            if (GetOpenInfo(currentMaster) is not { } request)
            {
                nextMaster = currentMaster = -1;
                return;
            }
            ERunner.Run(() => panel.Open(request.Args ?? []));
            CallOpenCallbck();
        }

        public void SetStateDirty() => m_IsStateDirty = true;
        public void SetSortingOrderDirty() => m_Panel?.SetSortingOrderDirty();
        public void SetSiblingIndexAndSortingOrder(int siblingIndex, int sortingOrder) =>
            m_Panel?.SetSiblingIndexAndSortingOrder(siblingIndex, sortingOrder);

        public void SetActive(bool visible, bool interactive)
        {
            if (m_Panel is not { } panel)
                return;
            var state = !visible || !panel.customVisibleFlag ? ePanelState.UnVisible
                : interactive ? ePanelState.Interactive : ePanelState.OnlyVisible;
            // Loading ends in Ready, which is never chosen above, so the first call after it
            // always goes through.
            if (state == panelState && !m_IsStateDirty)
                return;
            (panelState, m_IsStateDirty) = (state, false);
            var thing = panel.Object;
            if (state == ePanelState.UnVisible)
            {
                // A panel that was not shown yet stays inactive, takes no free position and gets
                // no OnBecomeHide.
                if (!thing.IsActive)
                    return;
                UITools.SetObjectLayer(thing, LayerDefine.LAYER_HIDE_UI);
                thing.Transform.LocalPosition = S.uiRoot.RequireNextFreePos();
                ERunner.Run(panel.OnBecomeHide);
                return;
            }
            thing.SetActive(true);
            UITools.SetObjectLayer(thing, LayerDefine.LAYER_UI);
            UITools.SetGraphicRaycasterState(thing, interactive);
            // Reads the position that the panel was parked at, so it must come before the default
            // one is restored.
            S.uiRoot.ReleaseFreePos(thing.Transform.LocalPosition);
            thing.Transform.LocalPosition = m_DefaultPos;
            // Also called when only the touch state changes, as from OnlyVisible to Interactive.
            ERunner.Run(panel.OnBecomeVisible);
        }

        public void ClosePanel(bool destroy)
        {
            if (m_Panel is not { } panel)
                return;
            // The close events go out while the panel object still exists.
            panel.OnPanelClose();
            if (destroy)
            {
                // Cleared before Destroy, so isReady is already false when the panel's destruction
                // is reported to UIMgr.
                m_Panel = null;
                // It goes after this frame was drawn, and its place belongs to others already.
                UITools.SetObjectLayer(panel.Object, LayerDefine.LAYER_HIDE_UI);
                panel.Object.Destroy();
            }
            else
                SetActive(false, false);
        }
    }
}
