namespace Quillmar.Game;

/// <summary>Somebody who walks through the furniture town and may buy something.</summary>
public class CustomerCtrller : RoleBaseCtrller
{
    public int m_RoleCustomerId;
    public Vector3 m_StartPos, m_EndPos;
    /// <summary>Only passes by.</summary>
    public bool wanderingMan;

    public void Recycle(bool needRemove) { }
}
