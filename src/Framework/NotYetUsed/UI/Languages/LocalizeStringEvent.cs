using Quillmar.Engine;

namespace Tolvane;

/// <summary>Hands a fixed text of the interface to whoever shows it.</summary>
public sealed class LocalizeStringEvent : LocalizeEvent
{
    public const string INVALID_KEY = "INVALID_KEY";

    [Authored] public string m_LocalizationID = "";
    [Authored] public readonly LocalizedTextEvent m_UpdateAsset = new();

    /// <summary>Another one shows with the next change of the language.</summary>
    public string localizationID { get => m_LocalizationID; set => m_LocalizationID = value; }
    public LocalizedTextEvent UpdateString => m_UpdateAsset;

    protected override void OnCreated() => OnLanguageChanged();

    protected override void OnLanguageChanged()
    {
        if (!string.IsNullOrEmpty(m_LocalizationID) && LocalizationHelper.GetStaticText(m_LocalizationID) is { Length: > 0 } text)
            m_UpdateAsset.Tell(text);
    }

    public bool IsVailid() => !string.IsNullOrEmpty(m_LocalizationID) && m_LocalizationID != INVALID_KEY;
}
