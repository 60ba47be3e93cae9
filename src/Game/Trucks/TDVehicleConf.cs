using Tolvane;

namespace Quillmar.Game;

/// <summary>A building that sells: a loading dock or a sales counter, by its id.</summary>
public class TDVehicleConf : TableRow<TDVehicleConf>
{
    public int packUpId { get; private set; }
    public int countUpId { get; private set; }
    /// <summary>Its level is the level of the prices.</summary>
    public int incomeUpId { get; private set; }
    public int workerPackUpId { get; private set; }
    /// <summary>A row of <see cref="TDRoleWorkerConf"/>.</summary>
    public int workerType { get; private set; }
    public string enterIcon { get; private set; } = "";
}

public class TDVehicleConfTable : Table<TDVehicleConf>;
