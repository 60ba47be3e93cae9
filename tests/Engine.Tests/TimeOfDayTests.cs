/*
 * Checks what changes light and picture over time and by place: the day's presets, the choice of
 * the current daylight, the projection for the map of lamps, effect volumes and the trail of
 * after-images. The tests for the day build a small place with Open, set the hour or let frames
 * run, and read the result from the system or from Daylight.Current. The others set up their own
 * objects and compare with values worked out by hand.
 */
using System;
using System.Linq;
using Game.Core.PostProcessing;
using Game.Core.Rendering;

namespace Quillmar.Engine.Tests;

public sealed class TimeOfDayTests : GameTest
{
    static TODSystem Open(params float[] hours)
    {
        var place = new SceneObject("Place");
        // The intensity equals the hour, so a blended intensity shows directly which presets were
        // mixed, and how much of each.
        var presets = hours.Select(hour => new TimePerset { Hour = hour, AmbientIntensity = hour });
        var system = new TODSystem { weatherPattern = new() { assetList = [.. presets] }, FrameUpdate = false };
        var root = new SceneObject("Root", null, place);
        system.m_LightRotationRoot = root.Transform;
        system.m_MainLight = new SceneObject("Sun", null, root).Add<LocalLight>();
        place.Add(system);
        return system;
    }

    [Theory]
    [InlineData(9, 6, 12, 0.5f)]
    [InlineData(3, 18, 6, 0.75f)]
    [InlineData(21, 18, 6, 0.25f)]
    [InlineData(6, 18, 6, 1)]
    public void The_light_lies_between_the_presets_around_the_hour(float hour, float last, float next, float share)
    {
        // Between 18 and 6 the way leads over midnight and takes 12 hours. At 3 o'clock 9 of them
        // are over: the share is 0.75 and the intensity 18 + (6 - 18) * 0.75 = 9. At exactly 6 the
        // night is at its end with share 1, and the morning has not begun.
        var system = Open(6, 12, 18);
        system.timeline = hour;
        system.UpdateAll();
        var pattern = system.weatherPattern!;
        Assert.Equal((last, next, share), (pattern.WeatherPresetLast!.Hour, pattern.WeatherPresetNext!.Hour, pattern.TimeLerp));
        Assert.Equal(last + (next - last) * share, system.GetFloatCurrent(PropertyID.AmbientIntensity), 4);
    }

    [Fact]
    public void A_day_that_ends_at_24_begins_at_0_without_a_gap()
    {
        var system = Open(0, 12, 24);
        system.timeline = 0;
        system.UpdateAll();
        // The presets at 24 and 0 mark the same moment. A share worked out over the zero hours
        // between them would not be finite.
        Assert.True(float.IsFinite(system.GetFloatCurrent(PropertyID.AmbientIntensity)));
        (system.timeline, system.timeSpeed, system.timeFly) = (23.99f, 1, true);
        Frames(1, 0.02);
        // Once past 24 the day goes on at exactly 0.001, whatever the frame went beyond midnight.
        Assert.Equal(0.001f, system.timeline);
    }

    [Fact]
    public void Another_place_keeps_its_own_light_while_the_day_goes_on_below_it()
    {
        var system = Open(6, 18);
        (system.timeSpeed, system.timeFly) = (1, true);
        var home = new SceneObject("Home").Add<LocalLight>();
        home.Light = Daylight.Evening;
        Frames(60);
        // The day has run for 60 frames, yet the light of Home, added later, still counts.
        Assert.Equal(Daylight.Evening, Daylight.Current);
        home.Object.SetActive(false);
        // No frame lies between: switching Home off brings the day's light back at once.
        Assert.Equal(system.m_MainLight!.Light, Daylight.Current);
    }

