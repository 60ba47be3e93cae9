using Quillmar.Engine;

namespace Tolvane;

/// <summary>A translated text with something fixed before and after it.</summary>
public class AutoTranslationTMP : AutoTranslation
{
    [Authored] public string m_Prefix = "", m_Suffix = "";

    /// <summary>Is shown with the next translation.</summary>
    public void AutoSetValue(string key, TransTxtPostType type, params object[] value) => (m_Key, m_Type, m_Value) = (key, type, value);

    public override void Translate() => Show(m_Prefix + Words + m_Suffix);
}
