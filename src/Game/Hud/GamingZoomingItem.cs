/*
 * Switches the camera at a click and shows the icon that fits; no zoom state is kept here, it is
 * read from GameCamMgr after each switch.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Chooses the next distance of the camera.</summary>
public class GamingZoomingItem : SceneComponent
{
    const int FromAfar = 1;

    [Authored] public Button m_BtnZoom = null!;
    [Authored] public Image m_ImgIn = null!, m_ImgOut = null!;

    public void DoInit()
    {
        m_BtnZoom.Clicked.Add(OnClick);
        UpdateIcon();
    }

    void OnClick()
    {
        GameCamMgr.S.SwitchDis();
        UpdateIcon();
    }

    void UpdateIcon()
    {
        // Index 1 shows m_ImgIn, any other m_ImgOut.
        var isAfar = GameCamMgr.S.zoomIndex == FromAfar;
        m_ImgIn.Object.SetActive(isAfar);
        m_ImgOut.Object.SetActive(!isAfar);
    }
}
