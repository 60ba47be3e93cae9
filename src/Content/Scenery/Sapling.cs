using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Grows on a stump for as long as its tree needs to come back: in leaps, so that between them a whole wood of them costs no
/// more than one that stands.
/// </summary>
sealed class Sapling : SceneComponent
{
    const float LeapSeconds = 0.45f;

    [Authored] MeshRenderer model = null!;
    [Authored] List<Mesh> ages = [];

    int timer = -1;

    public static void Put(SceneObject tree, TreeKind kind, Land land)
    {
        var place = new SceneObject("m_ObjYoung", null, tree);
        var sapling = place.Add<Sapling>();
        sapling.model = place.Add<MeshRenderer>();
        sapling.ages = [.. Enumerable.Range(0, Trees.Ages).Select(age => Scenery.Get($"{kind.Name}Sapling{age}", land).Parts[0].Mesh)];
        place.SetActive(false);
    }

    protected override void OnEnabled()
    {
        // A fresh stump is bare.
        Transform.LocalScale = default;
        timer = Tolvane.Timer.S.Post2Scale(Leap, Define.TREE_GROW_TIME / (ages.Count + 1), ages.Count);
    }

    void Leap(int age)
    {
        model.Mesh = ages[age - 1];
        Transform.LocalScale = new(0.7f);
        Transform.ScaleTo(Vector3.One, LeapSeconds).Eased(Ease.OutBack);
    }

    protected override void OnDisabled()
    {
        Tolvane.Timer.S?.Cancel(timer);
        Tweens.Kill(Transform);
    }
}
