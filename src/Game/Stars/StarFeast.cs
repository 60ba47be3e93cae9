using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A new star level is celebrated with what it opens, as soon as the player sees the world. Nothing has to be closed: the star
/// flies to its place in the bar, and all is over.
/// </summary>
public class StarFeast : SceneComponent
{
    const float Seconds = 2, GrowSeconds = 0.35f, NewsGap = 0.12f, FlySeconds = 0.45f;

    [Authored] public SceneObject m_GoFeast = null!;
    [Authored] public Transform m_TrsBeams = null!, m_TrsWords = null!, m_TrsFeastStar = null!;
    [Authored] public Label m_TxtFeastLevel = null!;
    [Authored] public FlyingScraps m_Scraps = null!;
    /// <summary>One for each of the openings.</summary>
    [Authored] public SceneObject[] m_GoNews = null!;

    /// <summary>The maps and star levels that open what the pictures show, in their order.</summary>
    static readonly (int Map, int Level)[] openings =
    [
        By(FunctionType.Sign), By(FunctionType.Task), By(FunctionType.Manager), By(FunctionType.Shop), By(FunctionType.Research),
        By(FunctionType.Town), (0, DigDefine.STAR_LEVEL), By(FunctionType.Battle), By(FunctionType.Business),
        By(FunctionType.DiamondWorkshop), By(FunctionType.Railway), To(1), To(2),
    ];

    readonly OnMapTrigger world = new();
    Vector3 starPlace;
    /// <summary>The last level that was celebrated; 0 if there is nothing to celebrate.</summary>
    int lastLevel;
    int map, level;

    static (int Map, int Level) By(FunctionType feature) => (0, BotToggleHelper.GetFunctionUnlockLevel(feature));

    static (int Map, int Level) To(int map)
    {
        var level = BotToggleHelper.GetMapUnlockLevel(map, out var from);
        return (from, level);
    }

    protected override void OnCreated() => starPlace = m_TrsFeastStar.LocalPosition;

    /// <summary>Several levels that are reached before the player sees the world are one feast.</summary>
    public void Await(int map)
    {
        level = WorldInfoMgr.data.mapData.GetMapStarLevel(map);
        if (lastLevel == 0 || this.map != map)
            lastLevel = level - 1;
        this.map = map;
        world.SetParam([map]);
    }

    protected override void OnFrame()
    {
        if (m_GoFeast.IsActive)
        {
            FitNews();
            if (!world.isReady)
                End();
        }
        else if (lastLevel > 0 && WorldTopUIPanel.S.isSkyClear && world.isReady)
            Begin();
    }

    void Begin()
    {
        m_TxtFeastLevel.Text = $"{level}";
        m_GoFeast.SetActive(true);
        m_TrsFeastStar.LocalPosition = starPlace;
        foreach (var part in (Transform[])[m_TrsBeams, m_TrsFeastStar])
            part.SpringUp(GrowSeconds);
        m_TrsWords.SpringUp(GrowSeconds, NewsGap);
        var delay = 2 * NewsGap;
        for (var i = 0; i < m_GoNews.Length; i++)
        {
            var isNew = openings[i].Map == map && openings[i].Level > lastLevel && openings[i].Level <= level;
            m_GoNews[i].SetActive(isNew);
            if (isNew)
                m_GoNews[i].Transform.SpringUp(GrowSeconds, delay += NewsGap);
        }
        lastLevel = 0;
        m_Scraps.Play();
        AudioMgr.S.PlaySound(AudioID.AUDIO_LEVELUP);
        if (FarmMgr.S.TrsPlayer is { } player)
            EffectControl.S.PlayPosEffect("Pre_EffUpgrade1", player.Position);
        Tweens.Call(Seconds, FlyHome).For(this);
    }

    /// <summary>Several levels at once may open more than the buttons at both sides leave room for.</summary>
    void FitNews()
    {
        if (UIMgr.S.FindPanel(UIID.GamingPanel) is not GamingPanel display)
            return;
        var (row, size) = (m_GoNews[0].Transform.Parent!, ((RectTransform)m_GoNews[0].Transform).Size * Interface.Scale);
        var place = Interface.ToScreen(row.Position);
        var (left, right) = display.FindMiddle(place.Y - size.Y / 2, place.Y + size.Y / 2);
        var width = m_GoNews.Count(static news => news.IsActive) * size.X;
        row.LocalScale = new(MathF.Min(1, 2 * MathF.Min(place.X - left, right - place.X) / width));
    }

    void FlyHome()
    {
        foreach (var part in (Transform[])[m_TrsBeams, m_TrsWords])
            part.ScaleTo(0, FlySeconds / 2);
        foreach (var news in m_GoNews)
            news.Transform.ScaleTo(0, FlySeconds / 2);
        m_TrsFeastStar.ScaleTo(0.4f, FlySeconds);
        if (GamingPanel.trsFlyStarExp is { } bar && bar.Exists())
            m_TrsFeastStar.MoveTo(bar.Position, FlySeconds).Eased(Ease.InOutSine).OnComplete(() =>
            {
                bar.Pulse();
                EventSystem.S.Send(EventID.OnFlyExpAnimEnd);
            });
        Tweens.Call(FlySeconds, End).For(this);
    }

    /// <summary>Also when a window opens in the meantime.</summary>
    void End()
    {
        Tweens.Kill(this);
        m_GoFeast.SetActive(false);
    }
}
