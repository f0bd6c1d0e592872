namespace Zuvivi.App;

public sealed partial class Game
{
    [Pending] public static void SaveCampData() { }
}
