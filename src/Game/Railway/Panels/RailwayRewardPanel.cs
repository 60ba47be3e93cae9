using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A stage is cleared. Its things have paid already; the train waits for the player to send it on.</summary>
public class RailwayRewardPanel : FeaturePanel
{
    [Authored] public Label m_TxtLvl = null!;
    [Authored] public Button m_BtnConfirm = null!;

    TDRailwayLevelConf? m_MapConf;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnConfirm.Clicked.Add(Leave);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        AudioMgr.S.PlaySound(AudioID.AUDIO_PRIZE);
        m_MapConf = TDRailwayLevelConfTable.GetData(RailwayInfoMgr.data.railwayMapIndex);
        if (m_MapConf != null)
            m_TxtLvl.Text = $"<color=white>{LevelOf(m_MapConf.id)}</color>   (to)   <size=90>{LevelOf(m_MapConf.id + 1)}</size>";
    }

    static string LevelOf(int stage) => TDLanguageTable.GetFormat("Unit_Level", stage);

    /// <summary>There is only one way on.</summary>
    protected override void GoBack()
    {
        if (m_MapConf != null)
        {
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
            RailwayMgr.S.FinishMap();
        }
        HideSelfWithAnim();
    }
}
