/*
 * Packs a text with GZip behind a four-byte little-endian count of its UTF-8 bytes and writes both
 * as Base64; DecompressGZIP reads the same layout back.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace Zuvivi.App;

/// <summary>String checks and compression.</summary>
public static partial class StringUtils
{
    /// <summary>The length of the text's bytes, then these packed, as Base64.</summary>
    public static string CompressGZIP(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        using var packed = new MemoryStream();
        byte[] length = new byte[4];
        BinaryPrimitives.WriteInt32LittleEndian(length, bytes.Length);
        packed.Write(length);
        // The GZip stream writes its last data on closing, so this inner scope must end before
        // ToArray; leaveOpen keeps the memory stream usable until then.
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
        // Takes the smaller of the stated and the unpacked length, so a too large count doesn't
        // reach past the data.
        return Encoding.UTF8.GetString(bytes.GetBuffer(), 0, Math.Min(length, (int)bytes.Length));
    }
}
