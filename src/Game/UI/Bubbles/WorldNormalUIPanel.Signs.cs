using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class WorldNormalUIPanel
{
    /// <summary>An icon that can be tapped.</summary>
    public BubbleEntry ShowBubbleEntry(string iconName, Vector3 pos, Action callback)
    {
        var entry = Take<BubbleEntry>("bubbleEntry", new(0.2f, 3.3f, 0));
        entry.followPosition = pos;
        entry.Show(iconName, this, callback);
        return entry;
    }

    public void HideBubbleEntry(BubbleEntry entry) => entry.Hide(() => Recycle(entry));

    /// <summary>One for each building; shown again, it moves and takes the new icon and upgrades.</summary>
    /// <param name="index">The building.</param>
    public void ShowUpgradeEntry(int index, string iconName, Vector3 pos, int[] upgradeIds)
    {
        if (!m_DictUpEntries.TryGetValue(index, out var entry))
            m_DictUpEntries[index] = entry = Take<UpgradeEntry>("upgradeEntry", new(0.3f, 4.3f, 0));
        entry.followPosition = pos;
        entry.Show(index, iconName, this, upgradeIds);
    }

    public void HideUpgradeEntry(int index)
    {
        if (m_DictUpEntries.Remove(index, out var entry))
            entry.Hide(() => Recycle(entry));
    }

    /// <summary>Over the player, whoever is given.</summary>
    public void ShowLackItemBubble(Transform? trans, ItemTypeEnum type)
    {
        m_LackItemBubble.worldOffset = new(0, 3.5f, 0);
        m_LackItemBubble.followTransform = FarmMgr.S.TrsPlayer;
        m_LackItemBubble.Show(type);
    }

    /// <summary>Hides what the player lacks.</summary>
    public void HideNoToolBar() => m_LackItemBubble.Hide();

    /// <summary>A ring that fills in real seconds.</summary>
    /// <param name="amount">From 0 to 1, where it begins.</param>
    /// <param name="autoRecycle">It goes when it is full; else it stays until it is hidden.</param>
    public ProgressTip SetProgressTip(Transform tran, float duration = -1,
        float amount = 0, bool autoRecycle = false, Action? callback = null)
    {
        var tip = Take<ProgressTip>("progressTip", new(-0.2f, 2.5f, 0));
        tip.followTransform = tran;
        tip.SetShowState(true, duration, amount, autoRecycle ? End : callback);
        return tip;

        void End()
        {
            callback?.Invoke();
            HideProgressTip(tip);
        }
    }

    public void HideProgressTip(ProgressTip tip)
    {
        if (!tip.Exists())
            return;
        tip.SetShowState(false);
        Recycle(tip);
    }

    /// <summary>What is in store; one for each entity.</summary>
    public void ShowWarehouseDes(int index, Vector3 pos, ItemTypeEnum type, int current, int capacity)
    {
        if (!m_DictWarehouseDes.TryGetValue(index, out var label))
            m_DictWarehouseDes[index] = label = Take<WarehouseDes>("warehouseDes");
        label.followPosition = pos;
        label.ShowDes(type, current, capacity);
    }

    public void HideWarehouseDes(int index)
    {
        if (m_DictWarehouseDes.Remove(index, out var label))
            label.HideDes(() => Recycle(label));
    }

    /// <summary>The player got something: "+25" rises and is gone.</summary>
    /// <param name="isMiddle">Right above the place; else a little beside it, so that several can be read.</param>
    public void ShowPropReward(Vector3 pos, ItemTypeEnum propType, long num, bool isMiddle = true, bool showIcon = true)
    {
        var offset = new Vector3(0, 2, 0);
        if (!isMiddle)
            offset += new Vector3(RandomHelper.Range(-1f, 1), RandomHelper.Range(-0.5f, 0.5f), 0);
        var tip = Take<GetPropTip>("getPropTip", offset);
        tip.Object.SetActive(true);
        tip.followPosition = pos;
        tip.Show(propType, num, showIcon);
    }

    /// <summary>A tip has risen.</summary>
    public void RecylePropReward(SceneObject obj)
    {
        m_GroupPool.Recycle(obj);
        obj.SetActive(false);
    }

    /// <param name="sureIndex">-1 is any.</param>
    public EmojiBubble ShowEmoji(Transform tran, int sureIndex = -1)
    {
        var bubble = Take<EmojiBubble>("emojiBubble", new(0, 3, 0));
        bubble.followTransform = tran;
        // It hides nothing that can be tapped.
        bubble.Transform.SiblingIndex = 0;
        bubble.Show(sureIndex);
        return bubble;
    }

    public void HideEmoji(EmojiBubble tip) => tip.Hide(() => Recycle(tip));

    public UnlockTip ShowUnlockTip(string des, Vector3 pos)
    {
        var tip = Take<UnlockTip>("unlockTip", new(0.2f, 1.3f, 0));
        tip.followPosition = pos;
        tip.Show(des);
        return tip;
    }

    public void HideUnlockTip(UnlockTip entry) => entry.Hide(() => Recycle(entry));

    /// <summary>An amount over a heap. Say where the heap lies.</summary>
    public MoneyBubble GetMoneyBubble() => Take<MoneyBubble>("moneyBubble", new(0, 3, 0));
    public void RecycleMoneyBubble(MoneyBubble bubble) => Recycle(bubble);
    public MoneyBubble GetCrystalBubble() => Take<MoneyBubble>("crystalBubble", new(0, 3, 0));
    public void RecycleCrystalBubble(MoneyBubble bubble) => Recycle(bubble);

    /// <summary>The player's pack is full. None hides it.</summary>
    public void ShowMaxHint(Transform? trans)
    {
        if (trans == null)
            HideMaxHint();
        else
            m_MaxHint.Show(trans);
    }

    public void HideMaxHint() => m_MaxHint.Hide();
}
