/*
 * Adds nothing of its own to what DataDirtyHandler gives it.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class PackItemData : DataDirtyHandler;
