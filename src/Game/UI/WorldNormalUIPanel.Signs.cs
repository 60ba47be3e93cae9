/*
 * Holds the shared panel S and the calls for signs over things of the world. They keep nothing
 * between calls: those with a result return a new object each time, and the others have empty
 * bodies.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

public partial class WorldNormalUIPanel
{
    /// <summary>
    /// Made once by the static initializer; with no setter, it stays the same object for the whole
    /// run.
    /// </summary>
    public static WorldNormalUIPanel S { get; } = new();

    /// <summary>A round icon that can be tapped.</summary>
    public BubbleEntry ShowBubbleEntry(string iconName, Vector3 pos, Action callback) => new();
    /// <summary>
    /// Takes the entry that ShowBubbleEntry returned, whereas upgrade entries and warehouse signs
    /// are named by their index.
    /// </summary>
    public void HideBubbleEntry(BubbleEntry entry) { }

    /// <summary>One for each building.</summary>
    public void ShowUpgradeEntry(int index, string iconName, Vector3 pos, int[] upgradeIds) { }
    public void HideUpgradeEntry(int index) { }

    public void ShowLackItemBubble(Transform? trans, ItemTypeEnum type) { }
    public void HideNoToolBar() { }

    /// <summary>A ring that fills, in real seconds.</summary>
    public ProgressTip SetProgressTip(Transform tran, float duration = -1, float amount = 0, bool autoRecycle = false, Action? callback = null) => new();
    public void HideProgressTip(ProgressTip tip) { }

    /// <summary>What is in store; one for each entity.</summary>
    public void ShowWarehouseDes(int index, Vector3 pos, ItemTypeEnum type, int current, int capacity) { }
    public void HideWarehouseDes(int index) { }

    public void ShowPropReward(Vector3 pos, ItemTypeEnum propType, long num, bool isMiddle = true, bool showIcon = true) { }

    public UnlockTip ShowUnlockTip(string des, Vector3 pos) => new();
    public void HideUnlockTip(UnlockTip entry) { }

    /// <summary>
    /// Coin and crystal bubbles share one type, so the compiler does not notice a bubble that is
    /// handed to the other kind's Recycle method.
    /// </summary>
    public MoneyBubble GetMoneyBubble() => new();
    public void RecycleMoneyBubble(MoneyBubble bubble) { }
    public MoneyBubble GetCrystalBubble() => new();
    public void RecycleCrystalBubble(MoneyBubble bubble) { }

    /// <param name="sureIndex">-1 is any.</param>
    public EmojiBubble ShowEmoji(Transform tran, int sureIndex = -1) => new();
    public void HideEmoji(EmojiBubble tip) { }
}
