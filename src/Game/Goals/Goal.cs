namespace Zuvivi.Goals;

/// <summary>Something to reach in a level.</summary>
[Pending]
public sealed partial class Goal
{
    public string LocalID = "";
    public GoalChainID ChainID = GoalChainID.NONE;
    public FogGroupID FogGroup;
    public int TimesToComplete;
    public int TimesDoneSoFar;
    public bool isFull;
    public bool m_completed;
    public int ChainQuestNumber;

    /// <summary>What has to be done.</summary>
    public GameActionTypeID GoalType;

    public string m_locKey_text = "";

    /// <summary>How far it is, as the player reads it.</summary>
    public string m_countLabelText = "";

    public void UpdateLeafMapFogGoal(Component_FogArea area, int points)
    {
    }

    public SaveData_Goal GetSaveDataObject() => new() { m_localID = LocalID };

    public void InitFromSaveData(SaveData_Goal record)
    {
    }
}
