/*
 * Logs each string by itself; a null array logs nothing.
 */
namespace Tolvane;

public static class LogHelper
{
    public static void LogArray(string[]? values)
    {
        foreach (var value in values ?? [])
            Log.i(value);
    }
}
