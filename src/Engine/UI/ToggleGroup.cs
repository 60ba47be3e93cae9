using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Toggles below its object of which one is on.</summary>
public class ToggleGroup : SceneComponent
{
    [Authored] public bool AllowsNone;

    /// <summary>The first one that is on.</summary>
    public Toggle? Chosen => Members().Find(static toggle => toggle.IsOn);

    List<Toggle> Members() => Object.GetAllBelow<Toggle>().FindAll(toggle => toggle.Group == this);

    internal void LeaveOnly(Toggle chosen)
    {
        foreach (var toggle in Members())
            if (toggle != chosen)
                toggle.IsOn = false;
    }
}
