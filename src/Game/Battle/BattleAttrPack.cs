/*
 * Holds six plain numbers, so the shallow copy from CloneValue can be changed without touching the
 * first pack. CleanData empties a pack before BattleData sums the equipment into it.
 */
namespace Quillmar.Game;

/// <summary>How strong somebody is in a duel.</summary>
public sealed class BattleAttrPack
{
    public int str;
    public int sta;
    public int dex;
    public float critRatio;
    public float recRatio;
    public float boostRatio;

    public void CleanData()
    {
        (str, sta, dex) = (0, 0, 0);
        (critRatio, recRatio, boostRatio) = (0, 0, 0);
    }

    public BattleAttrPack CloneValue() => (BattleAttrPack)MemberwiseClone();
}
