/*
 * Shows one box and passes the answer to the matching listener. MsgBox writes the properties once
 * the panel is open, and the style decides which labels and buttons are active. Clicks and the
 * back key all end in Answer, which closes the panel by way of DialogPanel, animated if it has a
 * visible Entrance, and then calls the listener.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Says something, or asks a question. To be opened through <see cref="MsgBox"/>.</summary>
public class MsgBoxPanel : DialogPanel
{
    [Authored] public Label m_Title = null!, m_Context = null!;
    [Authored] public Button m_OkButton = null!, m_CancelButton = null!, m_CenterButton = null!;
    [Authored] public Label m_OkButtonText = null!, m_CancelButtonText = null!, m_CenterButtonText = null!;

    /// <summary>Keeps the touches from the world, too. The shared one would lie among the panels that a modal box switches off.</summary>
    [Authored] public SceneObject? m_Veil;

    MsgBoxUIStyle m_UIStyle;

    public Action? okListener { private get; set; }
    public Action? cancelListener { private get; set; }
    public string title { set => m_Title.Text = value; }
    public string context { set => m_Context.Text = value; }
    public string cancelButtonTitle { set => m_CancelButtonText.Text = string.IsNullOrEmpty(value) ? "Cancel" : value; }
    /// <summary>
    /// Both labels get the text because the style, which is set separately, decides whether the OK
    /// button or the centre one is seen.
    /// </summary>
    public string okButtonTitle { set => m_OkButtonText.Text = m_CenterButtonText.Text = string.IsNullOrEmpty(value) ? "OK" : value; }

    public bool isModal
    {
        set
        {
            hideMask = value ? PanelHideMask.UnInteractive : PanelHideMask.None;
            m_Veil?.SetActive(value);
        }
    }

    public MsgBoxUIStyle uiStyle
    {
        set
        {
            if (m_UIStyle == value)
                return;
            m_UIStyle = value;
            m_Title.Object.SetActive(CheckEnable(MsgBoxUIStyle.ShowTitle));
            m_Context.Object.SetActive(CheckEnable(MsgBoxUIStyle.ShowContext));
            // Two buttons win over one: a style that holds both flags shows the pair and hides the
            // centre button.
            var isQuestion = CheckEnable(MsgBoxUIStyle.ShowTwoButton);
            m_OkButton.Object.SetActive(isQuestion);
            m_CancelButton.Object.SetActive(isQuestion);
            m_CenterButton.Object.SetActive(!isQuestion && CheckEnable(MsgBoxUIStyle.ShowOneButton));
        }
    }

    public bool CheckEnable(MsgBoxUIStyle mask) => CheckBit(m_UIStyle, mask);
    /// <summary>
    /// Every bit of the mask has to be set: target 5 passes mask 1, but not mask 3, as 5 &amp; 3 is
    /// 1.
    /// </summary>
    public static bool CheckBit(MsgBoxUIStyle target, MsgBoxUIStyle mask) => (target & mask) == mask;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        // The lambdas read the listener at the click, so registering once here serves every later
        // box.
        m_OkButton.Clicked.Add(() => Answer(okListener));
        m_CenterButton.Clicked.Add(() => Answer(okListener));
        m_CancelButton.Clicked.Add(() => Answer(cancelListener));
    }

    /// <summary>The harmless answer, or the only one.</summary>
    protected internal override int OnBackKeyDown()
    {
        Answer(CheckEnable(MsgBoxUIStyle.ShowTwoButton) ? cancelListener : okListener);
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    /// <summary>Closed first: the listener may open the next box.</summary>
    void Answer(Action? listener)
    {
        // Closing can reach OnClose, which empties both properties; the parameter still holds the
        // delegate for the call below.
        CloseSelfPanel();
        listener?.Invoke();
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        (okListener, cancelListener) = (null, null);
    }
}
