using Zuvivi.Publisher;
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

/// <summary>Base of tests with several computers, each a data folder, and one copy folder that their players pick.</summary>
public abstract class CloudGameTest : SavedGameTest
{
    protected string Copies => Directory.CreateDirectory(Path.Combine(Folder, "copies")).FullName;

    /// <summary>What a restore must bring back.</summary>
    protected static string Progress() => string.Join('\n', [
        $"{Level.TryGetCampHighScore()} points, {Currencies.Emblems} coins, {Currencies.Premium} gems, {LevelDataManager.GetNumLevelsWon()} levels",
        $"{Game.CurrentLevel?.LeafPoints} leaves, {FogMap.GetLeafMapUnlockedCellCount()} areas of season land",
        $"{LevelDataManager.TotalStarsEarned} stars, room for {Currencies.GetCurrencyCaps(CurrencyID.Emblems)} coins and {Currencies.GetCurrencyCaps(CurrencyID.Stone)} stone",
        string.Join(' ', VictoryChestManager.chestsInventory.Select(static slot => slot.ToSaveData()).Select(static chest => (chest.m_chestTemplateName, chest.m_hasStartedUnlocking))),
        // The timed shop goes by the day of its stamp. The time of day is pulled back here, since every run's clock starts at the same moment.
        System.Text.RegularExpressions.Regex.Replace(ShopSaveManager.GetSaveDataObject().Export().WriteToJson().Replace("null", "\"\""), @" \d\d:\d\d:\d\dZ", ""),
        PermaCostIncManager.GetSaveDataObject()?.Export().WriteToJson() ?? "",
        string.Join(' ', SaveData_ObjectDefState.GetSaveDataObject().m_discoveredItems.Order()),
        QVSaveLoad.LoadZuviviBook()?.Export().WriteToJson() ?? "",
        string.Join(' ', TomeTip.GetSaveDataObject().m_tipsShownBefore.Order()),
        .. DrawnObject.GetAllDrawnObjects().Where(static item => !item.InFog && item.ShouldSave())
            .Select(static item => $"{item.GetTemplateName} {item.m_metaCell?.Anchor?.UniqueCellID} {item.HP}").Order()]);

    protected static SceneObject Control(PopupUIBase panel, string path) => panel.Object.Find("Container/Window/" + path)!;

    private protected RunningGame Start(string computer, bool waits = true)
    {
        var game = new RunningGame(Directory.CreateDirectory(Path.Combine(Folder, computer)).FullName);
        NorvikSdk.Use(OwnServices.Open(), new PickingScreen(Copies));
        if (!waits)
            return game;
        game.StartUp();
        game.Until(() => RestoreUtils.IsConnecting);
        game.Host.Frames(5);
        return game;
    }

    /// <summary>Makes progress, saves and uploads it.</summary>
    private protected static void Play(RunningGame game, int points)
    {
        game.Run("give Emblems 3; give Premium 7; leaves 5; place Mushroom_3 1");
        Game.CurrentLevel!.UpdatePointsCount(points);
        game.Host.Frames(30);
        Game.AutoSaveIfInLevel();
        Game.CurrentLevel.AutoServer();
        game.Host.Frames(5);
    }

    private protected static void ClickCopyFolder(RunningGame game)
    {
        UIManager.Instance!.OpenUIPanel("UIPanel_Setting");
        game.Click(Control(game.Panel<Modal_Settings>(), "Buttons/Cloud"));
        game.Click(Control(game.Panel<Modal_CloudSaveSettings>(), "Buttons/Folder"));
    }

    private protected static void TakeTheCopy(RunningGame game)
    {
        game.Click(Control(game.Panel<Modal_CloudSaveFound>(), "Take"));
        game.Click(Control(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        game.Click(Control(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        game.Until(ServerManager.IsCanSend);
    }

    // The real screen, except for the system's folder dialog.
    private sealed class PickingScreen(string folder) : IServiceHost
    {
        private readonly ServiceScreen screen = new();

        public bool HasFocus => true;

        public void PickFolder(string purpose, Action<string?> picked) => picked(folder);
        public void AskDate(DateTime today, Action<bool> isRight) => isRight(true);
        public void ShowIntermission(string placement, Action<bool> seenToTheEnd) => screen.ShowIntermission(placement, seenToTheEnd);
        public void AskToBuy(OrderQuestion question, Action<bool> answered) => screen.AskToBuy(question, answered);
        public void ShowBusy(bool busy) => screen.ShowBusy(busy);
        public void Notify(string title, string body) => screen.Notify(title, body);
        public void Tell(string term) => screen.Tell(term);
        public void CopyText(string text) => screen.CopyText(text);
        public string Translate(string term) => screen.Translate(term);
        public void Quit() => screen.Quit();
    }
}
