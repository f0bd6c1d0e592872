namespace Zuvivi.Collections;

/// <summary>The tasks of the discovery book.</summary>
public static partial class NDTaskMgr
{
    [Pending] public static void LoadTask() { }
}
