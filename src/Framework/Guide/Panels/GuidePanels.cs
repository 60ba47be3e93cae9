using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Several steps can want the same panel at once. The last one has it; when it needs it no longer, the one before gets it back.</summary>
public static class GuidePanels
{
    sealed record Wish(AbstractGuideCommand Owner, Enum Panel, Action Open);

    static readonly List<Wish> wishes = [];

    static GuidePanels() => Statics.OnReset(wishes.Clear);

    /// <summary>Above all ordinary panels.</summary>
    public static void Open<T>(AbstractGuideCommand owner, T panel, params object[] args) where T : struct, Enum
    {
        wishes.Add(new(owner, panel, () => UIMgr.S.OpenTopPanel(panel, null, args)));
        wishes[^1].Open();
    }

    public static void Close<T>(AbstractGuideCommand owner, T panel) where T : struct, Enum
    {
        var had = wishes.FindLast(wish => wish.Panel.Equals(panel));
        wishes.RemoveAll(wish => wish.Owner == owner && wish.Panel.Equals(panel));
        var next = wishes.FindLast(wish => wish.Panel.Equals(panel));
        if (next == null)
            UIMgr.S.ClosePanelAsUIID(panel);
        else if (next != had)
            next.Open();
    }
}
