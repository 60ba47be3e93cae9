/*
 * Reads the preloaded tables when the module wakes and reads the language table again after a
 * language change. Both reads run as routines on the actor and end in a callback that raises
 * isTableLoadFinish. The flag also guards the reloading: while it is down, a language change
 * starts no second read.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Loads the tables, and the texts again when the player chooses another language.</summary>
public sealed class TableModule : AbstractModule
{
    public bool isTableLoadFinish { get; private set; }

    protected override void OnComAwake()
    {
        TableConfig.preLoadTableArray = GameTables.PreLoaded;
        TableConfig.delayLoadTableArray = [];
        actor!.StartRoutine(TableMgr.S.PreReadAll(OnTableLoadFinish));
        EventSystem.S.Register(EngineEventID.OnLanguageChange, OnLanguageSwitch);
    }

    void OnTableLoadFinish()
    {
        TDConstTable.InitArrays(typeof(ConstType));
        isTableLoadFinish = true;
    }

    void OnLanguageSwitch(int key, params object[] args)
    {
        // Texts that are just being loaded look themselves whether they are still wanted.
        if (isTableLoadFinish)
            LoadTexts(I18Mgr.S.langugePrefix);
    }

    void LoadTexts(string prefix)
    {
        isTableLoadFinish = false;
        actor!.StartRoutine(TableMgr.S.ReadAll([TDLanguageTable.GetLanguageMetaData()], () => OnLanguageSwitchLoadFinish(prefix)));
    }

    void OnLanguageSwitchLoadFinish(string prefix)
    {
        // The language may have changed again during the read, when OnLanguageSwitch did nothing.
        // The newest one is then read, and the flag stays down until it is in.
        if (prefix != I18Mgr.S.langugePrefix)
        {
            LoadTexts(I18Mgr.S.langugePrefix);
            return;
        }
        isTableLoadFinish = true;
        Log.i("OnLanguageSwitchLoadFinish.");
        AutoTranslation.ReTranslationAll();
        EventSystem.S.Send(EngineEventID.OnLanguageTableSwitchFinish);
    }
}
