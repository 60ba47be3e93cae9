using System;
using System.IO;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The files of the saved game that belong to a class of the game.</summary>
static class SavedRoots
{
    const string Folder = "cache/";

    /// <summary>When the world begins. The root of another assembly has to be loaded by then.</summary>
    public static void DropOthers() => SavedGame.DropOthers(static name => !name.StartsWith(Folder)
        || Array.Exists(typeof(WorldData).Assembly.GetTypes(), type => type.IsSubclassOf(typeof(IDataClass))
            && name == Folder + Path.GetFileName(WorldInfoMgr.GetDataFilePathByType(type))));
}
