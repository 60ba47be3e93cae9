using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Looks at its condition when there is news of certain kinds, and reports once when it has come true.</summary>
public abstract class NewsTrigger(params EventID[] news) : ITrigger
{
    Action<bool, ITrigger>? m_Listener;

    public abstract bool isReady { get; }

    public virtual void SetParam(object?[] param) { }

    public void Start(Action<bool, ITrigger> l)
    {
        m_Listener = l;
        foreach (var key in news)
            EventSystem.S.Register(key, OnNews);
        OnStart();
    }

    public void Stop()
    {
        m_Listener = null;
        StopListening();
    }

    void StopListening()
    {
        foreach (var key in news)
            EventSystem.S.UnRegister(key, OnNews);
    }

    /// <summary>It may be true already.</summary>
    protected virtual void OnStart() => Check();

    protected virtual void OnNews(int key, params object[] args) => Check();

    void Check()
    {
        if (isReady)
            Report();
    }

    protected virtual void Report()
    {
        StopListening();
        m_Listener?.Invoke(true, this);
    }

    /// <summary>From now on, and in all later games, the way to a feature is to be seen.</summary>
    protected static void ShowEntrance(string preference, EventID news)
    {
        if (Preferences.Has(preference))
            return;
        Preferences.Set(preference, 1);
        EventSystem.S.Send(news);
    }
}
