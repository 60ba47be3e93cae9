using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A bar with the time that is left until a mine reaches its next level.</summary>
sealed class MineCountdown(Slider bar, Label time)
{
    int shown = -1;

    /// <summary>To be called every frame. False if the mine is not being upgraded; its bar is hidden then.</summary>
    public bool Show(int mine)
    {
        var left = Math.Max((int)RailwayMgr.S.GetCurrentUpgradeLeftTime(mine), 0);
        if (left != shown)
        {
            shown = left;
            bar.Object.SetActive(left > 0);
            time.Text = DateFormatHelper.FormatTime(left, true);
            if (RailwayInfoMgr.data.mineData.GetItemInfo(mine).GetConf() is { upgradeDuration: > 0 } conf)
                bar.Value = 1 - (float)left / conf.upgradeDuration;
        }
        return left > 0;
    }
}
