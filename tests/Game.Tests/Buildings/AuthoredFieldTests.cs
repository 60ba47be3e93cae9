/*
 * Builds whole worlds from the content and checks that their buildings are filled in as the game
 * needs them. The ids and locks are checked first, then reflection goes through the fields marked
 * with AuthoredAttribute on buildings and their triggers. Offending fields are gathered as "object
 * field" texts, so one failure names them all.
 */
using System.Collections;
using System.Linq;
using System.Reflection;
using Quillmar.Content;
using Quillmar.Content.Tests;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class AuthoredFieldTests : ContentTest
{
    /// <summary>Empty for buildings that are free, or that need no other.</summary>
    static readonly string[] optional = ["m_PreBuildings", "m_UnlockNeeds"];

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(888)]
    public void No_required_field_of_a_building_stays_empty(int map)
    {
        var world = Worlds.Build(map);
        var buildings = world.GetAllBelow<BuildingCtrller>(includeInactive: true);
        Assert.NotEmpty(buildings);
        // Data is looked up by building id, so two buildings in one world must not share one.
        Assert.Equal(buildings.Count, buildings.Select(building => building.buildingId).Distinct().Count());
        Assert.All(buildings.Where(building => building.m_HasLock), building =>
            Assert.True(building is { m_UnlockNeeds.Count: >= 1 and <= 3, m_TrsLockBuild: not null, m_LockSize: { X: > 1, Y: > 1 } }));

        var context = new NullabilityInfoContext();
        // A null counts as empty only where the field's type does not allow null. A field with a
        // value is still empty if it is ItemTypeEnum.None or a collection without entries. A new
        // field that may be left empty has to be nullable or listed in optional.
        var empty = from component in buildings.Concat(world.GetAllBelow<SceneComponent>(includeInactive: true)
            .Where(part => part is BuildingTrigger))
                    from field in component.GetType()
                        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy)
                    where field.IsDefined(typeof(AuthoredAttribute)) && !optional.Contains(field.Name)
                    where field.GetValue(component) is null ? context.Create(field).ReadState == NullabilityState.NotNull
                        : field.GetValue(component) is ItemTypeEnum.None or ICollection { Count: 0 }
                    select $"{component.Object.Name} {field.Name}";
        Assert.Empty(empty);
    }
}
