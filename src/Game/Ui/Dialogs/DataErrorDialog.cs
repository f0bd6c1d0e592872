using System.Collections;

namespace Zuvivi.Ui;

/// <summary>Tells the player that data can't be written or read.</summary>
internal static class DataErrorDialog
{
    /// <summary>Opens once there is a level to tell it in: panels close when scenes change. False while there is no screen at all.</summary>
    public static bool Open(string text, string button, Action? onButton, string detail)
    {
        if (UIManager.Instance is null)
            return false;
        if (Game.Instance is null || Game.GameState == GameStateID.InLevel)
            Show();
        else
            SceneAttachment.StartRoutine(ShowLater());
        return true;

        void Show() =>
            UIManager.Instance?.OpenUIPanel(
                new UIPanelData_CommonPopupSmall(
                    LocalizedText.Get("TaskResult/DataError"),
                    LocalizedText.Get(text).Replace("{0}", detail, StringComparison.Ordinal),
                    UIBtnType.Red,
                    LocalizedText.Get(button),
                    onButton
                ),
                UILayer.Popup,
                ShowUIType.AddFirst,
                true
            );

        IEnumerator ShowLater()
        {
            yield return Wait.Until(static () => Game.GameState == GameStateID.InLevel);
            Show();
        }
    }
}
