namespace Zuvivi.Player;

/// <summary>What other screens show of the camp while it is not loaded.</summary>
[Pending]
public sealed partial class SaveData_HomeStats
{
    public int m_zuviviPower;
    public int m_unhealedLand;
    public int m_healedLand;
    public int m_fogTilesLeft;
    public int m_runningScore;
    public int m_runningScore_Generation;
    public string m_bestZuvivi1 = "";
    public string m_bestZuvivi2 = "";
    public string m_bestZuvivi3 = "";
    public int m_starsEarned;
    public int m_homeSleepDiscount = 1;
    public string m_bestHomeId = "MonsterHouse_1";
}
