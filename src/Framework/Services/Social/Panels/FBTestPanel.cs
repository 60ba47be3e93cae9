/*
 * Offers a button for trying out login, invitation, sharing, ranking, player card and publish
 * permission, and shows the player's picture once he is signed in. The buttons call the adapter or
 * open the panel concerned. OnLogin serves both the state found on opening and later login events.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Everything one can do with friends, to try it out.</summary>
public class FBTestPanel : FBDialog
{
    [Authored] public Button
        m_LoginButton = null!, m_OpenInvitePanelButton = null!, m_OpenSharePanelButton = null!,
        m_OpenRankPanelButton = null!, m_OpenScoreTestButton = null!, m_LikeButton = null!;
    [Authored] public FBPhotoView m_UserIcon = null!;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        // The state is read at the click, not when the button is set up, so the same button serves
        // both ways.
        m_LoginButton.Clicked.Add(static () => Open(FacebookSocialAdapter.S.isLoggedIn ? SDKUI.FBLogoutPanel : SDKUI.FBLoginPanel));
        m_OpenInvitePanelButton.Clicked.Add(static () => FacebookSocialAdapter.S.RequestFriends("", null));
        m_OpenSharePanelButton.Clicked.Add(static () => Log.i("This is the share Button Click"));
        m_OpenRankPanelButton.Clicked.Add(static () => Open(SDKUI.FBRankPanel));
        m_OpenScoreTestButton.Clicked.Add(static () => Open(SDKUI.FBPlayerInfoPanel));
        // Who likes something writes, and needs leave for it.
        m_LikeButton.Clicked.Add(FacebookSocialAdapter.S.PromptForPublishLogin);
    }

    static void Open(SDKUI panel) => UIMgr.S.OpenTopPanel(panel, null);

    protected internal override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(SDKEventID.OnFBLoginEvent, (_, args) => OnLogin(args is [true, ..]));
        OnLogin(FacebookSocialAdapter.S.isLoggedIn);
    }

    void OnLogin(bool isLoggedIn)
    {
        if (!isLoggedIn)
            return;
        Log.i("init Icon");
        // The prefix leads to FBPhotoRes. An id without a size, such as "42", asks for
        // "/42/picture", and the id is enough even before the player's data have come.
        m_UserIcon.prefixKey = FBPhotoRes.PREFIX_KEY;
        m_UserIcon.imageUrl = FacebookSocialAdapter.S.selfUserID;
    }
}
