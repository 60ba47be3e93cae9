/*
 * Turns the levels of both tools into speed, reach, pictures, particles and sound, and makes the
 * stones that fall out of cut earth. SetData takes the table rows of the tools, and
 * SetCurLevelPower weighs the saw against the ground. OnFixedStep writes m_InputVec and digging,
 * which OnFrame reads to turn, shake and sound the tools. Stones need the templates that
 * LoadStones asks for, and Release gives the assets back.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// How good the tools are, and what they look and sound like.
public sealed partial class DiggerHead
{
    const int Tiers = 10, StoneKinds = 5;

    /// <summary>The teeth reach so far, as a share of the picture's width.</summary>
    const float TeethReach = 0.38f;

    [Authored] public SceneObject goDigger = null!, goCleaner = null!;
    [Authored] public PictureRenderer m_SprDigger = null!, m_SprDiggerShadow = null!, m_SprCleaner = null!, m_SprCleanerShadow = null!;

    /// <summary>The roots of what flies around each tool.</summary>
    [Authored] public Transform m_EffectDigger = null!, m_EffectCleaner = null!;

    readonly List<SceneObject> m_LstPiecePre = [];
    /// <summary>
    /// index is the template used last. answers counts failed loads too, so hasStones says that no
    /// load is pending, not that a template exists.
    /// </summary>
    int index, answers;

    /// <summary>Seconds to the next crumbs.</summary>
    public float createEffectInterval = 0.2f;

    public int curPower { get; private set; }
    public float curCleanSpd { get; private set; } = 2;
    public float cleanRange { get; private set; } = 3;
    internal float shovelRadius { get; private set; } = 0.73f;
    internal float colliderRadius { get; private set; } = 0.7f;

    TDDigLevelInfo? m_CurLevelInfo;
    bool m_DigHard, m_PlayEffect, m_UnderHardEffect;
    string? m_LastDiggerName, m_LastCleanerName;
    float angle, aim;
    int sawSound = -1, airSound = -1;

    /// <summary>Every ten levels a tool looks and cuts better.</summary>
    public static int TierOf(int toolLevel) => Math.Clamp(toolLevel / 10 + 1, 1, Tiers);

    public void SetData(TDDigUpgradeInfo diggerData, TDDigUpgradeInfo cleanerData)
    {
        curPower = diggerData.diggerPower;
        if (m_CurLevelInfo != null)
            SetCurLevelPower(m_CurLevelInfo.diggerPower, m_CurLevelInfo);
        curCleanSpd = cleanerData.cleanerPower * 0.01f;
        // A cleanerPower of 450 gives speed 4.5 and range 4.5; 100 gives speed 1, but the range
        // stays at 2.
        cleanRange = Math.Clamp(curCleanSpd, 2, 6);
        // Tier 1 gives the radii 0.73 and 0.7, tier 10 gives 1 and 0.97: the cut stays 0.03 wider
        // than the body that has to pass through it.
        var tier = TierOf(diggerData.id);
        (shovelRadius, colliderRadius) = (0.7f + 0.03f * tier, 0.67f + 0.03f * tier);
        // At radius 0.73 the picture is about 1.92 wide, which puts the teeth right on the edge of
        // the cut.
        m_SprDigger.Size = m_SprDiggerShadow.Size = new(shovelRadius / TeethReach);
        Dress(ref m_LastDiggerName, $"icon_saw{tier}", m_SprDigger, m_SprDiggerShadow);
        Dress(ref m_LastCleanerName, $"icon_sucker{TierOf(cleanerData.id)}", m_SprCleaner, m_SprCleanerShadow);
    }

    static void Dress(ref string? last, string name, PictureRenderer tool, PictureRenderer shadow)
    {
        if (last == name)
            return;
        // Set before the picture has arrived, so that a second call with the same name starts no
        // second load. If the load gives null, the tool keeps its picture and the shadow takes the
        // same one.
        last = name;
        AddressableResMgr.S.LoadAssetAsyncByName<Picture>(name, (picture, _) => tool.Picture = shadow.Picture = picture ?? tool.Picture);
    }

    /// <summary>What the ground around it asks for.</summary>
    public void SetCurLevelPower(int needPower, TDDigLevelInfo levelInfo)
    {
        m_CurLevelInfo = levelInfo;
        m_DigHard = (float)curPower / needPower < 0.5f;
        // At equal power or more this is basicSpeed; a lack of SPD_STANDARD_POWER brings it to 0,
        // and MoveAndDig then still moves at Crawl.
        moveSpeed = Math.Clamp(basicSpeed * ((curPower - needPower) / (float)DigDefine.SPD_STANDARD_POWER + 1), 0, basicSpeed);
    }

    void LoadStones()
    {
        for (var kind = 1; kind <= StoneKinds; kind++)
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>($"StonePiece{kind}", (template, _) =>
            {
                answers++;
                if (template != null && !isOver)
                    m_LstPiecePre.Add(template);
            });
    }

    /// <summary>The earth that has been cut so far held so many stones.</summary>
    void MakeStones(int target)
    {
        // While no template is loaded the count does not advance, so a later cut makes up for the
        // stones still owed.
        if (m_CurCreateStoneCount >= target || m_LstPiecePre.Count == 0)
            return;
        GameplayMgr.S.GameBuzz(50);
        for (; m_CurCreateStoneCount < target; m_CurCreateStoneCount++)
            if (m_CurLevelInfo != null)
            {
                CreatePiece(m_CurLevelInfo.mineRewards);
                // Goes through the property, so each stone also saves the energy, sends its event
                // and may bring the offer at 0.
                energy--;
            }
    }

    public void CreatePiece(int value)
    {
        var stone = NextStone();
        // The uid ties the stone to its entry in the save: DiggerPiece removes the entry by it
        // when the stone pays.
        Data.AddMinePieceData(stone.uid = Manager.startPieceUid++, 0, value, Manager.curMaxLevel);
        stone.value = value;
        stone.Appear(place, RandomHelper.Range(0.7f, 1), new(RandomHelper.Range(-1.5f, 1.5f), RandomHelper.Range(1.5f, 3)));
        Manager.heap.Add(stone);
    }

    /// <summary>One that has lain in the pit since the last visit. Its entry is in the save.</summary>
    public void LoadPiece(DigMinePieceData data)
    {
        if (m_LstPiecePre.Count == 0)
            return;
        var stone = NextStone();
        (stone.uid, stone.value) = (data.uid, data.price);
        stone.Appear(place, RandomHelper.Range(0.7f, 1), new(RandomHelper.Range(-2.5f, 2.5f), RandomHelper.Range(0f, 2)));
        Manager.heap.Add(stone);
    }

    DiggerPiece NextStone()
    {
        // Templates take turns: with five, index runs 1, 2, 3, 4, 0. An empty list would divide by
        // zero, which is why MakeStones and LoadPiece check the count beforehand.
        index = (index + 1) % m_LstPiecePre.Count;
        return Clones.Take(m_LstPiecePre[index], Manager.effectRoot).Get<DiggerPiece>()!;
    }

    /// <summary>All kinds of stones that there are.</summary>
    internal bool hasStones => answers == StoneKinds;

    public void Change2Dig() => Change(DiggerState.Dig);
    public void Change2Cleaner() => Change(DiggerState.Cleaner);

    void Change(DiggerState tool)
    {
        state = tool;
        goDigger.SetActive(tool == DiggerState.Dig);
        goCleaner.SetActive(tool == DiggerState.Cleaner);
        (m_PlayEffect, digging) = (true, false);
        // m_PlayEffect was just set to true so that this call gets past its equality check and
        // really stops the particles. The new state must be set by then, as it picks the root.
        PlayEffects(false);
        EventSystem.S.Send(DigEvt.OnDigHeadModeChange);
    }

    protected override void OnFrame()
    {
        var moves = m_InputVec != default;
        if (moves && state == DiggerState.Dig)
        {
            angle -= (digging ? 300 : 500) * Clock.FrameDelta;
            Turn(angle, m_SprDigger.Transform, m_SprDiggerShadow.Transform);
        }
        else if (moves)
        {
            // The mouth looks down by itself; it swings round the shorter way.
            var turn = MathF.IEEERemainder(MathF.Atan2(m_InputVec.Y, m_InputVec.X) * (180 / MathF.PI) + 90 - aim, 360);
            // From 350 degrees to 90 the remainder is 100, not -260. Each frame covers a share of
            // what is left, about 26% at 60 frames a second, and the exponent keeps the swing
            // alike at other frame rates.
            aim += turn * (1 - MathF.Exp(-18 * Clock.FrameDelta));
            Turn(aim, m_SprCleaner.Transform.Parent!, m_SprCleanerShadow.Transform.Parent!, m_EffectCleaner);
        }
        // The saw chatters in the earth.
        m_SprDigger.Transform.LocalPosition = digging ? new Vector3(RandomHelper.InDisc(0.035f), m_SprDigger.Transform.LocalPosition.Z)
            : m_SprDigger.Transform.LocalPosition with { X = 0, Y = 0 };
        ShowHardMoveEffect(digging && m_DigHard);
        PlayEffects(moves && (digging || state == DiggerState.Cleaner));
        Sound(moves);
        if (moves && state == DiggerState.Dig)
            EventSystem.S.Send(DigEvt.OnDigDistanceUpdate, Manager.DepthOf(place.Y));
    }

    static void Turn(float degrees, params ReadOnlySpan<Transform> parts)
    {
        foreach (var part in parts)
            part.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * (MathF.PI / 180));
    }

    public void PlayEffects(bool show)
    {
        if (show == m_PlayEffect)
            return;
        m_PlayEffect = show;
        var root = (state == DiggerState.Dig ? m_EffectDigger : m_EffectCleaner).Object;
        Dye(root);
        if (show)
            ParticleSystem.PlayBelow(root);
        else
            ParticleSystem.StopBelow(root);
    }

    /// <summary>The saw glows red where it is too weak for the ground.</summary>
    public void ShowHardMoveEffect(bool show)
    {
        if (show == m_UnderHardEffect)
            return;
        m_UnderHardEffect = show;
        // The looped tween has to end first, or it would paint over the white set next.
        Tweens.Kill(m_SprDigger);
        m_SprDigger.Color = Vector4.One;
        if (show)
            Tweens.Value(m_SprDigger, saw => saw.Color, (saw, color) => saw.Color = color, new Vector4(1, 0.25f, 0.2f, 1), 0.3f)
                .Looped(swings: true);
    }

    /// <summary>Both run on while the player steers, the saw deeper where it bites.</summary>
    void Sound(bool moves)
    {
        // In earth the pitch follows the speed: 2.5 out of 5 gives 0.925, full speed gives 1.
        Run(ref sawSound, AudioID.AUDIO_DIG_SAW, moves && state == DiggerState.Dig,
            digging ? 1 : 0.4f, digging ? 0.85f + 0.15f * moveSpeed / basicSpeed : 1.3f);
        Run(ref airSound, AudioID.AUDIO_DIG_AIR, moves && state == DiggerState.Cleaner, 1, 1);
    }

    /// <summary>
    /// Called each frame, it starts the loop once and keeps its handle in sound, where -1 means
    /// that none plays. A negative answer from PlaySound leaves it silent, and the next call tries
    /// again.
    /// </summary>
    static void Run(ref int sound, string name, bool isHeard, float volume, float pitch)
    {
        if (isHeard && sound < 0)
            sound = AudioMgr.S.PlaySound(name, loop: true);
        else if (!isHeard && sound >= 0)
        {
            AudioMgr.S.Stop(sound);
            sound = -1;
        }
        if (sound < 0)
            return;
        AudioMgr.S.SetVolume(sound, volume);
        AudioMgr.S.SetPitch(sound, pitch);
    }

    void Silence()
    {
        Run(ref sawSound, AudioID.AUDIO_DIG_SAW, false, 0, 1);
        Run(ref airSound, AudioID.AUDIO_DIG_AIR, false, 0, 1);
    }

    /// <summary>Out of the wall in front of the saw.</summary>
    void ThrowCrumbs()
    {
        // Dig counts this down while earth is being cut, so crumbs fly at most about five times a
        // second.
        createEffectInterval = 0.2f;
        EffectControl.S.PlayPosEffect("Hit_stone", new(place + m_InputVec * shovelRadius * 0.8f, 0), effect => Dye(effect!.Object));
        AudioMgr.S.PlaySound(AudioID.AUDIO_DIG_CRUNCH);
    }

    /// <summary>Crumbs have the colour of the earth around.</summary>
    void Dye(SceneObject crumbs)
    {
        // They may come when the visit is over.
        if (state == DiggerState.Dig && DigGameMgr.here?.CrumbColorAt(place.Y) is { } color)
            crumbs.GetAllBelow<ParticleSystem>().ForEach(part => part.Tint = color);
    }

    /// <summary>A rattle that climbs as long as more follow, and the cleaner swallows.</summary>
    void TasteOf(DiggerPiece piece)
    {
        AudioMgr.S.PlaySoundWithFrequencyControl(piece is MinePiece_Crystal ? AudioID.AUDIO_PRIZE : AudioID.AUDIO_DIG_PICK, 0.045);
        m_SprCleaner.Transform.Pulse();
    }

    /// <summary>The visit is over.</summary>
    public void Release()
    {
        for (var kind = 1; kind <= StoneKinds; kind++)
            AddressableResMgr.S.ReleaseCachedAssetByName($"StonePiece{kind}");
        // Goes through all tiers, not just the present ones, since upgrades during the visit may
        // have loaded several.
        for (var tier = 1; tier <= Tiers; tier++)
        {
            AddressableResMgr.S.ReleaseCachedAssetByName($"icon_saw{tier}");
            AddressableResMgr.S.ReleaseCachedAssetByName($"icon_sucker{tier}");
        }
        m_LstPiecePre.Clear();
    }
}
