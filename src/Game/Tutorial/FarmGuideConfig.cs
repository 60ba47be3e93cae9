using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Places to which guides can lead. Of several with the same id the last one counts.</summary>
public sealed class FarmGuideConfig
{
    static FarmGuideConfig? s_Instance;

    public List<FarmGuideStepInfo> lstGuideStep = [];

    static FarmGuideConfig() => Statics.OnReset(() => s_Instance = null);

    public static FarmGuideConfig? S => s_Instance ??= Assets.Get<FarmGuideConfig>("Config/FarmGuideConfig");

    public FarmGuideStepInfo? GetGuideInfosById(int farmGuideId) => lstGuideStep.FindLast(info => info.farmGuideId == farmGuideId);
    public Vector3 GetGuideTarPosById(int farmGuideId) => GetGuideInfosById(farmGuideId)?.guideTargetPos ?? default;
    public Vector3 GetOffsetByGuideId(int farmGuideId) => GetGuideInfosById(farmGuideId)?.guideTargetOffset ?? default;

    /// <summary>-1 if no place belongs to the step.</summary>
    public int GetFarmGuideIdByGuideStepId(int guideStepId) =>
        lstGuideStep.FindLast(info => info.guideStepId == guideStepId)?.farmGuideId ?? -1;
}
