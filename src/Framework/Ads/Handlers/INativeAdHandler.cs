/*
 * Holds the contract for ads that the game draws itself, and a base class for handlers of them. A
 * view binds three listeners, for text, icon and cover. LoadAd lets go of the present ad and calls
 * LoadAdInner; a subclass then reports each part through OnTextLoadFinish, OnIconLoadFinish or
 * OnCoverImageLoadFinish, which tell the listeners. The base class loads nothing by itself.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Brings the words and pictures of an ad that the game draws itself.</summary>
public interface INativeAdHandler
{
    string adTitle { get; }
    string socialContext { get; }
    string callToAction { get; }
    Picture? iconSprite { get; }
    Picture? coverImage { get; }
    AdState adState { get; }

    /// <summary>From now on the network counts who sees and touches the view.</summary>
    void RegisterImpression(SceneObject view, params Button[] buttons);
    void UnRegisterImpression();
    void LoadAd();
    void Bind(Action<INativeAdHandler> text, Action<INativeAdHandler> icon, Action<INativeAdHandler> cover);
    void UnBind(Action<INativeAdHandler> text, Action<INativeAdHandler> icon, Action<INativeAdHandler> cover);
}

/// <summary>What a network with such ads would build on.</summary>
public class NativeAdHandler : SceneComponent, INativeAdHandler
{
    readonly List<Action<INativeAdHandler>> On_AdTextLoadFinish = [], On_AdIconLoadFinish = [], On_AdCoverImageLoadFinsh = [];

    protected string m_AdName = "", m_AdUnitID = "";

    /// <summary>How many views show it.</summary>
    public int m_RefCount { get; private set; }

    public virtual string adTitle => "";
    public virtual string socialContext => "";
    public virtual string callToAction => "";
    public virtual Picture? iconSprite => null;
    public virtual Picture? coverImage => null;
    public AdState adState { get; protected set; }

    public void SetAdName(string name) => m_AdName = name;

    public virtual void RegisterImpression(SceneObject view, params Button[] buttons) { }
    public virtual void UnRegisterImpression() { }

    public void LoadAd()
    {
        // The old ad goes first, while adState still tells what it was; LoadAdInner comes last, so
        // an answer given at once is not overwritten by Loading.
        CleanCurrentAD();
        adState = AdState.Loading;
        LoadAdInner();
    }

    protected virtual void CleanCurrentAD() { }
    protected virtual void LoadAdInner() { }

    /// <summary>
    /// Parts that came before this call are not told again; a late view has to read the properties
    /// itself.
    /// </summary>
    public void Bind(Action<INativeAdHandler> text, Action<INativeAdHandler> icon, Action<INativeAdHandler> cover)
    {
        On_AdTextLoadFinish.Add(text);
        On_AdIconLoadFinish.Add(icon);
        On_AdCoverImageLoadFinsh.Add(cover);
        m_RefCount++;
    }

    /// <summary>
    /// Needs the same three delegates as an earlier Bind, once for each Bind, or m_RefCount no
    /// longer matches the lists.
    /// </summary>
    public void UnBind(Action<INativeAdHandler> text, Action<INativeAdHandler> icon, Action<INativeAdHandler> cover)
    {
        On_AdTextLoadFinish.Remove(text);
        On_AdIconLoadFinish.Remove(icon);
        On_AdCoverImageLoadFinsh.Remove(cover);
        m_RefCount--;
    }

    protected void OnTextLoadFinish()
    {
        // Set before the listeners run, so they read Loaded. The text alone decides this; icon and
        // cover leave the state as it is.
        adState = AdState.Loaded;
        Tell(On_AdTextLoadFinish);
    }

    protected void OnIconLoadFinish() => Tell(On_AdIconLoadFinish);
    protected void OnCoverImageLoadFinish() => Tell(On_AdCoverImageLoadFinsh);

    void Tell(List<Action<INativeAdHandler>> listeners)
    {
        // Walks over a copy, because a listener may bind or unbind while it is told, and changing
        // a list during foreach throws.
        foreach (var listener in listeners.ToArray())
            listener(this);
    }

    protected override void OnDestroyed() => CleanCurrentAD();
}
