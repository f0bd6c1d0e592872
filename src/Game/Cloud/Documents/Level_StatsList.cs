namespace Zuvivi.Cloud;

/// <summary>The cloud document of all level statistics.</summary>
[Pending]
public partial class Level_StatsList
{
    public static void SendLevelID(string levelID)
    {
    }
}
