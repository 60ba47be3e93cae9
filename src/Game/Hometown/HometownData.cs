/*
 * Groups the buildings and the stock of the hometown for saving, and joins both to this object
 * once loading has finished.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is saved of the hometown.</summary>
public sealed class HometownData : IDataClass
{
    public HometownBuildData buildData = new();
    public HometownResData resData = new();

    public override void InitWithEmptyData() => Log.w("InitWithEmptyData");

    public override void OnDataLoadFinish()
    {
        Join(buildData);
        Join(resData);
    }
}
