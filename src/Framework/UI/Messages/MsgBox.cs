/*
 * Gathers the words, listeners and look of a message box in a builder and writes them into a
 * MsgBoxPanel once UIMgr hands the opened panel over. Each setter swaps in a changed copy of the
 * content and answers the builder, so calls chain until Show. The singleton's own Show goes
 * through one shared builder that empties itself after every box, while CreateBuilder gives one
 * that keeps its content for the next Show.
 */
using System;

namespace Tolvane;

/// <summary>Shows message boxes.</summary>
public sealed class MsgBox : TSingleton<MsgBox>
{
    readonly MsgBoxBuilder m_TempBuilder = new(autoReset: true);

    /// <param name="modal">Nothing below can be touched meanwhile.</param>
    public void Show(string title, string context, bool modal, MsgBoxUIStyle style,
        Action? okCallback, Action? cancelCallback, string okTitle = "", string cancelTitle = "") =>
        m_TempBuilder.SetTitle(title).SetContext(context).SetModal(modal)
            .SetUIStyle(style).SetOkListener(okCallback).SetCancelListener(cancelCallback)
            .SetOKButtonTitle(okTitle).SetCancelButtonTitle(cancelTitle).Show();

    /// <summary>For a box that is shown again and again.</summary>
    public static MsgBoxBuilder CreateBuilder() => new(autoReset: false);

    public sealed class MsgBoxBuilder(bool autoReset)
    {
        /// <summary>
        /// A value type: the copy that Show takes stays as it was when a setter or Reset replaces
        /// m_Content afterwards.
        /// </summary>
        record struct Content(string Title, string Context, bool IsModal, Action? Ok, Action? Cancel, string OkTitle, string CancelTitle);

        Content m_Content = new("", "", false, null, null, "", "");
        /// <summary>
        /// Kept apart from Content, so Reset spares it and a style set once holds for later boxes
        /// until another is set.
        /// </summary>
        MsgBoxUIStyle m_UIStyle = MsgBoxUIStyle.Default;

        public MsgBoxBuilder SetTitle(string title) => Set(m_Content with { Title = title });
        public MsgBoxBuilder SetContext(string context) => Set(m_Content with { Context = context });
        public MsgBoxBuilder SetModal(bool isModal) => Set(m_Content with { IsModal = isModal });
        public MsgBoxBuilder SetOkListener(Action? listener) => Set(m_Content with { Ok = listener });
        public MsgBoxBuilder SetCancelListener(Action? listener) => Set(m_Content with { Cancel = listener });
        public MsgBoxBuilder SetOKButtonTitle(string title) => Set(m_Content with { OkTitle = title });
        public MsgBoxBuilder SetCancelButtonTitle(string title) => Set(m_Content with { CancelTitle = title });

        public MsgBoxBuilder SetUIStyle(MsgBoxUIStyle style)
        {
            m_UIStyle = style;
            return this;
        }

        MsgBoxBuilder Set(Content content)
        {
            m_Content = content;
            return this;
        }

        /// <summary>All but the style.</summary>
        public void Reset() => m_Content = new("", "", false, null, null, "", "");

        public void Show()
        {
            // The panel may come later than the next box.
            var (content, style) = (m_Content, m_UIStyle);
            // A panel of another type becomes null here; Fill then writes nothing, and neither
            // listener is ever called for that box.
            UIMgr.S.OpenTopPanel(EngineUI.MsgBoxPanel, panel => Fill(panel as MsgBoxPanel, content, style));
            if (autoReset)
                Reset();
        }

        static void Fill(MsgBoxPanel? panel, Content content, MsgBoxUIStyle style)
        {
            if (panel == null)
                return;
            (panel.uiStyle, panel.title, panel.context) = (style, content.Title, content.Context);
            (panel.okListener, panel.cancelListener) = (content.Ok, content.Cancel);
            (panel.okButtonTitle, panel.cancelButtonTitle) = (content.OkTitle, content.CancelTitle);
            // Written for a plain box too, since a panel that is used again would otherwise keep
            // the mask and veil of a modal one before it.
            panel.isModal = content.IsModal;
        }
    }
}
