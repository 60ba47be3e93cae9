using System;
using System.Globalization;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the analytics know about the player.</summary>
static class PlayerProperties
{
    public const string Level = "p_player_lv";

    /// <summary>The game goes on if it fails.</summary>
    public static void Report(string name, int value)
    {
        try
        {
            DataAnalysisMgr.S.SetUserProp(name, ZOVA.ThinkingData, value.ToString(CultureInfo.InvariantCulture));
        }
        catch (Exception exception)
        {
            Log.e("set user prop error:" + exception.StackTrace);
        }
    }
}
