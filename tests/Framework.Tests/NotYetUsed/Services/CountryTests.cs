/*
 * Checks how the player's country and its level are found, either from a web service or from the
 * computer's own language setting. The tests share one config object, registered as an asset, and
 * change its serviceAddress before CountryHelper is asked. Reading the level starts the request,
 * and the answer arrives later, so the test waits for a stored preference or a logged failure.
 * GeoHelper is tried separately with a device that speaks Portuguese.
 */
using System.Text;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class CountryTests : GameTest
{
    /// <summary>
    /// PT stands here twice, and the expected level 2 shows that the first entry wins.
    /// </summary>
    static readonly CountryMapConfig config =
        new() { countryInfos = [new() { CountryId = "PT", Level = 2, CountryNameEn = "Portugal" }, new() { CountryId = "PT", Level = 3 }] };

    static CountryTests() => Assets.Register("Config/CountryMapConfig", () => config);

    /// <summary>
    /// A country missing from the config still counts as an answer and is stored with level 0. A
    /// number in place of text, a list, a web page or a missing file stores nothing.
    /// </summary>
    [Theory]
    [InlineData("""{"country":"PT","city":"Porto"}""", 2, true)]
    [InlineData("""{"country":"XX"}""", 0, true)]
    [InlineData("""{"country":7}""", 0, false)]
    [InlineData("""["PT"]""", 0, false)]
    [InlineData("<html>", 0, false)]
    [InlineData(null, 0, false)]
    public void The_level_comes_from_the_answer(string? answer, int level, bool isReported)
    {
        using var server = new WebServer();
        config.serviceAddress = server.Address + "where";
        if (answer != null)
            server.Files["where"] = Encoding.UTF8.GetBytes(answer);
        var isOver = false;
        EngineLog.Written += Hear;
        // Both reads come before the answer and give 0. Together they may cause just one request,
        // which the count below checks.
        Assert.Equal((0, 0), (CountryHelper.CountryLv, CountryHelper.GetCountryLv()));
        Assert.True(WebServer.Await(() => isOver || Preferences.Has("UserCountry")));
        EngineLog.Written -= Hear;
        Assert.Equal((level, isReported, 1), (CountryHelper.CountryLv, Preferences.Has("UserCountry"), server.Requests));

        void Hear(string text, string stack, LogKind kind) => isOver |= text.StartsWith("The player's country is unknown.");
    }

    sealed class Abroad : IDevice
    {
        /// <summary>
        /// The region in this tag is what the expected country PT rests on.
        /// </summary>
        public string Language => "pt-PT";
        public (int Width, int Height) Screen => (1280, 720);
        public float DotsPerInch => 96;
        public string Clipboard { get; set; } = "";
        public void OpenLink(string address) { }
        public void SetTitle(string title) { }
    }

    [Fact]
    public void The_computer_itself_knows_where_it_is()
    {
        var before = App.Device;
        App.Device = new Abroad();
        GeoHelper.Check(static _ => { });
        // The result is read from GeoHelper.data after these frames, since the callback ignores
        // what it gets.
        Frames(4);
        App.Device = before;
        Assert.Equal(("success", "Portugal", "PT", "127.0.0.1"),
            (GeoHelper.data!.status, GeoHelper.data.country, GeoHelper.data.countryCode, GeoHelper.data.query));
    }

    [Fact]
    public void Nobody_is_asked_without_an_address()
    {
        config.serviceAddress = "";
        // The getter has to answer with 0 even when there is no address to ask.
        Assert.Equal(0, CountryHelper.CountryLv);
    }
}
