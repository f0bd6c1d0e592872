using System.Collections;

namespace Zuvivi.App;

// Quitting while the save fails: the player may try again, leave anyway, or play on.
public sealed partial class Game
{
    private const float PopupChangeSeconds = 0.4f;

    private bool isAskingToQuit;

    /// <summary>Says that the game can't be saved, and offers to leave anyway or to try again.</summary>
    public static void ShowQuitUnsavedPopup(Action? retry) =>
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_CommonPopupDoubleBtn(
                LocalizedText.Get("Saving/Quit/Title"),
                LocalizedText.Get("Saving/Quit/Body"),
                UIBtnType.Red,
                LocalizedText.Get("Saving/Quit/Leave"),
                UIBtnType.Green,
                LocalizedText.Get("Saving/Quit/Retry"),
                Application.Quit,
                retry
            ),
            UILayer.Popup,
            ShowUIType.AddFirst,
            true
        );

    private bool MayQuit()
    {
        // A game that has stopped or is still loading has nothing to save.
        if (!Enabled || !m_gameDataLoaded || TrySaveBeforeQuit())
            return true;
        if (!isAskingToQuit)
            StartRoutine(AskToQuitUnsaved());
        return false;
    }

    private static bool TrySaveBeforeQuit()
    {
        QVSaveLoad.IsQuiet = true;
        try
        {
            // An autosave doesn't cover every file: not the settings, nor a level that was left.
            QVSaveLoad.localManager.RetryUnsaved();
            if (GameState == GameStateID.InLevel)
                AutoSaveIfInLevel();
            else if (QVSyncManager.IsEnabled)
                QVSyncManager.Instance?.Flush(static _ => { });
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "The save before quitting has failed.");
            return false;
        }
        finally
        {
            QVSaveLoad.IsQuiet = false;
        }
        return QVSaveLoad.TryWriteAll();
    }

    private IEnumerator AskToQuitUnsaved()
    {
        isAskingToQuit = true;
        Application.AskForAttention();
        string title = LocalizedText.Get("Saving/Quit/Title");
        bool asksAgain = true;
        while (asksAgain)
        {
            asksAgain = false;
            // The popup before it is still closing, and a scene change would close this one.
            yield return Wait.UnscaledSeconds(PopupChangeSeconds);
            yield return Wait.Until(static () => GameState is GameStateID.InLevel or GameStateID.InFriendCamp);
            ShowQuitUnsavedPopup(Retry);
            yield return Wait.UnscaledSeconds(PopupChangeSeconds);
            yield return Wait.Until(() =>
                !World.Current.FindAll<UIPanel_CommonPopupDoubleBtn>().Exists(panel => panel.titleLabel?.Text == title)
            );
        }
        isAskingToQuit = false;

        void Retry()
        {
            asksAgain = !TrySaveBeforeQuit();
            if (!asksAgain)
                Application.Quit();
        }
    }
}
