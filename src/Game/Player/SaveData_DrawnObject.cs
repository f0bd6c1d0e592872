/*
 * Describes one item, by default one tile in size and bound to a cell.
 */
namespace Zuvivi.Player;

/// <summary>An item as it is saved.</summary>
[Pending]
public sealed partial class SaveData_DrawnObject
{
    public ulong m_guid;
    public string m_templateName = "";
    public bool m_exists_position;
    public Vector3 m_position;
    public int m_widthInTiles = 1;
    public int m_heightInTiles = 1;
    public bool m_requiresCellPlacement = true;
    /// <summary>
    /// Null for an item without creature data. It can nest, as a creature's record may hold another
    /// item that it carries.
    /// </summary>
    public SaveData_Monster? m_monsterData;
}
