/*
 * Builds the object tree that holds the interface: a canvas with the joystick, a root for panels
 * and a switched-off root, plus a camera. UIRoot receives the references to them. Children are
 * added in drawing order, so the joystick has to come before the panel roots.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

/// <summary>What all panels hang on. The joystick lies below them.</summary>
static class InterfaceRoot
{
    [Asset("UI/UIRoot")]
    static SceneObject Make()
    {
        var thing = new SceneObject("UIRoot");
        var canvas = new SceneObject("Canvas", new RectTransform(), thing) { Layer = Interface.VisibleLayer };
        var root = thing.Add<UIRoot>();
        (root.m_RootCanvas, root.uiInAddressable) = (canvas.Add<Canvas>(), true);
        canvas.Add<TouchCaster>();
        AddJoystick(canvas);
        root.m_PanelRoot = new SceneObject("Panels", new RectTransform().Fill(), canvas).Transform;
        root.m_HideRoot = new SceneObject("New panels", new RectTransform().Fill(), canvas).Transform;
        // What hangs here stays inactive in the scene, even if its own switch is on.
        root.m_HideRoot.Object.SetActive(false);
        // The interface draws itself: this camera only answers where things are.
        root.m_UICamera = new SceneObject("UI camera", null, thing).Add<Camera>();
        root.m_UICamera.IsOrthographic = true;
        // An orthographic size is half the visible height, hence the division by two after turning
        // canvas units into world units.
        root.m_UICamera.OrthographicSize = Interface.Reference.Y / Interface.UnitsPerWorldUnit / 2;
        root.m_UICamera.Layers = 0;
        root.m_UICamera.IsEnabled = false;
        return thing;
    }

    static void AddJoystick(SceneObject canvas)
    {
        var layout = JoystickLayout.Make();
        var parts = PanelBuilder.Build(layout);
        parts[layout].Transform.SetParent(canvas.Transform, keepPlace: false);
    }
}
