/*
 * Holds a cell's indexes, its keyhole and fog key, and the optional healing state of its land.
 */
namespace Zuvivi.Player;

/// <summary>The state of one cell.</summary>
[Pending]
public sealed partial class SaveData_Cell
{
    public int m_xIndex;
    public int m_yIndex;
    /// <summary>
    /// Kept apart from m_deathSaveData, which can be null by itself.
    /// </summary>
    public bool m_exists_deathComponent;
    public SaveData_DeathComponent? m_deathSaveData;
    public bool m_isKeyhole;
    public bool m_isUnlocked;
    public string m_keyedFogGroupIdName = "";
    public string m_keyObjectTemplateName = "";
}
