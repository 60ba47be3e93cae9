/*
 * Draws one slot of the inventory and tells by an event when it is tapped. BattleInventoryPanel
 * calls SetInfo for each slot, which remembers the part, picks one of three states and asks the
 * panel for the pictures. The static helpers build sprite names and texts from a part or a piece,
 * and serve the cards and the chest as well.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A part of the body: locked, empty, or with what is worn there.</summary>
public class BattleInventoryItem : SceneComponent
{
    /// <summary>
    /// The index is the quality level, so only 0 to 6 are valid; ShowPictures throws on others. The
    /// order must match the levels.
    /// </summary>
    static readonly string[] frames = ["hui", "none", "lv", "lan", "zi", "huang", "hong"];

    [Authored] public SceneObject m_ObjEmptyRoot = null!, m_ObjLockRoot = null!, m_ObjUnlockRoot = null!;
    [Authored] public Image m_ImgEquipFrame = null!, m_ImgEquipIcon = null!, m_ImgLockIcon = null!, m_ImgEmptyIcon = null!;
    [Authored] public Label m_TxtLvl = null!, m_TxtDesc = null!, m_TxtLockDesc = null!;
    [Authored] public Button m_BtnClick = null!;

    readonly LatePicture m_Empty = new(), m_Lock = new(), m_Frame = new(), m_Equip = new();
    int m_PartId;

    /// <summary>
    /// Added and removed in pairs, so that a slot switched off and on again does not send its event
    /// twice.
    /// </summary>
    protected override void OnEnabled() => m_BtnClick.Clicked.Add(OnClick);
    protected override void OnDisabled() => m_BtnClick.Clicked.Remove(OnClick);

    void OnClick() => EventSystem.S.Send(EventID.OnClickBattleEquipItem, m_PartId);

    public void SetInfo(AbstractPanel panel, bool unlocked, int partId)
    {
        m_PartId = partId;
        var worn = BattleInfoMgr.data.equipmentData.GetPartEquipment(partId);
        m_TxtDesc.Text = m_TxtLockDesc.Text = NameOf(partId);
        m_ImgLockIcon.Color = new(0.7f, 0.7f, 0.7f, 1);
        // Just one of the three roots is active. The lock wins: a locked part shows it even if
        // something is worn there.
        m_ObjLockRoot.SetActive(!unlocked);
        m_ObjEmptyRoot.SetActive(unlocked && worn == null);
        m_ObjUnlockRoot.SetActive(unlocked && worn != null);
        // One sprite serves both the empty and the locked look, so a single request fills the two
        // images.
        panel.FindSpriteAsync($"equipslot_{SpriteOf(partId)}", m_Empty.For(m_ImgEmptyIcon) + m_Lock.For(m_ImgLockIcon));
        if (worn == null)
            return;
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_Level", worn.lvl);
        ShowPictures(panel, worn, m_Frame, m_ImgEquipFrame, m_Equip, m_ImgEquipIcon);
    }

    /// <summary>The key of its name is that of a translated text.</summary>
    internal static string NameOf(int partId) => TDLanguageTable.Get(TDBattleEquipUnlockConfTable.GetData(partId)!.comment);

    /// <summary>
    /// The name of the enum member in small letters is part of the sprite's name, so renaming a
    /// member breaks the pictures. A number without a member comes out as digits.
    /// </summary>
    static string SpriteOf(int partId) => $"{(BattleEquipmentType)partId}".ToLowerInvariant();

    internal static void ShowPictures(
        AbstractPanel panel, BattleEquipmentInfoRecorder piece, LatePicture frame, Image frameImage, LatePicture icon, Image iconImage)
    {
        panel.FindSpriteAsync($"common_propbottomframe_dk_{frames[piece.qualityLvl]}", frame.For(frameImage, isNatural: false));
        ShowIcon(panel, piece, icon, iconImage);
    }

    internal static void ShowIcon(AbstractPanel panel, BattleEquipmentInfoRecorder piece, LatePicture icon, Image iconImage) =>
        panel.FindSpriteAsync($"equip_{SpriteOf(piece.partId)}_00{piece.qualityLvl}", icon.For(iconImage, isNatural: false));
}
