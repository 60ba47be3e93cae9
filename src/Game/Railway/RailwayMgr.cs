using Tolvane;

namespace Quillmar.Game;

/// <summary>The running railway: its track, its train and what lies beside the rails.</summary>
public sealed partial class RailwayMgr : TMonoSingleton<RailwayMgr>;
