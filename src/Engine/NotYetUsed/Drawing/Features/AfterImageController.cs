/*
 * Leaves fading copies of a character behind it. Play starts a routine that, while m_Time lasts,
 * builds one copy per interval from the renderers that are on at that moment; OnLateFrame ages the
 * copies, recolours them and destroys those whose time is up. Both work on the shared list images,
 * and m_Playing keeps the frame work going while copies or trail time remain. Enabling enters the
 * controller in AfterImageEffect, which also supplies the material for the copies; disabling takes
 * it out and hides them.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>Knows who leaves after-images, and what these are made of; nothing until somebody draws them.</summary>
public sealed class AfterImageEffect : MegaEffect<AfterImageEffect>
{
    readonly List<AfterImageController> m_Controllers = [];

    public Material? EffectMaterial { get; set; }
    public IReadOnlyList<AfterImageController> Controllers => m_Controllers;

    public void AddController(AfterImageController controller)
    {
        if (!m_Controllers.Contains(controller))
            m_Controllers.Add(controller);
    }

    public void RemoveController(AfterImageController controller) => m_Controllers.Remove(controller);
}

/// <summary>Leaves a trail of fading copies of a character, each in the pose of its moment.</summary>
public sealed class AfterImageController : SceneComponent
{
    /// <summary>A copy: models of its own that stand still, all in one colour.</summary>
    sealed class AfterImange(SceneObject models, float duration)
    {
        public readonly SceneObject Models = models;
        public readonly float Duration = duration;
        /// <summary>
        /// Counts down from Duration to 0; the share that is left picks the colour.
        /// </summary>
        public float Time = duration;
    }

    [Authored] public List<FigureRenderer> m_Renderers = [];
    [Authored] public List<MeshRenderer> m_MeshFilters = [];
    [Authored] float m_Interval = 0.2f, m_Duration = 1.1f, m_FadeoutTime = 1.1f;
    /// <summary>From a new copy's colour to that of a vanishing one; not premultiplied.</summary>
    [Authored] public Vector4[] m_Gradient = [new(0.20f, 0.62f, 1, 0.85f), new(0.70f, 0.35f, 1, 0)];

    readonly List<AfterImange> images = [];
    Routine? trail;
    /// <summary>
    /// Seconds of the trail still to come. The routine lowers it by whole intervals, not by frames.
    /// </summary>
    float m_Time;
    bool m_Playing;

    /// <summary>Seconds from copy to copy, of the whole trail, and that a copy lives.</summary>
    public float Interval { get => m_Interval; set => m_Interval = value; }
    /// <summary>
    /// Play copies it into m_Time, so a change counts from the next trail, while a new Interval
    /// already counts in the running one.
    /// </summary>
    public float Duration { get => m_Duration; set => m_Duration = value; }
    public float FadeoutTime { get => m_FadeoutTime; set => m_FadeoutTime = value; }

    public int Copies => images.Count;

    protected internal override void OnCreated()
    {
        // Renderers that were set beforehand win; only if both lists are empty is everything below
        // collected. Inactive ones are taken too, since CreateImage checks for each copy who is
        // on.
        if (m_Renderers.Count + m_MeshFilters.Count > 0)
            return;
        m_Renderers.AddRange(Object.GetAllBelow<FigureRenderer>(includeInactive: true));
        m_MeshFilters.AddRange(Object.GetAllBelow<MeshRenderer>(includeInactive: true));
    }

    protected internal override void OnEnabled()
    {
        AfterImageEffect.S.AddController(this);
        Show(true);
    }

    protected internal override void OnDisabled()
    {
        AfterImageEffect.S.RemoveController(this);
        Show(false);
    }

    protected internal override void OnDestroyed() => Drop();

    /// <summary>Begins a trail; an older one is gone at once.</summary>
    public void Play()
    {
        if (m_Renderers.Count + m_MeshFilters.Count == 0)
            return;
        // The old routine has to end first: it shares m_Time and images with the new one, and
        // would go on adding copies and using up the time.
        trail?.Stop();
        Drop();
        (m_Playing, m_Time) = (true, m_Duration);
        trail = StartRoutine(AddAfterImage());
    }

    IEnumerator AddAfterImage()
    {
        // With 1.1 seconds and an interval of 0.2, copies are made at 1.1, 0.9, 0.7, 0.5, 0.3 and
        // 0.1 left: six, the first at once. The interval must be above 0, or the time never runs
        // out.
        while (m_Time > 0)
        {
            CreateImage();
            yield return Wait.Seconds(m_Interval);
            m_Time -= m_Interval;
        }
    }

    void CreateImage()
    {
        // Without a material this copy is left out, but the trail's time runs on.
        if (AfterImageEffect.S.EffectMaterial is not { } material)
            return;
        var models = new SceneObject("AfterImage");
        // The bones go into an array of the copy's own, so that later poses written to the
        // figure's array do not move it.
        foreach (var figure in m_Renderers)
            if (figure is { IsActiveAndEnabled: true, Figure: not null })
                Copy(figure, new FigureRenderer { Figure = figure.Figure, Bones = figure.Bones?.AsSpan().ToArray() });
        foreach (var thing in m_MeshFilters)
            if (thing is { IsActiveAndEnabled: true, Mesh: not null })
                Copy(thing, new MeshRenderer { Mesh = thing.Mesh });
        images.Add(new(models, m_FadeoutTime));
        Color(images[^1]);

        // The holder is neither moved nor scaled here, so the world scale can be written as the
        // local one.
        void Copy(Renderer from, Renderer to)
        {
            (to.SharedMaterial, to.CastsShadow) = (material, false);
            var place = new SceneObject(from.Object.Name, null, models) { Layer = from.Object.Layer };
            (place.Transform.Position, place.Transform.Rotation, place.Transform.LocalScale) =
                (from.Transform.Position, from.Transform.Rotation, from.Transform.WorldScale);
            place.Add(to);
        }
    }

    protected internal override void OnLateFrame()
    {
        if (!m_Playing)
            return;
        // Runs backwards, because RemoveAt shifts only the copies behind i, which have had their
        // turn.
        for (var i = images.Count - 1; i >= 0; i--)
        {
            images[i].Time -= Clock.FrameDelta;
            if (images[i].Time > 0)
            {
                Color(images[i]);
                continue;
            }
            images[i].Models.Destroy();
            images.RemoveAt(i);
            m_Playing = images.Count > 0 || m_Time > 0;
        }
    }

    void Color(AfterImange image)
    {
        // Place runs from 0 to the last index of the gradient. With two colours and half the time
        // left it is 0.5, midway between them; with three and a quarter left it is 1.5, midway
        // between the second and the third. The gradient needs at least one colour.
        var place = (1 - image.Time / image.Duration) * (m_Gradient.Length - 1);
        var first = Math.Clamp((int)place, 0, m_Gradient.Length - 1);
        var color = Vector4.Lerp(m_Gradient[first], m_Gradient[Math.Min(first + 1, m_Gradient.Length - 1)], place - first);
        for (var i = 0; i < image.Models.Transform.ChildCount; i++)
            image.Models.Transform.GetChild(i).Object.Get<Renderer>()!.Tint = color;
    }

    /// <summary>Those of one who is switched off cannot be seen either.</summary>
    void Show(bool isShown)
    {
        foreach (var image in images)
            if (image.Models.Exists())
                image.Models.SetActive(isShown);
    }

    void Drop()
    {
        // A copy's models may already be gone by other means, so each is asked before it is
        // destroyed.
        foreach (var image in images)
            if (image.Models.Exists())
                image.Models.Destroy();
        images.Clear();
    }
}
