/*
 * Holds a map's coins; UpdateCoin replaces the amount, not adds to it.
 */
namespace Quillmar.Game;

public sealed class MapCoinItemData : MapRecord
{
    public long coin;

    public void UpdateCoin(long amount)
    {
        coin = amount;
        SetDataDirty();
    }
}
