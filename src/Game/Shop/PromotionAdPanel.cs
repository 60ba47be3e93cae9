using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Two free levels for something that the player uses all the time, for one ad.</summary>
public abstract class PromotionAdPanel(string tag) : AdOfferPanel
{
    const int Levels = 2;

    /// <summary>The row that says how many stars a level brings.</summary>
    const int StarsForLevel = 0;

    [Authored] public Button m_BtnAds = null!;

    protected abstract int GetUpgradeId(TDRoleConf player);

    protected override void ReportOpening() { }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnAds.Clicked.Add(() => PlayAd(tag, OnRewarded));
    }

    void OnRewarded()
    {
        if (TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID) is { } player
            && WorldInfoMgr.data.mapData.GetCurMapUpgradeData().AddUpgradeItem(GetUpgradeId(player)) is { } upgrade)
            for (var i = 0; i < Levels && !upgrade.IsLevelMax(); i++)
            {
                upgrade.Upgrade(isFree: true, isCombine: false);
                WorldTopUIPanel.S.FlyStarExp(UIMgr.S.uiRoot.Transform.Position, TDMapStarConstTable.GetData(StarsForLevel)?.exp ?? 0);
            }
        HideSelfWithAnim();
    }
}

/// <summary>A bigger backpack.</summary>
public class PromotionAdBagPanel() : PromotionAdPanel("PromoUpBag")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.packUpId;
}

/// <summary>A sharper axe.</summary>
public class PromotionAdChopPanel() : PromotionAdPanel("PromoUpChop")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.toolUpId;
}

/// <summary>Quicker boots.</summary>
public class PromotionAdSpdPanel() : PromotionAdPanel("PromoUpSpd")
{
    protected override int GetUpgradeId(TDRoleConf player) => player.spdUpId;
}
