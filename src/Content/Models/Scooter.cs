/*
 * Builds the scooter from two meshes, the standing body and the part that turns with the
 * handlebar, and sets them up as a scene object with its motor effect and rules. Both meshes are
 * drawn in the same coordinates, with the ground at y 0. Template hangs them into a frame with
 * other axes, and Put makes the change between the two. The steering mesh is shifted so that it
 * turns about SteeringAxis, and the grip points hang below it.
 */
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Looks to +z; the seat is 0.6 high, 0.3 behind the origin. The steering turns about the vertical through (0, 0, 0.52).
/// </summary>
static class Scooter
{
    public static readonly Vector3 LeftGrip = new(-0.3f, 1.03f, 0.36f),
        RightGrip = new(0.3f, 1.03f, 0.36f), SteeringAxis = new(0, 0, 0.52f);

    public static Mesh Body()
    {
        var model = new ModelBuilder();
        Wheel(model, -0.55f);
        // Footboard, a round tail under the seat, the leg shield
        model.Paint(Palette.Iron).Box(new(0, 0.24f, 0.1f), new(0.42f, 0.08f, 0.72f), 0.03f);
        model.Paint(Tint.Darker(Palette.Teal, 0.15f), Palette.Teal, 0.3f)
            .Blob(new(0, 0.4f, -0.5f), new Vector3(0.27f, 0.24f, 0.42f), detail: 3, softness: 1)
            .Box(new(0, 0.5f, -0.26f), new(0.36f, 0.3f, 0.24f), 0.08f);
        // The negative angle leans the top of the leg shield back towards the rider. Going back to
        // the identity afterwards keeps seat and tail light level.
        model.In(Matrix4x4.CreateRotationX(-0.25f) * Matrix4x4.CreateTranslation(0, 0.56f, 0.44f))
            .Box(Vector3.Zero, new(0.5f, 0.66f, 0.1f), 0.05f, 0.8f).In(Matrix4x4.Identity);
        model.Paint(Palette.Beam, 0x9C5A34).Box(new(0, 0.62f, -0.4f), new(0.34f, 0.12f, 0.62f), 0.055f);
        return model.Paint(Palette.Red, 0.8f).Box(new(0, 0.46f, -0.92f), new(0.16f, 0.1f, 0.06f), 0.02f).Build(0.8f);
    }

    /// <summary>
    /// Drawn in place on the scooter, not around its pivot: the wheel's centre at z 0.62 lies 0.1
    /// ahead of the steering axis. Template makes up for that.
    /// </summary>
    public static Mesh Steering()
    {
        var model = new ModelBuilder();
        Wheel(model, 0.62f);
        model.Paint(Palette.Teal, Tint.Lighter(Palette.Teal, 0.2f), 0.3f)
            .Blob(new(0, 0.36f, 0.62f), new Vector3(0.14f, 0.16f, 0.34f), detail: 2, softness: 1)
            .Box(new(0, 0.98f, 0.44f), new(0.28f, 0.24f, 0.2f), 0.07f);
        model.Paint(0xFFF3B0, Palette.Lantern).Blob(new(0, 1.0f, 0.55f), new Vector3(0.1f, 0.1f, 0.05f), detail: 2, softness: 1)
            .Paint(Palette.Steel, 0.6f).Beam(new(-0.28f, 1.03f, 0.4f), new(0.28f, 1.03f, 0.4f), 0.05f, 0.05f, 0);
        // The black grips run from x 0.2 to 0.36 on either side, around LeftGrip and RightGrip.
        // Move them together, or the points for the hands leave the bar.
        return model.Both(half => half.Paint(Palette.Black).Beam(new(0.2f, 1.03f, 0.37f), new(0.36f, 1.03f, 0.35f), 0.08f, 0.08f, 0.02f)
            .Paint(Palette.Steel, 0.8f).Blob(new(0.24f, 1.2f, 0.42f), new Vector3(0.07f, 0.07f, 0.03f), detail: 1, softness: 1))
            .Build(0.8f);
    }

    /// <summary>
    /// Radius and centre height are both 0.22, so the tyre just touches the ground. The hub is 0.03
    /// wider than the tyre and shows on both sides.
    /// </summary>
    static void Wheel(ModelBuilder model, float z) =>
        model.Paint(Palette.Black).Tube(new(-0.07f, 0.22f, z), new(0.07f, 0.22f, z), 0.22f, -1, 12, 0.04f)
            .Paint(Palette.White).Tube(new(-0.085f, 0.22f, z), new(0.085f, 0.22f, z), 0.11f, -1, 8, 0);

    /// <summary>What the rules turn about keeps its own axes: only the models below look ahead.</summary>
    [Asset("Pre_Vehicle01_Vespa")]
    static SceneObject Template()
    {
        var scooter = new SceneObject("Pre_Vehicle01_Vespa");
        var root = new SceneObject("m_TrsRoot", null, scooter);
        root.Transform.LocalAngles = new(-90, -90, 90);
        // The rider stays where he stood, and the load behind him.
        root.Transform.LocalPosition = new(0, 0, 0.27f);
        Put("Body", root, Body(), Vector3.Zero);
        var steering = new SceneObject("m_TrsSteering", null, root);
        // The pivot goes 0.52 ahead and the bar 0.52 back again, so the mesh lands where it was
        // drawn but turns about the axis. Both read SteeringAxis and must keep doing so.
        steering.Transform.LocalPosition = new(0, -SteeringAxis.Z, 0);
        var bar = Put("Bar", steering, Steering(), -SteeringAxis);
        // As children of the bar, the grips take model coordinates unchanged and swing with the
        // steering.
        new SceneObject("m_TrsLH", null, bar).Transform.LocalPosition = LeftGrip;
        new SceneObject("m_TrsRH", null, bar).Transform.LocalPosition = RightGrip;
        Effects.AddMotor(scooter, new(0.15f, 0.25f, -0.7f), 0.67f);
        scooter.AddBound(new RoleBikeCtrller());
        return scooter;

        static SceneObject Put(string name, SceneObject parent, Mesh mesh, Vector3 place)
        {
            var part = new SceneObject(name, null, parent);
            // The quarter turn takes the model's up, +y, to the parent's +z, and its front, +z, to
            // -y. That is why the steering lies at a negative y. The shift comes before the turn,
            // so place is in model coordinates: (0, 0, -0.52) ends up as (0, 0.52, 0).
            part.Transform.Place(Matrix4x4.CreateTranslation(place) * Matrix4x4.CreateRotationX(System.MathF.PI / 2));
            part.Add<MeshRenderer>().Mesh = mesh;
            return part;
        }
    }
}
