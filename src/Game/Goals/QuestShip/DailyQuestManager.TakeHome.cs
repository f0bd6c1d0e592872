namespace Zuvivi.Goals;

public sealed partial class DailyQuestManager
{
    /// <summary>The running quest asks for exactly this item.</summary>
    [Pending] public bool IsRequested(MatchObjectDefinition definition) => false;
}
