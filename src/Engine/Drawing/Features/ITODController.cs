using System;
using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>Brings one part of the scene in line with the time of day.</summary>
public interface ITODController
{
    TODSystem TODSystem { set; }
    void Init();
    void Update();
    void Release();
}

/// <summary>Turns and colours the sun.</summary>
public sealed class LightController(LocalLight? light, Transform? rotationRoot) : ITODController
{
    /// <summary>Shadows follow the sun in small steps, a fifth of a degree: whoever draws them may keep them for some seconds.</summary>
    static readonly float step = MathF.Cos(0.2f * MathF.PI / 180);

    public TODSystem TODSystem { private get; set; } = null!;

    public void Init() { }
    public void Release() { }

    public void Update()
    {
        if (!light.Exists() || !rotationRoot.Exists())
            return;
        rotationRoot.Rotation = Transform.FromAngles(new(0, TODSystem.timeline / 24 * 360, 0));
        light.Transform.LocalRotation = Transform.FromAngles(TODSystem.GetVector3Current(PropertyID.MainLightRotation));
        var (before, sun) = (light.Light, -light.Transform.Forward);
        var color = TODSystem.GetColorCurrent(PropertyID.MainLightColor) * TODSystem.GetFloatCurrent(PropertyID.MainLightIntensity);
        light.Light =
            before with { Sun = Vector3.Dot(before.Sun, sun) > step ? before.Sun : sun, SunColor = new(color.X, color.Y, color.Z) };
    }
}

/// <summary>Sets the light that comes from all around.</summary>
public sealed class EnvironmentController(LocalLight? light) : ITODController
{
    public TODSystem TODSystem { private get; set; } = null!;

    public void Init() { }
    public void Release() { }

    public void Update()
    {
        if (!light.Exists())
            return;
        var probe = TODSystem.GetSHCurrent();
        var intensity = TODSystem.GetFloatCurrent(PropertyID.AmbientIntensity);
        light.Light = light.Light with
        {
            SkyColor = (Color(PropertyID.SkyColor) + (probe?.LightOn(Vector3.UnitY) ?? default)) * intensity,
            BounceColor = (Color(PropertyID.GroundColor) + (probe?.LightOn(-Vector3.UnitY) ?? default)) * intensity,
            HazeColor = Color(PropertyID.EquatorColor),
            Reflection = TODSystem.GetFloatCurrent(PropertyID.ReflectionIntensity),
        };
    }

    Vector3 Color(PropertyID property)
    {
        var color = TODSystem.GetColorCurrent(property);
        return new(color.X, color.Y, color.Z);
    }
}
