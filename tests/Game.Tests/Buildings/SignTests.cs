/*
 * Checks the signs that tell the player about a place: how full a store is, what he lacks, which
 * star opens a house, and what a house or a drop box offers. The tests move the player in and out
 * of an area and ask Shown which signs are up. Clicks are given directly to the bubble, and their
 * effect is read from events.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>What the player is told by signs over the world.</summary>
public class SignTests : YardTest
{
    /// <summary>
    /// Counts a sign only if it is on the UI layer and almost at full size, so one that is still
    /// growing or shrinking is left out.
    /// </summary>
    static T[] Shown<T>() where T : SceneComponent =>
        [.. WorldNormalUIPanel.S.Object.GetAllBelow<T>()
            .Where(sign => sign.Object.Layer == Layers.UI && sign.Transform.LocalScale.X > 0.9f)];

    [Fact]
    public void A_yard_tells_how_full_it_is_as_long_as_the_player_is_there()
    {
        var yard = Building<RawItemWarehouseCtrller>(101);
        StandAt(PayPlace(yard), 1);
        Carry(3, ItemTypeEnum.Wood);
        StandAt(yard.m_TriggerEnter, 0.6);
        Assert.Equal("3/50", Assert.Single(Shown<WarehouseDes>()).m_TxtCost.Text);
        Maps.GetCurMapWarehouseData().GetHouseItemData(101, ItemTypeEnum.Wood)!.UpdateMaxNum(70);
        // No frame runs between the new limit and this check, so the sign must change at once.
        Assert.Equal("3/70", Assert.Single(Shown<WarehouseDes>()).m_TxtCost.Text);
        StandAt(Away, 0.6);
        Assert.Empty(Shown<WarehouseDes>());
    }

    [Fact]
    public void Who_cannot_pay_is_told_what_is_missing()
    {
        // Takes away the five coins a new player has, so he cannot pay anything.
        PackMgr.S.AddPlayerItem(-5, ItemTypeEnum.Coin);
        StandAt(PayPlace(Building<RawItemWarehouseCtrller>(101)), 0.6);
        Assert.Single(Shown<LackItemBubble>());
        StandAt(Away, 0.6);
        Assert.Empty(Shown<LackItemBubble>());
    }

    [Fact]
    public void A_closed_house_tells_the_star_that_opens_it_and_an_open_one_offers_its_feature()
    {
        // Nobody else answers the tap.
        UIMgr.S.ClosePanelAsUIID(UIID.BottomBarPanel);
        var (research, jumps) = (Building<ResearchHouseCtrller>(10001), Listen(EventID.OnJump2Menu));
        StandAt(research.m_TriggerShow, 0.6);
        Assert.Equal("3", Assert.Single(Shown<UnlockTip>()).m_TxtDes.Text);
        // It opens while the player stands there.
        while (Maps.GetMapStarLevel(0) < 3)
            Maps.mapStarData.AddMapExp(1, 0);
        Play(0.6);
        Assert.Empty(Shown<UnlockTip>());
        Assert.Single(Shown<BubbleEntry>()).m_Click.Clicked.Tell();
        Assert.Equal(BottomMenuType.Research, Assert.Single(jumps)[0]);
        StandAt(Away, 0.6);
        Assert.Empty(Shown<BubbleEntry>());
    }

    [Fact]
    public void The_player_shines_through_an_amount_that_hides_him()
    {
        // Alpha puts the amount a given way below the player and gives it a second to settle. At 3
        // above or 8 below it stays opaque; at 2.5 below it must fade to 0.35.
        var bubble = WorldNormalUIPanel.S.GetMoneyBubble();
        bubble.UpdateInfo(700);
        float Alpha(float lower)
        {
            bubble.followPosition = Player.Transform.Position - lower * Vector3.UnitY;
            Play(1);
            return bubble.Object.Get<CanvasGroup>()!.Alpha;
        }
        Assert.Equal([1, 0.35f, 1], new[] { Alpha(-3), Alpha(2.5f), Alpha(8) }, (one, other) => MathF.Abs(one - other) < 0.01f);
    }

    /// <summary>Its gift is a panel that is always there.</summary>
    class Gift() : DropBoxCtrller("GamingIcon_GetBonus", UIID.CrossPanel);

    [Fact]
    public void A_drop_box_is_opened_once_and_can_be_dropped_again()
    {
        var template = Templates.Build(() =>
        {
            var gift = new SceneObject("Gift");
            gift.Add(new SphereCollider { Radius = 2, IsTrigger = true });
            // The animation is borrowed from the coin box, and the trigger has a radius of 2, so a
            // player one unit away stands inside it.
            var hop = gift.Add<ObjectAnimation>();
            hop.Clip = Assets.Get<SceneObject>("Pre_CoinBox")!.GetBelow<ObjectAnimation>(includeInactive: true)!.Clip;
            gift.Add<Gift>().m_Anim = hop;
            return gift;
        });
        var opened = 0;
        EventSystem.S.Register(EngineEventID.OnPanelOpened, (_, args) => opened += args.Int(0) == (int)UIID.CrossPanel ? 1 : 0);

        var box = Drop();
        // Going away unopened must take the bubble down but leave the box, so that it can be
        // offered again on coming back.
        StandAt(box.Transform.Position + Vector3.UnitX, 0.6);
        StandAt(Away, 0.6);
        Assert.Empty(Shown<BubbleEntry>());
        StandAt(box.Transform.Position + Vector3.UnitX, 0.6);
        var bubble = Assert.Single(Shown<BubbleEntry>()).m_Click.Clicked;
        bubble.Tell();
        // The second click comes before any frame has run, and the panel must still open only
        // once.
        bubble.Tell();
        Play(0.6);
        Assert.Equal((1, false, 0), (opened, box.Object.IsActive, Shown<BubbleEntry>().Length));

        StandAt(Away, 0.1);
        // The pool hands out the same object that was put away when it was opened. Init must make
        // it ready again, or no bubble would show below.
        Assert.Same(box, Drop());
        StandAt(box.Transform.Position + Vector3.UnitX, 0.6);
        Assert.Single(Shown<BubbleEntry>());

        Gift Drop()
        {
            var gift = Clones.Take(template).Get<Gift>()!;
            gift.Transform.Position = new(8, 0, -2);
            gift.Init();
            return gift;
        }
    }
}
