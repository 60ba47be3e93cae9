/*
 * Checks the resources that come from a web server or from a file on disk: pictures, texts, file
 * updates and sounds. Each test has its own WebServer, whose Files decide what is served and whose
 * Requests tell what was really fetched. Load takes one name through the whole cycle of
 * allocating, loading, waiting and recycling, so that a second Load of the same name starts anew.
 */
using System;
using System.Buffers.Binary;
using System.IO;
using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Tests;

public class DownloadTests : GameTest
{
    readonly WebServer server = new();

    public override void Dispose()
    {
        // Closing the listener ends the server's thread.
        server.Dispose();
        base.Dispose();
    }

    /// <summary>Answers whether it was loaded, and lets go of it again.</summary>
    static bool Load(string name, Action<IRes>? look = null, Action<HotUpdateRes>? prepare = null)
    {
        // Null means that no answer has come yet, so a failure can be told from waiting.
        bool? isLoaded = null;
        var loader = ResLoader.Allocate(name);
        loader.Add2Load(name, (isSuccess, res) =>
        {
            isLoaded = isSuccess;
            if (isSuccess)
                look?.Invoke(res);
        });
        // Has to stand between the two calls: Add2Load brings the resource into being for GetRes
        // to find, and LoadAsync already needs the update settings.
        prepare?.Invoke(ResMgr.S.GetRes<HotUpdateRes>(name)!);
        loader.LoadAsync();
        Assert.True(WebServer.Await(() => isLoaded != null));
        loader.Recycle2Cache();
        // The frames let the manager drop the resource. Otherwise the next Load could find it
        // still in memory.
        Frames(2);
        return isLoaded!.Value;
    }

    /// <summary>
    /// Three pixels wide and two high, so the pixel (1, 1) that the test reads exists.
    /// </summary>
    static byte[] Png(SKColor color)
    {
        using var bitmap = new SKBitmap(3, 2);
        bitmap.Erase(color);
        return new Texture(bitmap).ToPng();
    }

    [Fact]
    public void A_picture_is_fetched_once_and_again_when_its_file_is_damaged()
    {
        server.Files["face.png"] = Png(SKColors.Red);
        var name = "NetImage:" + server.Address + "face.png";
        // In each round the first Load fetches the picture and the second finds the stored file.
        // Cutting that file to 40 bytes makes the next round fetch again, so the requests go 1, 2.
        for (var expected = 1; expected <= 2; expected++)
        {
            Assert.True(Load(name, res => Assert.Equal(SKColors.Red, ((Texture)res.asset!).Pixels.GetPixel(1, 1))));
            Assert.True(Load(name));
            Assert.Equal(expected, server.Requests);
            var file = Assert.Single(Directory.GetFiles(FilePath.persistentDataPath4Photo));
            File.WriteAllBytes(file, File.ReadAllBytes(file)[..40]);
        }
    }

    [Theory]
    [InlineData("NetImage:", "broken.png", "This is no picture.")]
    [InlineData("NetImage:", "missing.png", "404")]
    [InlineData("NetText:", "missing.txt", "404")]
    [InlineData("NetImage:", null, "")]
    [InlineData("NetImage:http://127.0.0.1:1/", "nobody-there.png", "WWW Errors:")]
    [InlineData("NetText:ftp://", "x", "ftp")]
    [InlineData("LocalMusic:", "nothing.wav", "WWW Errors:")]
    public void What_cannot_be_had_is_an_ordinary_answer(string prefix, string? file, string problem)
    {
        server.Files["broken.png"] = [1, 2, 3];
        // A prefix with "://" has its own address and isn't sent to the test server. A null file
        // leaves the bare prefix as the name.
        Assert.False(Load(prefix + (file == null || prefix.Contains("://") ? file : server.Address + file)));
        if (problem != "")
            ExpectLog(problem);
        // The broken picture was served successfully, but it isn't kept on disk either.
        Assert.Empty(Directory.GetFiles(FilePath.persistentDataPath4Photo));
    }

    [Fact]
    public void A_text_is_the_raw_asset()
    {
        server.Files["news.txt"] = "Grüße"u8.ToArray();
        // A text leaves asset null and fills rawAsset. The letters outside ASCII show that the
        // bytes are read as UTF-8.
        Assert.True(Load("NetText:" + server.Address + "news.txt", res => Assert.Equal((null, "Grüße"), (res.asset, res.rawAsset))));
    }

    [Theory]
    [InlineData("new", true)]
    [InlineData("wrong", false)]
    [InlineData(null, false)]
    public void A_file_is_replaced_only_by_the_right_one(string? served, bool isReplaced)
    {
        var path = FilePath.persistentDataPath4Res + "pack";
        File.WriteAllText(path, "old");
        if (served != null)
            server.Files["pack"] = System.Text.Encoding.UTF8.GetBytes(served);
        // The check accepts three bytes. "new" passes, "wrong" has five, and null makes the server
        // answer 404. In the last two cases the old file stays as it was.
        Assert.Equal(isReplaced,
            Load("HotUpdateRes:pack", null, res => res.SetUpdateInfo(path, server.Address + "pack", 3, content => content.Length == 3)));
        Assert.Equal(isReplaced ? "new" : "old", File.ReadAllText(path));
    }

    [Fact]
    public void A_sound_file_plays_as_long_as_it_is()
    {
        // Half a second: 11025 samples at 22050 a second. With two bytes each they follow a header
        // of 44 bytes.
        var samples = 22050 / 2;
        var file = new byte[44 + samples * 2];
        "RIFF"u8.CopyTo(file);
        "WAVEfmt "u8.CopyTo(file.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(16), 16);
        // Two 16-bit fields written at once: format 1, plain PCM, in the lower half and one
        // channel in the upper.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(20), 1 | 1 << 16);
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(24), 22050);
        BinaryPrimitives.WriteInt16LittleEndian(file.AsSpan(34), 16);
        "data"u8.CopyTo(file.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(40), samples * 2);
        var path = FilePath.persistentDataPath + "song.wav";
        File.WriteAllBytes(path, file);
        Assert.True(Load("LocalMusic:" + path, res => Assert.Equal(0.5f, ((Sound)res.asset!).Takes[0].Seconds, 0.001f)));
        // Thirty bytes end within the format block, before any sound data.
        File.WriteAllBytes(path, file[..30]);
        Assert.False(Load("LocalMusic:" + path));
    }
}
