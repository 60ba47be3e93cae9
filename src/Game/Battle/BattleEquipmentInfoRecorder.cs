/*
 * Stores one piece of equipment as plain values, which the public constructor sets together.
 * BattleEquipmentData finds it by partId, and BattleData adds up its numbers for the player's
 * strength.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of equipment.</summary>
public sealed class BattleEquipmentInfoRecorder : DataDirtyHandler
{
    [Reach(1, typeof(TDBattleEquipUnlockConfTable))]
    public int partId;
    public int lvl;
    [Reach(1, typeof(TDBattleEquipQualityConfTable))]
    public int qualityLvl;
    /// <summary>What it is broken down to.</summary>
    public int sellPiece;
    public int str;
    public int sta;
    public int dex;
    /// <summary>Which of the three ratios it was made with.</summary>
    public int extraAttrType;
    public double critRatio;
    public double recoverRatio;
    public double boostRatio;

    BattleEquipmentInfoRecorder() { }

    public BattleEquipmentInfoRecorder(int part, int level, int quality, int piece,
        int str, int sta, int dex, float crit, float rec, float boost, int extraAttrType)
    {
        (partId, lvl, qualityLvl, sellPiece) = (part, level, quality, piece);
        (this.str, this.sta, this.dex) = (str, sta, dex);
        // Widened from float, so 0.1f is kept as about 0.1000000015; BattleData casts it back for
        // the sum.
        critRatio = crit;
        recoverRatio = rec;
        boostRatio = boost;
        this.extraAttrType = extraAttrType;
    }
}
