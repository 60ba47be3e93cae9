using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Catches touches and draws nothing.</summary>
public class NoOverdrawImage : TouchArea;
