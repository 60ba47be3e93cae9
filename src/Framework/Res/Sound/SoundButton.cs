using Quillmar.Engine;

namespace Tolvane;

/// <summary>A button that clicks audibly, also while it is switched off.</summary>
public class SoundButton : Button
{
    [Authored] public bool m_IsSoundEnable = true;
    /// <summary>Its own sound, if it has one.</summary>
    [Authored] public string m_ClickSound = "";
    [Authored] public bool m_UseDefaultSound = true;

    static SoundButton() => Statics.OnReset(() => (enableSoundButton, defaultClickSound) = (true, ""));

    /// <summary>For all of them.</summary>
    public static bool enableSoundButton { get; set; } = true;
    public static string defaultClickSound { get; set; } = "";

    public bool isSoundEnable { get => m_IsSoundEnable; set => m_IsSoundEnable = value; }

    public override void OnPointerClick(PointerEvent pointer)
    {
        base.OnPointerClick(pointer);
        if (m_IsSoundEnable && enableSoundButton)
            AudioMgr.S.PlaySound(m_ClickSound != "" ? m_ClickSound : m_UseDefaultSound ? defaultClickSound : "");
    }
}
