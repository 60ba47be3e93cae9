namespace Quillmar.Game;

/// <summary>The scientist of the research house.</summary>
public class EmpResearcherCtrller : RoleWorkerCtrller
{
    /// <param name="src">Where he stays.</param>
    /// <param name="des">Where he shows himself.</param>
    public void SetPos(Vector3 src, Vector3 des) { }
}
