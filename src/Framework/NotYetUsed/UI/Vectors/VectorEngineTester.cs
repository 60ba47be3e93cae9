using Quillmar.Engine;

namespace Tolvane;

/// <summary>A point with a name.</summary>
public sealed class VectorDataTester : VectorData
{
    public readonly string name;

    public VectorDataTester(string name, Vector3 place) : base(3) => (this.name, vectorRawData) = (name, [place.X, place.Y, place.Z]);
}

/// <summary>For trying the engine out: writes down which of its sample points lie nearest to a place.</summary>
public sealed class VectorEngineTester : SceneComponent
{
    /// <summary>Set to have it look once.</summary>
    [Authored] public bool m_Debug;
    [Authored] public Vector3 m_TargetValue;

    readonly VectorEngine m_Engine = new(3);

    protected override void OnCreated()
    {
        for (var i = 1; i <= 5; i++)
            m_Engine.AddSourceData(new VectorDataTester($"X{i}", new(i, 0, 0)),
                new VectorDataTester($"Y{i}", new(0, i, 0)), new VectorDataTester($"X{i}Y{i}", new(i, i, 0)));
    }

    protected override void OnFrame()
    {
        if (!m_Debug)
            return;
        m_Debug = false;
        m_Engine.SortData(new VectorDataTester("Target", m_TargetValue));
        for (var i = 0; i < 3; i++)
            Log.i("Result:" + ((VectorDataTester)m_Engine.GetData(i)!).name);
    }
}
