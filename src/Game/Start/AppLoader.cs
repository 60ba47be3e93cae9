using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Stands in the first scene and sets everything going.</summary>
public sealed class AppLoader : SceneComponent
{
    protected override void OnCreated() => Log.i("Init[{0}]", ApplicationMgr.S.GetType().Name);

    protected override void OnStarted() => Object.Destroy();
}
