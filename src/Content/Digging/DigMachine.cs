using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What the player steers through the earth: a saw that turns around his cabin, or a nozzle that hangs from it.</summary>
static class DigMachine
{
    const int Order = 10;
    const float NozzleSize = 2;

    /// <summary>Of each shadow, to the lower right.</summary>
    static readonly Vector2 shade = new(0.09f, -0.13f);

    public static DiggerHead Make(SceneObject scene)
    {
        var thing = new SceneObject("Digger", null, scene);
        thing.Transform.LocalPosition = new(0, 11, -0.2f);
        var head = thing.Add<DiggerHead>();
        (head.goDigger, head.goCleaner) = (new("Saw", null, thing), new("Cleaner", null, thing));
        head.m_SprDiggerShadow = Tool("icon_saw1", shade, head.goDigger);
        head.m_SprDigger = Tool("icon_saw1", default, head.goDigger);
        head.m_SprCleanerShadow = Nozzle(shade, head.goCleaner);
        head.m_SprCleaner = Nozzle(default, head.goCleaner);
        DigPlaces.Show("cabin", default, thing, Order + 2).Size = new(0.95f);

        head.m_EffectDigger = new SceneObject("Crumbs", null, thing).Transform;
        head.m_EffectCleaner = new SceneObject("Draught", null, thing).Transform;
        DigEffects.AddCrumbs(head.m_EffectDigger.Object);
        DigEffects.AddDraught(head.m_EffectCleaner.Object);
        return head;
    }

    /// <summary>A shadow is the same picture in black.</summary>
    static PictureRenderer Tool(string picture, Vector2 place, SceneObject parent)
    {
        var tool = DigPlaces.Show(picture, place, parent, place == default ? Order + 1 : Order);
        if (place != default)
            tool.Color = new(0, 0, 0, 0.4f);
        return tool;
    }

    /// <summary>It turns about the point where it is held.</summary>
    static PictureRenderer Nozzle(Vector2 place, SceneObject parent)
    {
        var joint = new SceneObject("Joint", null, parent);
        joint.Transform.LocalPosition = new(place, 0);
        var nozzle = Tool("icon_sucker1", place, joint);
        nozzle.Size = new(NozzleSize);
        nozzle.Transform.LocalPosition = new(0, (DigIcons.NozzleGrip - 0.5f) * NozzleSize, 0);
        return nozzle;
    }
}
