using System.Text;

namespace Tolvane;

public static class BigIntHelper
{
    static readonly StringBuilder m_Builder = new();

    /// <summary>"1234567" with a comma before every third character from the end: "1,234,567". Main thread only.</summary>
    public static string Convert2CurrencyFormat(string msg, int offset)
    {
        m_Builder.Clear();
        for (var i = 0; i < msg.Length; i++)
        {
            m_Builder.Append(msg[i]);
            var left = msg.Length - 1 - i;
            if (left >= 2 && offset != 0 && left % offset == 0)
                m_Builder.Append(',');
        }
        return m_Builder.ToString();
    }
}
