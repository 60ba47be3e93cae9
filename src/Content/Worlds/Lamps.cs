using Game.Core.Rendering;

namespace Quillmar.Content;

/// <summary>Warm light on the ground: under street lamps, before doors and shops. By day nobody sees it.</summary>
static class Lamps
{
    static readonly Vector3 candle = new(1.35f, 0.86f, 0.36f);

    /// <param name="reach">How far it shines, in units.</param>
    public static SceneObject Make(Vector3 place, float reach, float strength = 1)
    {
        var lamp = new SceneObject("Lamp light");
        (lamp.Transform.LocalPosition, lamp.Transform.LocalScale) = (place, new(reach));
        var pool = lamp.Add<MeshRenderer>();
        (pool.Mesh, pool.SharedMaterial, pool.CastsShadow) = (VirtualLight.Pool, VirtualLight.Glow, false);
        var light = lamp.Add<VirtualLight>();
        light.m_MeshRenderer = pool;
        light.Color = candle;
        light.Intensity = strength;
        light.fallout = new(1.5f, 1.05f);
        return lamp;
    }

    public static void Put(SceneObject parent, Vector3 place, float reach, float strength = 1) =>
        Make(place, reach, strength).Transform.SetParent(parent.Transform, keepPlace: false);
}
