namespace Zuvivi.Persistence;

/// <summary>A save record with a compact form for cloud copies.</summary>
public interface IMMKVByteStream
{
    void WriteStream(QVBinaryWriter writer);

    void ReadStream(QVBinaryReader reader);
}
