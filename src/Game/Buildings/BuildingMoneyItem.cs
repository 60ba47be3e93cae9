using Tolvane;

namespace Quillmar.Game;

/// <summary>The income that lies in front of a building.</summary>
public sealed class BuildingMoneyItem : DataDirtyHandler
{
    const int PiecesOfIncome = 3, MaxPieces = 144;

    public int buildingId;
    /// <summary>Coins or crystals.</summary>
    public long money;
    /// <summary>How many pieces the pile is shown with.</summary>
    [Reach(0, MaxPieces)]
    public int num;

    public void AddMoney(long coin)
    {
        money += coin;
        if (num < MaxPieces)
            num += PiecesOfIncome;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnUpdateBuildingMoney, buildingId);
    }

    /// <summary>Pays all of it to the player.</summary>
    public long GetAllMoney() => PayOut(ItemTypeEnum.Coin);
    /// <summary>Pays all of it to the player.</summary>
    public long GetAllCrystal() => PayOut(ItemTypeEnum.Crystal);

    long PayOut(ItemTypeEnum type)
    {
        var amount = money;
        if (amount <= 0)
            return 0;
        // Paying is heard by those who may look at the pile.
        (money, num) = (0, 0);
        SetDataDirty();
        PackMgr.S.AddPlayerItem(amount, type, "building_money");
        EventSystem.S.Send(EventID.OnGuideGetBuildingMoney);
        return amount;
    }
}
