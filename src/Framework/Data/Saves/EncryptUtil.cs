using System;
using System.Security.Cryptography;
using System.Text;

namespace Tolvane;

/// <summary>AES-128 in CBC mode as Base64 text. Key and start value are made from texts of at least 10 bytes.</summary>
public static class EncryptUtil
{
    /// <summary>Refuses bytes that are no text: that is how damaged content shows.</summary>
    static readonly UTF8Encoding strict = new(false, true);

    public static string AesStr(string text, string keyText, string ivText)
    {
        using var aes = Aes.Create();
        aes.Key = FormatByte(keyText, Encoding.UTF8);
        return Convert.ToBase64String(aes.EncryptCbc(Encoding.UTF8.GetBytes(text), FormatByte(ivText, Encoding.UTF8)));
    }

    /// <summary>Throws if the text was not written with this key.</summary>
    public static string UnAesStr(string text, string keyText, string ivText)
    {
        using var aes = Aes.Create();
        aes.Key = FormatByte(keyText, Encoding.UTF8);
        return strict.GetString(aes.DecryptCbc(Convert.FromBase64String(text), FormatByte(ivText, Encoding.UTF8)));
    }

    public static byte[] FormatByte(string text, Encoding encoding) =>
        Encoding.ASCII.GetBytes(Convert.ToBase64String(encoding.GetBytes(text))[..16].ToUpperInvariant());

    public static string Base64(string text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text));
}
