using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public class TDBattleEquipQualityConf : TableRow<TDBattleEquipQualityConf>
{
    /// <summary>The key of its translated name.</summary>
    public string comment { get; private set; } = "";
    /// <summary>Levels that a new piece gains.</summary>
    public int bonusLevel { get; private set; }
    /// <summary>How many of the three chances below a new piece has.</summary>
    public int extraAttrNum { get; private set; }
    /// <summary>Experience for destroying a piece.</summary>
    public int deleteExp { get; private set; }
    public string critRatio { get; private set; } = "";
    public string recoverRatio { get; private set; } = "";
    public string boostRatio { get; private set; } = "";

    public List<float> critRange { get; private set; } = [];
    public List<float> recoverRange { get; private set; } = [];
    public List<float> boostRange { get; private set; } = [];

    /// <summary>Drawn anew each time.</summary>
    public float ranCritRatio => RandomHelper.Range(critRange[0], critRange[1]);
    /// <summary>Drawn anew each time.</summary>
    public float ranRecRatio => RandomHelper.Range(recoverRange[0], recoverRange[1]);
    /// <summary>Drawn anew each time.</summary>
    public float ranBoostRatio => RandomHelper.Range(boostRange[0], boostRange[1]);

    public override void Reset()
    {
        critRange = Helper.String2ListFloat(critRatio, "|");
        recoverRange = Helper.String2ListFloat(recoverRatio, "|");
        boostRange = Helper.String2ListFloat(boostRatio, "|");
    }
}

public class TDBattleEquipQualityConfTable : Table<TDBattleEquipQualityConf>;
