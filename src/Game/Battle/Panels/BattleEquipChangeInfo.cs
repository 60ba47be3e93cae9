/*
 * Fills one card with a piece of equipment: its name and colour by quality, its level, three
 * strengths with marks, and up to two gifts. BattleEquipChangePanel holds two such cards and calls
 * SetInfo on them with differences of opposite sign, so that a mark on one mirrors that on the
 * other. The pictures come from the helpers of BattleInventoryItem. SetInfo leaves m_ObjBest
 * alone; the panel sets it after comparing both pieces.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of equipment on its card, compared with another one.</summary>
public class BattleEquipChangeInfo : SceneComponent
{
    [Authored] public Label m_TxtName = null!, m_TxtAttrStr = null!, m_TxtAttrSta = null!, m_TxtAttrDex = null!;

    /// <summary>"Better" and "worse".</summary>
    [Authored] public SceneObject[] m_TagStr = null!, m_TagSta = null!, m_TagDex = null!;
    [Authored] public Label m_TxtExtraName1 = null!, m_TxtExtraDes1 = null!, m_TxtExtra1 = null!;
    [Authored] public Label m_TxtExtraName2 = null!, m_TxtExtraDes2 = null!, m_TxtExtra2 = null!, m_TxtLvl = null!;

    /// <summary>The golden frame of what is worth keeping.</summary>
    [Authored] public SceneObject m_ObjBest = null!;

    /// <summary>What the strengths are good for: in place of gifts.</summary>
    [Authored] public SceneObject m_ObjHelp = null!;
    [Authored] public Image m_ImgIcon = null!, m_ImgIconFrame = null!;

    readonly LatePicture m_Frame = new(), m_Icon = new();

    /// <param name="deltaStr">What it has more than the other piece, as with the next two. 0 if there is no other.</param>
    public void SetInfo(AbstractPanel panel, BattleEquipmentInfoRecorder data, int deltaStr, int deltaSta, int deltaDex)
    {
        // The comment column of a quality row holds a key of the language table, not the text
        // itself. If there is no row, this throws before anything on the card has changed.
        var quality = TDLanguageTable.Get(TDBattleEquipQualityConfTable.GetData(data.qualityLvl)!.comment);
        m_TxtName.Text = $"[{quality}] {BattleInventoryItem.NameOf(data.partId)}";
        m_TxtName.Color = LumberBattleMgr.S.GetBattleEquipQualityColor(data.qualityLvl);
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_Level", data.lvl);
        BattleInventoryItem.ShowPictures(panel, data, m_Frame, m_ImgIconFrame, m_Icon, m_ImgIcon);
        ShowAttribute(m_TxtAttrStr, m_TagStr, data.str, deltaStr);
        ShowAttribute(m_TxtAttrSta, m_TagSta, data.sta, deltaSta);
        ShowAttribute(m_TxtAttrDex, m_TagDex, data.dex, deltaDex);
        ShowGifts(data);
    }

    static void ShowAttribute(Label text, SceneObject[] tags, int value, int delta)
    {
        text.Text = $"{value}";
        // With 12 found and 9 worn, the new card gets 3 and shows tag 0, the worn card gets -3 and
        // shows tag 1. A difference of 0 hides both.
        tags[0].SetActive(delta > 0);
        tags[1].SetActive(delta < 0);
    }

    /// <summary>
    /// The type alone decides which gifts are listed; a ratio of 0 is still shown if the type names
    /// it.
    /// </summary>
    void ShowGifts(BattleEquipmentInfoRecorder data)
    {
        (string Name, string About, double Ratio)
            critical = (Define.BATTLE_ATTR_EXTRA_CRIT_NAME, Define.BATTLE_ATTR_EXTRA_CRIT_DESC, data.critRatio),
            recovery = (Define.BATTLE_ATTR_EXTRA_REC_NAME, Define.BATTLE_ATTR_EXTRA_REC_DESC, data.recoverRatio),
            boost = (Define.BATTLE_ATTR_EXTRA_BOOST_NAME, Define.BATTLE_ATTR_EXTRA_BOOST_DESC, data.boostRatio);
        (string Name, string About, double Ratio)[] gifts = data.extraAttrType switch
        {
            1 => [critical],
            2 => [recovery],
            3 => [boost],
            4 => [critical, recovery],
            5 => [critical, boost],
            6 => [recovery, boost],
            _ => [],
        };
        // Type 0 and unknown types end in an empty array, and so bring up the help.
        m_ObjHelp.SetActive(gifts.Length == 0);
        // Both places are written on each call, so nothing remains of a former piece: type 2 puts
        // recovery in the first and empties the second.
        ShowGift(0, m_TxtExtraName1, m_TxtExtraDes1, m_TxtExtra1);
        ShowGift(1, m_TxtExtraName2, m_TxtExtraDes2, m_TxtExtra2);

        // The ratio is a fraction: 0.125 is shown as 12.50%.
        void ShowGift(int i, Label name, Label about, Label value) => (name.Text, about.Text, value.Text) = i < gifts.Length
            ? (TDLanguageTable.Get(gifts[i].Name), TDLanguageTable.Get(gifts[i].About), $"{gifts[i].Ratio * 100:N2}%")
            : ("", "", "");
    }
}
