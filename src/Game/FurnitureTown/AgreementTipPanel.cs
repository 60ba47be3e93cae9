/*
 * Wires the hide button to the inherited Leave once the base panel is initialised, and reports no
 * opening.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Explains agreements.</summary>
public class AgreementTipPanel : FeaturePanel
{
    [Authored] public Button m_BtnHide = null!;

    protected override void ReportOpening() { }

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnHide.Clicked.Add(Leave);
    }
}
