using Quillmar.Engine;

namespace Tolvane;

// What a layout can hand over when the language changes.

public sealed class LocalizedSpriteEvent : Listeners<Picture>;

public sealed class LocalizedTextEvent : Listeners<string>;

/// <summary>The typeface by its name.</summary>
public sealed class LocalizedFontEvent : Listeners<string>;

public sealed class LocalizedMaterialEvent : Listeners<Material>;
