/*
 * Watches the light on the world and on an open page in each frame while windows and pages follow
 * one another. LightOn works it out from the quads that the interface is about to show. The test
 * wraps OneFrame, so that each step of Play inside Go also runs the checks.
 */
using System;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>What lies below windows and pages is dark, and neither flashes up nor darkens from one picture to the next.</summary>
public class VeilTests : SeasonedGame
{
    /// <summary>The share of light that comes through the veils above a panel.</summary>
    static float LightOn(AbstractPanel panel)
    {
        // Veils multiply: two with an alpha of 0.5 leave 0.25 of the light. A quad counts as a
        // veil if it has neither picture nor texture and is at least as wide as the screen.
        var light = 1f;
        foreach (var canvas in Interface.Sorted)
            if (canvas.SortingOrder > panel.maxSortingOrder - UIMgr.CANVAS_OFFSET)
                foreach (var quad in canvas.Quads)
                    if (quad is { Picture: null, Texture: null } && quad.TopRight.X - quad.TopLeft.X >= Interface.Pixels.X)
                        light *= 1 - quad.Color.W;
        return light;
    }

    /// <summary>New windows and pages are painted first.</summary>
    static void Go(Action way)
    {
        Interface.LacksPictures = true;
        way();
        Play(0.2);
        Interface.LacksPictures = false;
        Play(0.5);
    }

    static void Jump(BottomMenuType tab) => EventSystem.S.Send(EventID.OnJump2Menu, tab);

    [Fact]
    public void Whatever_follows_whatever_the_world_stays_as_dark_and_a_page_darkens_slowly()
    {
        StartSeasoned();
        Tap(UIID.GamingPanel, "m_BtnNoAds");
        Play(0.5);
        var world = UIMgr.S.FindPanel(UIID.WorldNormalUIPanel)!;
        var dark = LightOn(world);
        var (page, onPage) = ((AbstractPanel?)null, 1f);
        var play = OneFrame;
        OneFrame = seconds =>
        {
            play(seconds);
            Assert.Equal(dark, LightOn(world), 0.01f);
            if (page == null)
                return;
            // A page may change by 0.1 in a frame, so going from 1 to 0.3 takes at least seven
            // frames.
            Assert.InRange(LightOn(page), onPage - 0.1f, onPage + 0.1f);
            onPage = LightOn(page);
        };
        try
        {
            Go(() => Tap(UIID.NoAdsPanel, "m_BtnShop"));
            page = UIMgr.S.FindPanel(UIID.ShopPanel);
            Go(() => UIMgr.S.OpenPanel(UIID.SettingPanel));
            Assert.Equal(dark, onPage, 0.01f);
            Go(PressBack);
            Assert.Equal(1, onPage);
            // The next jump leaves the shop, so its light is no longer followed.
            page = null;
            Go(() => Jump(BottomMenuType.Map));
            Go(() => Jump(BottomMenuType.Manager));
            Go(() => UIMgr.S.OpenPanel(UIID.UpgradePanel, new[] { 1, 2, 3 }, 1001));
            Go(() => Tap(UIID.UpgradePanel, "m_MgrInfo/m_BtnUpgrade"));
            Assert.True(IsOpen(UIID.ShopPanel));
        }
        finally
        {
            // Put back even after a failed check, or the checks would stay in OneFrame.
            OneFrame = play;
        }
    }
}
