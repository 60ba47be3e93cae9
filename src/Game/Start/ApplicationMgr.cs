using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game as a program. Its window brings its own size, frame rate and sleeplessness.</summary>
[TMonoSingleton("[App]/ApplicationMgr")]
public sealed class ApplicationMgr : AbstractApplicationMgr<ApplicationMgr>
{
    protected override void InitThirdLibConfig() => SDKMgr.S.Init();

    protected override void StartGame() => GameMgr.S.InitGameMgr();
}

/// <summary>Stands in the first scene and sets everything going.</summary>
public sealed class AppLoader : SceneComponent
{
    protected override void OnCreated() => Log.i("Init[{0}]", ApplicationMgr.S.GetType().Name);

    protected override void OnStarted() => Object.Destroy();
}
