/*
 * Adds the UI data, input and guide modules to GameMgr in that order and finishes within OnBegin.
 */
using Tolvane;

namespace Quillmar.Game;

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
