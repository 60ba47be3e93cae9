using Quillmar.Engine;

namespace Tolvane;

/// <summary>What is done to a text before it is shown.</summary>
public enum TransTxtPostType { None, ToUpper, ToLower, Capital1st, Capital1stAny }

/// <summary>Fills the text on its object from the language table, and again when the language changes.</summary>
public class AutoTranslation : SceneComponent
{
    [Authored] public string m_Key = "";
    [Authored] public TransTxtPostType m_Type;
    /// <summary>What "{0}" and the like stand for.</summary>
    [Authored] public object[]? m_Value;

    Label? m_Text;

    public string sKey => m_Key;
    public TransTxtPostType sType => m_Type;
    public object[]? sValue => m_Value;

    protected override void OnCreated() => Translate();

    public void SetKey(string key)
    {
        m_Key = key;
        Translate();
    }

    public void SetKeyValue(string key, params object[] value)
    {
        m_Value = value;
        SetKey(key);
    }

    public virtual void Translate() => Show(Words);

    protected string Words => m_Value == null ? TDLanguageTable.Get(m_Key) : TDLanguageTable.GetFormat(m_Key, m_Value);

    protected void Show(string text)
    {
        m_Text ??= Object.Get<Label>();
        if (m_Text == null)
            Log.e("Not Find Text Componment On:" + Object.Name);
        else
            m_Text.Text = Finished(text);
    }

    string Finished(string text) => m_Type switch
    {
        TransTxtPostType.ToUpper => text.ToUpperInvariant(),
        TransTxtPostType.ToLower => text.ToLowerInvariant(),
        TransTxtPostType.Capital1st when text != "" => char.ToUpperInvariant(text[0]) + text[1..],
        TransTxtPostType.Capital1stAny when text is [>= 'a' and <= 'z', ..] => char.ToUpperInvariant(text[0]) + text[1..],
        _ => text,
    };

    /// <summary>All in the loaded scenes; panels that are hidden now will be shown again.</summary>
    public static void ReTranslationAll()
    {
        foreach (var text in Scenes.FindComponents<AutoTranslation>(includeInactive: true))
            Guard.Run(text, static text => text.Translate());
    }
}
