using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The player has signed in. There is nothing more to ask.</summary>
public class UserPanel : FeaturePanel
{
    [Authored] public Button m_BtnOK = null!;

    protected override void ReportOpening() { }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnOK.Clicked.Add(Leave);
    }
}
