using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A loose piece: it lies about until the cleaner draws it in, and pays when it arrives. This one is a stone.</summary>
public class DiggerPiece : SceneComponent
{
    /// <summary>It flies to the head.</summary>
    public bool move2Head { get; private set; }

    /// <summary>What it pays.</summary>
    public int value = 1;
    public float moveSpd = 1;
    public float startScale = 1;

    /// <summary>Of its entry in the save; -1 for none.</summary>
    public int uid = -1;

    /// <summary>In front of the earth.</summary>
    const float Depth = -0.1f;

    // As the heap moves it
    internal Vector2 place, speed;
    internal float radius;
    internal int restSteps;

    float angle;

    /// <summary>Pops up and falls.</summary>
    internal void Appear(Vector2 at, float scale, Vector2 push)
    {
        startScale = scale;
        place = at;
        speed = push;
        angle = 360 * RandomHelper.Range(0f, 1f);
        radius = Object.Get<PictureRenderer>()!.Shape.X / 2 * scale;
        Transform.Position = new(at, Depth);
        Transform.LocalAngles = new(0, 0, angle);
        Tweens.Kill(Transform);
        Transform.LocalScale = default;
        Transform.ScaleTo(scale, 0.2f).Eased(Ease.OutBack);
    }

    internal void RollTo(Vector2 to)
    {
        angle -= (to.X - place.X) / radius * (180 / MathF.PI);
        place = to;
        Transform.Position = new(to, Depth);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle * (MathF.PI / 180));
    }

    /// <summary>Flies after the mouth, wherever that moves meanwhile.</summary>
    /// <param name="dis">How far away it is; from far away it takes longer.</param>
    public void Move2Head(Transform mouth, float spd, float dis)
    {
        if (move2Head)
            return;
        (move2Head, moveSpd) = (true, spd);
        DigGameMgr.S.heap.Remove(this);
        var seconds = Math.Clamp(dis / spd * 0.5f, 0.1f, 0.5f);
        var (from, size) = (Transform.Position, startScale);
        Tweens.Kill(Transform);
        Tweens.Value(0, 1, seconds, share =>
        {
            Transform.Position = Vector3.Lerp(from, mouth.Position with { Z = Depth }, share);
            Transform.LocalScale = new(size * (1 - share * share * share));
        }).Eased(Ease.InQuad).For(Transform).OnComplete(Arrive);
    }

    void Arrive()
    {
        // Its entry goes in the moment in which it pays: whenever the game ends, the player has one or the other.
        PlayerInfoMgr.data.digData.RemovePiece(uid);
        AddRewards();
        Reset();
        Clones.GiveBack(Object);
        DigGameMgr.S.diggerHead.OnPieceArrived(this);
    }

    public void Reset() => (move2Head, uid) = (false, -1);

    public virtual void AddRewards()
    {
        DigGameMgr.S.curMineCount += value;
        PlayerInfoMgr.data.digData.AddMineCount(value);
    }
}

/// <summary>A loose piece that waits to be picked up.</summary>
public sealed class DigMinePieceData
{
    public int uid;
    /// <summary>0 stone, 1 crystal, 2 super mine.</summary>
    public int type;
    public int price;
    public int level;
}

/// <summary>A splinter of a crystal pays gems.</summary>
public sealed class MinePiece_Crystal : DiggerPiece
{
    public override void AddRewards()
    {
        PackMgr.S.AddPlayerItem(value, ItemTypeEnum.Gem);
        // The purse and the splinter that is gone from the ground lie in different files.
        Rewards.Keep();
    }
}

/// <summary>A nugget pays like a stone, but more.</summary>
public sealed class MinePiece_Super : DiggerPiece;
