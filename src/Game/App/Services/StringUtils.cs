using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Zuvivi.App;

/// <summary>String checks and compression.</summary>
public static class StringUtils
{
    public static bool IsAlpha(string? text) => IsAll(text, char.IsAsciiLetter);

    public static bool IsAlphaNumeric(string? text) => IsAll(text, char.IsAsciiLetterOrDigit);

    public static bool IsAlphaNumericWithUnderscore(string? text) => IsAll(text, letter => letter == '_' || char.IsAsciiLetterOrDigit(letter));

    /// <summary>The length of the text's bytes, then these packed, as Base64.</summary>
    public static string CompressGZIP(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        using var packed = new MemoryStream();
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        packed.Write(length);
        using (var pack = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true))
            pack.Write(bytes);
        return Convert.ToBase64String(packed.ToArray());
    }

    public static string DecompressGZIP(string text)
    {
        byte[] packed = Convert.FromBase64String(text);
        int length = BinaryPrimitives.ReadInt32LittleEndian(packed);
        using var unpack = new GZipStream(new MemoryStream(packed, 4, packed.Length - 4), CompressionMode.Decompress);
        using var bytes = new MemoryStream();
        unpack.CopyTo(bytes);
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, Math.Min(length, (int)bytes.Length));
    }

    private static bool IsAll(string? text, Predicate<char> test) => !text.IsNullOrEmpty() && text.All(letter => test(letter));
}
