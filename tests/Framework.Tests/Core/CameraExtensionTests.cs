/*
 * Converts a scene position into the space of an interface camera and back, then checks that the
 * two helpers which move a transform land on the same spot.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class CameraExtensionTests : GameTest
{
    static Camera Place(Vector3 place, bool isOrthographic)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.IsOrthographic = isOrthographic;
        camera.Transform.Position = place;
        return camera;
    }

    [Fact]
    public void A_place_in_the_scene_is_found_on_the_interface_and_back()
    {
        var scene = Place(new(0, 0, -10), isOrthographic: false);
        // The two cameras stand far apart and project differently, so a conversion that merely
        // passed the position through would fail.
        var ui = Place(new(500, 0, -20), isOrthographic: true);
        var place = new Vector3(2, 1, 5);
        var over = CustomExtensions.ScenePosToUIPos(scene, ui, place);
        // Depth is blanked on both sides because only the place on the screen has to agree.
        Assert.True(Vector3.Distance(scene.ToViewport(place) with { Z = 0 }, ui.ToViewport(over) with { Z = 0 }) < 1e-4f);
        Assert.True(Vector3.Distance(place, CustomExtensions.UIScreenToWorldPoint(scene, ui, over, place)) < 1e-3f);

        var hint = new SceneObject("Hint").Transform;
        CustomExtensions.ScenePosition2UIPosition(scene, ui, place, hint);
        Assert.True(Vector3.Distance(over with { Z = 0 }, hint.Position) < 1e-3f);
        // Back to the origin, so the second helper cannot pass on the first one's result.
        hint.Position = default;
        CustomExtensions.ScreenPosition2UIPosition(scene, ui, scene.ToScreen(place), hint);
        Assert.True(Vector3.Distance(over with { Z = 0 }, hint.Position) < 1e-3f);
    }
}
