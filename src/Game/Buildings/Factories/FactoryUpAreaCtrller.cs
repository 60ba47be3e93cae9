/*
 * Shows the text for a language key and, while enabled, looks it up again after each switch of the
 * language table.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The word on the ground where one upgrades a building, in the player's language.</summary>
public sealed class FactoryUpAreaCtrller : SceneComponent
{
    [Authored] public TextRenderer m_TextMeshUp = null!;

    string m_Key = "";

    public void SetTxt(string key)
    {
        // Kept so that OnLanguageSwitch can look up the same key in the new table.
        m_Key = key;
        m_TextMeshUp.Text = TDLanguageTable.Get(key);
    }

    protected override void OnEnabled() => EventSystem.S.Register(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageSwitch);
    protected override void OnDisabled() => EventSystem.S.UnRegister(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageSwitch);

    void OnLanguageSwitch(int key, params object[] args)
    {
        if (m_Key != "")
            SetTxt(m_Key);
    }
}
