using System;

namespace Quillmar.Engine;

/// <summary>What a camera does with its target before it draws.</summary>
public enum ClearMode
{
    /// <summary>Fills it with the colour of the haze.</summary>
    Sky,
    /// <summary>Fills it with the camera's background.</summary>
    Color,
    /// <summary>Draws over what is there, before all of it.</summary>
    Depth,
}

/// <summary>
/// Looks along its own forward axis. Screen places are pixels from the lower left corner of its target, viewport places
/// go from (0, 0) to (1, 1); z is the distance along the view. All answers count from where it is drawn, gliding included.
/// </summary>
public class Camera : SceneComponent
{
    public const uint AllLayers = uint.MaxValue;

    /// <summary>From here the world is seen at its ordinary size.</summary>
    const float OrdinaryDistance = 32.5f;

    /// <summary>From top to bottom, in degrees.</summary>
    [Authored] public float FieldOfView = 35;
    [Authored] public bool IsOrthographic;
    /// <summary>Half the height of what an orthographic camera sees, in units.</summary>
    [Authored] public float OrthographicSize = 5;
    [Authored] public float Near = 1;
    [Authored] public float Far = 150;

    /// <summary>One bit for each layer that it sees.</summary>
    [Authored] public uint Layers = AllLayers;
    [Authored] public ClearMode Clear;
    /// <summary>Not premultiplied.</summary>
    [Authored] public Vector4 Background;

    /// <summary>None: the window.</summary>
    [Authored] public RenderTarget? Target;
    [Authored] public RenderSettings Settings = RenderSettings.World;

    /// <summary>It serves those who work on the scene. Some effects stay out.</summary>
    [Authored] public bool IsSceneView;

    /// <summary>How far away the things are that it looks at; shadows are sharp around there. None: where it meets the ground.</summary>
    [Authored] public float? FocusDistance;

    [Authored] float order;

    /// <summary>Lower ones are drawn first.</summary>
    public float Order
    {
        get => order;
        set
        {
            order = value;
            Cameras.Sort();
        }
    }

    public (int Width, int Height) Pixels => Target == null ? App.Device.Screen : (Target.Width, Target.Height);

    /// <summary>Width by height.</summary>
    public float Aspect => Pixels.Width / (float)Math.Max(1, Pixels.Height);

    public Vector3 Eye => Transform.Drawn.Translation;

    /// <summary>From the world to the camera's own axes, whatever the scale of what carries it.</summary>
    public Matrix4x4 View
    {
        get
        {
            var place = Transform.Drawn;
            var right = Axis(place.M11, place.M12, place.M13);
            var up = Axis(place.M21, place.M22, place.M23);
            var forward = Axis(place.M31, place.M32, place.M33);
            var eye = place.Translation;
            return new(right.X, up.X, forward.X, 0, right.Y, up.Y, forward.Y, 0, right.Z, up.Z, forward.Z, 0,
                -Vector3.Dot(right, eye), -Vector3.Dot(up, eye), -Vector3.Dot(forward, eye), 1);

            static Vector3 Axis(float x, float y, float z) => Vector3.Normalize(new(x, y, z));
        }
    }

    /// <summary>Depths go from 0 at the near plane to 1 at the far one.</summary>
    public Matrix4x4 Projection => IsOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, Near, Far);

    /// <summary>The place that it looks at.</summary>
    public (Vector3 Place, float Distance) Focus
    {
        get
        {
            var place = Transform.Drawn;
            var (eye, forward) = (place.Translation, Vector3.Normalize(new(place.M31, place.M32, place.M33)));
            var toGround = forward.Y < -0.01f ? eye.Y / -forward.Y : -1;
            var distance = FocusDistance ?? (toGround > Near && toGround < Far ? toGround : OrdinaryDistance);
            return (eye + forward * distance, distance);
        }
    }

    /// <summary>1 at the ordinary distance. From afar, shadows and clear air must reach farther.</summary>
    public float Reach => MathF.Max(1, Focus.Distance / OrdinaryDistance);

    public bool Sees(int layer) => (Layers >> layer & 1) != 0;

    protected internal override void OnEnabled() => Cameras.Add(this);
    protected internal override void OnDisabled() => Cameras.Remove(this);

    public Vector3 ToViewport(Vector3 place)
    {
        var seen = Vector3.Transform(place, View);
        var projection = Projection;
        var depth = IsOrthographic || seen.Z == 0 ? 1 : seen.Z;
        return new(seen.X * projection.M11 / depth / 2 + 0.5f, seen.Y * projection.M22 / depth / 2 + 0.5f, seen.Z);
    }

    public Vector3 ToScreen(Vector3 place) => ToViewport(place) * PixelScale;

    /// <param name="point">Its z says how far from the camera the answer lies.</param>
    public Vector3 FromViewport(Vector3 point)
    {
        var projection = Projection;
        var depth = IsOrthographic ? 1 : point.Z;
        Matrix4x4.Invert(View, out var back);
        return Vector3.Transform(new Vector3((point.X * 2 - 1) * depth / projection.M11,
            (point.Y * 2 - 1) * depth / projection.M22, point.Z), back);
    }

    public Vector3 FromScreen(Vector3 point) => FromViewport(point / PixelScale);

    /// <summary>From the near plane through a point of the screen.</summary>
    public (Vector3 Origin, Vector3 Direction) RayThrough(Vector2 point)
    {
        var origin = FromScreen(new(point, Near));
        return (origin, Vector3.Normalize(FromScreen(new(point, Near + 1)) - origin));
    }

    /// <summary>Draws now, instead of waiting for the end of the frame. Nothing happens without a window.</summary>
    public void Draw() => Cameras.Device?.Draw(this);

    Vector3 PixelScale => new(Pixels.Width, Pixels.Height, 1);
}
