/*
 * Fills one row of the ranking with place, name and levels; BattleRankPanel uses it for the list
 * and for the player's own row.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody's place in the ranking. The first three have a medal.</summary>
public class BattleRankItem : SceneComponent
{
    const int Medals = 3;

    [Authored] public Image m_ImgRank = null!;
    [Authored] public Label m_TxtRank = null!, m_TxtName = null!, m_TxtLvl = null!, m_TxtBattleLvl = null!;

    readonly LatePicture m_Medal = new();

    public void SetUserInfo(AbstractPanel panel, int rank, string usrName, int lvl, int battleLvl)
    {
        // Medal and number exclude each other: place 2 shows a medal, 4 shows its number, and 0 or
        // a place beyond the maximum shows a dash.
        m_ImgRank.Object.SetActive(rank is >= 1 and <= Medals);
        m_TxtRank.Object.SetActive(rank is < 1 or > Medals);
        m_TxtRank.Text = rank is < 1 or > Define.BATTLE_RANK_MAX_COUNT ? "-" : $"{rank}";
        // Only these places have a sprite, as its name is built from the rank.
        if (rank is >= 1 and <= Medals)
            panel.FindSpriteAsync($"PHJL_img_00{rank}", m_Medal.For(m_ImgRank));
        m_TxtName.Text = usrName;
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_LevelOfPerson", lvl);
        m_TxtBattleLvl.Text = $"{battleLvl}";
    }
}
