using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A project in the laboratory. As long as it is closed, nobody knows what it is.</summary>
public class ResearchPanelItem : SceneComponent
{
    const float FillSeconds = 0.5f;

    [Authored] public Image m_ImgIcon = null!, m_ImgGrayIcon = null!, m_ImgLock = null!;
    /// <summary>What is shown until it is done.</summary>
    [Authored] public SceneObject m_ObjGrayRoot = null!;
    [Authored] public Label m_TxtLvl = null!, m_TxtLvlGray = null!, m_TxtName = null!, m_TxtNameGray = null!;
    [Authored] public Button m_BtnClick = null!;

    /// <summary>The pipe that leads here, empty and full. The first project has none.</summary>
    [Authored] public Image? m_ImgLine, m_ImgLineOK;

    readonly LatePicture m_Picture = new(), m_GrayPicture = new();
    TDResearchConf? m_Conf;
    bool m_Unlocked, m_IsDone;

    static ResearchItemRecorder Research => WorldInfoMgr.data.researchData.itemData;

    /// <param name="panel">Finds the picture.</param>
    public void DoInit(TDResearchConf conf, string iconName, AbstractPanel panel)
    {
        m_Conf = conf;
        panel.FindSpriteAsync(iconName, m_Picture.For(m_ImgIcon));
        panel.FindSpriteAsync(iconName, m_GrayPicture.For(m_ImgGrayIcon));
        m_BtnClick.Clicked.Add(OnClickItem);
        Object.Name = $"{conf.id}";
        DoUpdate();
    }

    public void DoClean()
    {
        m_BtnClick.Clicked.Remove(OnClickItem);
        m_Conf = null;
    }

    public void DoUpdate()
    {
        if (m_Conf == null)
            return;
        m_IsDone = Research.IsResearchDone(m_Conf.id);
        // What is known stays known in a world that lacks its machine.
        m_Unlocked = m_IsDone || Research.IsResearchUnlock(m_Conf.lstPreConditions, m_Conf.preBuildingId);
        CheckState();
    }

    void CheckState()
    {
        m_ObjGrayRoot.SetActive(!m_IsDone);
        m_ImgIcon.Object.SetActive(m_IsDone);
        m_ImgGrayIcon.Object.SetActive(m_Unlocked && !m_IsDone);
        m_ImgLock.Object.SetActive(!m_Unlocked);
        m_TxtLvlGray.Object.SetActive(m_Unlocked);
        m_TxtName.Text = m_TxtNameGray.Text = m_Unlocked ? TDLanguageTable.Get(m_Conf!.name) : "???";
        m_TxtLvl.Text = m_TxtLvlGray.Text = m_Conf!.level;
        m_BtnClick.IsInteractable = m_Unlocked;
        m_ImgLineOK?.Object.SetActive(m_IsDone);
    }

    /// <summary>It was finished just now.</summary>
    public void Celebrate()
    {
        m_ImgIcon.Transform.Pulse();
        if (m_ImgLineOK == null)
            return;
        (m_ImgLineOK.Fill, m_ImgLineOK.FillAmount) = (FillMethod.Horizontal, 0);
        Tweens.Value(m_ImgLineOK, static pipe => pipe.FillAmount, static (pipe, share) => pipe.FillAmount = share, 1, FillSeconds);
    }

    void OnClickItem() => EventSystem.S.Send(EventID.OnClickResearchItem, m_Conf!.id);
}
