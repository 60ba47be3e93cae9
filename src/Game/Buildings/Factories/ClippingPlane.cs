using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Cuts what passes a machine's mouth: nothing is seen beyond the plane, on the side where its up axis points.</summary>
public sealed class ClippingPlane : SceneComponent
{
    [Authored] public Material? m_Mat;

    public void SetMaterial(Material? material)
    {
        m_Mat = material;
        Cut();
    }

    protected override void OnFrame() => Cut();

    void Cut()
    {
        if (m_Mat == null)
            return;
        var (place, up) = (Transform.Position, Transform.Up);
        var normal = Ways.Unit(up);
        m_Mat.Set("_PlanePos", new Vector4(place, 0)).Set("_PlaneNormal", new Vector4(normal, -Vector3.Dot(normal, place)));
    }
}
