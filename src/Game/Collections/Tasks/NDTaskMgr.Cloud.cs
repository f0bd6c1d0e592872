namespace Zuvivi.Collections;

// What the cloud copy needs.
public static partial class NDTaskMgr
{
    [Pending] public static string? GetSaveData() => null;
    [Pending] public static void ParseSaveData(string text) { }
}
