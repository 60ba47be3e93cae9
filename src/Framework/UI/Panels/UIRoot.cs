using Quillmar.Engine;

namespace Tolvane;

/// <summary>What all panels hang on. Hands out their places in the order of drawing.</summary>
public class UIRoot : SceneComponent
{
    public const int TOP_PANEL_INDEX = 10_000_000, GM_PANEL_INDEX = 20_000_000, FLOAT_PANEL_INDEX = 20_000_001;
    const int Step = 10, ParkingStep = 1000;

    [Authored] public Transform m_PanelRoot = null!;

    /// <summary>Switched off: new panels come to life only when they have got their ids.</summary>
    [Authored] public Transform m_HideRoot = null!;
    [Authored] public Camera m_UICamera = null!;
    [Authored] public Canvas m_RootCanvas = null!;

    /// <summary>Pages find their pictures by address.</summary>
    [Authored] public bool uiInAddressable;

    int m_AutoPanelOrder = 10, m_TopPanelOrder = TOP_PANEL_INDEX;
    Vector3 m_NextFreePos = new(5000, 5000, 0);

    public Camera uiCamera => m_UICamera;
    public Canvas rootCanvas => m_RootCanvas;
    public Transform panelRoot => m_PanelRoot;
    public Transform hideRoot => m_HideRoot;

    public int RequireNextPanelSortingOrder(PanelType panelType) => panelType switch
    {
        PanelType.Bottom => 0,
        PanelType.Auto => m_AutoPanelOrder += Step,
        PanelType.Top => m_TopPanelOrder += Step,
        _ => m_AutoPanelOrder,
    };

    /// <summary>Only the last place of a layer is given again.</summary>
    public void ReleasePanelSortingOrder(int sortingIndex)
    {
        if (sortingIndex == m_AutoPanelOrder)
            m_AutoPanelOrder -= Step;
        else if (sortingIndex == m_TopPanelOrder)
            m_TopPanelOrder -= Step;
    }

    /// <summary>Far outside the window, for a panel that is hidden.</summary>
    public Vector3 RequireNextFreePos() => m_NextFreePos += new Vector3(0, ParkingStep, 0);

    public void ReleaseFreePos(Vector3 pos)
    {
        if (pos.Y == m_NextFreePos.Y)
            m_NextFreePos.Y -= ParkingStep;
    }
}
