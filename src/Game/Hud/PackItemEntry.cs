/*
 * Shows how many single items of one kind the player carries and hides at 0; Init sets the kind,
 * and the count is read anew only when UpdatePackPropData is called.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>One kind of goods that the player carries.</summary>
public class PackItemEntry : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtNum = null!;

    int m_Type;

    public Transform FlyTrans => m_ImgIcon.Transform;

    public void Init(int typeId, GamingPanel panel)
    {
        m_Type = typeId;
        TDItemConfTable.GetItemIcon(typeId, new LatePicture().For(m_ImgIcon));
        UpdatePackPropData();
    }

    public void UpdatePackPropData()
    {
        // Null, for no pack or a kind never carried, counts as 0 like an emptied list.
        var count = PackMgr.S.GetPlayerPackPropData((ItemTypeEnum)m_Type)?.Count ?? 0;
        Object.SetActive(count > 0);
        if (count == 0)
        {
            // All that is not carried waits at the end.
            Transform.SiblingIndex = Transform.Parent!.ChildCount - 1;
            return;
        }
        m_TxtNum.Text = LongToShortHelper.Long2ShortStr(count);
        var number = m_TxtNum.Transform;
        // Ends a pop still running, so that two never scale the number at once.
        Tweens.Kill(number, complete: true);
        number.ScaleTo(1.3f, 0.2f).OnComplete(() => number.LocalScale = Vector3.One);
    }
}
