using System;
using System.Linq;
using System.Reflection;

namespace Quillmar.Game;

/// <summary>While this panel is open, the player does not see the world: guides, offers and arrows wait.</summary>
/// <param name="panels">If the class does not bear the panel's name, or serves several.</param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CoversWorldAttribute(params UIID[] panels) : Attribute
{
    /// <summary>All panels whose classes say so.</summary>
    public static readonly UIID[] Panels =
    [
        .. typeof(CoversWorldAttribute).Assembly.GetTypes()
            .SelectMany(type => type.GetCustomAttribute<CoversWorldAttribute>(inherit: false)?.PanelsOf(type) ?? []),
    ];

    UIID[] PanelsOf(Type type) => panels is [] ? [Enum.Parse<UIID>(type.Name)] : panels;
}
