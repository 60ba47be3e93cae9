using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Three buttons with which to try out the events of field work.</summary>
public sealed class UIDemo : SceneComponent
{
    [Authored] public Button btnSeed = null!, btnWater = null!, btnHarvest = null!;

    protected override void OnCreated()
    {
        btnSeed.Clicked.Add(static () => EventSystem.S.Send(EventID.OnClick2Seed));
        btnWater.Clicked.Add(static () => EventSystem.S.Send(EventID.OnClick2Water));
        btnHarvest.Clicked.Add(static () => EventSystem.S.Send(EventID.OnClick2Harvest));
    }
}
