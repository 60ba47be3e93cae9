/*
 * Fills a grid with randomly chosen, slightly varied copies of templates. Generate first removes
 * what it made before, then rolls for each element at each grid place and lets Put create the
 * copy. m_ObjGenerated remembers the copies, so Clean removes only these and no other children of
 * the root.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Scatters things over a rectangle.</summary>
public class RandomForestGen : SceneComponent
{
    /// <param name="density">So many of ten places get one.</param>
    /// <param name="templates">One of them, at random.</param>
    public sealed record Element(string name, int density, SceneObject[] templates);

    /// <summary>None: its own object.</summary>
    [Authored] public Transform? genRoot;
    [Authored] public Vector2Int size = new(1, 1);
    [Authored] public int elementSpacing = 3;
    [Authored] public Element[] elements = [];
    /// <summary>How far beside its place each may stand.</summary>
    [Authored] public float offsetRange = 0.3f;

    readonly List<SceneObject> m_ObjGenerated = [];

    public void Generate()
    {
        // With no elements it returns before Clean, so an earlier result stays.
        if (elements.Length == 0)
            return;
        Clean();
        // A spacing of zero or less would keep the loops from ever ending.
        var step = Math.Max(1, elementSpacing);
        // Each element rolls for itself, so one place can get several things or none. The halves
        // are whole numbers: size 10 with spacing 3 gives -5, -2, 1 and 4.
        for (var x = 0; x < size.x; x += step)
            for (var y = 0; y < size.y; y += step)
                foreach (var element in elements)
                    if (RandomHelper.Range(0, 10) < element.density)
                        Put(element.templates[RandomHelper.Range(0, element.templates.Length)], x - size.x / 2, y - size.y / 2);
    }

    void Put(SceneObject template, float x, float z)
    {
        var thing = Templates.Instantiate(template, genRoot ?? Transform);
        thing.Transform.Position = new(x + Offset(), 0, z + Offset());
        thing.Transform.Angles = new(RandomHelper.Range(0f, 5), RandomHelper.Range(0f, 360), RandomHelper.Range(0f, 5));
        // One number for all axes keeps the proportions.
        thing.Transform.LocalScale = new(RandomHelper.Range(0.8f, 1.2f));
        m_ObjGenerated.Add(thing);

        float Offset() => RandomHelper.Range(-offsetRange, offsetRange);
    }

    public void Clean()
    {
        m_ObjGenerated.ForEach(static thing => thing.DestroyNow());
        m_ObjGenerated.Clear();
    }
}
