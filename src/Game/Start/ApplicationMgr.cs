using Tolvane;

namespace Quillmar.Game;

/// <summary>The game as a program. Its window brings its own size, frame rate and sleeplessness.</summary>
[TMonoSingleton("[App]/ApplicationMgr")]
public sealed class ApplicationMgr : AbstractApplicationMgr<ApplicationMgr>
{
    protected override void InitThirdLibConfig() => SDKMgr.S.Init();

    protected override void StartGame() => GameMgr.S.InitGameMgr();
}
