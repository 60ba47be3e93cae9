using Tolvane;

namespace Quillmar.Game;

/// <summary>One visit to the digging ground.</summary>
public sealed partial class DigGameMgr : TMonoSingleton<DigGameMgr>;
