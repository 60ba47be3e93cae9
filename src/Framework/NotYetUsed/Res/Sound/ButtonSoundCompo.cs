using Quillmar.Engine;

namespace Tolvane;

/// <summary>Gives a click sound to an ordinary button.</summary>
public sealed class ButtonSoundCompo : SceneComponent
{
    /// <summary>Empty: the click of all buttons.</summary>
    [Authored] public string soundName = "";
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Button? m_Btn;

    protected override void OnEnabled()
    {
        m_Btn ??= Object.Get<Button>();
        m_Btn?.Clicked.Add(PlaySound);
    }

    protected override void OnDisabled() => m_Btn?.Clicked.Remove(PlaySound);

    public void PlaySound() => AudioMgr.S.PlaySound(soundName != "" ? soundName : SoundButton.defaultClickSound);
}
