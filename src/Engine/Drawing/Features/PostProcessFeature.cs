using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Game.Core.PostProcessing;

[Flags]
public enum PostProcessInjectionPoint
{
    BeforeRenderingDeferredLights = 1,
    AfterRenderingSkybox = 2,
    BeforeRenderingPostProcessing = 4,
    AfterRenderingPostProcessing = 8,
    BeforeRenderingGBuffer = 16,
}

/// <summary>What the effects draw with. Shaders have the names under which the window knows them.</summary>
public sealed class PostProcessFeatureData
{
    public sealed class ShaderResources
    {
        public string? screenSpaceOcclusionPS = "ScreenSpaceOcclusion", ScreenSpaceCavityPS = "ScreenSpaceCavity";
        public string? ScreenSpaceOutlinePS = "ScreenSpaceOutline", fastBloomPS = "FastBloom", BlackWhiteFlashPS = "BlackWhiteFlash";
        public string? CRTScreenPS = "CRTScreen", MoebiusPS = "Moebius", EightColorPS = "EightColor";
    }

    public sealed class TextureResources
    {
        /// <summary>Made when somebody first asks for it.</summary>
        public Texture? blueNoiseTex { get => field ??= BlueNoise.Make(); set; }
    }

    public sealed class MaterialResources
    {
        public Material? UberPost = new("UberPost"), DualBlur = new("DualBlur"), GaussFilter = new("GaussFilter");
    }

    public ShaderResources shaders = new();
    public TextureResources textures = new();
    public MaterialResources materials = new();
}

/// <summary>Post effects by the full names of their classes, in the order in which they run at each point.</summary>
public sealed class PostProcessFeature : RenderFeature
{
    public sealed class PostProcessSettings
    {
        public PostProcessFeatureData? m_PostProcessFeatureData;
        public List<string> m_RenderersBeforeRenderingGBuffer = [], m_RenderersBeforeRenderingDeferredLights = [],
            m_RenderersAfterRenderingSkybox = [],
            m_RenderersBeforeRenderingPostProcessing = [], m_RenderersAfterRenderingPostProcessing = [];
    }

    public PostProcessSettings m_Settings = new();
}
