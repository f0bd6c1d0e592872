using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Hud;

/// <summary>A player's clicks on the way into a level and out of it.</summary>
internal static class LevelFlow
{
    public static UIPanel_MainPanel Main => CommonUISystem.Instance!.mainPanel!;

    public static LevelData Row(string id) => LevelDataManager.LevelData[id]!;

    /// <summary>A camp with so many levels won and no lesson left.</summary>
    public static RunningGame StartWithLevelsWon(string folder, int count)
    {
        var game = new RunningGame(folder).StartUp();
        foreach (var step in Enum.GetValues<TutorStep>())
            UI_TutorManager.Instance.UpdateTutorState(step, false);
        game.Run($"finish {count}; wait 2");
        UIManager.Instance!.CloseAllUI(false, false);
        return game;
    }

    public static void ClickIn<T>(this RunningGame game, string control)
        where T : PopupUIBase => game.Click(game.Panel<T>().Object.Find(control), control);

    public static ChooseLevelPageItem MapButton(this RunningGame game, int index) =>
        game.Panel<UIPanel_ChooseLevel>().Object.Find($"Level{index}")!.Get<ChooseLevelPageItem>()!;

    /// <summary>From the camp or the open map into the level; its first dialog stays open.</summary>
    public static void EnterFromMap(this RunningGame game, int index)
    {
        game.PressPlay(index);
        game.Until(static () => Game.GameState == GameStateID.InLevel && Game.InAwayLevel);
    }

    /// <summary>Picks a level on the map. It begins to load.</summary>
    public static void PressPlay(this RunningGame game, int index)
    {
        if (!UIManager.HasUI)
            game.Click(Main.btn_chooseLevel);
        game.Click(game.MapButton(index).Object);
        game.ClickIn<Component_LevelInfoPanel>("Play");
    }

    public static void Begin(this RunningGame game, int index)
    {
        game.EnterFromMap(index);
        game.ClickIn<UIPanel_LevelWinTargetInfoPanel>("Main");
        game.Until(static () => !UIManager.IsBusy);
    }

    /// <summary>Makes the winning item and clicks through the win screen.</summary>
    public static void Win(this RunningGame game)
    {
        game.Run("place " + Game.CurrentLevel!.Data!.LevelCompletion_TemplateName);
        game.PassWinScreen();
    }

    public static void PassWinScreen(this RunningGame game)
    {
        game.Until(static () => Game.CurrentLevel!.PointsTallyState == PointsTallyStateID.WaitForContinueTap);
        Assert.That(Board.Instance!.DeadCells, Is.Empty);
        game.Click(CommonUISystem.Instance!.LevelCompletePanel.Object.Find("Continue"));
    }

    public static void UntilHome(this RunningGame game) =>
        game.Until(static () => Game.GameState == GameStateID.InLevel && Game.InAHomeArea);
}
