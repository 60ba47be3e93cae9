/*
 * Finds the button when the step starts, listens for its click and ends the step on it; without a
 * finder or button it listens to nothing.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Ends the step when the player presses a button. Argument: the button's finder.</summary>
public sealed class ButtonCommand : AbstractGuideCommand
{
    IUINodeFinder? m_Finder;
    Button? m_TargetButton;

    public override void SetParam(object?[] pv) => m_Finder = pv[0] as IUINodeFinder;

    protected override void OnStart()
    {
        m_TargetButton = m_Finder?.FindNode(false)?.Object.Get<Button>();
        m_TargetButton?.Clicked.Add(OnClickButton);
    }

    protected override void OnFinish(bool forceClean)
    {
        m_TargetButton?.Clicked.Remove(OnClickButton);
        m_TargetButton = null;
    }

    void OnClickButton()
    {
        // Stops listening before the step ends. A further OnFinish then finds no button and does
        // nothing.
        OnFinish(false);
        FinishStep();
    }
}
