using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A scene's mark for <see cref="CullingMgr"/>.</summary>
public sealed class CullingRenderCtrller : SceneComponent;
