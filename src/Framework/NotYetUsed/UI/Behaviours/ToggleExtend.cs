using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows one thing while a toggle is on and another while it is off.</summary>
public class ToggleExtend : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Toggle? m_Toggle;
    [Authored] public SceneObject? m_EnableStateRoot;
    [Authored] public SceneObject? m_DisableStateRoot;

    protected override void OnCreated()
    {
        m_Toggle ??= Object.Get<Toggle>();
        if (m_Toggle == null)
            return;
        m_Toggle.Changed.Add(OnToggleValueChange);
        OnToggleValueChange(m_Toggle.IsOn);
    }

    public void OnToggleValueChange(bool value)
    {
        m_EnableStateRoot?.SetActive(value);
        m_DisableStateRoot?.SetActive(!value);
    }
}
