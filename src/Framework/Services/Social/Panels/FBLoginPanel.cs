/*
 * Starts a login as soon as it opens and lets its buttons follow the outcome: OK after success,
 * retry and close after a failure. While the answer is awaited none of them shows.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Signs the player in, and lets him try again.</summary>
public class FBLoginPanel : FBDialog
{
    [Authored] public Button m_RetryButton = null!, m_OKButton = null!, m_CloseButton = null!;
    [Authored] public Label m_LoginState = null!;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_RetryButton.Clicked.Add(Login2FB);
        m_CloseButton.Clicked.Add(CloseSelfPanel);
        m_OKButton.Clicked.Add(CloseSelfPanel);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(SDKEventID.OnFBLoginEvent, (_, args) => Show(isIn: args is [true, ..], hasFailed: args is [false, ..]));
        // Comes after the registration, so that even an immediate answer reaches Show. A player
        // already signed in is not asked again and gets OK at once.
        Login2FB();
    }

    void Login2FB()
    {
        Show(FacebookSocialAdapter.S.isLoggedIn, hasFailed: false);
        if (!FacebookSocialAdapter.S.isLoggedIn)
            FacebookSocialAdapter.S.PromptForLogin();
    }

    void Show(bool isIn, bool hasFailed)
    {
        m_OKButton.Object.SetActive(isIn);
        m_RetryButton.Object.SetActive(hasFailed);
        m_CloseButton.Object.SetActive(hasFailed);
    }
}
