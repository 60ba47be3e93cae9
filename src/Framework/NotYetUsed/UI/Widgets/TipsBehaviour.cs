/*
 * Calls OnClickEmptyArea, which subclasses override, when a press and its release both miss the
 * white objects. OnCreated registers the element's own transform and the casters below it; OnFrame
 * then tests the pointer through those casters at the press and again at the release. A subclass
 * that overrides OnCreated must call the base, or both lists start empty.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Notices a tap beside its element. What is named as white counts as part of it.</summary>
public class TipsBehaviour : SceneComponent
{
    /// <summary>The layer over the world and the short messages lie above all dialogs, but cover nothing.</summary>
    static readonly int[] neverOnTop = [5, (int)EngineUI.FloatMessagePanel, (int)EngineUI.LightMessagePanel];

    /// <summary>
    /// Shared by all instances, and cleared before each test so that it holds the hits of one test
    /// only.
    /// </summary>
    static readonly List<Graphic> m_Result = [];

    readonly List<TouchCaster> m_GraphicRayCasterList = [];
    readonly List<Transform> m_WhiteObjectList = [];
    bool m_HasDown;

    protected override void OnCreated()
    {
        AddGraphicRaycaster(Object.GetAllBelow<TouchCaster>());
        AddWhiteObject(Transform);
    }

    /// <param name="findRaycaster">Needed for something on another canvas.</param>
    public void AddWhiteObject(Transform? obj, bool findRaycaster = false)
    {
        if (obj == null || m_WhiteObjectList.Contains(obj))
            return;
        m_WhiteObjectList.Add(obj);
        if (findRaycaster)
            AddGraphicRaycaster(obj.Object.GetAbove<TouchCaster>());
    }

    public void AddGraphicRaycaster(TouchCaster? caster)
    {
        if (caster != null && !m_GraphicRayCasterList.Contains(caster))
            m_GraphicRayCasterList.Add(caster);
    }

    public void AddGraphicRaycaster(IReadOnlyList<TouchCaster> casters)
    {
        for (var i = casters.Count - 1; i >= 0; i--)
            AddGraphicRaycaster(casters[i]);
    }

    protected override void OnFrame()
    {
        // Without casters nothing could be hit, and every tap would look like one beside the
        // element.
        if (m_GraphicRayCasterList.Count == 0)
            return;
        // Judged at the press too, so a drag that starts inside and ends outside does not count.
        if (Input.PointerWentDown())
            m_HasDown = CheckIsTouchInEmptyObject();
        if (!Input.PointerWentUp() || !m_HasDown)
            return;
        m_HasDown = false;
        if (CheckIsTouchInEmptyObject())
            OnClickEmptyArea();
    }

    protected virtual void OnClickEmptyArea() { }

    protected static bool IsOnTop(AbstractPanel panel) => UIMgr.S.FindTopPanel(neverOnTop, white: false) == panel.uiID;

    bool CheckIsTouchInEmptyObject()
    {
        m_WhiteObjectList.RemoveAll(static white => !white.Exists());
        m_GraphicRayCasterList.RemoveAll(static caster => !caster.Exists());
        m_Result.Clear();
        foreach (var caster in m_GraphicRayCasterList)
            caster.Cast(Input.Pointer, m_Result);
        // No hit at all also counts as empty.
        return !m_Result.Exists(IsWhite);
    }

    bool IsWhite(Graphic hit)
    {
        // Climbs through the parents, so a hit on a button inside a white panel counts as white.
        for (Transform? at = hit.Transform; at != null; at = at.Parent)
            if (m_WhiteObjectList.Contains(at))
                return true;
        return false;
    }
}
