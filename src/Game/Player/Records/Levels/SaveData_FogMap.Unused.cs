namespace Zuvivi.Player;

// The game itself doesn't call these.
public sealed partial class SaveData_FogMap
{
    /// <summary>The groups row by row as signed bytes, which can't hold those above 255.</summary>
    public List<sbyte> GetByteListOfFogMapIDs() =>
        [.. (m_fogGroupIDMap ?? []).SelectMany(static row => row).Select(static group => unchecked((sbyte)group))];
}
