namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_Level
{
    /// <summary>Reads no further than the version of the map that the level was saved on.</summary>
    public int ReadOnlyToMapVersion(QVBinaryReader reader)
    {
        ReadHead(reader);
        return m_mapVersion;
    }
}
