/*
 * Runs the daylight of a land through simulated hours and checks the light that Daylight.Current
 * holds after each stretch of frames. Open puts a TODSystem into a template and answers the one in
 * a fresh copy. The hour outlives that object, so tests destroy one and open the next to see where
 * the day goes on.
 */
using System;
using System.Collections.Generic;
using Game.Core.Rendering;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Tests;

namespace Quillmar.Game.Tests;

public sealed class DayTimeTests : GameTest
{
    static TODSystem Open()
    {
        var land = Templates.Build(() =>
        {
            var land = new SceneObject("Land");
            DayTime.Put(land, Land.GreenValley.Daylight);
            return land;
        });
        return Templates.Instantiate(land).Get<TODSystem>()!;
    }

    /// <summary>
    /// Degrees around the vertical axis, counted from Z towards X: a sun at X 1, Z 1 gives 45.
    /// </summary>
    static float Yaw(Vector3 sun) => MathF.Atan2(sun.X, sun.Z) * 180 / MathF.PI;

    [Fact]
    public void Shadows_fall_to_the_same_side_all_day_and_nights_can_be_read()
    {
        var (day, noon, darkest, night) = (Open(), Land.GreenValley.Daylight, 9f, 0f);
        day.timeSpeed = 1;
        // Each frame is a sixtieth of an hour, so 1500 frames make 25 hours and cover a whole day.
        for (var frame = 0; frame < 25 * 60; frame++)
        {
            Frames(1);
            var light = Daylight.Current;
            Assert.InRange(Yaw(light.Sun) - Yaw(noon.Sun), -1, 1);
            Assert.True(light.Sun.Y > 0.5f);
            darkest = MathF.Min(darkest, light.SunColor.Y + light.SkyColor.Y);
            night += light.Dusk == 1 ? 1 / 60f : 0;
        }
        Assert.InRange(darkest, 0.6f, 0.8f);
        Assert.True(night is > 3 and < 11, $"It is dark for {night:0.0} hours of a day.");
    }

    [Fact]
    public void The_first_quarter_of_an_hour_is_bright_and_the_hour_travels_along()
    {
        var day = Open();
        var noon = Land.GreenValley.Daylight;
        // Ten frames of 0.1 seconds make one second, and 900 of them the quarter of an hour.
        for (var second = 0; second < 15 * 60; second++)
        {
            Frames(10, 0.1);
            Assert.Equal(0, Daylight.Current.Dusk);
            Assert.True(Daylight.Current.SunColor.Y > noon.SunColor.Y * 0.9f);
        }
        var hour = day.timeline;
        day.Object.Destroy();
        Frames(1);
        Assert.Equal(hour, Open().timeline, 2);
    }

    [Fact]
    public void Who_returns_comes_at_another_hour_but_never_at_night()
    {
        var hours = new HashSet<int>();
        // Steps of 2.5 minutes from 12:00 to 12:57:30 give 24 returns, which must land in more
        // than 12 different hours.
        for (var clock = DateTime.Parse("12:00"); clock.Hour < 13; clock = clock.AddMinutes(2.5))
        {
            DayTime.Return(clock);
            var day = Open();
            Frames(1);
            hours.Add((int)day.timeline);
            Assert.True(Daylight.Current.Dusk < 0.95f, $"At {clock:t} it is {Daylight.Current.Dusk:P0} dark.");
            day.Object.Destroy();
            Frames(1);
        }
        Assert.True(hours.Count > 12);
    }

    [Theory]
    [InlineData("Hometown")]
    [InlineData("Pre_BattleGround1")]
    [InlineData("Pre_RailwayRoot")]
    public void Other_places_have_a_bright_light_of_their_own(string place)
    {
        GameContent.Register();
        Assert.Equal(0, Assert.Single(Assets.Get<SceneObject>(place)!.GetAllBelow<LocalLight>(includeInactive: true)).Light.Dusk);
    }
}
