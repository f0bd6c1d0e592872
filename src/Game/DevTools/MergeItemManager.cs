namespace Zuvivi.DevTools;

/// <summary>Merges by itself, for testers.</summary>
public static partial class MergeItemManager
{
    [Pending] public static bool pauseElfPopup => false;
}
