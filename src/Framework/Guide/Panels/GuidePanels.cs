using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Several steps can want the same panel at once. The last one has it; when it needs it no longer, the one before gets it back.
/// </summary>
public static class GuidePanels
{
    sealed record Wish(AbstractGuideCommand Owner, Enum Panel, Action Open, Action Close)
    {
        /// <summary>Its step is over, and the panel stays until a later one wants it or the guide ends.</summary>
        public bool IsLeft { get; set; }
    }

    static readonly List<Wish> wishes = [];

    static GuidePanels() => Statics.OnReset(wishes.Clear);

    /// <summary>Above all ordinary panels.</summary>
    public static void Open<T>(AbstractGuideCommand owner, T panel, params object[] args) where T : struct, Enum
    {
        wishes.RemoveAll(wish => wish.IsLeft && wish.Panel.Equals(panel));
        wishes.Add(new(owner, panel, () => UIMgr.S.OpenTopPanel(panel, null, args), () => Close(owner, panel)));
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

    /// <summary>The step is over, but what it showed stays.</summary>
    public static void Leave<T>(AbstractGuideCommand owner, T panel) where T : struct, Enum
    {
        if (wishes.Find(wish => wish.Owner == owner && wish.Panel.Equals(panel)) is { } left)
            left.IsLeft = true;
    }

    /// <summary>The guide is over, and nothing of it may keep the player from going on.</summary>
    public static void CloseLeft(Guide guide)
    {
        foreach (var wish in wishes.FindAll(wish => wish.IsLeft && wish.Owner.guideStep?.guide == guide))
            wish.Close();
    }
}
