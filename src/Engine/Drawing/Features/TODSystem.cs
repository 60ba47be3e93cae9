using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>The time of day: runs a clock of hours and lights its place by the weather's presets.</summary>
public sealed class TODSystem : SceneComponent
{
    const float MIN_TIME = 0.001f, MAX_TIME = 24;

    /// <summary>Shows one chosen preset as it is.</summary>
    [Authored] public bool designMode;
    [Authored] public LocalLight? m_MainLight;
    /// <summary>Above the light; turns once a day.</summary>
    [Authored] public Transform? m_LightRotationRoot;
    [Authored] public bool timeFly;
    /// <summary>The hour of the day.</summary>
    [Authored] public float timeline = 12;
    /// <summary>Hours of the day in a second.</summary>
    [Authored] public float timeSpeed = 1;
    [Authored] public WeatherPattern? weatherPattern;
    /// <summary>The light follows only in every so many frames.</summary>
    [Authored] public bool FrameUpdate = true;
    [Authored] public int FrameUpdateCount = 5;
    [Authored] public int forceWeatherPresetIndex;

    readonly List<ITODController> m_Controllers = [];

    public T AddController<T>(T controller) where T : ITODController
    {
        controller.TODSystem = this;
        m_Controllers.Add(controller);
        return controller;
    }

    protected internal override void OnEnabled()
    {
        m_Controllers.Clear();
        AddController(new LightController(m_MainLight, m_LightRotationRoot));
        AddController(new EnvironmentController(m_MainLight));
        foreach (var controller in m_Controllers)
            controller.Init();
        // The first picture already has the light of its hour.
        UpdateAll();
    }

    protected internal override void OnDisabled()
    {
        foreach (var controller in m_Controllers)
            controller.Release();
    }

    protected internal override void OnFrame()
    {
        if (timeFly)
        {
            timeline += Clock.FrameDelta * timeSpeed;
            if (timeline is >= MAX_TIME or < MIN_TIME)
                timeline = MIN_TIME;
        }
        if (!FrameUpdate || Clock.FrameCount % Math.Max(1, FrameUpdateCount) == 0)
            UpdateAll();
    }

    public void UpdateAll()
    {
        if (!IsActiveAndEnabled)
            return;
        weatherPattern?.UpdateAll(timeline);
        foreach (var controller in m_Controllers)
            controller.Update();
    }

    public void OnTimeChanged()
    {
        weatherPattern?.SortByHour();
        UpdateAll();
    }

    public float GetFloatCurrent(PropertyID property) => Forced?.GetFloat(property) ?? weatherPattern?.GetFloat(property) ?? 0;
    public Vector4 GetColorCurrent(PropertyID property) => Forced?.GetColor(property) ?? weatherPattern?.GetColor(property) ?? Vector4.One;
    public Vector3 GetVector3Current(PropertyID property) =>
        Forced?.GetVector3(property) ?? weatherPattern?.GetVector3(property) ?? default;
    public AmbientProbe? GetSHCurrent() => Forced?.AmbientProbe ?? weatherPattern?.GetSH();

    TimePerset? Forced => designMode ? GetForceWeatherPreset() : null;

    /// <summary>None without any preset.</summary>
    public TimePerset? GetForceWeatherPreset()
    {
        if (weatherPattern is not { assetList.Count: > 0 } pattern)
            return null;
        forceWeatherPresetIndex = Math.Clamp(forceWeatherPresetIndex, 0, pattern.assetList.Count - 1);
        return pattern.assetList[forceWeatherPresetIndex];
    }
}
