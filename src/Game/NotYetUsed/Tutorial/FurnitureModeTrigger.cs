namespace Quillmar.Game;

/// <summary>The player is in the furniture town.</summary>
public sealed class FurnitureModeTrigger() : NewsTrigger(EventID.OnFurnitureLoadFinish)
{
    public override bool isReady =>
        WorldInfoMgr.data.mapData.curMapIndex == MapData.FurnitureWorld || FarmMgr.S.gameMode == RavazeRoveZide.Furniture;
}
