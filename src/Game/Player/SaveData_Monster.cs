namespace Zuvivi.Player;

/// <summary>What an item's record adds for a creature.</summary>
[Pending]
public sealed partial class SaveData_Monster
{
    public string m_homeLevelID = "";
    public string m_currentLevelID = "";
    public bool m_exists_carryObject;
    public SaveData_DrawnObject? m_carryObject;
    public int m_workCapacityLeft;
    public string m_name = "";
}
