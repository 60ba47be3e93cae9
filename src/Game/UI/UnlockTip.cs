using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A short text over a place that is not open yet.</summary>
public class UnlockTip : SceneComponent;
