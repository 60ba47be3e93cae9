namespace Tolvane;

/// <summary>A value that the game asks for by name. The key is a member of the game's constant enumeration.</summary>
public sealed class TDConst : TableRow<TDConst>
{
    public string key { get; private set; } = "";
    public string value { get; private set; } = "";

    public string StringVal => value;
    public int IntVal => Helper.String2Int(value);
    public float FloatVal => Helper.String2Float(value);
}
