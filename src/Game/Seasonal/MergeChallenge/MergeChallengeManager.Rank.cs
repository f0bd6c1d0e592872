namespace Zuvivi.Seasonal;

// What the challenge's rank chart needs.
public sealed partial class MergeChallengeManager
{
    [Pending] public bool getConfigComplete => false;
    [Pending] public DateTime currentEndTime => default;
    [Pending] public int FirstPhaseScore => 0;
    [Pending] public bool GetOpenState() => false;
    [Pending] public string GetTheme() => "";
    [Pending] public int GetTotalCollectScore() => 0;
}
