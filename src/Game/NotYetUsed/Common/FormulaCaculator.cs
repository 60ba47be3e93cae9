using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Values that grow with a level, by the number of their formula.</summary>
public static class FormulaCaculator
{
    /// <summary>0 if there is no such formula, or it needs more arguments.</summary>
    public static BigInteger CalcFormulaVal(int type, int lvl, params BigInteger[]? args) => (type, args) switch
    {
        (1, [var start, var step, ..]) => start + lvl * step,
        // Each step is larger than the last one.
        (2, [var start, var step, var growth, ..]) => start + Math.Max(0, lvl) * step + Pairs(Math.Max(0, lvl)) * growth,
        (3, [var factor, var exponent, var more, ..]) => factor * (Power(lvl + 1, BigInteger.ToInt32(exponent)) + more),
        (4, [var start, var factor, ..]) => start + factor * Power(Math.Max(0, lvl + 1), 4),
        (7, [var start, var step, var growth, ..]) => start + step * (lvl - 1) + growth * Pairs(lvl - 1),
        _ => 0,
    };

    /// <summary>0 + 1 + 2 and so on, so many numbers.</summary>
    static long Pairs(long count) => count * (count - 1) / 2;

    static BigInteger Power(int number, int exponent)
    {
        BigInteger power = 1;
        for (var i = 0; i < exponent; i++)
            power *= number;
        return power;
    }
}
