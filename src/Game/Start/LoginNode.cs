using Tolvane;

namespace Quillmar.Game;

/// <summary>The player needs no account.</summary>
public sealed class LoginNode : ExecuteNode
{
    public override void OnExecute()
    {
        Log.i("ExecuteNode:" + nameof(LoginNode));
        isFinish = true;
    }
}
