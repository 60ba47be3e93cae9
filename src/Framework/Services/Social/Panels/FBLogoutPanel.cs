/*
 * Has the player confirm the logout: OK ends the session if the publish permission is held, and
 * either button closes the panel.
 */
using Quillmar.Engine;

namespace Tolvane;

public class FBLogoutPanel : FBDialog
{
    [Authored] public Button m_OKButton = null!, m_CloseButton = null!;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_CloseButton.Clicked.Add(CloseSelfPanel);
        m_OKButton.Clicked.Add(Logout2FB);
    }

    void Logout2FB()
    {
        if (FacebookSocialAdapter.S.isPublishLoggedIn)
            FacebookSocialAdapter.S.LogOutSocialPlatform();
        CloseSelfPanel();
    }
}
