using Quillmar.Engine;

namespace Tolvane;

/// <summary>Turns its target about z by a plain number, which may go through any number of turns.</summary>
public sealed class TransformHandler(Transform target)
{
    float m_DegreeValue;

    public float degreeValue
    {
        get => m_DegreeValue;
        set
        {
            m_DegreeValue = value;
            target.LocalRotation = Transform.FromAngles(new(0, 0, value));
        }
    }
}
