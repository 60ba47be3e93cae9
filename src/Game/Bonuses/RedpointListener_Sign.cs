using Tolvane;

namespace Quillmar.Game;

/// <summary>The gift of the day was not taken yet.</summary>
public class RedpointListener_Sign() : RedpointListener(EventID.OnDoSign, EventID.OnSignReset, EngineEventID.OnGuideFinish)
{
    public override bool IsReady() => PlayerInfoMgr.data.signData.CanSign() && GuideModule.GuideIsFinish();
}
