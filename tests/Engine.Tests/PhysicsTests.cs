/*
 * Checks the physics of the engine from outside: reports of triggers, the player's walk against
 * walls, gravity and pushes, tumbling bodies, wheels, and queries by ray, sphere and box. Put,
 * Area and Person build small scenes, Steps or Play lets time pass, and the test then reads
 * positions or what a Witness wrote down. Expected numbers follow from the sizes in these helpers
 * and from a fixed step of 0.02 seconds, so a change to either shifts many of them. Queries need
 * no step in between, while triggers report only when one is run.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class PhysicsTests : GameTest
{
    /// <summary>Writes down what its triggers report.</summary>
    sealed class Witness : SceneComponent
    {
        /// <summary>
        /// Grows with each report until Read empties it, so a Read tells only what happened since
        /// the one before.
        /// </summary>
        public readonly List<string> Lines = [];

        protected internal override void OnTriggerEntered(Collider other) => Lines.Add($"entered {other.Object.Name}");
        protected internal override void OnTriggerStayed(Collider other) => Lines.Add($"stayed {other.Object.Name}");
        protected internal override void OnTriggerLeft(Collider other) => Lines.Add($"left {other.Object.Name}");

        public string Read()
        {
            var text = string.Join(", ", Lines);
            Lines.Clear();
            return text;
        }
    }

    /// <summary>Walks in each fixed step.</summary>
    sealed class Walker(Func<Vector3> speed) : SceneComponent
    {
        /// <summary>
        /// The speed is asked for anew in each step, so a test can change the direction by
        /// assigning the variable its lambda captured. The object needs a Body, and the move goes
        /// through MoveTo because setting the position would be a teleport.
        /// </summary>
        protected internal override void OnFixedStep() => Object.Get<Body>()!.MoveTo(Transform.Position + speed() * Clock.Step);
    }

    static T Put<T>(string name, int layer, Vector3 place, T collider) where T : Collider
    {
        var thing = new SceneObject(name) { Layer = layer };
        // The place is set before the collider is added, so the collider never exists at the
        // origin first.
        thing.Transform.Position = place;
        thing.Add(collider);
        return collider;
    }

    static BoxCollider Area(Vector3 place, int layer = Layers.Building) =>
        Put("area", layer, place, new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) });

    /// <summary>
    /// The capsule's middle lies at half its height, so the object's position is at the feet. Only
    /// on the player's layer is the body free; on any other it is kinematic and the object is
    /// called staff.
    /// </summary>
    static SceneObject Person(Vector3 place, int layer = Layers.Player, bool gravity = false)
    {
        var person = Put(layer == Layers.Player ? "player" : "staff", layer, place,
            new CapsuleCollider { Radius = 0.4f, Height = 1.6f, Center = new(0, 0.8f, 0) }).Object;
        person.Add(new Body { IsKinematic = layer != Layers.Player, UsesGravity = gravity });
        return person;
    }

    /// <summary>
    /// A frame as long as a fixed step runs exactly one of them, so the count is a number of
    /// physics steps.
    /// </summary>
    static void Steps(int count) => Frames(count, Clock.Step);

    [Fact]
    public void A_trigger_reports_once_a_step_who_is_inside()
    {
        var witness = Area(default).Object.Add<Witness>();
        var player = Person(new(5, 0, 0));
        var own = player.Add<Witness>();
        Steps(2);
        Assert.Equal("", witness.Read());
        // The area reaches to x = 1 and the capsule has a radius of 0.4, so they part at 1.4: 1.39
        // is just inside and 1.41 below just outside.
        player.Transform.Position = new(1.39f, 0, 0);
        Steps(3);
        // The step of entering already brings a stay as well, hence three stays in three steps.
        Assert.Equal("entered player, stayed player, stayed player, stayed player", witness.Read());
        Assert.Equal("entered area, stayed area, stayed area, stayed area", own.Read());
        // Thirty frames of a sixtieth are half a second, which holds 25 fixed steps. Stays are
        // counted by step and not by frame.
        Frames(30, 1.0 / 60);
        Assert.Equal(25, witness.Lines.Count);
        witness.Read();
        player.Transform.Position = new(1.41f, 0, 0);
        Steps(2);
        Assert.Equal("left player", witness.Read());
    }

    /// <summary>
    /// Each row holds a name for the failure message, a change to the area or the player, and what
    /// the witness hears in the next step. Moving apart, shrinking, or a change of layer or kind
    /// gives a farewell; whatever is switched off or destroyed goes in silence. In the row "off and
    /// on again" the tuple is assigned from left to right, so the area is off and then on within
    /// one step, and the player enters anew without having left.
    /// </summary>
    public static TheoryData<string, Action<Collider, SceneObject>, string> Changes => new()
    {
        { "teleport", (_, player) => player.Transform.Position = new(500, 0, 500), "left player" },
        { "area moved away", (area, _) => area.Transform.Position = new(9, 0, 0), "left player" },
        { "area shrunk to nothing", (area, _) => area.Transform.LocalScale = default, "left player" },
        { "another layer", (_, player) => player.Layer = Layers.Staff, "left player" },
        { "player switched off", (_, player) => player.SetActive(false), "" },
        { "player destroyed", (_, player) => player.DestroyNow(), "" },
        { "collider switched off", (_, player) => player.Get<Collider>()!.IsEnabled = false, "" },
        { "area switched off", (area, _) => area.IsEnabled = false, "" },
        { "off and on again", (area, _) => (area.IsEnabled, area.IsEnabled) = (false, true), "entered player, stayed player" },
        { "solid instead of trigger", (area, _) => area.IsTrigger = false, "left player" },
        { "nothing", (_, _) => { }, "stayed player" },
    };

    [Theory, MemberData(nameof(Changes))]
    public void Whoever_is_inside_leaves_with_or_without_a_word(string what, Action<Collider, SceneObject> change, string report)
    {
        var area = Area(default);
        var witness = area.Object.Add<Witness>();
        var player = Person(default);
        // A kinematic body goes only where it is moved, so the area that turns solid around him
        // does not push him out.
        player.Get<Body>()!.IsKinematic = true;
        Steps(1);
        Assert.Equal("entered player, stayed player", witness.Read());
        change(area, player);
        Steps(1);
        Assert.True(report == witness.Read(), what);
    }

    [Fact]
    public void What_appears_inside_is_reported_in_the_order_left_entered_stayed()
    {
        var player = Person(default);
        var reach = new SceneObject("reach", null, player) { Layer = Layers.Reach };
        reach.Add(new SphereCollider { IsTrigger = true, Radius = 1.2f });
        var witness = reach.Add<Witness>();
        var standing = Put("standing", Layers.Tree, new(1, 0, 0), new SphereCollider());
        var fallen = Put("fallen", Layers.Tree, new(0, 0, 1), new SphereCollider());
        var neighbour = Put("neighbour", Layers.Tree, new(-1, 0, 0), new SphereCollider());
        fallen.Object.SetActive(false);
        // The reach has a radius of 1.2 and the three trees stand 1 away, so those that are active
        // are inside.
        Steps(1);
        Assert.Equal("entered standing, entered neighbour, stayed standing, stayed neighbour", witness.Read());
        standing.Object.SetActive(false);
        fallen.Object.SetActive(true);
        neighbour.Transform.Position = new(-9, 0, 0);
        Steps(1);
        // Standing was switched off and vanishes without a word, while neighbour was moved and is
        // reported as left. That report comes before the newcomer's, and the stays come last.
        Assert.Equal("left neighbour, entered fallen, stayed fallen", witness.Read());
        reach.Get<Collider>()!.IsEnabled = false;
        // The step between the two switches is run with the reach off. It brings no farewell, but
        // the tree still inside is forgotten and enters again.
        Steps(1);
        reach.Get<Collider>()!.IsEnabled = true;
        Steps(1);
        Assert.Equal("entered fallen, stayed fallen", witness.Read());
    }

    [Fact]
    public void A_body_hears_what_its_parts_touch_and_parts_of_one_body_do_not_meet()
    {
        // Building the truck as a template and testing its copy shows that the reports reach the
        // Witness of the copy, which sits with the body on the root while the triggers sit on the
        // children.
        var driver = Templates.Instantiate(Templates.Build(() =>
        {
            var truck = new SceneObject("truck");
            truck.Add(new Body { IsKinematic = true });
            // The bumpers span -2.5 to 0.5 and -0.5 to 2.5. They overlap in the middle, and still
            // the first step must report nothing.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                new SceneObject($"bumper {side}", new() { LocalPosition = new(side, 0, 0) }, truck)
                    .Add(new BoxCollider { IsTrigger = true, Size = new(3, 1, 1) });
            return truck.Add<Witness>();
        }));
        Steps(1);
        Assert.Equal("", driver.Read());
        // At x = 2 the crate's middle is inside the right bumper and 1.5 beyond the end of the
        // left one.
        Put("crate", Layers.Default, new(2, 0, 0), new BoxCollider());
        Steps(1);
        Assert.Equal("entered crate, stayed crate", driver.Read());
    }

    /// <summary>
    /// All visitors stand in the same spot, so only layers and kinds decide. Staff and the trigger
    /// called reach appear in no row: none of these areas notices them.
    /// </summary>
    [Theory]
    [InlineData(Layers.Building, "player")]
    [InlineData(Layers.Reach, "tree")]
    [InlineData(Layers.Default, "player crate")]
    public void Each_kind_of_trigger_notices_its_own_visitors(int layer, string expected)
    {
        var witness = Area(default, layer).Object.Add<Witness>();
        Person(default);
        Person(default, Layers.Staff);
        Put("tree", Layers.Tree, default, new SphereCollider());
        Put("reach", Layers.Reach, default, new SphereCollider { IsTrigger = true });
        Put("crate", Layers.Default, default, new SphereCollider());
        Steps(1);
        // The word "entered" and its blank take eight characters, so the rest of the line is the
        // name.
        Assert.Equal(expected, string.Join(" ", witness.Lines.Where(line => line.StartsWith("entered")).Select(line => line[8..])));
    }

    [Fact]
    public void A_player_pushed_into_fence_corners_for_a_minute_stays_inside()
    {
        Put("ground", Layers.Ground, new(0, -1, 0), new BoxCollider { Size = new(100, 2, 100) });
        // A pen of four thin fences, turned against the axes, with a sharp corner made by a fifth.
        var pen = new SceneObject("pen") { Transform = { LocalAngles = new(0, 33, 0) } };
        foreach (var (x, z, width, depth, yaw) in new[] { (0f, 5f, 10.2f, 0.05f, 0f),
            (0, -5, 10.2f, 0.05f, 0), (5, 0, 0.05f, 10.2f, 0), (-5, 0, 0.05f, 10.2f, 0), (-3, 4, 6, 0.05f, 25) })
            new SceneObject("fence", new() { LocalPosition = new(x, 0.6f, z), LocalAngles = new(0, yaw, 0) }, pen) { Layer =
                Layers.Fence }.Add(new BoxCollider { Size = new(width, 1.2f, depth) });
        var player = Person(default, gravity: true);
        var random = new Random(5);
        var way = Vector3.Zero;
        player.Add(new Walker(() => way));
        for (var i = 0; i < 60; i++)
        {
            var angle = random.NextSingle() * MathF.Tau;
            // At 12.3 units a second a step covers 0.246, about five times the thickness of a
            // fence. A check of the end position alone could miss the fence.
            way = new Vector3(MathF.Sin(angle), 0, MathF.Cos(angle)) * 12.3f;
            for (var j = 0; j < 50; j++)
            {
                Steps(1);
                // In the pen's own axes the fences lie at 5 whatever its turn. Their inner faces
                // are at 4.975, which leaves the player's middle 4.575; the limit of 4.6 grants
                // little more.
                var local = pen.Transform.ToLocal(player.Transform.Position);
                Assert.True(MathF.Max(MathF.Abs(local.X), MathF.Abs(local.Z)) < 4.6f && MathF.Abs(local.Y) < 0.01f,
                    $"{local} in second {i}");
            }
        }
    }

    [Fact]
    public void A_player_slides_along_a_wall_and_stops_in_front_of_it()
    {
        Put("wall", Layers.Edge, new(0, 1, 2), new BoxCollider { Size = new(100, 2, 1) });
        var player = Person(default);
        var way = new Vector3(3, 0, 3);
        player.Add(new Walker(() => way));
        Steps(100);
        // Two seconds at 3 along x give 6, as if there were no wall. Along z the wall's face at
        // 1.5 less the radius of 0.4 stops him at 1.1.
        Assert.Equal(6, player.Transform.Position.X, 0.05f);
        Assert.Equal(1.1f, player.Transform.Position.Z, 0.01f);
        way = default;
        // One step without speed ends the walk before the place is noted. From then on it must
        // stay exactly equal, without any creeping.
        Steps(1);
        var rest = player.Transform.Position;
        Steps(50);
        Assert.Equal(rest, player.Transform.Position);
    }

    [Theory]
    [InlineData(Layers.Player, Layers.Building, true)]
    [InlineData(Layers.Player, Layers.Tree, false)]
    [InlineData(Layers.Player, Layers.Default, false)]
    [InlineData(Layers.Staff, Layers.Building, false)]
    public void Only_the_player_is_stopped_and_only_by_walls(int walker, int solid, bool stops)
    {
        Put("solid", solid, new(3, 1, 0), new BoxCollider { Size = new(0.1f, 2, 9) });
        var person = Person(default, walker);
        person.Add(new Walker(() => new(5, 0, 0)));
        Steps(100);
        // The solid's face is at 2.95, so whoever is stopped stands at 2.55. Everybody else covers
        // 5 units a second for two seconds and passes through.
        Assert.Equal(stops ? 2.55f : 10, person.Transform.Position.X, 0.01f);
    }

    /// <summary>
    /// The player starts inside a house that reaches from -2 to 2. In the second case the face at z
    /// = 2 is only 0.1 away, but the next house begins there, so the way out has to be the longer
    /// one along x.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(1.9f, 4)]
    public void Solids_that_appear_around_the_player_let_him_out(float z, float houseAfterHouse)
    {
        var player = Person(new(0.5f, 0, z));
        foreach (var place in (float[])[0, houseAfterHouse])
            Put("house", Layers.Building, new(0, 0, place), new BoxCollider { Size = new(4, 4, 4) });
        player.Add(new Walker(() => new(0.01f, 0, 0)));
        Steps(5);
        // Walking adds only 0.001 in five steps, so it is the solid that moves him to 2.4, its
        // face plus his radius.
        Assert.True(player.Transform.Position.X > 2.39f, $"{player.Transform.Position}");
    }

    [Fact]
    public void Gravity_sets_a_body_on_the_ground_where_it_rests()
    {
        Put("ground", Layers.Ground, new(0, -1, 0), new BoxCollider { Size = new(100, 2, 100) });
        var player = Person(new(0, 2, 0), gravity: true);
        Steps(25);
        // Half a second of free fall gives 2 - 1.226 = 0.774. Adding up 25 single steps differs
        // from the formula by 0.049, which the tolerance has to cover.
        Assert.Equal(2 - 9.81f * 0.5f * 0.5f * 0.5f, player.Transform.Position.Y, 0.06f);
        Steps(50);
        // The version must stand still while the body rests: a body on the ground no longer writes
        // to its transform, not even the same place.
        var version = player.Transform.Version;
        Assert.Equal(0, player.Transform.Position.Y, 0.002f);
        Steps(50);
        Assert.Equal(version, player.Transform.Version);
        // A push has to wake the resting body. After 0.2 seconds it has risen by 1 and fallen by
        // about 0.2.
        player.Get<Body>()!.AddForce(new(0, 5, 0), ForceMode.VelocityChange);
        Steps(10);
        Assert.InRange(player.Transform.Position.Y, 0.75f, 0.9f);
    }

    /// <summary>
    /// The push is 10 on a mass of 2. Force and Acceleration act for one step of 0.02, giving 10 /
    /// 2 * 0.02 = 0.1 and 10 * 0.02 = 0.2. Impulse divides by the mass only and gives 5, and
    /// VelocityChange is taken as it is.
    /// </summary>
    [Theory]
    [InlineData(ForceMode.Force, 0.1f)]
    [InlineData(ForceMode.Acceleration, 0.2f)]
    [InlineData(ForceMode.Impulse, 5)]
    [InlineData(ForceMode.VelocityChange, 10)]
    public void A_push_acts_by_its_mode(ForceMode mode, float speed)
    {
        foreach (var tumbles in (ReadOnlySpan<bool>)[false, true])
        {
            // The second thing starts at x = 9, out of reach of the first, which keeps flying and
            // gets no further than 4.
            var thing = Put("thing", Layers.Default, new(tumbles ? 9 : 0, 5, 0), new BoxCollider()).Object;
            var body = (Body)thing.Add(new Body { Mass = 2, UsesGravity = false, Tumbles = tumbles });
            body.AddForce(new(10, 0, 0), mode);
            // The speed is there right after the call, before any step is run.
            Assert.Equal(speed, body.Velocity.X, 0.001f);
            Steps(10);
            Assert.Equal(speed * 0.2f, thing.Transform.Position.X - (tumbles ? 9 : 0), speed * 0.01f);
        }
    }

    /// <summary>A box of 0.6 x 0.4 x 0.5 whose middle lies beside the object.</summary>
    static Collider Stone(bool isMesh)
    {
        var (size, center) = (new Vector3(0.6f, 0.4f, 0.5f), new Vector3(0.1f, 0.2f, 0));
        if (!isMesh)
            return new BoxCollider { Size = size, Center = center };
        // The three bits of i choose the side on x, y and z. For 5, binary 101, the corner is the
        // middle plus (0.3, -0.2, 0.25), that is (0.4, 0, 0.25). The mesh gets these points and an
        // empty second list, so the points alone must give the shape.
        var corners = Enumerable.Range(0, 8).Select(i => center + size * new Vector3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f));
        return new MeshCollider { Mesh = new([.. corners.Select(corner => new Vertex(corner, 0, 0))], []) };
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_loose_stone_flies_turns_and_comes_to_rest_on_the_ground(bool isMesh)
    {
        Put("ground", Layers.Ground, new(0, -1, 0), new BoxCollider { Size = new(100, 2, 100) });
        var stone = new SceneObject("stone") { Transform = { LocalPosition = new(0, 1, 0) } };
        stone.Add(Stone(isMesh));
        var body = (Body)stone.Add(new Body { Tumbles = true });
        // The impulse acts beside the middle of the stone, so it starts a spin as well as a
        // flight.
        body.AddForceAt(new(2, 3, 0), stone.Transform.Position + new Vector3(0, 0.4f, 0.2f), ForceMode.Impulse);
        Steps(10);
        Assert.True(stone.Transform.Position.Y > 1.2f && body.AngularVelocity.Length() > 0.5f,
            $"{stone.Transform.Position} {body.AngularVelocity}");
        Play(5);
        // The object's own position lies on the surface of the stone and says little, so the
        // middle is followed. On a flat side it rests at half an edge, 0.2, 0.25 or 0.3, and the
        // range admits all three.
        var middle = stone.Transform.ToWorld(new(0.1f, 0.2f, 0));
        Assert.InRange(middle.Y, 0.18f, 0.32f);
        Assert.True(middle.X > 0.5f && body.Velocity.Length() < 0.05f, $"{middle} {body.Velocity}");
        // Taken away again, it stands where it is put.
        body.Destroy();
        // The removal gets a frame before the stone is placed. Without a body, gravity no longer
        // moves it.
        Frames(1);
        stone.Transform.Position = new(0, 3, 0);
        Play(1);
        Assert.Equal(new(0, 3, 0), stone.Transform.Position);
    }

    [Fact]
    public void A_car_on_four_wheels_drives_steers_and_brakes()
    {
        Put("ground", Layers.Ground, new(0, -1, 0), new BoxCollider { Size = new(400, 2, 400) });
        var car = Put("car", Layers.Vehicle, new(0, 0.5f, 0),
            new BoxCollider { Size = new(1.6f, 0.8f, 3.6f), Center = new(0, 0.7f, 0) }).Object;
        car.Add(new Body { Tumbles = true, Mass = 800 });
        var wheels = new[] { (-0.8f, 1.2f), (0.8f, 1.2f), (-0.8f, -1.2f), (0.8f, -1.2f) }
            .Select(at => new SceneObject("wheel", new() { LocalPosition = new(at.Item1, 0.2f, at.Item2) }, car).Add<Wheel>()).ToArray();
        Play(2);
        // Settled on the ground, the wheel's centre is at 0.4, the same radius that turns torque
        // into force below.
        Assert.Equal(0.4f, wheels[0].Pose.Position.Y, 0.03f);
        // Sets all wheels and then lets time pass. Motor and brake act on the four of them, the
        // angle only on the front pair, whose local z is positive.
        void Drive(float torque, float angle, float brake, float seconds)
        {
            foreach (var wheel in wheels)
                (wheel.MotorTorque, wheel.BrakeTorque, wheel.SteerAngle) = (torque, brake, wheel.Transform.LocalPosition.Z > 0 ? angle : 0);
            Play(seconds);
        }
        Drive(150, 0, 0, 3);
        // Torque over radius gives 375 for each wheel, 1500 for four, and on a mass of 800 an
        // acceleration of 1.875. Three seconds of it make 5.6.
        Assert.Equal(150 / 0.4f * 4 / 800 * 3, car.Get<Body>()!.Velocity.Z, 0.5f);
        Assert.Equal(0, car.Transform.Position.X, 0.05f);
        Drive(0, 15, 0, 1);
        Assert.InRange(car.Transform.Angles.Y, 15, 90);
        Drive(0, 0, 3000, 3);
        // The place is noted after three seconds of braking. The brakes stay on for five more, in
        // which the car may not creep.
        var rest = car.Transform.Position;
        Play(5);
        Assert.InRange(Vector3.Distance(rest, car.Transform.Position), 0, 0.01f);
        Assert.Equal(1, car.Transform.Up.Y, 0.01f);
    }

    [Fact]
    public void Rays_hit_the_nearest_solid_of_their_layers()
    {
        var ground = Put("ground", Layers.Ground, new(0, -1, 0), new BoxCollider { Size = new(200, 2, 200) });
        var house = Put("house", Layers.Building, new(3, 1, 0), new BoxCollider { Size = new(2, 4, 2) });
        var ball = Put("ball", Layers.Building, new(3, 6, 0), new SphereCollider { Radius = 1 });
        // This trigger lies in the path of the ray, above the ball and on a layer that is asked
        // for, and must not be hit.
        Area(new(3, 10, 0));
        var down = -Vector3.UnitY;
        Assert.True(Physics.RayCast(new(3, 20, 0), down, 100, Layers.Mask("Building", "Ground"), out var hit));
        Assert.Same(ball, hit.Collider);
        // The ball's top is at 7, and 20 - 7 = 13. A reach of 12.9 further down therefore finds
        // nothing.
        Assert.Equal(13, hit.Distance, 0.001f);
        Assert.Equal(1, hit.Normal.Y, 0.001f);
        Assert.True(Physics.RayCast(new(3, 20, 0), down, 100, Layers.Mask("Ground"), out hit));
        Assert.Equal(new(3, 0, 0), hit.Point);
        Assert.False(Physics.RayCast(new(3, 20, 0), down, 12.9f, Physics.Everything, out _));
        var hits = new List<RayHit>();
        // The direction need not have a length of 1. The hits come sorted by distance: 13, 17 and
        // 20.
        Physics.RayCastAll(new(3, 20, 0), down * 7, 100, Physics.Everything, hits);
        Assert.Equal([ball, house, ground], hits.Select(hit => hit.Collider));
        // Out of the middle of the house, only what lies beyond it.
        Assert.True(Physics.RayCast(new(3, 1, 0), down, 100, Physics.Everything, out hit));
        Assert.Same(ground, hit.Collider);
        // No step follows these changes, so the queries must see them at once: the old place is
        // empty, and the face of the moved house is met at 29.
        house.Transform.Position = new(30, 1, 0);
        ball.Object.SetActive(false);
        Assert.False(Physics.RayCast(new(3, 20, 0), down, 100, Layers.Mask("Building"), out _));
        Assert.True(Physics.RayCast(new(0, 1, 0), Vector3.UnitX, 100, Layers.Mask("Building"), out hit));
        Assert.Equal(29, hit.Distance, 0.001f);
    }

    [Fact]
    public void Colliders_follow_place_turn_and_scale()
    {
        var box = Put("box", Layers.Default, default, new BoxCollider { Size = new(2, 1, 1), Center = new(1, 0, 0) });
        var found = new List<Collider>();
        // A sphere of 0.01 serves as a test of a single point. The query replaces what the list
        // held before, so nothing lingers from an earlier call.
        bool Has(Vector3 place)
        {
            Physics.FindInSphere(place, 0.01f, Physics.Everything, found);
            return found.Contains(box);
        }
        Assert.True(Has(new(1.9f, 0, 0)) && !Has(new(-0.1f, 0, 0)));
        box.Transform.LocalAngles = new(0, 90, 0);
        // A turn of 90 degrees about y carries the local x axis to negative z, and with it the
        // box, which now reaches from 0 to -2.
        Assert.True(Has(new(0, 0, -1.9f)) && !Has(new(1.9f, 0, 0)));
        box.Transform.LocalScale = new(2, 1, 1);
        // The scale acts along the box's own axes, before the turn: it is now 4 long on z, but
        // still only 0.5 wide to either side on x.
        Assert.True(Has(new(0, 0, -3.9f)) && !Has(new(0.6f, 0, -1)));
        var shelf = new SceneObject("shelf");
        box.Transform.SetParent(shelf.Transform);
        shelf.Transform.Position = new(0, 7, 0);
        Assert.True(Has(new(0, 7, -3.9f)));
        // Turned, the long side of the searched box lies along z and reaches the collider's end at
        // -4. Unturned, it lies along x at z = -5 and misses it.
        Physics.FindInBox(new(0, 7, -5), new(4, 0.1f, 0.1f), Transform.FromAngles(new(0, 90, 0)), Physics.Everything, found);
        Assert.Equal([box], found);
        Physics.FindInBox(new(0, 7, -5), new(4, 0.1f, 0.1f), Quaternion.Identity, Physics.Everything, found);
        Assert.Empty(found);
    }
}
