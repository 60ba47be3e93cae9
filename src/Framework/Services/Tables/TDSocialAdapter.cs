namespace Tolvane;

/// <summary>A value for the social services: the id of a leaderboard, a text to share, or the number of such texts.</summary>
[Table("social_adapter")]
public class TDSocialAdapter : TableRow<string, TDSocialAdapter>
{
    public string param1 { get; private set; } = "";
    public string param2 { get; private set; } = "";
}

public class TDSocialAdapterTable : Table<string, TDSocialAdapter>
{
    /// <summary>None without a word: many texts exist in some languages only.</summary>
    public static new TDSocialAdapter? GetData(string key) => Find(key);
}
