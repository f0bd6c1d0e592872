using System.IO.Compression;
using System.Text;

namespace Zuvivi.Persistence;

// Short forms of records and files, for the cloud.
public static partial class QVSaveLoad
{
    // A copy of a camp has some megabytes at most.
    private const int LongestText = 256 << 20;

    /// <summary>A record's compact stream as text; null when it can't be written.</summary>
    public static string? GetSaveStream(IMMKVByteStream record)
    {
        try
        {
            using var writer = new QVBinaryWriter();
            record.WriteStream(writer);
            return Convert.ToBase64String(writer.ToArray());
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "GetSaveStream error!");
            return null;
        }
    }

    /// <summary>Fills a record from its compact stream; an empty text leaves it as it is.</summary>
    public static void InitFromStream(IMMKVByteStream record, string? text) => TryInitFromStream(record, text);

    /// <summary>The same, and tells whether the record is whole.</summary>
    public static bool TryInitFromStream(IMMKVByteStream record, string? text)
    {
        if (string.IsNullOrEmpty(text))
            return true;
        try
        {
            byte[] bytes = Convert.FromBase64String(text);
            if (bytes.Length == 0)
                return true;
            using var reader = new QVBinaryReader(bytes);
            record.ReadStream(reader);
            return true;
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "InitFromStream error!");
            return false;
        }
    }

    public static string? Compress(string text)
    {
        try
        {
            using var packed = new MemoryStream();
            using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
                gzip.Write(Encoding.UTF8.GetBytes(text));
            return Convert.ToBase64String(packed.ToArray());
        }
        catch (Exception e)
        {
            Session.Log.Error(e.ToString());
            return null;
        }
    }

    public static string? Decompress(byte[] bytes)
    {
        try
        {
            using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
            using var text = new MemoryStream();
            byte[] buffer = new byte[4096];
            for (int read; (read = gzip.Read(buffer)) > 0; )
            {
                if (text.Length + read > LongestText)
                    throw new InvalidDataException("The text is too long to be a save.");
                text.Write(buffer, 0, read);
            }
            return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
        }
        catch (Exception e)
        {
            Session.Log.Error(e.ToString());
            return null;
        }
    }

    public static bool IsGZipped(byte[] bytes) => bytes is [0x1F, 0x8B, ..];

    /// <summary>The tree in a JSON text; null when the text is empty or cut off.</summary>
    public static QVSyncObject? TryConvertFromJson(string json)
    {
        try
        {
            return new QVSyncObject(json);
        }
        catch (FormatException)
        {
            return null;
        }
    }
}
