namespace Quillmar.Game;

/// <summary>A place to which the first steps lead, and what is said about it.</summary>
public sealed class FarmGuideStepInfo
{
    public string Description = "";
    public int farmGuideId;
    /// <summary>The place moves with this building: it is measured from there. 0 for a place in the world.</summary>
    public int buildingId;
    public Vector3 guideTargetPos;
    /// <summary>From the place to the arrow over it.</summary>
    public Vector3 guideTargetOffset;
    /// <summary>A row of the guide steps.</summary>
    public int guideStepId;
    public bool needTips;
    public string tipsKey = "";
    public GuideTalkType tipsType;
    public GuideTipType tipsTitleType = GuideTipType.Movement;
    /// <summary>How much higher than usual the tip hangs, in canvas units.</summary>
    public int tipsOffset;
}
