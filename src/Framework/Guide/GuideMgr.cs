using System;
using System.Collections.Generic;
using System.Reflection;

namespace Tolvane;

/// <summary>
/// Leads the player through the guides of the tables. Each is shown once; after a restart it goes on behind the last step
/// that counts as a key step.
/// </summary>
[TMonoSingleton("[Game]/GuideMgr")]
public sealed class GuideMgr : TMonoSingleton<GuideMgr>
{
    readonly List<Guide> m_TrackingGuideList = [];
    /// <summary>Those that come after another one.</summary>
    readonly List<TDGuide> m_UnTrackingGuide = [];
    internal readonly List<int> m_RunningSteps = [];

    /// <summary>Nothing is shown meanwhile: one world goes and the next comes. Steps that run begin anew afterwards.</summary>
    public bool isPaused
    {
        get;
        set
        {
            field = value;
            foreach (var guide in m_TrackingGuideList.ToArray())
                guide.CheckSteps();
        }
    }

    /// <summary>The ids of the steps that show the player something now.</summary>
    public IReadOnlyList<int> runningSteps => m_RunningSteps;

    public override void OnSingletonInit()
    {
        var framework = typeof(GuideMgr).Assembly;
        RegisterAll<AbstractGuideCommand>(framework, RegisterGuideCommand);
        RegisterAll<ITrigger>(framework, RegisterGuideTrigger);
        RegisterAll<IRuntimeParam>(framework, RegisterRuntimeParam);
    }

    /// <summary>Hands over all classes of a kind, so that nobody has to list them.</summary>
    public static void RegisterAll<T>(Assembly assembly, Action<Type> register)
    {
        foreach (var type in assembly.GetTypes())
            if (!type.IsAbstract && type.IsAssignableTo(typeof(T)))
                register(type);
    }

    // A class is known by its short name. Without a public constructor that needs nothing, it is not registered.

    public void RegisterGuideCommand(Type type)
    {
        if (MakerOf(type) is { } make)
            GuideCommandFactory.S.RegisterCreator(type.Name, () => make() as AbstractGuideCommand);
    }

    public void RegisterGuideTrigger(Type type)
    {
        if (MakerOf(type) is { } make)
            GuideTriggerFactory.S.RegisterCreator(type.Name, () => make() as ITrigger);
    }

    public void RegisterRuntimeParam(Type type)
    {
        if (MakerOf(type) is { } make)
            RuntimeParamFactory.S.RegisterCreator(type.Name, () => make() as IRuntimeParam);
    }

    static Func<object>? MakerOf(Type type) =>
        type.GetConstructor(Type.EmptyTypes) is { } constructor ? () => constructor.Invoke(null) : null;

    /// <summary>Watches for the moments at which unfinished guides begin. Called again, it adds those that are new.</summary>
    public void StartGuideTrack()
    {
        foreach (var row in TDGuideTable.dataList)
            if (!IsGuideFinish(row.id) && !m_UnTrackingGuide.Contains(row) && !m_TrackingGuideList.Exists(guide => guide.guideID == row.id))
                if (row.requireGuideId <= 0 || IsGuideFinish(row.requireGuideId))
                    m_TrackingGuideList.Add(new(row.id));
                else
                    m_UnTrackingGuide.Add(row);
        var guides = m_TrackingGuideList.ToArray();
        for (var i = guides.Length - 1; i >= 0; i--)
            Track(guides[i]);
        ReCheckUnTrackGuide();
    }

    /// <summary>What there is no need to wait for counts as finished; nobody is told.</summary>
    void Track(Guide guide)
    {
        if (IsGuideFinish(guide.guideID) || guide.StartTrack())
            return;
        m_TrackingGuideList.Remove(guide);
        SaveFinishGuideID(guide.guideID);
    }

    /// <summary>Begins to watch for those whose predecessor is finished. Any of them may be over at once and free others.</summary>
    void ReCheckUnTrackGuide()
    {
        while (m_UnTrackingGuide.FindLast(row => IsGuideFinish(row.requireGuideId)) is { } row)
        {
            m_UnTrackingGuide.Remove(row);
            var guide = new Guide(row.id);
            m_TrackingGuideList.Add(guide);
            Track(guide);
        }
    }

    public bool IsGuideFinish(int guideID) => DataRecord.S.GetBool(GetGuideKey(guideID));

    /// <summary>The step behind which the guide goes on.</summary>
    public int GetGuideLastStep(int guideID) =>
        DataRecord.S.GetInt(GetLastKeyStepKey(guideID)) is > 0 and var saved ? saved
            : TDGuideStepTable.GetGuideFirstStep(guideID)?.id - 1 ?? -1;

    public static string GetGuideKey(int guideID) => $"guide_{guideID}";
    public static string GetLastKeyStepKey(int guideID) => $"guidekey_{guideID}";

    void SaveFinishGuideID(int guideID)
    {
        DataRecord.S.SetBool(GetGuideKey(guideID), true);
        DataRecord.S.Save();
    }

    /// <summary>Keeps the last key step up to this one.</summary>
    public void FinishStep(GuideStep step)
    {
        if (TDGuideStepTable.GetData(step.stepID) is not { } row)
            return;
        var key = GetLastKeyStepKey(row.guideID);
        var reached = row.keyFrame ? row : TDGuideStepTable.GetDataAsGuideID(row.guideID)
            .FindLast(other => other.keyFrame && other.id <= row.id);
        if (reached == null || reached.id <= DataRecord.S.GetInt(key))
            return;
        DataRecord.S.SetInt(key, reached.id);
        DataRecord.S.Save();
    }

    /// <summary>Its successors begin.</summary>
    public void FinishGuide(Guide guide)
    {
        m_TrackingGuideList.Remove(guide);
        SaveFinishGuideID(guide.guideID);
        ReCheckUnTrackGuide();
    }

    /// <summary>Ends this guide and all with lower ids, for those who test what comes later.</summary>
    public void FinishGuide(int guideId)
    {
        foreach (var guide in m_TrackingGuideList.FindAll(guide => guide.guideID <= guideId))
        {
            m_TrackingGuideList.Remove(guide);
            SaveFinishGuideID(guide.guideID);
            guide.ClearSelf(true);
            EventSystem.S.Send(EngineEventID.OnGuideFinish, guide.guideID);
        }
        foreach (var row in m_UnTrackingGuide.FindAll(row => row.id <= guideId))
        {
            m_UnTrackingGuide.Remove(row);
            SaveFinishGuideID(row.id);
            foreach (var step in TDGuideStepTable.GetDataAsGuideID(row.id))
                EventSystem.S.Send(EngineEventID.OnGuideStepFinish, step.id);
            EventSystem.S.Send(EngineEventID.OnGuideFinish, row.id);
        }
        ReCheckUnTrackGuide();
    }
}
