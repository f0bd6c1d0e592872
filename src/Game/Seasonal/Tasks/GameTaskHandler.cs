namespace Zuvivi.Seasonal;

/// <summary>Tells the tasks of activities what happens.</summary>
[Pending]
public static partial class GameTaskHandler
{
    public static void TryTriggerAction(GameActionTypeID id)
    {
    }

    public static void TryTriggerAction(GameActionTypeID id, int count, bool isTotal)
    {
    }
}