    [Fact]
    public void The_map_of_lamps_follows_the_camera_in_whole_texels()
    {
        OrthoCameraHelper.SetupProjection(new(1.3f, 10, 0), 2.5f, 128, true, out var projection, out var view, out var coords);
        // The map is 5 units wide, so a texel measures 5 / 128 = 0.0390625. 1.3 falls into texel
        // 33, whose middle is 33.5 * 0.0390625 = 1.30859375. Small camera moves within a texel
        // thus leave the map where it is.
        Assert.Equal(2.5f - 1.30859375f, coords.X, 5);
        // Where a place is drawn is where it is looked up. The map's rows run against the world's.
        var place = new Vector3(2, 10.5f, -1);
        var drawn = Vector4.Transform(new Vector4(place, 1), view * projection);
        // Drawing gives -1 to 1, looking up needs 0 to 1, hence the half and the shift. An
        // orthographic projection leaves W at 1, so nothing is divided by it.
        Assert.Equal((place.X + coords.X) / coords.Z, drawn.X / 2 + 0.5f, 4);
        Assert.Equal((place.Z + coords.Y) / coords.Z, -drawn.Y / 2 + 0.5f, 4);
        Assert.InRange(drawn.Z, 0, 1);
    }

    [Fact]
    public void Volumes_set_effects_by_place_and_priority()
    {
        static Volume Put(float intensity, float priority, Action<Volume>? change = null)
        {
            var bloom = new FastBloom();
            bloom.intensity.Override(intensity);
            var volume = new Volume { profile = [bloom], priority = priority };
            change?.Invoke(volume);
            return (Volume)new SceneObject("Volume").Add(volume);
        }

        var stack = VolumeStack.Get<FastBloom>();
        Assert.False(stack.enabled.overrideState);
        // A box 2 wide around the origin that fades out over 4 units. Its priority is higher than
        // that of the global volume below, so it wins where it reaches.
        Put(3, 2, volume => (volume.isGlobal, volume.size, volume.blendDistance) = (false, new(2), 4));
        var everywhere = Put(1, 1);
        Assert.Equal((3, true), Look(default));
        // x = 3 is 2 units from the box's side at 1, half of the blend distance: 1 + (3 - 1) * 0.5
        // = 2. At x = 9 the distance is 8, and only the global volume is left.
        Assert.Equal((2, true), Look(new(3, 0, 0)));
        Assert.Equal((1, true), Look(new(9, 0, 0)));
        everywhere.profile[0].enabled.overrideState = false;
        Assert.Equal((1, false), Look(new(9, 0, 0)));
        everywhere.IsEnabled = false;
        // With no volume in reach the effect falls back to its defaults and keeps nothing from the
        // last update.
        Assert.Equal((0, false), Look(new(9, 0, 0)));

        (float, bool) Look(Vector3 camera)
        {
            // The update writes into the same object that Get returned, so stack must be read
            // after it.
            VolumeStack.Update(camera);
            return (stack.intensity.value, stack.enabled.overrideState);
        }
    }

    [Fact]
    public void A_trail_leaves_a_copy_every_fifth_of_a_second_and_fades()
    {
        var runner = new SceneObject("Runner");
        runner.Add(new MeshRenderer { Mesh = VirtualLight.Pool });
        var trail = runner.Add<AfterImageController>();
        AfterImageEffect.S.EffectMaterial = new("AfterImage");
        trail.Play();
        Frames(65);
        // 65 frames are a little over a second. Copies come at 0, 0.2, 0.4, 0.6, 0.8 and 1 s,
        // which makes six.
        Assert.Equal(6, trail.Copies);
        // A new one takes the place of the old.
        trail.Play();
        Frames(1);
        // The runner's own renderer is taken off the count, so the second number shows that the
        // old copies have left the scene too.
        Assert.Equal((1, 1), (trail.Copies, Scenes.FindComponents<MeshRenderer>().Count - 1));
        Frames(135);
        Assert.Equal((0, 0), (trail.Copies, Scenes.FindComponents<MeshRenderer>().Count - 1));
    }
}
