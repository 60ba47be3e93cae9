using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>The edge of a map, in pixels.</summary>
public enum RTSize { x128 = 128, x256 = 256, x512 = 512, x1024 = 1024, x2048 = 2048 }

/// <summary>Shaders by the names under which the window knows them.</summary>
public sealed class PipelineData
{
    public sealed class ShaderResources
    {
        public string? afterImagePS = "AfterImage", icePS = "Ice", screenOutlinePS = "ScreenOutline", outlineDistortPS = "OutlineDistort";
    }

    public ShaderResources shaders = new();
}

/// <summary>Lights that lie in a map of their own, and three effects on single models. Each has its switch.</summary>
public sealed class PipelineRendererFeature : RenderFeature
{
    public sealed class Settings
    {
        public bool EnableVirtualLight;
        /// <summary>
        /// The width of the ground around the camera that gets these lights; at least twice the way to the farthest of them.
        /// </summary>
        public float VirtualLightRenderRange = 1;
        public RTSize VirtualLightRTSize = RTSize.x128;
    }

    public sealed class MegaEffectSettings
    {
        public bool EnableAfterImage;
        public Material? AfterImageMaterial;
        public bool EnableIce;
        public Material? IceMaterial;
        public uint IceRenderingLayerMask = 32, IceLayerMask = uint.MaxValue;
        public bool EnableOutlineDistort;
        public uint OutlineDistortRenderingLayerMask = 32;
        public Texture? OutlineDistortTexture;
        public float DistortScale = 1, DistortSpeed = 1;
        public Vector4 DistortColor = Vector4.One;
        public Vector2 DistortUV = Vector2.One;
        public float ScreenOutlineWidth = 1;
    }

    public PipelineData pipelineData = new();
    public Settings settings = new();
    public MegaEffectSettings megaEffectSettings = new();
}

public abstract class AbstractMegaEffect;

/// <summary>What an effect shares with the things in the scene that take part in it.</summary>
public abstract class MegaEffect<T> : AbstractMegaEffect where T : AbstractMegaEffect, new()
{
    static T? instance;

    static MegaEffect() => Statics.OnReset(() => instance = null);

    public static T S => instance ??= new();
}

/// <summary>Draws again, in ice, what has one of these rendering layers.</summary>
public sealed class IceEffect : MegaEffect<IceEffect>
{
    public uint renderingLayerMask;
}

/// <summary>Draws a restless outline around what has one of these rendering layers.</summary>
public sealed class OutlineDistortEffect : MegaEffect<OutlineDistortEffect>
{
    public uint renderingLayerMask;
}
