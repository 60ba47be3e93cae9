/*
 * Darkens the image while it is pressed and passes clicks to onClick. The image is looked up at
 * the start; without one the colour changes are skipped and clicks are still passed on.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A button of the shape of its picture: touches beside it go through.</summary>
public class PolygonButton : SceneComponent, IPointerClick, IPointerDown, IPointerUp
{
    static readonly Vector4 dark = new(0.5f, 0.5f, 0.5f, 1);

    public Action? onClick;

    Image? m_Image;

    protected override void OnStarted()
    {
        m_Image = Object.Get<Image>();
        m_Image?.TouchThreshold = 0.1f;
    }

    public void OnPointerDown(PointerEvent pointer) => m_Image?.Color = dark;
    public void OnPointerUp(PointerEvent pointer) => m_Image?.Color = Vector4.One;
    public void OnPointerClick(PointerEvent pointer) => onClick?.Invoke();
}
