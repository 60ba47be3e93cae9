/*
 * Sets the present level of the town beside the next one and sells the upgrade for crystals. Show
 * redraws everything on opening and on OnFurnitureTownLevelUp, while OnPackItemStack only switches
 * the button. Town, Next and m_CanUpgrade are worked out anew at each reading, so they follow the
 * level and the purse at once.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The market street of the furniture town: how many customers it sends now, and what the next level costs.</summary>
[CoversWorld]
public class TownPanel : FeaturePanel
{
    /// <summary>Of the left column; a single one stands in the middle.</summary>
    const float Aside = -156;

    [Authored] public Button m_BtnUpgrade = null!;
    [Authored] public SceneObject m_GoPrev = null!, m_GoNext = null!, m_GoArrow = null!;
    [Authored] public Label m_TxtPrevLevel = null!, m_TxtPrevCustomerFrequency = null!, m_TxtPrevCustomerCount = null!;
    [Authored] public Label m_TxtNextLevel = null!, m_TxtNextCustomerFrequency = null!,
        m_TxtNextCustomerCount = null!, m_TxtUpgradeCost = null!;

    static FurnitureTownData Town => WorldInfoMgr.data.furnitureTownData;

    /// <summary>None at the highest level.</summary>
    static TDTown? Next => Town.level < TDTownTable.count ? TDTownTable.GetData(Town.level + 1) : null;

    /// <summary>
    /// The pattern fails at the highest level, where Next is null, and for a price of 0 or less, so
    /// true also means that Next can be used.
    /// </summary>
    static bool m_CanUpgrade =>
        Next is { upgradeCostVal: > 0 and var cost } && PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal) >= cost;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnFurnitureTownLevelUp, OnFurnitureTownLevelUp);
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        Show();
    }

    void OnClickUpgrade()
    {
        // Checked again at the click, since the button's state is only as fresh as the last event.
        if (!m_CanUpgrade)
            return;
        // Pay before the level rises: Next depends on Town.level, so after AddLevel it would give
        // the price of the level after that, or null at the top.
        PackMgr.S.AddPlayerItem(-Next!.upgradeCostVal, ItemTypeEnum.Crystal);
        Town.AddLevel();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
    }

    void OnFurnitureTownLevelUp(int key, params object[] args)
    {
        Show();
        foreach (var news in (Label[])[m_TxtPrevLevel, m_TxtPrevCustomerFrequency, m_TxtPrevCustomerCount])
            news.Transform.Pulse();
    }

    void OnPackItemStack(int key, params object[] args) => m_BtnUpgrade.IsInteractable = m_CanUpgrade;

    void Show()
    {
        var (now, next) = (TDTownTable.GetData(Town.level), Next);
        m_TxtPrevLevel.Text = next == null ? TDLanguageTable.Get("Tips_max") : TDLanguageTable.GetFormat("Unit_Level", Town.level);
        // Only X changes. At the highest level the right column and the arrow are hidden, so this
        // column moves to the middle.
        m_GoPrev.Transform.LocalPosition = m_GoPrev.Transform.LocalPosition with { X = next == null ? 0 : Aside };
        if (now != null)
            (m_TxtPrevCustomerFrequency.Text, m_TxtPrevCustomerCount.Text) =
                ($"{Every}{Units.Seconds(now.customerFreequency)}", $"{Customers}{now.customerCount}");
        m_GoNext.SetActive(next != null);
        m_GoArrow.SetActive(next != null);
        m_BtnUpgrade.Object.SetActive(next is { upgradeCostVal: > 0 });
        m_BtnUpgrade.IsInteractable = m_CanUpgrade;
        if (next == null)
            return;
        m_TxtNextLevel.Text = TDLanguageTable.GetFormat("Unit_Level", next.id);
        // Fewer seconds are better, but more customers are: going from 10 s to 8 s is marked
        // green, as is going from 2 customers to 3. If the present level has no row, both
        // comparisons are false and nothing is marked.
        var (areFaster, areMore) = (next.customerFreequency < now?.customerFreequency, next.customerCount > now?.customerCount);
        m_TxtNextCustomerFrequency.Text = $"{Every}{Mark(Units.Seconds(next.customerFreequency), areFaster)}";
        m_TxtNextCustomerCount.Text = $"{Customers}{Mark($"{next.customerCount}", areMore)}";
        m_TxtUpgradeCost.Text = LongToShortHelper.Long2ShortStr(next.upgradeCostVal);
    }

    static string Every => TDLanguageTable.Get("Customer_Freequence");
    static string Customers => TDLanguageTable.Get("Customer_Count");
    static string Mark(string value, bool isBetter) => isBetter ? $"<color=#2BCA00>{value}</color>" : value;
}
