namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class CustomSaveData
{
    public static void Debug_SaveLocal()
    {
    }
}
