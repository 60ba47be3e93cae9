/*
 * Gives a ratio for the device's language and vibrates the device. OnSingletonInit turns the table
 * of languages by ratio around, so that getRatio can look up a ratio by the language's name.
 */
using System.Collections.Generic;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What ads earn where the player's language is spoken.</summary>
public sealed class UtilityMgr : TSingleton<UtilityMgr>
{
    const float LeastRatio = 0.1f;
    const long VibrationMilliseconds = 500;

    readonly Dictionary<string, float> ratioDic = [];

    public override void OnSingletonInit()
    {
        // A language listed under two ratios keeps the one that comes first, as TryAdd does not
        // overwrite.
        foreach (var (ratio, languages) in DataAnalysisDefine.countryRatioDic)
            foreach (var language in languages)
                ratioDic.TryAdd(language, ratio);
    }

    public float getRatio()
    {
        var language = I18Mgr.LanguageOf(App.Device.Language).ToString();
        var isKnown = ratioDic.TryGetValue(language, out var ratio);
        // A failed look-up leaves ratio at 0, so it is replaced by 0.1.
        if (!isKnown)
            ratio = LeastRatio;
        Log.i(string.Create(CultureInfo.InvariantCulture, $"{(isKnown ? "lang" : "nodic lang")} ==>{language}ratio ==>{ratio}"));
        return ratio;
    }

    public void Vibrate() => CustomVibration.Vibrate(VibrationMilliseconds);
}
