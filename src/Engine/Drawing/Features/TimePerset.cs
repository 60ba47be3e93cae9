using Quillmar.Engine;

namespace Game.Core.Rendering;

public enum PropertyID
{
    Hour, MainLightIntensity, MainLightColor, MainLightRotation, AmbientIntensity, ReflectionIntensity, SkyColor, EquatorColor, GroundColor,
}

/// <summary>The light of one hour of the day. Colours are linear.</summary>
public sealed class TimePerset : IShared
{
    public float Hour = 12;
    public string tips = "";
    public float MainLightIntensity = 1;
    public Vector4 MainLightColor = Vector4.One;
    /// <summary>In degrees, within what turns around with the day.</summary>
    public Vector3 MainLightRotation = new(30, 90, 0);
    public float AmbientIntensity = 1, ReflectionIntensity = 1;
    /// <summary>From above, from the horizon (which is the haze, too) and from below.</summary>
    public Vector4 SkyColor, EquatorColor, GroundColor;
    public AmbientProbe AmbientProbe = new();

    public float GetFloat(PropertyID property) => property switch
    {
        PropertyID.Hour => Hour,
        PropertyID.MainLightIntensity => MainLightIntensity,
        PropertyID.AmbientIntensity => AmbientIntensity,
        PropertyID.ReflectionIntensity => ReflectionIntensity,
        _ => 0,
    };

    public Vector4 GetColor(PropertyID property) => property switch
    {
        PropertyID.MainLightColor => MainLightColor,
        PropertyID.SkyColor => SkyColor,
        PropertyID.EquatorColor => EquatorColor,
        PropertyID.GroundColor => GroundColor,
        _ => new(0, 0, 0, 1),
    };

    public Vector3 GetVector3(PropertyID property) => property == PropertyID.MainLightRotation ? MainLightRotation : default;
}
