/*
 * Registers the staff, the customers and the player as assets under fixed names, and gives
 * background figures a body. Staff passes arrays of dresses to Team, which numbers them and wraps
 * each in a factory; only when that runs does Worker assemble a person. Worker, Player and Passer
 * all go through GiveBody, which hangs the visible figure, with named places for hands and back,
 * under the person. Tools, layers and controllers come after it, since some of them need that
 * body.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Everybody in the game. All share one body and its movements; what they wear tells their trade.</summary>
static class People
{
    /// <summary>
    /// Filled by GiveBody on demand. Dresses compare by value, so equal ones share a Mesh, and
    /// altering it would alter everybody who wears it. Two threads may both build the same figure,
    /// but one result is stored and handed to both.
    /// </summary>
    static readonly ConcurrentDictionary<Dress, Mesh> figures = [];
    static readonly Lazy<Mesh> axes = new(() => Tools.Axe());

    /// <summary>
    /// The place in this array, and in the others given to Team, becomes the number in the asset's
    /// name. A dress inserted in front renames those behind it.
    /// </summary>
    static readonly Dress[] lumberjacks =
    [
        Dress.Lumberjack, Dress.Lumberjack with { Skin = Palette.Skin, Hair = 0xC98A3C, Beard = true },
        Dress.Lumberjack with { Skin = Palette.SkinBrown, Hair = 0x2E2018 },
    ];
    static readonly Dress[] carriers =
    [
        Dress.Carrier, Dress.Carrier with { Skin = Palette.SkinBrown, Hair = 0x2E2018 },
        Dress.Carrier with { Skin = Palette.SkinTan, Hair = 0xB5652F, Beard = true },
    ];
    static readonly Dress[] sellers = [Dress.Seller, Dress.Seller with { Skin = Palette.Skin, Hair = 0x8A5A34, Beard = true }];
    static readonly Dress[] shopkeepers = [Dress.Shopkeeper, Dress.Shopkeeper with { Skin = Palette.SkinBrown, Hair = 0x2E2018 }];
    /// <summary>
    /// With Hat.Wild the HatColor is the colour of the hair. The bearded customer therefore repeats
    /// it as Hair, so that the beard matches.
    /// </summary>
    public static readonly Dress[] Customers =
    [
        Dress.Customer,
        Dress.Customer with { Hat = Hat.Wild, HatColor = 0x5A3A28, Shirt = 0xFFC1A6, Skin = Palette.SkinBrown, Trousers = 0x6E86B8 },
        Dress.Customer with { HatColor = 0xE8B24C, Shirt = 0xC9B4F2, Trousers = 0x7E6A9A },
        Dress.Customer with { Hat = Hat.Wild, HatColor = 0x8A4A2A, Shirt = 0xF6E08A,
            Skin = Palette.SkinTan, Beard = true, Hair = 0x8A4A2A, Trousers = 0x5F8F7A },
        Dress.Customer with { HatColor = 0x3B2A22, Shirt = 0xA9D6F2, Skin = Palette.SkinTan, Trousers = 0x8A6A5C },
        Dress.Customer with { Hat = Hat.Wild, HatColor = 0xD9A066, Shirt = 0xC4E3A8, Trousers = 0x66789A },
    ];
    static readonly Dress[] managers =
    [
        Dress.Manager, Dress.Manager with { Skin = Palette.SkinBrown, Hair = 0x2E2018, Band = Palette.Teal },
        Dress.Manager with { Beard = true, Hair = 0xB9B0A4, Band = Palette.Red },
        Dress.Manager with { Skin = Palette.SkinTan, Hair = 0x3B2A22, Glasses = true, Band = Palette.White },
        Dress.Manager with { Hair = 0xE0A84A, Band = Palette.Pink },
    ];

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> Staff() =>
    [
        .. Team<EmpTimberCtrller>("Pre_Emp_Timber", lumberjacks, Busy(2.6f)),
        .. Team<EmpCarrierCtrller>("Pre_Emp_Carrier", carriers, Busy(2.4f)),
        .. Team<EmpSellerCtrller>("Pre_Emp_Seller", sellers, Busy(2.6f)),
        .. Team<EmpFurnitureSellerCtrller>("Pre_Emp_ShopSeller", shopkeepers, Busy(2.6f)),
        .. Team<CustomerCtrller>("Pre_Customer", Customers, new("Moves_Stroller", 1.5f, 5)),
        .. Team<EmpManagerCtrller>("Pre_Manager", managers, new("Moves_Stroller", 1.5f, 1.5f)),
        new("Pre_ResearchMan_Test", () =>
            Worker<EmpResearcherCtrller>("Pre_ResearchMan_Test", Dress.Researcher, 1, new("Moves_Stroller", 1.5f, 1.5f))),
    ];

    /// <summary>Above the first speed somebody runs.</summary>
    readonly record struct Gait(string Moves, float Walk, float Most);

    /// <summary>
    /// Top speed equals walking speed, so these people never get above the pace at which running
    /// begins.
    /// </summary>
    static Gait Busy(float speed) => new("Moves_Staff", speed, speed);

    static T Walker<T>(Gait gait) where T : RoleBaseCtrller, new() =>
        new() { m_AnimSO = Assets.Get<RoleAnimSO>(gait.Moves)!, m_WalkSpeed = gait.Walk, m_MaxSpeed = gait.Most };

    /// <summary>Members of a trade differ in build, too.</summary>
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> Team<T>(string name, Dress[] dresses, Gait gait)
        where T : RoleBaseCtrller, new() =>
        dresses.Select((dress, i) => new KeyValuePair<string, Func<SceneObject>>($"{name}{i + 1}",
            () => Worker<T>($"{name}{i + 1}", dress, 1 + 0.06f * ((i + 1) % 3 - 1), gait)));

    /// <summary>
    /// Team hands in widths of 1, 1.06 and 0.94, then starts over: the second dress, with i = 1,
    /// gets 1 + 0.06 * (2 % 3 - 1) = 1.06.
    /// </summary>
    static SceneObject Worker<T>(string name, Dress dress, float width, Gait gait) where T : RoleBaseCtrller, new()
    {
        var person = new SceneObject(name);
        var body = GiveBody(person, dress, width);
        // Compares the exact type: a class derived from EmpTimberCtrller would get no axe.
        if (typeof(T) == typeof(EmpTimberCtrller))
            GiveAxe(body);
        // Comes once the body and the axe hang below the person, so that they are there to be
        // reached.
        person.SetLayerBelow(Layers.Staff);
        person.Add<Body>().IsKinematic = true;
        person.Add<PathRequester>();
        person.AddBound(Walker<T>(gait));
        return person;
    }

    static void GiveAxe(SceneObject body)
    {
        // Finds the hand by the name that GiveBody gave it, so the body must come first and the
        // two names must agree.
        var axe = new SceneObject("m_ObjAxe", null, body.Transform.Find("R Hand")!.Object);
        (axe.Transform.LocalPosition, axe.Transform.LocalAngles) = (new(0, -0.04f, 0.01f), new(90, 0, 0));
        axe.Add<MeshRenderer>().Mesh = axes.Value;
        axe.SetActive(false);
    }

    [Asset("Pre_Role001")]
    static SceneObject Player()
    {
        var player = new SceneObject("Pre_Role001");
        var body = GiveBody(player, Dress.Player);
        // Adds a flag and keeps the layers that the renderer already has.
        body.Get<FigureRenderer>()!.RenderingLayers |= Renderer.NeverHidden;
        player.Layer = Layers.Player;
        player.Add<Body>();
        player.Add<PathRequester>();
        body.Add(new ArmChain { Arm = Bone.LeftArm });
        body.Add(new ArmChain { Arm = Bone.RightArm });
        player.AddBound(Walker<PlayerCtrller>(new("Moves_Player", 1.5f, 5)));
        return player;
    }

    /// <summary>How far somebody reaches with a tool.</summary>
    [Asset("Pre_RoleTrigger")]
    static SceneObject Reach()
    {
        var reach = new SceneObject("Pre_RoleTrigger");
        reach.Layer = Layers.Reach;
        var ball = reach.Add<SphereCollider>();
        (ball.Radius, ball.IsTrigger) = (1.2f, true);
        // The chips hang on the trigger object and so go where it goes; the controller below gets
        // them handed over directly.
        var chips = Effects.Add("m_PsChips", Effects.Chip, Effects.Chips, reach, new(0, 0.6f, 0));
        (chips.Transform.LocalAngles, chips.StaysBehind) = (new(0, 180, 0), true);
        reach.Add(new RoleFarmTriggerCtrller { m_PsChips = chips });
        return reach;
    }

    /// <summary>Somebody who only fills the picture.</summary>
    public static SceneObject Passer(string name, Dress dress, Clip clip)
    {
        var person = new SceneObject(name);
        // GiveBody answers the body, not the person, so Pastime lands beside the AnimationMixer
        // that it looks up on its own object.
        GiveBody(person, dress).Add(new Pastime { Clip = clip });
        return person;
    }

    /// <summary>
    /// Gives somebody a body, which an <see cref="AnimationMixer"/> moves. On the body lie "R Hand" and "L Hand", where
    /// tools are held, and "Back", where the first piece of a load lies.
    /// </summary>
    public static SceneObject GiveBody(SceneObject person, Dress dress, float width = 1) =>
        GiveBody(person, figures.GetOrAdd(dress, Figures.Make), width);

    public static SceneObject GiveBody(SceneObject person, Mesh figure, float width = 1)
    {
        // The collider sits on the person, not on the scaled body, so width leaves it alone.
        // Centred at 0.9 and 1.8 high, it ends exactly at the ground.
        var collider = person.Add<CapsuleCollider>();
        (collider.Radius, collider.Height, collider.Center) = (0.35f, 1.8f, new(0, 0.9f, 0));

        var body = new SceneObject("Body", null, person);
        body.Transform.LocalScale = new(width, 1, width);
        body.Add<FigureRenderer>().Figure = figure;
        body.Add<AnimationMixer>();
        new SceneObject("R Hand", new BoneTransform(Bone.RightHand), body);
        new SceneObject("L Hand", new BoneTransform(Bone.LeftHand), body);
        var hips = new SceneObject("Hips", new BoneTransform(Bone.Hips), body);
        // The load's place is given in the figure's coordinates, but "Back" hangs below the hips,
        // so the hip joint is subtracted. With a joint at height 0.6, a load at 1.0 would lie 0.4
        // above it.
        new SceneObject("Back", null, hips).Transform.Place(
            Piles.Load(0, 0) * Matrix4x4.CreateTranslation(-Skeleton.Joints[(int)Bone.Hips]));
        return body;
    }
}
