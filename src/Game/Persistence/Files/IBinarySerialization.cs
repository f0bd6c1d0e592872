namespace Zuvivi.Persistence;

/// <summary>A save record that can be a save file of its own.</summary>
public interface IBinarySerialization
{
    void Write(QVBinaryWriter writer);

    void Read(QVBinaryReader reader);
}
