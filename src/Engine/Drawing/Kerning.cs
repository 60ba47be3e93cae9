/*
 * Looks up the kerning of glyph pairs in a font's GPOS table. The constructor loads the table and
 * collects the offsets of its pair subtables once; Between then walks them for each question and
 * scales the first answer to the text size. Nearly all offsets in the table count from the start
 * of the structure that holds them, hence the many sums.
 */
using System;
using System.Buffers.Binary;
using System.Collections.Generic;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>
/// How much closer two letters of a font stand than their widths say. Read from the font's own
/// table, which the painting library leaves out.
/// </summary>
sealed class Kerning
{
    const int PairLookup = 2, ExtendedLookup = 9;

    readonly byte[] table;
    readonly float unit;
    readonly List<int> subtables = [];

    /// <param name="size">The text size for which the answers hold.</param>
    public Kerning(SKTypeface face, float size)
    {
        table = face.TryGetTableData(Tag("GPOS"), out var data) ? data : [];
        // Turns font units into text units: at size 100 with 1000 units per em, a distance of -50
        // becomes -5.
        unit = size / face.UnitsPerEm;
        if (table.Length == 0)
            return;
        try
        {
            FindPairs();
        }
        catch (ArgumentOutOfRangeException)
        {
            // A damaged font: its letters stand by their widths alone.
            subtables.Clear();
        }
    }

    void FindPairs()
    {
        var (features, lookups) = (Word(6), Word(8));
        // Several features may name the same lookup. The set keeps each once, and in the order of
        // the lookup list, which decides whose answer comes first.
        var used = new SortedSet<int>();
        for (var i = 0; i < Word(features); i++)
        {
            var record = features + 2 + i * 6;
            // A record has six bytes: a four-letter tag, then the feature's offset.
            if (Long(record) != Tag("kern"))
                continue;
            var feature = features + Word(record + 4);
            for (var j = 0; j < Word(feature + 2); j++)
                used.Add(Word(feature + 4 + j * 2));
        }
        foreach (var index in used)
        {
            var lookup = lookups + Word(lookups + 2 + index * 2);
            for (var i = 0; i < Word(lookup + 4); i++)
            {
                var (kind, subtable) = (Word(lookup), lookup + Word(lookup + 6 + i * 2));
                // An extended lookup only wraps another: the true kind stands at 2, and a 32-bit
                // offset, counted from the wrapper, at 4.
                if (kind == ExtendedLookup)
                    (kind, subtable) = (Word(subtable + 2), subtable + (int)Long(subtable + 4));
                if (kind == PairLookup)
                    subtables.Add(subtable);
            }
        }
    }

    public float Between(ushort left, ushort right)
    {
        foreach (var subtable in subtables)
        {
            var row = Covered(subtable + Word(subtable + 2), left);
            // Format 1 lists single pairs and may answer null, so the search goes on. The class
            // format answers for every covered left letter, even with 0, and ends it.
            if (row >= 0 && (Word(subtable) == 1 ? ByLetter(subtable, row, right) : ByClass(subtable, left, right)) is { } distance)
                return distance * unit;
        }
        return 0;
    }

    /// <summary>Pairs of single letters.</summary>
    int? ByLetter(int subtable, int row, ushort right)
    {
        var (first, second) = (Word(subtable + 4), Word(subtable + 6));
        var set = subtable + Word(subtable + 10 + row * 2);
        // The right letter's two bytes and both values: formats 4 and 0 make records of 4 bytes.
        var length = 2 + ValueSize(first) + ValueSize(second);
        for (var i = 0; i < Word(set); i++)
            if (Word(set + 2 + i * length) == right)
                return Advance(set + 4 + i * length, first);
        return null;
    }

    /// <summary>Letters of like shape share their distances.</summary>
    int? ByClass(int subtable, ushort left, ushort right)
    {
        var (first, second) = (Word(subtable + 4), Word(subtable + 6));
        var row = Class(subtable + Word(subtable + 8), left);
        var column = Class(subtable + Word(subtable + 10), right);
        var length = ValueSize(first) + ValueSize(second);
        // A grid of rows by left class and columns by right class follows 16 bytes of header. With
        // 3 columns and 2-byte cells, row 2 and column 1 lie at 16 + 7 * 2 = 30.
        return Advance(subtable + 16 + (row * Word(subtable + 14) + column) * length, first);
    }

    /// <summary>The change of the left letter's width; the values before it move things that pairs of ours never move.</summary>
    int Advance(int value, int format) => (format & 4) == 0 ? 0 : (short)Word(value + ValueSize(format & 3));

    /// <summary>
    /// Each set bit of a format stands for one two-byte field.
    /// </summary>
    static int ValueSize(int format) => int.PopCount(format) * 2;

    /// <summary>
    /// The letter's row, or -1 if it is not covered. Format 1 lists letters; otherwise ranges carry
    /// the row of their first letter: 40 to 45 from row 7 puts letter 42 at row 9.
    /// </summary>
    int Covered(int coverage, ushort letter)
    {
        var count = Word(coverage + 2);
        for (var i = 0; i < count; i++)
            if (Word(coverage) == 1)
            {
                if (Word(coverage + 4 + i * 2) == letter)
                    return i;
            }
            else if (Word(coverage + 4 + i * 6) <= letter && letter <= Word(coverage + 6 + i * 6))
                return Word(coverage + 8 + i * 6) + letter - Word(coverage + 4 + i * 6);
        return -1;
    }

    /// <summary>
    /// Format 1 is an array from a first letter on, the other a list of ranges; letters in neither
    /// belong to class 0.
    /// </summary>
    int Class(int classes, ushort letter)
    {
        if (Word(classes) == 1)
        {
            var place = letter - Word(classes + 2);
            return place >= 0 && place < Word(classes + 4) ? Word(classes + 6 + place * 2) : 0;
        }
        for (var i = 0; i < Word(classes + 2); i++)
            if (Word(classes + 4 + i * 6) <= letter && letter <= Word(classes + 6 + i * 6))
                return Word(classes + 8 + i * 6);
        return 0;
    }

    /// <summary>
    /// Reading past the end throws ArgumentOutOfRangeException, which the constructor relies on to
    /// notice a damaged table.
    /// </summary>
    int Word(int place) => BinaryPrimitives.ReadUInt16BigEndian(table.AsSpan(place));
    uint Long(int place) => BinaryPrimitives.ReadUInt32BigEndian(table.AsSpan(place));
    static uint Tag(string name) => (uint)(name[0] << 24 | name[1] << 16 | name[2] << 8 | name[3]);
}
