using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows the player where to go: arrows over places and a line on the ground.</summary>
public sealed partial class FarmGuideMgr : TMonoSingleton<FarmGuideMgr>
{
    /// <summary>The guide step that runs.</summary>
    public int m_GuideTableLastStepId;

    public void Init() { }

    public void HideAllArrow() { }

    /// <param name="follow">What the arrow belongs to.</param>
    public void ShowPosGuide(Vector3 target, Vector3 offset, Transform? follow) { }
    public void HidePosArrow() { }

    /// <param name="needManArrow">Another arrow over the player.</param>
    public void StartGuide(int guideId, Vector3 target, bool needManArrow, float height) => m_GuideTableLastStepId = guideId;

    /// <summary>The first registration stays.</summary>
    public void RegisterGuideTrans(int guideId, Transform trans) { }
}
