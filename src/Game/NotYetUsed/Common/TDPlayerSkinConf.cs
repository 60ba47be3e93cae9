/*
 * Holds the texts of a player skin row; they start empty rather than null, and code outside the
 * class cannot assign them directly.
 */
using Tolvane;

namespace Quillmar.Game;

public class TDPlayerSkinConf : TableRow<TDPlayerSkinConf>
{
    public string unlockHandler { get; private set; } = "";
    public string handlerParams { get; private set; } = "";
    public string icon { get; private set; } = "";
    public string skinName { get; private set; } = "";
    public string prefab { get; private set; } = "";
}

public class TDPlayerSkinConfTable : Table<TDPlayerSkinConf>;
