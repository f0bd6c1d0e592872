namespace Zuvivi.Player;

/// <summary>How far dead land has been healed.</summary>
[Pending]
public sealed partial class SaveData_DeathComponent
{
    public int m_deadLevel;
    public int m_HP_Target;
    public int m_maxHP;
    public int m_revivalPoints;
    public float m_revivalPointsMultiplier = 1;
}
