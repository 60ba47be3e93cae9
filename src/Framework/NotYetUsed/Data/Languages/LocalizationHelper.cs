/*
 * Looks up a fixed label text by its key in TDUIStaticTextTable.
 */
namespace Tolvane;

public static class LocalizationHelper
{
    public static string GetStaticText(string? key) => TDUIStaticTextTable.Get(key);
}
