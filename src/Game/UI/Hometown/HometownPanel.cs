using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Lies over the view of the hometown: what the town has, what its buildings have ready, and the way back.</summary>
public partial class HometownPanel : AbstractPanel
{
    [Authored] public Button m_BtnClose = null!, m_BtnClaim = null!;

    static HometownPanel() => Statics.OnReset(() => trsFlyCoin = trsFlyGem = null);

    // Where collected goods fly to; none before the panel was opened for the first time.
    public static Transform? trsFlyCoin { get; set; }
    public static Transform? trsFlyGem { get; set; }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose.Clicked.Add(HometownMgr.S.BackToMainGame);
        m_BtnClaim.Clicked.Add(HometownMgr.S.TakeAllBuildProduction);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        HometownMgr.S.SetHometown(Object);
    }

    /// <summary>Shows over a building what it has ready.</summary>
    public void SetBuildItem(int id, Transform trs, float offsetY) { }
}
