using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A text of one fixed language, exactly as the file has it. The game itself shows those of <see cref="TDLanguageTable"/>.
/// </summary>
public abstract class TDLanguageConf<TRow> : TableRow<string, TRow> where TRow : TDLanguageConf<TRow>, new()
{
    /// <summary>The text.</summary>
    public string key { get; private set; } = "";
}

[Table("language_en")] public class TDLanguageEn : TDLanguageConf<TDLanguageEn>;
[Table("language_ge")] public class TDLanguageGe : TDLanguageConf<TDLanguageGe>;
[Table("language_id")] public class TDLanguageId : TDLanguageConf<TDLanguageId>;
[Table("language_ja")] public class TDLanguageJa : TDLanguageConf<TDLanguageJa>;
[Table("language_ko")] public class TDLanguageKo : TDLanguageConf<TDLanguageKo>;

public class TDLanguageEnTable : Table<string, TDLanguageEn>;
public class TDLanguageGeTable : Table<string, TDLanguageGe>;
public class TDLanguageIdTable : Table<string, TDLanguageId>;
public class TDLanguageJaTable : Table<string, TDLanguageJa>;
public class TDLanguageKoTable : Table<string, TDLanguageKo>;
