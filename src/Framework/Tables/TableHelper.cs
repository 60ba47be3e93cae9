/*
 * Turns a table's name into its path: "Item" gives "config/Item.txt".
 */
namespace Tolvane;

public static class TableHelper
{
    public static string GetTableFilePath(string fileName) => $"config/{fileName}.txt";
}
