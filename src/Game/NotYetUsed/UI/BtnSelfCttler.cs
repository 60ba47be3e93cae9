using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Gives a button one listener that is forgotten when it is hidden.</summary>
public class BtnSelfCttler : SceneComponent
{
    /// <summary>None: that on its own object.</summary>
    [Authored] public Button? m_Btn;

    Action? m_Callback;

    public void SetClickCallback(Action callback) => m_Callback = callback;

    protected override void OnEnabled() => (m_Btn ??= Object.Get<Button>())?.Clicked.Add(OnClick);

    protected override void OnDisabled()
    {
        m_Btn?.Clicked.Remove(OnClick);
        m_Callback = null;
    }

    void OnClick() => m_Callback?.Invoke();
}
