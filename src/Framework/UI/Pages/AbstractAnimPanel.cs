using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A panel that comes and goes in style. It hides with <see cref="HideSelfWithAnim"/>, takes no clicks on its way out, and is
/// usually closed in <see cref="OnPanelHideComplete"/>.
/// </summary>
public abstract class AbstractAnimPanel : AbstractPanel
{
    readonly Dictionary<string, Action> m_ShowSubElementCalls = [], m_HideSubElementCalls = [];

    /// <summary>Called once, by the hooks of these names.</summary>
    protected Action? m_OnShowBeginListener, m_OnHideBeginListener, m_OnShowCompletedListener, m_OnHideCompletedListener;
    Entrance? element;

    /// <summary>Neither on its way in nor out.</summary>
    public bool hasArrived => hasOpen && element is not ({ IsVisible: false } or { IsMoving: true });

    /// <summary>So far in that it hides what lies below it, and not on its way out.</summary>
    public bool isSeen => hasOpen && !isLeaving && presence > 0.01f;

    public override bool isLeaving => hasOpen && element is { IsVisible: false };
    internal override bool isOnItsWayOut => isLeaving && element!.IsMoving;
    internal override float presence => element?.Alpha ?? 1;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        AnimEvtIntegration(true);
        foreach (var part in Object.GetAllBelow<Entrance>())
        {
            (part.StartsHidden, part.PlaysAtStart) = (true, false);
            part.Initialize();
        }
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        // Who closed it last may have skipped its way out.
        element?.Initialize();
        Entrance.Show(uiName);
    }

    internal override void Stay()
    {
        if (isLeaving)
            Entrance.Show(uiName);
    }

    public void HideSelfWithAnim() => Entrance.Hide(uiName);

    protected virtual void OnPanelShowBegin() => Tell("show in", ref m_OnShowBeginListener);
    protected virtual void OnPanelShowComplete() => Tell("end in", ref m_OnShowCompletedListener);
    protected virtual void OnPanelHideBegin() => Tell("show out", ref m_OnHideBeginListener);
    protected virtual void OnPanelHideComplete() => Tell("end out", ref m_OnHideCompletedListener);

    void Tell(string what, ref Action? listener)
    {
        Log.i($"{uiName} {what}");
        var call = listener;
        listener = null;
        call?.Invoke();
    }

    /// <summary>Listens to the panel's own way in and out, or ends that.</summary>
    protected void AnimEvtIntegration(bool state)
    {
        element = Object.Get<Entrance>() ?? element;
        if (element == null)
            return;
        foreach (var (news, hook) in (ReadOnlySpan<(Listeners, Action)>)
            [(element.Coming, OnPanelShowBegin), (element.Arrived, OnPanelShowComplete),
                (element.Leaving, OnPanelHideBegin), (element.Gone, OnPanelHideComplete)])
            if (state)
                news.Add(hook);
            else
                news.Remove(hook);
    }

    /// <summary>Shows the hidden elements of that name in the panel. The panel itself is none of them.</summary>
    public void ShowSubElements(string elementName, Action? callOnComplete = null) => Move(elementName, true, callOnComplete);
    public void HideSubElements(string elementName, Action? callOnComplete = null) => Move(elementName, false, callOnComplete);

    void Move(string elementName, bool show, Action? callOnComplete)
    {
        if (elementName == uiName)
            return;
        var calls = show ? m_ShowSubElementCalls : m_HideSubElementCalls;
        foreach (var part in Object.GetAllBelow<Entrance>())
        {
            if (part == element || part.ElementName != elementName || part.IsVisible == show && !part.IsMoving)
                continue;
            var end = show ? part.Arrived : part.Gone;
            if (calls.Remove(elementName, out var earlier))
                end.Remove(earlier);
            if (callOnComplete != null)
            {
                calls[elementName] = callOnComplete;
                end.Add(callOnComplete);
            }
            if (show)
                Entrance.Show(elementName);
            else
                Entrance.Hide(elementName);
        }
    }

    protected internal override void BeforDestroy()
    {
        base.BeforDestroy();
        AnimEvtIntegration(false);
        m_ShowSubElementCalls.Clear();
        m_HideSubElementCalls.Clear();
    }
}
