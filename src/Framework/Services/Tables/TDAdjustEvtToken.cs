namespace Tolvane;

/// <summary>The name that the attribution service gives an event. Events without one are not sent there.</summary>
[Table("adjust_evt_token")]
public class TDAdjustEvtToken : TableRow<string, TDAdjustEvtToken>
{
    public string token { get; private set; } = "";
}

public class TDAdjustEvtTokenTable : Table<string, TDAdjustEvtToken>;
