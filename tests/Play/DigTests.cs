/*
 * Visits the digging ground and takes six pictures, while he digs in three directions, changes to
 * the cleaner and opens the upgrades. It makes no assertion of its own; the pictures are there to
 * be looked at.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Visits to the digging ground.</summary>
public class DigTests : PlayedGame
{
    static DigData Data => PlayerInfoMgr.data.digData;
    static DigGameMgr Visit => DigGameMgr.S;
    static Vector3 Digger => Visit.diggerHead.Transform.Position;

    static void GoDigging()
    {
        World.LoadLittleGame();
        // The mode alone is not enough: the curtain has to be gone as well, or it would cover the
        // first picture.
        Until(() => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
    }

    [Fact]
    public void Look()
    {
        App.Device = new NoDevice { Screen = (1280, 720) };
        Start();
        GoDigging();
        Play(0.5);
        Album.Take("dig-0");
        Tap(UIID.DigGamingPanel, "m_BtnGuide");
        Hold(new(0.3f, -1));
        Play(1.5);
        Album.Take("dig-1");
        Hold(new(-1f, -0.2f));
        Play(1);
        Album.Take("dig-2");
        Hold(new(0, -1));
        Play(3);
        Album.Take("dig-3");
        // The direction is let go before the tap, and held anew after it.
        Release();
        Tap(UIID.DigGamingPanel, "m_BtnChange2Cleaner");
        Hold(new(0, 1));
        Play(1);
        Album.Take("dig-4");
        Release();
        Tap(UIID.DigGamingPanel, "m_BtnUpgrade");
        Play(0.5);
        Album.Take("dig-5");
    }
}
