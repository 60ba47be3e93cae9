using System;
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>
/// The template of every panel under the name by which it is opened. It is made from the layout whose class bears its name:
/// "ShopPanel" from ShopPanelLayout.Layout().
/// </summary>
static class PanelTemplates
{
    /// <summary>In the order in which players meet them. All others follow.</summary>
    static readonly string[] first =
    [
        "LogoPanel", "CrossPanel", "WorldTopUIPanel", "WorldNormalUIPanel", "GamingPanel",
        "BottomBarPanel", "MaskPanel", "GuideWordPanel", "GuideJoystickPanel", "GuideTalkPanel",
        "GuideHandPanel", "FloatMessagePanel", "UpgradePanel",
        "LevelRewardPanel", "SettingPanel", "QuickenPanel", "BonusPanel", "SignPanel",
    ];

    /// <summary>These open before the game knows its other panels, so they lie among what is built in.</summary>
    static readonly Dictionary<string, string> folders =
        new() { ["LogoPanel"] = "UI/Panels/LogoPanel/", ["LoadingPanel"] = "UI/Panels/Common/", ["AdDisplayer"] = "UI/Panels/Common/" };

    static readonly Dictionary<string, MethodInfo> layouts = typeof(PanelTemplates).Assembly.GetTypes()
        .Where(type => type.Name.EndsWith(nameof(Layout)))
        .Select(type => type.GetMethod(nameof(Layout), BindingFlags.Static | BindingFlags.Public))
        .OfType<MethodInfo>().ToDictionary(layout => layout.DeclaringType!.Name[..^nameof(Layout).Length]);

    public static IEnumerable<string> Names => [.. first, .. layouts.Keys.Concat(EmptyPanels.Names).Except(first).Order()];

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
        Names.Select(name => KeyValuePair.Create(AddressOf(name), () => Make(name)));

    static string AddressOf(string name) => folders.GetValueOrDefault(name) + name;

    public static void Prepare() => Assets.Prepare<SceneObject>(Names.Select(AddressOf));

    /// <summary>A few panels look different in tall windows: the same boxes in other places.</summary>
    public static Box Layout(string name, bool wide = true) => !layouts.TryGetValue(name, out var layout) ? EmptyPanels.Layout(name)
        : (Box)layout.Invoke(null, BindingFlags.OptionalParamBinding | BindingFlags.DoNotWrapExceptions, null,
            [.. layout.GetParameters().Select(value => value.Name == nameof(wide) ? wide : Type.Missing)], null)!;

    static SceneObject Make(string name)
    {
        var layout = Layout(name);
        var parts = PanelBuilder.Build(layout);
        WindowShape.Watch(parts, layout, Layout(name, wide: false));
        new PanelBinder(parts).Bind(layout);
        return parts[layout];
    }
}
