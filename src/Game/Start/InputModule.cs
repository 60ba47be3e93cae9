/*
 * Ties keys to actions of the game. OnComAwake gives the key code tracker the tip to show and, in
 * debug mode alone, registers F4 to F8 with the keyboard inputter. OnComLateUpdate then drives
 * both, the inputter first.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The back key, and keys that help while the game is made.</summary>
public sealed class InputModule : AbstractModule
{
    readonly KeyboardInputter m_KeyboardInputter = new();
    readonly KeyCodeTracker m_KeyCodeTracker = new();

    protected override void OnComAwake()
    {
        m_KeyCodeTracker.SetDefaultProcessListener(ShowBackKeydownTips);
        // In other modes the method ends here: the inputter is still updated, but this class has
        // given it no keys. InitAppConfig must therefore have run before this module awakes.
        if (AppConfig.S.appMode != APP_MODE.DebugMode)
            return;
        m_KeyboardInputter.RegisterKeyCodeMonitor(Key.F8, null, OnClickF8, null);
        m_KeyboardInputter.RegisterKeyCodeMonitor(Key.F4, null, OnClickF4, null);
        m_KeyboardInputter.RegisterKeyCodeMonitor(Key.F5, null, OnClickF5, null);
        m_KeyboardInputter.RegisterKeyCodeMonitor(Key.F6, null, OnClickF6, null);
        m_KeyboardInputter.RegisterKeyCodeMonitor(Key.F7, null, AdsMgr.S.ShowTestView, null);
    }

    public override void OnComLateUpdate(float dt)
    {
        m_KeyboardInputter.LateUpdate();
        m_KeyCodeTracker.LateUpdate();
    }

    static void ShowBackKeydownTips() => FloatMessage.S.ShowMsg(TDLanguageTable.Get("PressAgaintoQuit"));

    static void OnClickF4() => Log.e(BotToggleHelper.GetFunctionUnlock(FunctionType.Business));

    static void OnClickF5()
    {
        WorldInfoMgr.data.mapData.mapStarData.AddCurMapExp(10);
        WorldTopUIPanel.S.FlyStarExp(UIMgr.S.uiRoot.Transform.Position, 1);
    }

    static void OnClickF8() => UIMgr.S.OpenTopPanel(SDKUI.FBTestPanel, null);

    static void OnClickF6()
    {
        EventSystem.S.Send(EventID.OnClickMenu, BottomMenuType.Stage);
        FarmMgr.S.LoadMap(MapData.FurnitureWorld);
    }
}
