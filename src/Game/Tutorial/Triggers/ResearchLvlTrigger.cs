/*
 * Reports at the first research finished after Start, without asking isReady; earlier results show
 * only in isReady.
 */
namespace Quillmar.Game;

/// <summary>Something has been researched.</summary>
public sealed class ResearchLvlTrigger() : NewsTrigger(EventID.OnResearchFinish)
{
    public override bool isReady => WorldInfoMgr.data.researchData.itemData.lstItems.Count > 0;

    protected override void OnStart() { }

    protected override void OnNews(int key, params object[] args) => Report();
}
