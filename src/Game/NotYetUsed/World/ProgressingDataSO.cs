using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Describes a step of production: what goes in, what is seen meanwhile, what comes out. Times are seconds.</summary>
public sealed class ProgressingDataSO : IShared
{
    public int iD;
    public float addPrepareItemTime = 1, prepareItemInterval = 1;
    public SceneObject? preparePrefab, doingPrefab;
    public float getFinishItemTime = 1, finishItemInterval = 1;
    public SceneObject? finishPrefab;
}
