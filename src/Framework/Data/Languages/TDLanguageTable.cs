namespace Tolvane;

/// <summary>Every text that the player reads.</summary>
[Table("language")]
public sealed class TDLanguageTable : TextTable<TDLanguageTable>;
