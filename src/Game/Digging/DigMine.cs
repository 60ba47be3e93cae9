using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A crystal or a vein of gold that lies in a floor, until the digger touches it.</summary>
public sealed class DigMine : SceneComponent
{
    const float Seconds = 0.2f;
    const int Splinters = 4;

    public int price = 5;
    [Authored] public MineType mineType = MineType.SuperMine;

    bool m_StartDisappear;

    int level;

    internal Vector2 place => new(Transform.Position.X, Transform.Position.Y);
    internal float radius => Object.Get<PictureRenderer>()!.Shape.X * 0.36f;

    /// <param name="floor">The level of the floor in which it lies.</param>
    internal void Appear(Vector3 at, int value, int floor)
    {
        (price, level, m_StartDisappear) = (value, floor, false);
        Transform.Position = at with { Z = -0.1f };
    }

    /// <summary>The digger touches it there.</summary>
    internal void Open(Vector3 pos)
    {
        if (m_StartDisappear)
            return;
        m_StartDisappear = true;
        // Not on itself: it is switched off before the end.
        DigGameMgr.S.StartRoutine(StartDisappear(pos));
    }

    IEnumerator StartDisappear(Vector3 pos)
    {
        var (manager, isVein) = (DigGameMgr.S, mineType == MineType.SuperMine);
        Tweens.Kill(Transform);
        Transform.ScaleTo(0, Seconds).Eased(Ease.InBack);
        AudioMgr.S.PlaySound(isVein ? AudioID.AUDIO_DIG_VEIN : AudioID.AUDIO_DIG_CRYSTAL);
        EffectControl.S.PlayPosEffect(isVein ? "Dig_Gold" : "Dig_Shards", Transform.Position with { Z = -0.3f });
        manager.virtualCamera.Shake(0.12f);
        yield return Wait.Seconds(Seconds);
        m_StartDisappear = false;
        manager.Forget(this);
        Clones.GiveBack(Object);
        if (isVein)
            UIMgr.S.OpenPanel(UIID.DigLackPanel, LackType.Mine, price);
        else
        {
            PlayerInfoMgr.data.digData.TakeCrystal(level);
            for (var i = 0; i < Splinters; i++)
                manager.CreatePiece(MineType.Crystal, pos, price / Splinters);
            Rewards.Keep();
        }
    }
}

/// <summary>What lies in the floors: crystals hold gems, a super mine is a vein of gold.</summary>
public enum MineType { Crystal, SuperMine }
