/*
 * Works out once a step which pairs began, went on or ceased to touch, and calls the left, entered
 * and stayed hooks in that order. The set touching says which pairs count; the list order holds
 * them as they were found, so that calls come in a steady order. Pairs are tested again only if
 * one side is in the tree's News. Hooks can change things midway, so Step looks again before it
 * tells anyone.
 */
using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Who is inside which trigger. Both sides hear of it: the components beside the collider and those beside its body.
/// A collider that is switched off or destroyed is forgotten without a word; switched on, it reports what it touches.
/// </summary>
static class Contacts
{
    readonly record struct Contact(Collider One, Collider Other);

    static readonly HashSet<Contact> touching = [];
    static readonly List<Contact> order = [], left = [];
    static readonly List<Collider> near = [];

    static Contacts() => Statics.OnReset(Reset);

    static void Reset()
    {
        touching.Clear();
        order.Clear();
    }

    public static void Forget(Collider collider)
    {
        // Only the set is changed: Step may be walking the list right now, and removing from it
        // would break that loop. The next Step sweeps the entry out.
        foreach (var contact in order)
            if (contact.One == collider || contact.Other == collider)
                touching.Remove(contact);
    }

    public static void Step()
    {
        left.Clear();
        ColliderTree.Refresh();
        // Needs the Refresh above, which marks the news. A forgotten pair fails the first test and
        // never reaches HasEnded, so it causes no left call.
        order.RemoveAll(static contact => !touching.Contains(contact) || HasEnded(contact));
        // Pairs from here on are new. With 5 kept and 2 found, indexes 5 and 6 hear entered, then
        // stayed in the same step.
        var old = order.Count;
        foreach (var collider in ColliderTree.News)
            if (collider.IsActiveAndEnabled)
                FindNew(collider);
        // Comes after both searches have read the marks and before the hooks run, so what a hook
        // moves counts as news for the next step.
        ColliderTree.ForgetNews();

        foreach (var contact in left)
            if (contact.One.IsActiveAndEnabled && contact.Other.IsActiveAndEnabled)
                Tell(contact, Hooks.TriggerLeft, static (component, other) => component.OnTriggerLeft(other));
        for (var i = old; i < order.Count; i++)
            if (touching.Contains(order[i]))
                Tell(order[i], Hooks.TriggerEntered, static (component, other) => component.OnTriggerEntered(other));
        foreach (var contact in order)
            if (touching.Contains(contact))
                Tell(contact, Hooks.TriggerStayed, static (component, other) => component.OnTriggerStayed(other));
    }

    static bool HasEnded(Contact contact)
    {
        // A pair lasts if neither side is news, or if both can still meet and do touch.
        if (!contact.One.IsNews && !contact.Other.IsNews || CanMeet(contact.One, contact.Other) && contact.One.Touches(contact.Other))
            return false;
        touching.Remove(contact);
        left.Add(contact);
        return true;
    }

    static void FindNew(Collider collider)
    {
        // Layers.NoticedBy starts from the one noticed, so a trigger has to ask for all layers and
        // leave the choice to CanMeet. A solid on Staff gets mask 0 and is done.
        var mask = collider.IsTrigger ? Physics.Everything : Layers.NoticedBy(collider.Object.Layer);
        if (mask == 0 || collider.IsEmpty)
            return;
        near.Clear();
        ColliderTree.Find(collider.Low, collider.High, mask, near);
        // A pair is stored in one order only. If both sides are news, the second search meets the
        // pair reversed, so both orders are looked up.
        foreach (var other in near)
            if (CanMeet(collider, other) && !touching.Contains(new(collider, other))
                && !touching.Contains(new(other, collider)) && collider.Touches(other) && !IsSame(collider, other))
            {
                touching.Add(new(collider, other));
                order.Add(new(collider, other));
            }
    }

    static bool CanMeet(Collider one, Collider other) => Notices(one, other) || Notices(other, one);
    /// <summary>
    /// This is one-way: a trigger on Building notices a collider on Player, but a trigger on Player
    /// does not notice one on Building.
    /// </summary>
    static bool Notices(Collider trigger, Collider other) =>
        trigger.IsTrigger && Layers.Has(Layers.NoticedBy(other.Object.Layer), trigger.Object.Layer);

    /// <summary>Parts of one object or body do not meet.</summary>
    static bool IsSame(Collider one, Collider other) => one.Object == other.Object || one.Carrier is { } body && body == other.Carrier;

    static void Tell(Contact contact, Hooks hook, Action<SceneComponent, Collider> call)
    {
        Tell(contact.One, contact.Other, hook, call);
        Tell(contact.Other, contact.One, hook, call);
    }

    static void Tell(Collider hearer, Collider other, Hooks hook, Action<SceneComponent, Collider> call)
    {
        Tell(hearer.Object, other, hook, call);
        // A body on the collider's own object has been told by the line above.
        if (hearer.Carrier is { } body && body.Object != hearer.Object)
            Tell(body.Object, other, hook, call);
    }

    static void Tell(SceneObject hearer, Collider other, Hooks hook, Action<SceneComponent, Collider> call)
    {
        // Count and state are read anew each round, since a hook may add components or switch off
        // those still to come.
        for (var i = 0; i < hearer.components.Count; i++)
            if (hearer.components[i] is { IsActiveAndEnabled: true } component && component.Has(hook))
                Guard.Run((component, other, call), static told => told.call(told.component, told.other));
    }
}
