namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    int m_LoadPhase;

    /// <summary>Loads the first world. Once, when the tables and the first panels are there.</summary>
    public void Init() => (m_LoadPhase, m_TrsWorldRoot, m_Player) = (-1, null, null);
}
