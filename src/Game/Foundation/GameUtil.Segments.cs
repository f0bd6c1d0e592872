namespace Zuvivi.Foundation;

public static partial class GameUtil
{
    /// <summary>The player belongs to a group of a remote configuration.</summary>
    [Pending]
    public static bool TryGetConfigType(ConfigTypeData compareData) => compareData is null;
}
