/*
 * Checks the widgets that hang over places in the world: upgrade bubbles, stocks, the sign of a
 * full backpack, progress rings, and rewards and stars that fly. WorldNormalUIPanel places, reuses
 * and hides them, while WorldTopUIPanel lets the stars fly. Widgets may stay below the panel when
 * they are hidden, so most tests look through Shown. Positions are compared in screen pixels after
 * Play has let the widgets grow and settle, mostly with one pixel of tolerance.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class WorldWidgetTests : HudTest
{
    static WorldNormalUIPanel World => WorldNormalUIPanel.S;

    /// <summary>
    /// A widget counts as shown when it is off the hidden layer and has a scale above zero. Being
    /// found below the panel is not enough, as hidden ones can still be there.
    /// </summary>
    static T[] Shown<T>() where T : SceneComponent =>
        [.. World.Object.GetAllBelow<T>()
            .Where(widget => widget.Object.Layer != LayerDefine.LAYER_HIDE_UI && widget.Transform.LocalScale.X > 0)];

    /// <summary>The cabin's upgrades: backpack, boots, axe.</summary>
    static readonly int[] cabin = [1, 2, 3];

    [Fact]
    public void A_building_has_one_bubble_with_the_upgrades_that_the_player_can_pay()
    {
        World.ShowUpgradeEntry(2001, "Entry_MachineBeam", Away, cabin);
        Play(0.4);
        var bubble = Assert.Single(Shown<UpgradeEntry>());
        Assert.Equal("machine2001", bubble.m_Icon.Object.Name);
        // Without coins the bubble is there but has no hints. A million coins brings one for each
        // of the three upgrades, and taking the coins away removes them, without a Play in
        // between.
        Assert.Empty(bubble.Object.GetAllBelow<UpgradeEntryHintItem>());
        PackMgr.S.AddPlayerItem(1_000_000, ItemTypeEnum.Coin);
        Assert.Equal(3, bubble.Object.GetAllBelow<UpgradeEntryHintItem>().Count);
        PackMgr.S.AddPlayerItem(-1_000_000, ItemTypeEnum.Coin);
        Assert.Empty(bubble.Object.GetAllBelow<UpgradeEntryHintItem>());

        // A second call for the same building changes the bubble that is there. Its scale is still
        // 1, so it does not grow from nothing again.
        World.ShowUpgradeEntry(2001, "Entry_Employment", Away, [1]);
        Assert.Same(bubble, Assert.Single(Shown<UpgradeEntry>()));
        Assert.Equal(1, bubble.Transform.LocalScale.X);
        World.HideUpgradeEntry(2001);
        // Hiding twice must do no harm, since the caller may not know that the bubble is already
        // going.
        World.HideUpgradeEntry(2001);
        Play(0.3);
        Assert.Empty(Shown<UpgradeEntry>());
    }

    [Fact]
    public void A_bubble_that_was_kept_in_the_window_also_goes_there()
    {
        // Twelve units away the bubble would lie too near the upper edge of the window, so it is
        // held at least 100 pixels below it.
        World.ShowUpgradeEntry(2001, "Entry_MachineBeam", Player.Transform.Position + new Vector3(0, 0, 12), cabin);
        Play(0.6);
        var bubble = Assert.Single(Shown<UpgradeEntry>()).RectTransform;
        var place = bubble.ToScreen(default);
        Assert.True(place.Y < Interface.Pixels.Y - 100);
        World.HideUpgradeEntry(2001);
        Frames(3);
        // While it shrinks, the bubble must stay within one pixel of where it was held, not jump
        // to its true place outside.
        Assert.Equal(0, Vector2.Distance(place, bubble.ToScreen(default)), 1f);
    }

    /// <summary>Who brings logs to a machine stands beside the yard, too.</summary>
    [Fact]
    public void Stocks_hang_below_the_upgrades_of_a_neighbour()
    {
        // The coins come first so that the bubble carries its hints, which the stock has to keep
        // clear of as well.
        PackMgr.S.AddPlayerItem(1_000_000, ItemTypeEnum.Coin);
        var place = Player.Transform.Position;
        World.ShowUpgradeEntry(101, "Entry_Lumberjack", place, cabin);
        World.ShowWarehouseDes(1001, place + new Vector3(1.5f, 2, 0), ItemTypeEnum.Wood, 48, 50);
        Play(0.6);
        var (stock, bubble) = (Assert.Single(Shown<WarehouseDes>()).RectTransform, Assert.Single(Shown<UpgradeEntry>()));
        // The stock's top edge must lie below the bottom edge of the bubble and of each hint, give
        // or take a pixel.
        Assert.All(bubble.Object.GetAllBelow<UpgradeEntryHintItem>().Select(item => item.RectTransform).Append(bubble.RectTransform),
            part => Assert.True(stock.ToScreen(stock.Rect.High).Y < part.ToScreen(part.Rect.Low).Y + 1));
    }

    /// <summary>Who fills his backpack stands before the store from which he takes.</summary>
    [Theory]
    [InlineData(-0.5f), InlineData(0.5f)]
    public void Stocks_hang_beside_the_sign_of_a_full_backpack(float side)
    {
        World.ShowWarehouseDes(1001, Player.Transform.Position + new Vector3(side, 0, 0), ItemTypeEnum.Wood, 48, 50);
        World.ShowMaxHint(Player.Transform);
        Play(0.8);
        var (stock, full) = (Assert.Single(Shown<WarehouseDes>()).RectTransform, World.m_MaxHint.RectTransform);
        // A store on the left puts the stock's right edge before the sign's left edge; one on the
        // right is the mirror image. One pixel of overlap is allowed.
        Assert.True(side < 0 ? stock.ToScreen(stock.Rect.High).X < full.ToScreen(full.Rect.Low).X + 1
            : stock.ToScreen(stock.Rect.Low).X > full.ToScreen(full.Rect.High).X - 1);
    }

    /// <summary>Whoever keeps a ring that has gone by itself cannot stop the next one.</summary>
    [Fact]
    public void A_ring_fills_in_real_time_and_goes()
    {
        // At half speed a ring that followed game time would be a quarter full after 0.5 s. The
        // expected half shows that it follows real time.
        Clock.Scale = 0.5f;
        var calls = 0;
        var first = World.SetProgressTip(Player.Transform, 1, 0, true, () => calls++);
        Play(0.5);
        Assert.Equal((0, 0.5f), (calls, MathF.Round(first.m_ImgFill.FillAmount, 1)));
        Play(0.6);
        Assert.Equal(1, calls);
        Assert.Empty(Shown<ProgressTip>());
        // The ring has already ended by itself. This late call must not give it back a second
        // time, or the next two calls would both get the same ring.
        World.HideProgressTip(first);
        Assert.Same(first, World.SetProgressTip(Player.Transform, 1));
        var second = World.SetProgressTip(Player.Transform, 1);
        Assert.NotSame(first, second);
    }

    [Fact]
    public void Rewards_rise_and_come_back_to_their_pool()
    {
        // Thirty is more than the pool keeps: all of them are shown, but 20 remain in the pool
        // after they have risen.
        for (var i = 0; i < 30; i++)
            World.ShowPropReward(Player.Transform.Position, ItemTypeEnum.Coin, 1500, isMiddle: false);
        Play(0.5);
        Assert.Equal(30, Shown<GetPropTip>().Length);
        Assert.Equal("+1.50K", Shown<GetPropTip>()[0].m_TxtNum.Text);
        Play(0.5);
        // Shown is not used here: the tips must have left the panel, not just be hidden in it.
        Assert.Empty(World.Object.GetAllBelow<GetPropTip>());
        Assert.Equal(20, GameObjectPoolMgr.S.Object.GetAllBelow<GetPropTip>(includeInactive: true).Count);
    }

    [Fact]
    public void Stars_fly_to_their_counter_and_tell_when_they_land()
    {
        var landed = new List<double>();
        EventSystem.S.Register(EventID.OnFlyExpAnimEnd, (_, _) => landed.Add(Clock.Now));
        var (top, begin) = (WorldTopUIPanel.S, Clock.Now);
        top.FlyStarExp(new(3, -2, 0), 5);
        // An amount of zero sends no star, so the five images counted below belong to the call
        // before.
        top.FlyStarExp(default, 0);
        int Flying() => top.Object.GetAllBelow<Image>().Count;
        Assert.Equal(5, Flying());
        Play(1.2);
        Assert.Equal((5, 0), (landed.Count, Flying()));
        // The stars land one by one about a second after the start, and each landing sends its own
        // event.
        Assert.All(landed, time => Assert.InRange(time - begin, 0.99, 1.14));
        // Without a target for the coins both calls must return quietly and leave no image behind.
        GamingPanel.trsFlyCoin = null;
        top.FlyCoins(default);
        top.FlyCoins(default, Vector3.One);
        Assert.Equal(0, Flying());
    }
}
