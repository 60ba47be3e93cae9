/*
 * Prepares resources, then the configuration, then seeds the random helper from the clock, and
 * finishes within OnBegin.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed class InitEnvironmentNode : ExecuteNode
{
    public override void OnBegin()
    {
        Log.i("ExecuteNode:" + nameof(InitEnvironmentNode));
        ResMgr.S.InitResMgr();
        AppConfig.S.InitAppConfig();
        RandomHelper.seed = unchecked((int)Clock.WallTime.Ticks);
        isFinish = true;
    }
}
