using Quillmar.Engine;

namespace Quillmar.Game;

public enum RailwayBottomFuncType { Upgrade, Stage, Mgr }

/// <summary>A tab of the railway. While it is chosen it is lit, and its icon is larger and higher.</summary>
public class RailwayMainPanel_BottomItem : SceneComponent
{
    const float Seconds = 0.2f, Rise = 20, Growth = 1.1f;

    [Authored] public RailwayBottomFuncType m_Type;
    [Authored] public Image m_ImgHighlight = null!;
    [Authored] public Transform m_TrsIcon = null!;

    Vector3 m_OriginPos;

    protected override void OnCreated() => m_OriginPos = m_TrsIcon.LocalPosition;

    public void SetSelect(RailwayBottomFuncType type)
    {
        var isChosen = type == m_Type;
        Tweens.Kill(m_ImgHighlight);
        Tweens.Kill(m_TrsIcon);
        m_ImgHighlight.ColorTo(isChosen ? Vector4.One : Vector4.Zero, Seconds);
        m_TrsIcon.MoveLocalYTo(m_OriginPos.Y + (isChosen ? Rise : 0), Seconds);
        m_TrsIcon.ScaleTo(isChosen ? Growth : 1, Seconds);
    }
}
