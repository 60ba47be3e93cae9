/*
 * Adds the table module in OnBegin, then OnExecute copies its load flag into isFinish until the
 * tables are loaded.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class LoadTableNode : ExecuteNode
{
    TableModule m_TableModule = null!;

    public override void OnBegin()
    {
        Log.i("ExecuteNode:" + nameof(LoadTableNode));
        m_TableModule = GameMgr.S.AddCom<TableModule>();
    }

    public override void OnExecute() => isFinish = m_TableModule.isTableLoadFinish;
}
