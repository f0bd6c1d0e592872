using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Cloud;

// What a player does with the copy folder. The benchmarks use it without the tests' base.
public abstract partial class CloudGameTest
{
    protected static SceneObject Control(PopupUIBase panel, string path) => panel.Object.Find("Container/Window/" + path)!;

    /// <summary>Makes progress, saves and uploads it.</summary>
    internal static void Play(RunningGame game, int points)
    {
        game.Run("give Emblems 3; give Premium 7; leaves 5; place Mushroom_3 1");
        Game.CurrentLevel!.UpdatePointsCount(points);
        game.Host.Frames(30);
        Game.AutoSaveIfInLevel();
        Game.CurrentLevel.AutoServer();
        game.Host.Frames(5);
    }

    /// <summary>Links a folder that holds no better copy, and waits until uploads are allowed.</summary>
    internal static void LinkCopyFolder(RunningGame game)
    {
        ClickCopyFolder(game);
        game.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
    }

    /// <summary>Links the folder and agrees to take its copy over.</summary>
    internal static void RestoreFromCopyFolder(RunningGame game)
    {
        ClickCopyFolder(game);
        game.Click(Control(game.Panel<Component_ModalDialog2ButtonPlain>(), "Main"));
        game.Until(() => RestoreUtils.isConnectGoogle && ServerManager.IsCanSend());
    }

    internal static void ClickCopyFolder(RunningGame game)
    {
        UIManager.Instance!.OpenUIPanel("UIPanel_Setting");
        game.Click(Control(game.Panel<Modal_Settings>(), "Buttons/Cloud"));
        game.Click(Control(game.Panel<Modal_CloudSaveSettings>(), "Buttons/Folder"));
    }

    internal static void TakeTheCopy(RunningGame game)
    {
        game.Click(Control(game.Panel<Modal_CloudSaveFound>(), "Take"));
        game.Click(Control(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        game.Click(Control(game.Panel<UIPanel_CommonPopupSmall>(), "Main"));
        game.Until(ServerManager.IsCanSend);
    }
}
