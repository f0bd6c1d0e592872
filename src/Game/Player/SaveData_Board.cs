namespace Zuvivi.Player;

/// <summary>The cells and the fog of a level.</summary>
[Pending]
public sealed partial class SaveData_Board
{
    public List<SaveData_Cell>? m_cellsData;
    public SaveData_FogMap? m_fogMapData;
}
