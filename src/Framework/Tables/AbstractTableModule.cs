using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Loads the tables when it is woken, and the texts again when the player chooses another language.</summary>
public abstract class AbstractTableModule : AbstractModule
{
    int m_SwitchCount;

    /// <summary>False while tables or texts are being loaded.</summary>
    public bool isTableLoadFinish { get; private set; }

    /// <summary>Fills the lists of <see cref="TableConfig"/>.</summary>
    protected virtual void InitPreLoadTableMetaData() { }

    /// <summary>All tables are there; nobody has been told yet.</summary>
    protected virtual void OnTableLoadFinish() { }

    protected override void OnComAwake()
    {
        InitPreLoadTableMetaData();
        isTableLoadFinish = false;
        StartRoutine(TableMgr.S.PreReadAll(HandleTableLoadFinish));
        EventSystem.S.Register(EngineEventID.OnLanguageChange, OnLanguageSwitch);
    }

    protected override void OnComDestroy() => EventSystem.S.UnRegister(EngineEventID.OnLanguageChange, OnLanguageSwitch);

    void StartRoutine(IEnumerator steps) => actor!.StartRoutine(steps);

    void HandleTableLoadFinish()
    {
        OnTableLoadFinish();
        isTableLoadFinish = true;
    }

    void OnLanguageSwitch(int key, params object[] args) => SwitchLanguage();

    /// <summary>The old texts stay until the new ones are there, and for good if those cannot be read.</summary>
    public void SwitchLanguage()
    {
        isTableLoadFinish = false;
        var number = ++m_SwitchCount;
        TableRows<string, TDLanguage>? texts = null;
        var table = TDLanguageTable.GetLanguageMetaData().tableName;
        StartRoutine(TableMgr.S.ReadAll([new(fileData => texts = TDLanguageTable.Read(fileData, table), table)], () =>
        {
            // The player may have chosen again meanwhile.
            if (number != m_SwitchCount)
                return;
            if (texts != null)
                TDLanguageTable.Use(texts);
            OnLanguageSwitchLoadFinish();
        }));
    }

    protected virtual void OnLanguageSwitchLoadFinish()
    {
        isTableLoadFinish = true;
        Log.i("OnLanguageSwitchLoadFinish.");
        AutoTranslation.ReTranslationAll();
        EventSystem.S.Send(EngineEventID.OnLanguageTableSwitchFinish);
    }

    /// <summary>Loads these tables anew.</summary>
    public void ReloadTable(TDTableMetaData[] tables, Run? callback) => StartRoutine(TableMgr.S.ReadAll(tables, callback));

    public static string FormatTableName(string rawName, string key) => TDLanguageTable.FormatTableName(rawName, key);
}
