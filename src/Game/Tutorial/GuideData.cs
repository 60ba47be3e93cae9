using Tolvane;

namespace Quillmar.Game;

/// <summary>What the tutorial counts.</summary>
public sealed class GuideData : DataDirtyHandler
{
    const long CoinsThatCount = 5000;

    public int lastFinishGuideIndex;
    public long accumCoin;
    public int cutCount = 10;
    public int pickUpCount = 10;
    public int stockInCount = 10;

    /// <summary>The coins of the beginning, until there are enough.</summary>
    public void RecordPlayerCoin(long num)
    {
        if (accumCoin >= CoinsThatCount)
            return;
        accumCoin += num;
        SetDataDirty();
    }

    // Each is granted a few times.
    public bool CheckCutCount() => TakeOne(ref cutCount);
    public bool CheckPickCount() => TakeOne(ref pickUpCount);
    public bool CheckStockCount() => TakeOne(ref stockInCount);

    bool TakeOne(ref int count)
    {
        if (count <= 0)
            return false;
        count--;
        SetDataDirty();
        return true;
    }
}
