using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Where the player stands to pay for a place, and what is still owed there. All lie in their own xy plane.</summary>
static class Locks
{
    [Asset("Pre_LockFrame")]
    static SceneObject Frame()
    {
        var frame = new SceneObject("Pre_LockFrame");
        frame.Add<PictureRenderer>();
        frame.Add<PayArea>();
        // Reaches up to whoever stands on it.
        var trigger = frame.Add<BoxCollider>();
        (trigger.Size, trigger.IsTrigger) = (new(1, 1, 4), true);
        frame.Add(new BuildingTrigger { m_Trigger = trigger });
        return frame;
    }

    /// <summary>Three in a row.</summary>
    [Asset("Pre_UnlockNeedItems")]
    static SceneObject Needs()
    {
        var needs = new SceneObject("Pre_UnlockNeedItems");
        foreach (var x in new[] { -1.6f, 0, 1.6f })
        {
            var need = new SceneObject("Need", null, needs);
            need.Transform.LocalPosition = new(x, 0, 0);
            Fill(need, "Icon_Coin");
            need.AddBound(new BuildingLockItem { m_Sprs = [Assets.Get<Picture>("Icon_Coin")!, Assets.Get<Picture>("Icon_Gem")!] });
        }
        needs.Add<PriceRow>();
        return needs;
    }

    [Asset("Pre_UnlockAddExpItem")]
    static SceneObject Reward()
    {
        var reward = new SceneObject("Pre_UnlockAddExpItem");
        Fill(reward, "Icon_Exp");
        reward.AddBound(new BuildingExpItem());
        return reward;
    }

    /// <summary>An icon above a number.</summary>
    static void Fill(SceneObject tag, string icon)
    {
        var picture = new SceneObject("m_SprIcon", null, tag).Add<PictureRenderer>();
        picture.Picture = Assets.Get<Picture>(icon);
        picture.Size = new(1.5f);
        picture.Order = 1;
        picture.Transform.LocalPosition = new(0, 0.72f, 0);
        var text = new SceneObject("m_TxtVal", null, tag).Add<TextRenderer>();
        text.Size = 1.3f;
        text.Width = 1.5f;
        text.Order = 2;
        text.Transform.LocalPosition = new(0, -0.5f, 0);
    }
}

/// <summary>The frame of a pay area, painted for the size to which it was stretched: its dashes keep their shape.</summary>
sealed class PayArea : SceneComponent
{
    protected override void OnStarted()
    {
        var (picture, size) = (Object.Get<PictureRenderer>()!, Transform.LocalScale);
        (picture.Picture, picture.Size) = (GroundSigns.PayArea(size.X, size.Y), Vector2.One);
    }
}

/// <summary>
/// A price that stands alone may be as wide as its pay area. Several are small enough to look alike, however long they are.
/// </summary>
sealed class PriceRow : SceneComponent
{
    protected override void OnStarted()
    {
        var prices = Object.GetAllBelow<BuildingLockItem>().ConvertAll(static need => need.Object.GetBelow<TextRenderer>()!);
        if (prices is [var only])
            only.Width = 3.3f;
        else
            prices.ForEach(static price => price.Size = 0.8f);
    }
}
