namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class CustomSaveData
{
    public static void Debug_SaveLocal() { }
}
