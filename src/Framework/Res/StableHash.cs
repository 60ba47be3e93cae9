namespace Tolvane;

/// <summary>The same number for the same text in every run; files are named after it.</summary>
public static class StableHash
{
    public static int Of(string text)
    {
        var hash = 2166136261;
        foreach (var letter in text)
            hash = (hash ^ letter) * 16777619;
        return unchecked((int)hash);
    }
}
