using System.Linq;

namespace Quillmar.Content;

public sealed partial class Structure
{
    /// <summary>
    /// The thing as a scene object. What moves, or bears a name, is a child of its own; all moving parts share a clock.
    /// Points are empty children, signs hang as pictures.
    /// </summary>
    public SceneObject ToObject(string name)
    {
        var root = new SceneObject(name);
        foreach (var group in Parts.Where(IsStill).GroupBy(part => part.CastsShadow))
            foreach (var mesh in ModelBuilder.Join(group.Select(part => (part.Mesh, part.Place))))
                Show(root, "Body", mesh, group.Key);
        var clock = new PartClock();
        foreach (var part in Parts.Where(part => !IsStill(part)))
        {
            var renderer = Show(root, part.Name, part.Mesh, part.CastsShadow);
            (renderer.Motion, renderer.PartClock) = (part.Move, part.Move == null ? null : clock);
            renderer.Transform.Place(part.Place);
        }
        foreach (var sign in Signs)
            Hang(root, sign, Matrix4x4.Identity);
        foreach (var (point, place) in Points)
            if (point == "Smoke")
                Effects.Add(point, Effects.Puff, Effects.Smoke, root, place.Translation);
            else
                new SceneObject(point, null, root).Transform.Place(place);
        return root;

        static bool IsStill(Part part) => part.Move == null && part.Name == "";
    }

    static MeshRenderer Show(SceneObject root, string name, Mesh mesh, bool castsShadow)
    {
        var renderer = new SceneObject(name, null, root).Add<MeshRenderer>();
        (renderer.Mesh, renderer.CastsShadow) = (mesh, castsShadow);
        return renderer;
    }

    /// <summary>The enamel sign of a thing that stands in this place.</summary>
    public static void Hang(SceneObject root, Sign sign, Matrix4x4 thing)
    {
        var picture = new SceneObject("Sign", null, root).Add<PictureRenderer>();
        (picture.Picture, picture.Size) = (GroundSigns.Shield(sign.Icon, sign.Color), new(sign.Size));
        picture.Transform.Place(ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(sign.Place) * thing);
    }
}
