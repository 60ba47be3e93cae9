/*
 * Keeps the labels, images and button of one ad in step with an INativeAdHandler. ShowAd lets go
 * of the old handler, fetches one by name, binds three callbacks, paints what the handler already
 * holds and loads if asked; the callbacks then paint text, icon and cover as each arrives. With
 * m_AutoShowWhenEnabled set, enabling the view calls ShowAd and a timer repeats it until the view
 * is disabled. Disabling hides the parts but keeps the handler bound; the next ShowAd or
 * OnDestroyed releases it.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Draws an ad from the words and pictures of its source, and asks for another one every now and then.</summary>
public sealed class NativeAdView : SceneComponent
{
    const float TurnSeconds = 5;

    [Authored] public string m_AdName = "";
    [Authored] public bool m_AutoShowWhenEnabled = true;
    [Authored] public Label? m_TitleLabel, m_SocialContextLabel, m_CallToActionLabel;
    [Authored] public Image? m_CoverImage, m_IconImage;

    /// <summary>What counts as the ad for the network.</summary>
    [Authored] public SceneObject? m_Root;
    [Authored] public Button? m_ActionButton;
    [Authored] public SceneObject? m_LoadingAnim;
    [Authored] public float m_RefreshTime = 30;

    INativeAdHandler? m_AdHandler;
    int m_Timer = -1;

    public string adName => m_AdName;

    protected override void OnCreated() => m_LoadingAnim?.Transform.TurnBy(new(0, 0, -360), TurnSeconds).Looped();

    protected override void OnEnabled()
    {
        if (!m_AutoShowWhenEnabled)
            return;
        ShowAd(m_AdName, true);
        // The callback reads m_AdName on each turn, so once ShowAd was called with another name,
        // the timer renews that ad.
        m_Timer = Timer.S.Post2Really(_ => ShowAd(m_AdName, true), m_RefreshTime, -1);
    }

    protected override void OnDisabled()
    {
        HideAdUI();
        // While the program quits, only the view's own parts are touched and Timer.S is left
        // alone.
        if (App.IsQuitting)
            return;
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }

    protected override void OnDestroyed()
    {
        if (!App.IsQuitting)
            UnBind();
    }

    public void ShowAd(string name, bool load)
    {
        // Returns before UnBind, so an empty name leaves the present ad and its binding as they
        // are.
        if (name == "")
            return;
        UnBind();
        m_AdName = name;
        m_AdHandler = AdsMgr.S.GetNativeAdHandler(name);
        if (m_AdHandler == null)
        {
            Log.w("Not Find AdHandler:" + name);
            return;
        }
        // Bound before LoadAd, so that an answer given during that very call is not missed.
        m_AdHandler.Bind(OnAdTextLoadFinish, OnAdIconLoadFinish, OnAdCoverImageLoadFinish);
        UpdateUIAsAdState();
        if (load)
            m_AdHandler.LoadAd();
        RegisterImpression();
    }

    void UnBind()
    {
        // The same test as in RegisterImpression, so a view without a button makes neither call.
        // Must run before m_AdHandler is cleared.
        if (m_ActionButton != null)
            m_AdHandler?.UnRegisterImpression();
        m_AdHandler?.UnBind(OnAdTextLoadFinish, OnAdIconLoadFinish, OnAdCoverImageLoadFinish);
        m_AdHandler = null;
    }

    void RegisterImpression()
    {
        if (m_ActionButton != null)
            m_AdHandler?.RegisterImpression(m_Root ?? Object, m_ActionButton);
    }

    public void UpdateUIAsAdState()
    {
        switch (m_AdHandler?.adState ?? AdState.NONE)
        {
            case AdState.NONE or AdState.Loading:
                HideAdUI();
                m_LoadingAnim?.SetActive(true);
                break;
            case AdState.Loaded or AdState.Showing:
                // The handler cannot be null here, since a missing one counts as NONE above.
                ShowTexts(m_AdHandler!);
                OnAdIconLoadFinish(m_AdHandler!);
                OnAdCoverImageLoadFinish(m_AdHandler!);
                m_LoadingAnim?.SetActive(false);
                break;
        }
    }

    public void OnAdTextLoadFinish(INativeAdHandler source)
    {
        ShowTexts(source);
        RegisterImpression();
    }

    public void OnAdIconLoadFinish(INativeAdHandler source) => Show(m_IconImage, source.iconSprite);
    public void OnAdCoverImageLoadFinish(INativeAdHandler source) => Show(m_CoverImage, source.coverImage);

    void ShowTexts(INativeAdHandler source)
    {
        Show(m_TitleLabel, source.adTitle);
        Show(m_SocialContextLabel, source.socialContext);
        Show(m_CallToActionLabel, source.callToAction);
        if (m_CallToActionLabel != null)
            m_ActionButton?.Object.SetActive(true);
    }

    static void Show(Label? label, string text)
    {
        label?.Text = text;
        label?.IsEnabled = true;
    }

    static void Show(Image? image, Picture? picture)
    {
        image?.Picture = picture;
        // A null picture disables the image, while a label is enabled even for an empty text.
        image?.IsEnabled = picture != null;
    }

    public void HideAdUI()
    {
        foreach (var part in (Graphic?[])[m_TitleLabel, m_SocialContextLabel, m_CallToActionLabel, m_CoverImage, m_IconImage])
            part?.IsEnabled = false;
        m_ActionButton?.Object.SetActive(false);
    }
}
