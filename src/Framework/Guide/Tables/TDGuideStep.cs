using System.Collections.Generic;

namespace Tolvane;

/// <summary>A step of a guide. A text is missing only if the file lacks the whole column.</summary>
[Table("guide_step")]
public class TDGuideStep : TableRow<TDGuideStep>
{
    public int guideID { get; private set; }
    /// <summary>What must be true while the step runs.</summary>
    public string? trigger { get; private set; }
    /// <summary>What the step does.</summary>
    public string? command { get; private set; }
    /// <summary>Values that the other cells of the row refer to.</summary>
    public string? commonParam { get; private set; }
    /// <summary>The step that must be finished before; 0 for none.</summary>
    public int requireStepId { get; private set; }
    /// <summary>The player's progress is kept from here on.</summary>
    public bool keyFrame { get; private set; }
}

public class TDGuideStepTable : Table<TDGuideStep>
{
    /// <summary>In the order of the file.</summary>
    public static List<TDGuideStep> GetDataAsGuideID(int guideID) => dataList.FindAll(step => step.guideID == guideID);

    public static TDGuideStep? GetGuideFirstStep(int guideID) => dataList.Find(step => step.guideID == guideID);
    public static TDGuideStep? GetGuideLastStep(int guideID) => dataList.FindLast(step => step.guideID == guideID);
}
