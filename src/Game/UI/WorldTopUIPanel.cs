using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Over all panels: what the player has won springs out of its place and flies to its counter. Places are those of controls.
/// It is decoration only: whoever lets it fly pays.
/// </summary>
public class WorldTopUIPanel : AbstractPanel
{
    public static WorldTopUIPanel S { get; } = new();

    public void FlyCoins(Vector3 pos) { }
    public void FlyGems(Vector3 pos) { }
    public void FlyTickets(Vector3 pos) { }

    /// <summary>Sends <see cref="EventID.OnFlyExpAnimEnd"/> for each star that lands.</summary>
    public void FlyStarExp(Vector3 pos, int count = 15) { }

    public void FlyCoins(Vector3 pos, Vector3 tarPos) { }
    public void FlyGems(Vector3 pos, Vector3 tarPos) { }
    public void FlyTickets(Vector3 pos, Vector3 tarPos) { }
    public void FlyStarExp(Vector3 pos, Vector3 tarPos, int count = 15) { }

    /// <param name="poolName">"coinFly", "gemFly", "adTickets" or "starExp".</param>
    /// <param name="onAnimFinish">Called for each that lands.</param>
    public void FlyItems(Vector3 srcPos, Vector3 tarPos, string poolName, int count = 15, Action? onAnimFinish = null) { }

    public void ShowBattleChestCoin(Vector3 pos, string value) { }
    public void ShowBattleChestExp(Vector3 pos, string value) { }

    /// <summary>What has flown comes back to its pool.</summary>
    public void RecylePropReward(SceneObject obj) { }
}
