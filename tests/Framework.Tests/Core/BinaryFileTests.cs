/*
 * Writes an object graph with SerializeHelper, reads it back and compares values, nulls and
 * identity. The second test feeds the same two methods input they cannot handle and expects null
 * or false with a log entry, not an exception.
 */
using System.Formats.Nrbf;
using System.IO;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class BinaryFileTests : GameTest
{
    sealed class Catalogue
    {
        public string? key;
        public Unit?[]? units;
        public long time;
        public float[] shares = [];
        public Catalogue? next;
    }

    sealed class Unit(string name, string?[]? depends, short kind)
    {
        public readonly string name = name;
        public readonly string?[]? depends = depends;
        public readonly short kind = kind;
    }

    [Fact]
    public void What_is_written_can_be_read()
    {
        var shared = new Unit("äöü", ["a", null], -2);
        // The same unit stands at places 0 and 2 with a null between, and the catalogue then
        // points to itself. A reader that copied each reference would fail the two Same checks
        // below, and one that followed the loop blindly would never end.
        var catalogue = new Catalogue { key = "ui", units = [shared, null, shared, new("b", null, 1)], time = long.MaxValue, shares = [0.5f, -1] };
        catalogue.next = catalogue;
        var path = DataFolder.Of("catalogue.bin");
        Assert.True(SerializeHelper.SerializeBinary(path, catalogue));

        var read = Assert.IsType<Catalogue>(SerializeHelper.DeserializeBinary(File.OpenRead(path), typeof(Catalogue)));
        Assert.Equal(("ui", long.MaxValue), (read.key, read.time));
        Assert.Equal([0.5f, -1], read.shares);
        Assert.Equal(["a", null], read.units![0]!.depends!);
        Assert.Equal(("äöü", (short)-2), (read.units[0]!.name, read.units[0]!.kind));
        Assert.Null(read.units[1]);
        Assert.Same(read.units[0], read.units[2]);
        Assert.Same(read, read.next);

        // A root of another type than the one asked for is not turned into an object: the caller
        // gets the raw record and has to check for it.
        Assert.IsAssignableFrom<ClassRecord>(SerializeHelper.DeserializeBinary(File.OpenRead(path), typeof(Unit)));
    }

    [Fact]
    public void Damaged_files_and_other_things_are_refused()
    {
        Assert.Null(SerializeHelper.DeserializeBinary(new MemoryStream([0, 1, 0, 0]), typeof(Catalogue)));
        ExpectLog("Exception");
        Assert.Null(SerializeHelper.DeserializeBinary(null, typeof(Catalogue)));
        ExpectLog("DeserializeBinary Failed!");
        Assert.False(SerializeHelper.SerializeBinary(DataFolder.Of("x.bin"), new { Time = System.DateTime.Now }));
        ExpectLog("NotSupported");
        // A refused object must not leave a half-written file behind.
        Assert.False(File.Exists(DataFolder.Of("x.bin")));
    }
}
