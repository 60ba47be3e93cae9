/*
 * Ends its step through either of two listeners, one for fuel updates and one for loaded scenes,
 * both of which OnFinish takes off again.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Ends the step when the player drives the train for the first time, or leaves it.</summary>
public sealed class RailwayPressCommand : AbstractGuideCommand
{
    static double Fuel => RailwayInfoMgr.data.fuelNum;

    protected override void OnStart()
    {
        // With an empty tank the step is over at once, before either listener is registered.
        if (Fuel <= 0)
        {
            FinishStep();
            return;
        }
        EventSystem.S.Register(EventID.OnFuelUpdate, OnEndEvtTrigger);
        EventSystem.S.Register(EventID.OnSceneLoaded, OnSceneLoaded);
    }

    void OnEndEvtTrigger(int key, params object[] args)
    {
        // Driving is judged by the fuel: an update that leaves it at the maximum or above does not
        // count.
        if (Fuel < Define.RAILWAY_FUEL_MAX)
            FinishStep();
    }

    void OnSceneLoaded(int key, params object[] args)
    {
        if (UIMgr.S.FindPanel(UIID.RailwayMainPanel) == null)
            FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        EventSystem.S.UnRegister(EventID.OnFuelUpdate, OnEndEvtTrigger);
        EventSystem.S.UnRegister(EventID.OnSceneLoaded, OnSceneLoaded);
    }
}
