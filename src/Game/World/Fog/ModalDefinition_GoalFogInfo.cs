namespace Zuvivi.Worlds;

/// <summary>Tells a player how far the goal of a fog area is.</summary>
public sealed class ModalDefinition_GoalFogInfo(string objectiveCount, string goalText, string goalText2)
    : ModalDialogDefinition("UIPanel_GoalFogInfo")
{
    public string objectiveCount { get; } = objectiveCount;

    public string goalText { get; } = goalText;

    public string goalText2 { get; } = goalText2;
}
