namespace Quillmar.Game;

/// <summary>The way to the furniture town is open.</summary>
public sealed class FurnitureUnlockTrigger() : NewsTrigger(EventID.OnMapStarLevelUp)
{
    public override bool isReady => BotToggleHelper.GetFunctionUnlock(FunctionType.Business);
}
