using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The languages that the game offers: those that it has texts for.</summary>
public sealed class LocalizationConfig
{
    public List<Language> m_AvailableLanguages = [];

    public static LocalizationConfig? Config => Assets.Get<LocalizationConfig>("Config/LocalizationConfig");

    /// <summary>None: nobody said, so all are offered.</summary>
    public static List<Language>? availableLanguages => Config?.m_AvailableLanguages;
}
