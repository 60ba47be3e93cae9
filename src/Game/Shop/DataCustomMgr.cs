/*
 * Listens for steps in ad income and passes on only those that are listed as milestones and have
 * an entry in the token table.
 */
using System;
using System.Globalization;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Tells the analytics services of milestones in the income from ads.</summary>
public sealed class DataCustomMgr : TSingleton<DataCustomMgr>
{
    static readonly double[] milestones = [0.2, 0.5, 0.9];

    public void Init() => EventSystem.S.Register(SDKEventID.OnAdRevenueStep, OnAdRevenueStep);

    static void OnAdRevenueStep(int key, params object[] args)
    {
        if (args is not [double step, ..] || Array.IndexOf(milestones, step) < 0)
            return;
        // 0.2 becomes "adjust_arpu_0_2". The invariant culture guarantees the point that is
        // replaced; a local decimal comma would stay in the name.
        var name = "adjust_arpu_" + step.ToString(CultureInfo.InvariantCulture).Replace('.', '_');
        if (TDAdjustEvtTokenTable.Find(name) != null)
            DataAnalysisMgr.S.CustomEvent(name, ZOVA.Adjust);
    }
}
