/*
 * Pairs an id with a level that starts at 1.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class UpgradeItemData : DataDirtyHandler
{
    public int id;
    public int level = 1;
}
