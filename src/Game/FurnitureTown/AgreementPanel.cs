/*
 * Shows one numbered agreement with its goals and plays the signing. Show sets m_CurrentIndex, and
 * UpdateUI picks the view: closed while the map is locked, signed when the index lies below
 * Maps.curAgreementIndex, otherwise the progress towards the goals. Signing stops listening for
 * events, unlocks the agreement and runs a tween sequence that ends by hiding the window. OnClose
 * ends that sequence and brings the goals back for the next opening.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The next agreement about timber for the furniture town. It can be signed when its world has enough machines, workers and
/// managers.
/// </summary>
[CoversWorld]
public class AgreementPanel : FeaturePanel
{
    const float FillSeconds = 0.5f, StrokeSeconds = 0.4f, FallSeconds = 0.15f, ReadSeconds = 2;

    [Authored] public Button m_BtnSign = null!, m_BtnPrev = null!, m_BtnNext = null!, m_BtnTips = null!;
    [Authored] public Label m_TxtTitle = null!, m_TxtMapShow = null!, m_TxtAgreementTips = null!, m_TxtDesc1 = null!;
    /// <summary>Stands where one signs.</summary>
    [Authored] public Label m_TxtDesc2 = null!;
    [Authored] public Image m_ImgStroke = null!;
    /// <summary>Falls on the paper when it is signed.</summary>
    [Authored] public Transform m_TrsSeal = null!;
    [Authored] public LeapingCoins m_Coins = null!;

    // Machines, workers, managers
    [Authored] public SceneObject m_GoGoals = null!;
    [Authored] public Slider m_ImgProgressD1 = null!, m_ImgProgressD2 = null!, m_ImgProgressD3 = null!;
    [Authored] public Label m_TxtD1 = null!, m_TxtD2 = null!, m_TxtD3 = null!;
    [Authored] public SceneObject m_GoD1Finish = null!, m_GoD2Finish = null!, m_GoD3Finish = null!;

    // What the signed one brings takes the place of its goals.
    [Authored] public SceneObject m_GoGains = null!, m_GoGainWorld = null!;
    [Authored] public Label m_TxtGainTimber = null!, m_TxtGainPrices = null!, m_TxtGainWorld = null!;

    int m_CurrentIndex = 1;

    static string Signed => TDLanguageTable.Get("Custom_unlocked");
    static MapData Maps => WorldInfoMgr.data.mapData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnSign.Clicked.Add(OnClickSign);
        m_BtnPrev.Clicked.Add(OnClickPrev);
        m_BtnNext.Clicked.Add(OnClickNext);
        m_BtnTips.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.AgreementTipPanel));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnUnlockAgreement, OnUnlockAgreement);
        ShowNext();
    }

    void OnClickSign()
    {
        // The signed one stays on the paper while the window goes.
        UnRegisterAllEvent();
        // Taken before UnlockAgreement, because GainOf names a world only while its map is still
        // locked.
        var gain = GainOf(m_CurrentIndex);
        Maps.UnlockAgreement(m_CurrentIndex);
        // Hidden so that no second click can sign again while the sequence runs.
        m_BtnSign.Object.SetActive(false);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_STACK, replace: true);
        (m_ImgStroke.Fill, m_ImgStroke.FillAmount) = (FillMethod.Horizontal, 0);
        m_ImgStroke.Object.SetActive(true);
        // Takes 2.55 seconds: the stroke, the falling seal, then time to read the gains before the
        // window hides. It is bound to m_ImgStroke, and through that OnClose can kill it.
        Tweens.Sequence().Append(Tweens.Value(0, 1, StrokeSeconds, share => m_ImgStroke.FillAmount = share))
            .Append(() =>
            {
                (m_TxtDesc2.Text, m_TxtAgreementTips.Text) = (TDLanguageTable.Get("Text_AgreementSigned"), "");
                m_TrsSeal.Object.SetActive(true);
                m_TrsSeal.LocalScale = new(2.4f);
            })
            .Append(m_TrsSeal.ScaleTo(1, FallSeconds).Eased(Ease.InQuad)).Append(() => Seal(gain))
            .Interval(ReadSeconds).OnClock(TweenClock.Real).For(m_ImgStroke).OnComplete(HideSelfWithAnim);
    }

    void Seal(Gain? gain)
    {
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE, replace: true);
        m_Coins.Play();
        // Without a gain, as for the first agreement, sound and coins still play but the goals
        // stay in view.
        if (gain is not { } brought)
            return;
        (m_TxtGainTimber.Text, m_TxtGainPrices.Text) = ($"+{brought.Timber}%", $"+{brought.Prices}%");
        m_GoGainWorld.SetActive(brought.World != null);
        m_TxtGainWorld.Text = brought.World ?? "";
        m_GoGoals.SetActive(false);
        m_GoGains.SetActive(true);
        m_GoGains.Transform.SpringUp(0.3f);
    }

    protected override void OnClose()
    {
        base.OnClose();
        // Closing midway has to end the sequence, or its later steps would still swap the goals
        // for the gains and hide a window that may be open again.
        Tweens.Kill(m_ImgStroke);
        m_ImgStroke.Object.SetActive(false);
        m_GoGains.SetActive(false);
        m_GoGoals.SetActive(true);
    }

    /// <summary>
    /// ShowNext caps the index at the number of rows: with 12 agreements and curAgreementIndex at
    /// 13, it shows number 12.
    /// </summary>
    void OnUnlockAgreement(int key, params object[] args) => ShowNext();

    /// <summary>When all are signed, the last one stays.</summary>
    void ShowNext() => Show(Math.Min(Maps.curAgreementIndex, TDFurnitureSupplyTable.count));

    void OnClickNext()
    {
        if (m_CurrentIndex < TDFurnitureSupplyTable.count)
            Show(m_CurrentIndex + 1);
    }

    void OnClickPrev()
    {
        if (m_CurrentIndex > 0)
            Show(m_CurrentIndex - 1);
    }

    void Show(int agreement)
    {
        m_CurrentIndex = agreement;
        UpdateUI();
    }

    void UpdateUI()
    {
        // The button starts out visible but disabled. ShowProgress alone can enable it and
        // ShowSigned hides it, so an agreement without a row or with a locked map cannot be
        // signed.
        m_BtnSign.Object.SetActive(true);
        m_BtnSign.IsInteractable = false;
        m_BtnPrev.Object.SetActive(false);
        m_BtnNext.Object.SetActive(false);
        // With curAgreementIndex at 4, number 3 bears the seal and number 4 does not. The scale is
        // reset because a signing cut short may have left it larger.
        m_TrsSeal.Object.SetActive(m_CurrentIndex < Maps.curAgreementIndex);
        m_TrsSeal.LocalScale = Vector3.One;
        m_TxtTitle.Text = TDLanguageTable.GetFormat("Agreement_Title", m_CurrentIndex);
        m_TxtAgreementTips.Text = TDLanguageTable.Get("Agreement_Tip2");
        if (TDFurnitureSupplyTable.GetData(m_CurrentIndex) is not { } terms)
            return;
        m_TxtDesc1.Text = TellGain(m_CurrentIndex);
        m_TxtMapShow.Text = $"{TDLanguageTable.Get("Map_title")}: {NameOf(terms)}";
        if (!Maps.IsMapUnlocked(terms.level))
            ShowClosed(terms);
        else if (m_CurrentIndex < Maps.curAgreementIndex)
            ShowSigned();
        else
            ShowProgress(terms);
    }

    /// <summary>What signing changes: the timber that comes in a second, the prices of all furniture, and perhaps a new world.</summary>
    readonly record struct Gain(int Timber, int Prices, string? World);

    /// <summary>The first one changes nothing yet.</summary>
    static Gain? GainOf(int agreement)
    {
        if (TDFurnitureSupplyTable.Find(agreement - 1) is not { } before || TDFurnitureSupplyTable.Find(agreement) is not { } after)
            return null;
        // Timber is compared per second: 10 every 5 seconds against 12 every 4 is 2 against 3, a
        // ratio of 1.5 and so 50%. A basicPrice going from 100 to 130 gives 30%.
        return new(Percent(Timber(after) / Timber(before)), Percent((float)after.basicPrice / before.basicPrice),
            Maps.GetMapOpenedBy(agreement) is { } map && !Maps.IsMapUnlocked(map) ? TDLanguageTable.Get($"Map_worldname{map + 1}") : null);

        static float Timber(TDFurnitureSupply terms) => (float)terms.carCapacity / terms.carFreequency;
        static int Percent(float ratio) => (int)MathF.Round((ratio - 1) * 100);
    }

    /// <summary>
    /// The case with a world has to stand before the general one, which would match it too.
    /// </summary>
    static string TellGain(int agreement) => GainOf(agreement) switch
    {
        null => TDLanguageTable.Get("Text_AgreementFirst"),
        { World: { } world } gain => TDLanguageTable.GetFormat("Text_AgreementWorld", world, gain.Timber, gain.Prices),
        { } gain => TDLanguageTable.GetFormat("Text_AgreementSign", gain.Timber, gain.Prices),
    };

    /// <summary>
    /// Levels count from 0 but the text keys from 1: level 0 reads Map_worldname1.
    /// </summary>
    static string NameOf(TDFurnitureSupply terms) => TDLanguageTable.Get($"Map_worldname{terms.level + 1}");

    void ShowClosed(TDFurnitureSupply terms)
    {
        ShowGoals(0, 0, 0);
        var next = TDFurnitureSupplyTable.Find(m_CurrentIndex + 1);
        // The text appears when the next agreement belongs to a higher level. A missing next row
        // compares as false and leaves it empty.
        m_TxtDesc2.Text = next?.level > terms.level ? TDLanguageTable.GetFormat("Agreement_des2", NameOf(next) + " ") : "";
    }

    void ShowSigned()
    {
        ShowGoals(1, 1, 1);
        (m_TxtDesc2.Text, m_TxtAgreementTips.Text) = (Signed, "");
        m_BtnSign.Object.SetActive(false);
    }

    void ShowProgress(TDFurnitureSupply terms)
    {
        m_TxtDesc2.Text = "";
        // ShowGoals joins its three results with & instead of &&, so that an unmet goal does not
        // keep the bars after it from being drawn.
        m_BtnSign.IsInteractable =
            ShowGoals(Share(DevelopProgressType.Machines, terms.machineProgress), Share(DevelopProgressType.Workers, terms.workerProgress),
            Share(DevelopProgressType.Managers, terms.mgrProgress));

        float Share(DevelopProgressType type, int need) => (float)FarmMgr.S.GetMapExp(terms.level, type) / need;
    }

    /// <summary>Whether all are reached.</summary>
    bool ShowGoals(float machines, float workers, float managers) =>
        ShowGoal(m_ImgProgressD1, m_TxtD1, m_GoD1Finish, machines) & ShowGoal(m_ImgProgressD2, m_TxtD2, m_GoD2Finish, workers)
            & ShowGoal(m_ImgProgressD3, m_TxtD3, m_GoD3Finish, managers);

    /// <summary>The bar fills, then its mark falls on the paper.</summary>
    static bool ShowGoal(Slider bar, Label reached, SceneObject mark, float share)
    {
        // The cast cuts the fraction off, so 199 of 200 reads 99% and not 100%. A share above 1 is
        // capped here and for the bar.
        reached.Text = $"{(int)(100 * MathF.Min(1, share))}%";
        // A fill still running from an earlier call would go on writing to the bar.
        Tweens.Kill(bar);
        bar.Value = 0;
        Tweens.Value(bar, static bar => bar.Value, static (bar, value) => bar.Value = value, MathF.Min(1, share), FillSeconds)
            .Eased(Ease.OutQuad);
        mark.SetActive(share >= 1);
        if (share >= 1)
            mark.Transform.Land(FillSeconds);
        return share >= 1;
    }
}
