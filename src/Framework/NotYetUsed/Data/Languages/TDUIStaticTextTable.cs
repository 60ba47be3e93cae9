namespace Tolvane;

/// <summary>Texts of labels that never change. The game ships without one, so their keys are shown.</summary>
public sealed class TDUIStaticTextTable : TextTable<TDUIStaticTextTable>;
