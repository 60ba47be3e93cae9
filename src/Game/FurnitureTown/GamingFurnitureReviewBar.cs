/*
 * Draws the town's review experience as a bar and, on a click, pays the gems of a filled level and
 * starts the next. While enabled it listens for experience events, each of which redraws the bar
 * and punches the thumb. OnEnabled itself draws nothing: the picture changes only through
 * UpdateProgress.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the customers of the furniture town think. A full bar pays gems.</summary>
public class GamingFurnitureReviewBar : SceneComponent
{
    [Authored] public Image m_ImgProgress = null!;
    [Authored] public Transform m_TrsPrice = null!, m_TrsThumb = null!;
    /// <summary>The gems wait.</summary>
    [Authored] public SceneObject m_ObjEff = null!;
    [Authored] public Label m_TxtPrice = null!;
    [Authored] public Button m_BtnGet = null!;

    static FurnitureTownData Town => WorldInfoMgr.data.furnitureTownData;

    protected override void OnEnabled()
    {
        m_BtnGet.Clicked.Add(OnClickGet);
        EventSystem.S.Register(EventID.OnFurnitureReviewExp, OnFurnitureReviewExp);
    }

    protected override void OnDisabled()
    {
        m_BtnGet.Clicked.Remove(OnClickGet);
        EventSystem.S.UnRegister(EventID.OnFurnitureReviewExp, OnFurnitureReviewExp);
    }

    void OnFurnitureReviewExp(int key, params object[] args)
    {
        UpdateProgress();
        // Finishing a punch that still runs restores the scale, so quick events do not pile up.
        Tweens.Kill(m_TrsThumb, complete: true);
        m_TrsThumb.PunchScale(Vector3.One, 0.2f, 1, 0.5f);
    }

    public void UpdateProgress()
    {
        var level = Town.GetCurLvlReviewConf();
        m_TrsPrice.Object.SetActive(level != null);
        // With 50 of 200 the bar shows 0.25; past the last level it stands full, but without price
        // or effect.
        m_ImgProgress.FillAmount = level == null ? 1 : Town.reviewExpLong / (float)level.needExp;
        m_ObjEff.SetActive(level != null && m_ImgProgress.FillAmount >= 1);
        if (level != null)
            m_TxtPrice.Text = $"{level.gemPrice}";
    }

    void OnClickGet()
    {
        if (!Town.IsReviewUpgrable() || Town.GetCurLvlReviewConf() is not { } level)
            return;
        if (GamingPanel.trsFlyGem is { } counter)
            WorldTopUIPanel.S.FlyGems(m_TrsPrice.Position, counter.Position);
        LatePayment.Send(level.gemPrice, ItemTypeEnum.Gem, 0.3f);
        // Moves on to the next level and sets experience to 0, so the price has to be read before.
        Town.AddReviewLevel();
        UpdateProgress();
    }
}
