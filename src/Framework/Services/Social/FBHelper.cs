/*
 * Guards both panels by the publish permission: the login panel opens only while it is missing,
 * the logout panel only once it is held.
 */
namespace Tolvane;

/// <summary>Opens the panels for signing in and out.</summary>
public sealed class FBHelper : TSingleton<FBHelper>
{
    public void Login()
    {
        if (!FacebookSocialAdapter.S.isPublishLoggedIn)
            UIMgr.S.OpenTopPanel(SDKUI.FBLoginPanel, null);
    }

    public void Logout()
    {
        if (FacebookSocialAdapter.S.isPublishLoggedIn)
            UIMgr.S.OpenTopPanel(SDKUI.FBLogoutPanel, null);
    }
}
