/*
 * Keeps a tag; ResMgr makes one on first use.
 */
namespace Tolvane;
public sealed class TimeDebugger(string tag) { public string Tag => tag; }
