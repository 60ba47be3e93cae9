using System;
using Quillmar.Engine;

namespace Quillmar.Content.Tests;

public class SoundTests : ContentTest
{
    /// <summary>A hundredth of the loudest possible is hardly heard.</summary>
    [Fact]
    public void Every_sound_and_all_music_can_be_heard() => Assert.All(Assets.NamesOf<Sound>(), static name =>
        Assert.All(Assets.Get<Sound>(name)!.Takes, static take =>
            Assert.Contains(take.Samples, static sample => Math.Abs((int)sample) > short.MaxValue / 100)));
}
