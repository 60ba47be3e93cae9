/*
 * Counts three kinds of offer separately. Whether a counter goes up or all of them return to zero,
 * the record is marked dirty in the same call.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>How often each kind of offer was shown today.</summary>
public sealed class AdPromoData : DataDirtyHandler
{
    public int promoChopCount;
    public int promoSpdCount;
    public int promoBagCount;

    public void AddPromoChop() => AddOne(ref promoChopCount);
    public void AddPromoSpd() => AddOne(ref promoSpdCount);
    public void AddPromoBag() => AddOne(ref promoBagCount);

    /// <summary>
    /// Takes the field itself by reference; with a plain parameter only a copy would go up.
    /// </summary>
    void AddOne(ref int count)
    {
        count++;
        SetDataDirty();
    }

    public void ResetDaily()
    {
        (promoChopCount, promoSpdCount, promoBagCount) = (0, 0, 0);
        SetDataDirty();
    }
}
