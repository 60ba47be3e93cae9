/*
 * Lists the steps of the game's start and defines them: environment, tables, modules, login. Each
 * step logs its name and reports its end through isFinish. Only the table step waits for other
 * work; the others set the flag in their first callback.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What must be done before the play begins, step by step.</summary>
public sealed class StartProcessModule : AbstractStartProcess
{
    protected override void InitExechuteContainer()
    {
        // Comes before the modules because UIDataModule and InputModule read AppConfig.S.appMode
        // when they awake.
        Append(new InitEnvironmentNode());
        Append(new LoadTableNode());
        Append(new InitModuleNode());
        Append(new LoginNode());
    }
}

public sealed class InitEnvironmentNode : ExecuteNode
{
    public override void OnBegin()
    {
        Log.i("ExecuteNode:" + nameof(InitEnvironmentNode));
        ResMgr.S.InitResMgr();
        AppConfig.S.InitAppConfig();
        // Ticks has 64 bits; unchecked keeps the lower 32, so the seed may be negative but the
        // cast cannot throw.
        RandomHelper.seed = unchecked((int)Clock.WallTime.Ticks);
        isFinish = true;
    }
}

public sealed class InitModuleNode : ExecuteNode
{
    public override void OnBegin()
    {
        Log.i("ExecuteNode:" + nameof(InitModuleNode));
        GameMgr.S.AddCom<UIDataModule>();
        GameMgr.S.AddCom<InputModule>();
        GameMgr.S.AddCom<GuideModule>();
        isFinish = true;
    }
}

public sealed class LoadTableNode : ExecuteNode
{
    TableModule m_TableModule = null!;

    public override void OnBegin()
    {
        Log.i("ExecuteNode:" + nameof(LoadTableNode));
        // Must be set before OnExecute runs, since that reads the module's flag.
        m_TableModule = GameMgr.S.AddCom<TableModule>();
    }

    public override void OnExecute() => isFinish = m_TableModule.isTableLoadFinish;
}

/// <summary>The player needs no account.</summary>
public sealed class LoginNode : ExecuteNode
{
    public override void OnExecute()
    {
        Log.i("ExecuteNode:" + nameof(LoginNode));
        isFinish = true;
    }
}
