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
}
