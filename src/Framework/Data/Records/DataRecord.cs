/*
 * Gives out one shared IDataRecord: the first read of S makes and loads a DataRecord_Default
 * unless SetInstance has set another.
 */
using Quillmar.Engine;

namespace Tolvane;

public static class DataRecord
{
    static IDataRecord? s_Record;

    static DataRecord() => Statics.OnReset(() => s_Record = null);

    public static IDataRecord S
    {
        get
        {
            if (s_Record == null)
            {
                s_Record = new DataRecord_Default();
                s_Record.Init();
            }
            return s_Record;
        }
    }

    /// <summary>
    /// Does not call Init; null keeps the present record.
    /// </summary>
    public static void SetInstance(IDataRecord? record) => s_Record = record ?? s_Record;
}
