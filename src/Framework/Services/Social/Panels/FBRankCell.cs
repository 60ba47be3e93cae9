/*
 * Fills one line of the ranking from a user and a place counted from 0. FBRankPanel calls SetData
 * for the lines it draws.
 */
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>One player of the ranking. The first three wear medals.</summary>
public class FBRankCell : UListItemView
{
    static readonly string[] m_CrownImage = ["PHJL_img_001", "PHJL_img_002", "PHJL_img_003"];

    [Authored] public Label m_RankNum = null!, m_NameLabel = null!, m_MaxScore = null!;
    [Authored] public FBPhotoView m_Icon = null!;
    [Authored] public Image m_SelfBackGround = null!, m_RankIcon = null!;

    /// <summary>Of every other place, so that the eye finds along.</summary>
    [Authored] public Vector4 m_FirstColor = Vector4.One, m_ScenedColor = new(1, 0.96f, 0.87f, 1);

    public void SetData(UserInfoBase user, int index)
    {
        m_SelfBackGround.Color = index % 2 == 0 ? m_FirstColor : m_ScenedColor;
        // The number of pictures sets the number of medals: index 2 still gets one, index 3 shows
        // "No.4" instead.
        var isWinner = index < m_CrownImage.Length;
        if (isWinner)
            m_RankIcon.Picture = Assets.Get<Picture>(m_CrownImage[index]);
        // Medal and number are switched on each call, so a cell that is given another index does
        // not keep the old look.
        m_RankIcon.Object.SetActive(isWinner);
        m_RankNum.Object.SetActive(!isWinner);
        m_RankNum.Text = "No." + (index + 1).ToString(CultureInfo.InvariantCulture);
        m_NameLabel.Text = user.userName;
        m_MaxScore.Text = user.gameSocre.ToString(CultureInfo.InvariantCulture);
        m_Icon.userBase = user;
    }
}
