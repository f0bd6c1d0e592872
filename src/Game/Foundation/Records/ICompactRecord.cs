namespace Zuvivi.Foundation;

/// <summary>A record inside others, with a byte form for save files and a compact one for cloud copies.</summary>
internal interface ICompactRecord
{
    void Write(QVBinaryWriter writer);

    void Read(QVBinaryReader reader);

    void Backup(QVBinaryWriter writer);

    void Restore(QVBinaryReader reader);
}
