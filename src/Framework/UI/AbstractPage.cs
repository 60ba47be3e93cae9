using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A part of the screen that opens and closes. What it listens to ends when it closes.</summary>
public abstract class AbstractPage : SceneComponent
{
    readonly EventRegisterHelper m_EventRegisterHelper = new(EventSystem.S);

    protected virtual void OnUIInit() { }
    protected virtual void OnOpen() { }
    protected virtual void OnClose() { }

    protected void RegisterEvent<T>(T key, OnEvent callback) where T : struct, Enum => m_EventRegisterHelper.Register(key, callback);

    protected override void OnCreated() => OnUIInit();

    internal void Open() => OnOpen();

    internal void Close()
    {
        m_EventRegisterHelper.UnRegisterAll();
        OnClose();
    }
}
