using System.IO;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class StorageTests : GameTest
{
    [Theory]
    [InlineData("")]
    [InlineData("{\"music\":\"0\",\"na")]
    [InlineData("[1, 2]")]
    [InlineData("null")]
    [InlineData("{\"music\":null}")]
    public void Damaged_preferences_are_kept_aside_and_the_defaults_hold(string content)
    {
        File.WriteAllText(DataFolder.Of("preferences.json"), content);
        Assert.Equal("on", Preferences.GetText("music", "on"));
        ExpectLog("is damaged");
        Preferences.Set("music", "off");
        App.Close();
        Statics.Reset();
        Assert.Equal("off", Preferences.GetText("music", "on"));
        Assert.Equal(content, File.ReadAllText(DataFolder.Of("preferences.json.damaged")));
    }

    [Fact]
    public void A_folder_that_takes_no_files_is_noticed()
    {
        var folder = DataFolder.Path;
        Assert.True(DataFolder.CanBeWritten());
        Assert.Empty(Directory.GetFiles(folder));
        File.WriteAllText(DataFolder.Of("file"), "");
        DataFolder.Path = Path.Combine(folder, "file", "below");
        var canBeWritten = DataFolder.CanBeWritten();
        DataFolder.Path = folder;
        Assert.False(canBeWritten);
    }
}
