namespace Zuvivi.Hud;

/// <summary>The button on the map that leads home with the rewards of a level.</summary>
[Pending]
public partial class Component_LevelLootWorldButton
{
    private static State My => Session.Of<State>();

    /// <summary>How many items wait to be brought home; -1 for none.</summary>
    public static int CurrentLevelRewardCount { get => My.Count; set => My.Count = value; }

    private sealed class State
    {
        public int Count = -1;
    }

    public static void ClearLevelLootCount() => CurrentLevelRewardCount = -1;
}
