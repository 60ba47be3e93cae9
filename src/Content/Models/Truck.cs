/*
 * Builds the delivery truck as a Structure of one still body and four named wheels, and wraps a
 * red one as the scene template. Because the wheels bear names, ToObject keeps each as a child of
 * its own, while the body goes into the joined mesh. Template hangs that model below a parent that
 * carries collider, physics body, path finding and rules. Measures of the bed must agree with
 * Piles.Cargo, which places the parcels.
 */
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// The delivery truck looks to +z. Its origin lies under the bed, whose floor is 0.85 high and takes
/// the cargo from z -0.9 to 1.5; the cab stands in front of it.
/// </summary>
public static class Truck
{
    /// <summary>By the names of their fields.</summary>
    static readonly (string Name, Vector3 Place)[] wheels =
        [("m_TrsWheelFL", new(-0.82f, 0.38f, 2.35f)), ("m_TrsWheelFR", new(0.82f, 0.38f, 2.35f)),
            ("m_TrsWheelRL", new(-0.82f, 0.38f, -0.25f)), ("m_TrsWheelRR", new(0.82f, 0.38f, -0.25f))];

    [Asset("Pre_Car_Truck1")]
    static SceneObject Template()
    {
        var truck = new SceneObject("Pre_Car_Truck1");
        // The model is a child, so the parent keeps its own origin and name for the rules.
        Make(Palette.Red).ToObject("Model").Transform.SetParent(truck.Transform, keepPlace: false);
        Effects.AddMotor(truck, new(0.5f, 0.45f, -1.2f), 1);
        // Comes after model and motor are attached, so that they are already below the truck.
        truck.SetLayerBelow(Layers.Vehicle);
        // Reaches from y 0.2 to 2.2 and from z -1.25 to 3.15, about the length of the truck from
        // tailboard to bumper.
        var collider = truck.Add<BoxCollider>();
        (collider.Size, collider.Center) = (new(2, 2, 4.4f), new(0, 1.2f, 0.95f));
        // Kinematic: it is moved by code, and forces do not push it.
        truck.Add<Body>().IsKinematic = true;
        truck.Add<PathRequester>();
        truck.AddBound(new VehicleCtrller());
        return truck;
    }

    /// <summary>
    /// One wheel mesh serves all four places. Only the body takes the colour.
    /// </summary>
    public static Structure Make(uint color)
    {
        var (truck, wheel) = (new Structure(Body(color)), Wheel());
        foreach (var (name, place) in wheels)
            truck.Add(name, wheel, place.X, place.Y, place.Z);
        return truck;
    }

    static Mesh Body(uint color)
    {
        var model = new ModelBuilder();
        model.Paint(Palette.Iron).Box(new(0, 0.55f, 0.95f), new(1.3f, 0.25f, 4.2f), 0.05f);

        // Bed
        model.Paint(Palette.Plank, Palette.PlankLight).Box(new(0, 0.78f, 0.3f), new(1.9f, 0.14f, 2.6f));
        // The inner faces of the rails stand at x 0.885. Parcels of boards, 0.53 wide and set 0.55
        // apart by Piles.Cargo, reach 0.815, so 0.07 is left on each side. The floor's top is 0.78
        // + 0.07 = 0.85, just under the lowest parcels at 0.86.
        model.Both(half => half.Paint(Palette.PlankDark).Box(new(0.93f, 0.98f, 0.3f), new(0.09f, 0.19f, 2.6f), 0.03f)
            .Paint(Palette.Plank).Box(new(0.93f, 1.22f, 0.3f), new(0.09f, 0.19f, 2.6f), 0.03f));
        model.Paint(Palette.PlankDark).Box(new(0, 1.0f, -0.98f), new(1.8f, 0.36f, 0.09f), 0.03f);

        // Cab: a sturdy foot, a slimmer roof
        model.Paint(Tint.Darker(color, 0.12f), color, 0.25f).Box(new(0, 1.02f, 2.35f), new(1.86f, 0.9f, 1.5f), 0.14f);
        // Starts at y 1.325, below the foot's top at 1.47, so no gap opens between the two.
        model.Paint(color, Tint.Lighter(color, 0.18f), 0.25f).Box(new(0, 1.75f, 2.1f), new(1.7f, 0.85f, 1.05f), 0.14f, 0.88f);
        model.Paint(Palette.White).Box(new(0, 2.2f, 2.08f), new(1.5f, 0.1f, 0.95f), 0.05f);
        model.Paint(Tint.Darker(Palette.Glass, 0.35f), Palette.Glass, 0.9f)
            .Both(half => half.Box(new(0.81f, 1.76f, 2.12f), new(0.07f, 0.48f, 0.66f), 0.03f));
        // The windscreen keeps the glass paint set for the side windows. Its slight tilt leans the
        // top back; the identity then frees bumper and lamps from it.
        model.In(Matrix4x4.CreateRotationX(-0.07f) * Matrix4x4.CreateTranslation(0, 1.76f, 2.61f))
            .Box(Vector3.Zero, new(1.34f, 0.52f, 0.06f), 0.03f).In(Matrix4x4.Identity);

        // Face and mudguards
        model.Paint(Palette.Steel, 0.6f).Box(new(0, 0.55f, 3.12f), new(1.95f, 0.24f, 0.2f), 0.08f);
        model.Paint(Palette.Iron).Box(new(0, 0.98f, 3.09f), new(0.8f, 0.36f, 0.08f), 0.03f);
        // The mudguards begin at y 0.77, just above the front tyres, whose top is 0.38 + 0.38 =
        // 0.76. Larger wheels would cut into them.
        return model.Both(half => half.Paint(0xFFF3B0, Palette.Lantern)
            .Tube(new(0.66f, 1.02f, 3.0f), new(0.66f, 1.02f, 3.16f), 0.17f, 0.15f)
            .Paint(Tint.Darker(color, 0.25f)).Box(new(0.84f, 0.84f, 2.35f), new(0.36f, 0.14f, 1.05f), 0.06f)).Build();
    }

    /// <summary>
    /// Drawn around its own centre, so that turning it about x keeps it in place. The radius equals
    /// the height in wheels, 0.38, which sets it on the ground; change both together.
    /// </summary>
    static Mesh Wheel()
    {
        var model = new ModelBuilder().Paint(Palette.Black).Tube(new(-0.14f, 0, 0), new(0.14f, 0, 0), 0.38f, sides: 12, bevel: 0.06f);
        // A bar across the hub, so that one sees it turn.
        return model.Paint(Palette.White).Tube(new(-0.16f, 0, 0), new(0.16f, 0, 0), 0.19f, sides: 8, bevel: 0)
            .Paint(Palette.Iron).Box(Vector3.Zero, new(0.35f, 0.08f, 0.24f), 0).Build(0.5f);
    }
}
