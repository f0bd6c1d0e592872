namespace Zuvivi.Player;

/// <summary>The fog group of every cell, by x and then y.</summary>
[Pending]
public sealed partial class SaveData_FogMap
{
    public FogGroupID[][]? m_fogGroupIDMap;
}
