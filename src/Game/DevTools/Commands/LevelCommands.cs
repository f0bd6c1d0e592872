using System.Collections;

namespace Zuvivi.DevTools;

/// <summary>Commands that enter levels and change which are won.</summary>
internal static class LevelCommands
{
    [Command("level", "level Level_1_2: enters a level without paying energy")]
    internal static IEnumerator Enter(string id)
    {
        var debug = DebugManager.Instance;
        debug.InitLevelData();
        if (!debug.GetLevelData().Contains(id))
            throw new CommandException($"No level is called {id}, only {string.Join(", ", debug.GetLevelData())}.");
        return UntilEntered(() => debug.OverSelected(id));
    }

    [Command("finish", "finish 12: counts the levels up to that index as won with all stars, and goes home")]
    internal static IEnumerator Finish(int maxIndex) => UntilEntered(() => DebugManager.FinishNormalLevel(maxIndex));

    [Command("unfinish", "unfinish 12: forgets the results of the levels up to that index, and goes home")]
    internal static IEnumerator Reset(int maxIndex) => UntilEntered(() => DebugManager.ResetNormalLevelDataFromIndex(maxIndex));

    [Command("quit", "quit: saves and closes the game", WorksInVisit = true)]
    internal static void Quit() => DelayInvoke.DelayDo(() => Application.Quit(), 0.2f);

    [Command("close", "close: closes all panels, such as the goal that covers a level at its start", WorksInVisit = true)]
    internal static void ClosePanels()
    {
        (UIManager.GetCurrentActiveUI() as UIPanel_LevelWinTargetInfoPanel)?.ClickCloseBtnEvent();
        UIManager.Instance!.CloseAllUI(false, false);
    }

    internal static IEnumerator UntilEntered(Action leave)
    {
        if (Game.IsStoreDisconnected)
            throw new CommandException("No level can be entered while nothing can be saved.");
        var left = Board.Instance;
        leave();
        while (left.Exists() || Game.GameState != GameStateID.InLevel)
            yield return null;
    }
}
