using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

/// <summary>A player who comes twice a day, takes each gift as often as the game gives it, and goes on at the other computer as the diary says.</summary>
/// <param name="folder">Gets a data folder for each computer, and the copy folder.</param>
internal sealed class TwoComputers(string folder, DateTime firstVisit)
{
    /// <summary>
    /// Two weeks of visits, one letter each: home or laptop. A capital means that the copy folder is away, and "!" that the program is
    /// killed, without its last save and upload.
    /// </summary>
    public const string Fortnight = "hlhlh!lhlhl!hlLLLLLLlhh!lhlhlh";

    private const int HoursBetween = 6;

    private readonly string copies = Directory.CreateDirectory(Path.Combine(folder, "copies")).FullName;
    private readonly HashSet<string> known = [];

    /// <summary>What the garden has got after all visits, each gift with its day and how often.</summary>
    public List<string> Play(string diary)
    {
        int visit = 0;
        List<string> got = [];
        for (int i = 0; i < diary.Length; i++)
        {
            if (diary[i] == '!')
                continue;
            string computer = char.ToLowerInvariant(diary[i]) == 'h' ? "home" : "laptop";
            got = Visit(visit++, computer, diary.ElementAtOrDefault(i + 1) == '!', char.IsUpper(diary[i]));
        }
        return got;
    }

    private List<string> Visit(int number, string computer, bool isKilled, bool isFolderAway)
    {
        int day = number / 2;
        List<string> got;
        if (isFolderAway)
            Directory.Move(copies, copies + " away");
        using (
            var game = new RunningGame(
                Directory.CreateDirectory(Path.Combine(folder, computer)).FullName,
                new ManualClock(firstVisit.AddDays(day).AddHours(number % 2 * HoursBetween))
            )
        )
        {
            NorvikSdk.Use(OwnServices.Open(), new PickingScreen(copies));
            game.StartUp();
            AutoPanelManager.Instance.IsSilenced = true;
            game.Until(static () => RestoreUtils.IsConnecting);
            game.Run("wait 3");
            TakeOver(game, computer);
            game.Run("close");
            got = LimitedGifts.TakeAll(game, day);
            if (!isKilled)
                game.Close();
        }
        if (isFolderAway)
            Directory.Move(copies + " away", copies);
        return got;
    }

    private void TakeOver(RunningGame game, string computer)
    {
        if (known.Count == 0)
        {
            game.Run("finish 2");
            game.Until(static () => Game.GameState == GameStateID.InLevel && Game.InAHomeArea);
            game.Run("place Zuvivi_Ice_9_Root 2; wait 8; close");
            CloudGameTest.Play(game, 500);
            CloudGameTest.LinkCopyFolder(game);
        }
        else if (!known.Contains(computer))
        {
            CloudGameTest.RestoreFromCopyFolder(game);
        }
        else if (UIManager.GetCurrentActiveUI() is Modal_CloudSaveFound)
        {
            CloudGameTest.TakeTheCopy(game);
        }
        known.Add(computer);
    }
}
