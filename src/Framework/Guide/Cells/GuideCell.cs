/*
 * Turns the text of a table cell into triggers or commands. Both readers hand their factory and
 * setter to Read, which builds the row's common values with ReadCommon, cuts the cell at
 * semicolons and lets Make create and fill each object. The common values are read again for each
 * cell, not kept between calls.
 */
using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Reads a cell of the tutorial's tables: "Name;Name:argument,argument".</summary>
static class GuideCell
{
    /// <summary>None if the cell is empty. What cannot be made is reported and left out.</summary>
    public static List<ITrigger>? ReadTriggers(string? cell, string? common) =>
        Read(cell, common, GuideTriggerFactory.S.Create, static (trigger, values) => trigger.SetParam(values),
            "Create Trigger Failed:", "Create Runtime Param Failed:");

    public static List<AbstractGuideCommand>? ReadCommands(string? cell, string? common) =>
        Read(cell, common, GuideCommandFactory.S.Create, static (command, values) => command.SetParam(values),
            "Create Command Failed:", "Create RuntimeParam Failed:");

    static List<T>? Read<T>(string? cell, string? common, Func<string, T?> create,
        Action<T, object?[]> set, string failure, string commonFailure) where T : class
    {
        if (string.IsNullOrEmpty(cell))
            return null;
        var (made, values) = (new List<T>(), ReadCommon(common, commonFailure));
        foreach (var item in cell.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (Make(item, create, set, values, failure) is { } thing)
                made.Add(thing);
        return made;
    }

    /// <summary>Plain texts and objects. Each can refer to those before it.</summary>
    static object?[]? ReadCommon(string? common, string failure)
    {
        if (common == null)
            return null;
        // Empty pieces are kept, unlike in Read, because the position is the number after "#": in
        // "a;;b", "#2" means b.
        var pieces = common.Split(';');
        var values = new object?[pieces.Length];
        // Make gets the array while it is being filled, so a piece that refers to itself or to a
        // later one receives null.
        for (var i = 0; i < pieces.Length; i++)
            values[i] = pieces[i].Contains(':') ? Make(pieces[i], RuntimeParamFactory.S.Create,
                static (value, values) => value.SetParam(values), values, failure) : pieces[i];
        return values;
    }

    static T? Make<T>(string item, Func<string, T?> create, Action<T, object?[]> set, object?[]? common, string failure) where T : class
    {
        // Only the text between the first and second colon becomes arguments. "Name" alone skips
        // the setter, "Name:" calls it with an empty array.
        var parts = item.Split(':');
        var made = create(parts[0]);
        if (made == null)
            Log.e(failure + parts[0]);
        else if (parts.Length > 1)
            ERunner.Run(() => set(made, GuideConfigParamProcess.ProcessParam(parts[1], common) ?? []));
        return made;
    }
}
