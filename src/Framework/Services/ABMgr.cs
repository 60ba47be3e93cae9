using Quillmar.Engine;

namespace Tolvane;

/// <summary>The trials in which half of the players get something else.</summary>
public enum ABTestEnum { GameConf }

/// <summary>Draws the player's half of a trial when it is first asked for. It stays for good.</summary>
public sealed class ABMgr : TSingleton<ABMgr>
{
    /// <summary>0 for those who keep what there is, 1 for those who try something else.</summary>
    public int GetGroup(ABTestEnum test)
    {
        var key = GetKeyByType(test);
        if (key == "")
            return 0;
        if (!Preferences.Has(key))
        {
            DivideGroup(key);
            Log.i(">>>>>>>>>>>>>>>>>>>>>>>" + Preferences.GetInt(key));
        }
        return Preferences.GetInt(key);
    }

    public string GetKeyByType(ABTestEnum test) => test == ABTestEnum.GameConf ? "abtest_gameconf_01" : "";

    public void DivideGroup(string key)
    {
        var group = RandomHelper.Range(0, 100) >= 50 ? 1 : 0;
        Preferences.Set(key, group);
        DataAnalysisMgr.S.SetUserProp("p_abgroup_furniture_supply", ZOVA.ThinkingData, group == 1 ? "b" : "a");
        DataAnalysisMgr.S.ResetEventMap().AddEventParam("group", group)
            .AddEventParam("groupName", key).CustomEventDic("p_abtest_conf", ZOVA.ThinkingData);
    }
}
