using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

/// <summary>
/// Brings the game's classes onto the objects of a layout. The root gets the class of its name, and so does every box that is
/// named after one. Their authored fields take the boxes of their names; what lies in a part with a class of its own belongs
/// to that part. The field decides what its box becomes: a button, a slider, a plain object.
/// </summary>
sealed class PanelBinder(Parts parts, Func<string, Type?> find)
{
    readonly List<string> problems = [];

    /// <summary>Names without a field or a class, and fields without a box.</summary>
    public IReadOnlyList<string> Problems => problems;

    public PanelBinder(Parts parts) : this(parts,
        static name => Find("Quillmar.Game", "Quillmar.Game", name) ?? Find("Tolvane", "Tolvane", name)) { }

    static Type? Find(string space, string assembly, string name) =>
        Type.GetType($"{space}.{name}, {assembly}") is { IsAbstract: false } type
            && type.IsSubclassOf(typeof(SceneComponent)) ? type : null;

    public void Bind(Box root)
    {
        // Parts have their classes also in a panel without one. Several layouts can share one class.
        if ((find(root.Name) ?? root.Offers.FirstOrDefault()?.Type) is { } type)
            Carry(root, type, []);
        else
            Collect(root, null);
    }

    SceneComponent Carry(Box box, Type type, ReadOnlySpan<string> values)
    {
        var scope = new BoundFields(Add(parts[box], type));
        box.Offers.FirstOrDefault(offer => offer.Type == type)?.Set(scope.Component, parts);
        scope.SetValues(values);
        Collect(box, scope);
        problems.AddRange(scope.Fill());
        return scope.Component;
    }

    /// <summary>All below a box, but not what belongs to parts with a class of their own.</summary>
    void Collect(Box box, BoundFields? scope)
    {
        foreach (var child in box.Children)
        {
            if (!parts.All.ContainsKey(child))
                continue;
            // "m_ProdItem", "BattleRankItem", "ShopItem_Purchase 1001" or all of it in a row.
            ReadOnlySpan<string> words = child.Name.Split(' ');
            var name = words[0].StartsWith("m_") ? words[0] : "";
            words = name == "" ? words : words[1..];
            var wanted = scope?.KindOf(name);
            var type = child.IsNamed && words.Length > 0 ? find(words[0]) : wanted != null && IsPart(wanted, child) ? wanted : null;
            if (type != null)
            {
                var carried = Carry(child, type, words.Length > 0 ? words[1..] : []);
                scope?.Take(name, wanted?.IsInstanceOfType(carried) == false ? Make(child, wanted) : carried);
            }
            else
            {
                if (child.IsNamed && words.Length > 0)
                    problems.Add($"{words[0]}: no class of that name");
                if (wanted != null)
                    scope!.Take(name, Make(child, wanted));
                else if (name != "" && scope is { WantsBoxes: true })
                    problems.Add($"{scope.Component}: no field for {name}");
                Collect(child, scope);
            }
        }
    }

    /// <summary>A class of the game with fields of its own, and no control.</summary>
    static bool IsPart(Type type, Box box) => type.IsSubclassOf(typeof(SceneComponent))
        && type.Assembly != typeof(SceneComponent).Assembly && !type.IsSubclassOf(typeof(Button)) && OfferOf(type, box) == null;

    static Box.Offer? OfferOf(Type type, Box box) => box.Offers.FirstOrDefault(offer => type.IsAssignableFrom(offer.Type))
        ?? box.Children.Select(child => OfferOf(type, child)).FirstOrDefault(offer => offer != null);

    /// <summary>What a field of that type means by the box.</summary>
    object? Make(Box box, Type type)
    {
        var thing = parts[box];
        if (type == typeof(SceneObject))
            return thing;
        if (type.IsAssignableTo(typeof(Transform)))
            return thing.Transform;
        if (thing.Components.FirstOrDefault(type.IsInstanceOfType) is { } own)
            return own;
        if (type.IsAssignableTo(typeof(Button)))
            return MakeButton(box, type == typeof(Button) ? typeof(SoundButton) : type);
        if (OfferOf(type, box) is { } offer)
        {
            var component = Add(thing, offer.Type);
            offer.Set(component, parts);
            if (component is IPointerClick)
                TakeTouches(thing);
            return component;
        }
        // A name on a group means the control in it.
        if (type.IsAssignableTo(typeof(Graphic)))
            return thing.GetAllBelow<Graphic>(includeInactive: true).Find(type.IsInstanceOfType);
        return Add(thing, type);
    }

    Button MakeButton(Box box, Type type)
    {
        var thing = parts[box];
        var button = (Button)Add(thing, type);
        TakeTouches(thing);
        (box.Look as Enamel)?.Move(button);
        return button;
    }

    static void TakeTouches(SceneObject thing) => (thing.Get<Graphic>() ?? thing.Add<TouchArea>()).TakesTouches = true;

    static SceneComponent Add(SceneObject thing, Type type) => thing.Components.FirstOrDefault(type.IsInstanceOfType)
        ?? thing.Add((SceneComponent)Activator.CreateInstance(type, nonPublic: true)!);
}
