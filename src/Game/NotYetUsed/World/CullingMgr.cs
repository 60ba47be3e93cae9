using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Gathers what scenes mark for culling. The renderer leaves out by itself what no camera sees, so nothing is left to do.
/// </summary>
public sealed class CullingMgr : TMonoSingleton<CullingMgr>;
