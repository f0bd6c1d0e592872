using System.Collections;

namespace Zuvivi.App;

/// <summary>
/// Asks at home whether the computer's date is right, until the player has answered. Whatever else closes the question, or drops it
/// while it waits, only puts it off. One question answers all requests, with the date of the moment in which it opens.
/// </summary>
internal sealed class DateQuestion
{
    private Func<DateTime>? today;
    private Action<bool>? requests;
    private PopupUIBase? panel;
    private bool? answer;

    public void Ask(Func<DateTime> date, Action<bool> isRight)
    {
        bool isAsking = requests is not null;
        today = date;
        requests += isRight;
        if (!isAsking)
            SceneAttachment.StartRoutine(AskUntilAnswered());
        // The clock was set meanwhile, and the open question names the date of before.
        answer = null;
        UIManager.Instance?.CloseUIPanel(panel);
    }

    private IEnumerator AskUntilAnswered()
    {
        while (requests is not null)
        {
            // What has closed it may be about to open something else.
            if (!panel.Exists() && ServiceScreen.IsHomeReady && UIManager.IsSettled)
                UIManager.ShowWhenHandIsFree(canChangeScene: true, Open, Waiting.Undated);
            yield return null;
        }
    }

    private void Open()
    {
        // It can wait in the queue of the home and in that of the scene.
        if (requests is null || panel.Exists())
            return;
        string body = LocalizedText.Get("Services/Date/Body").Replace("{0}", DateText.Full(today!()), StringComparison.Ordinal);
        panel = UIManager.Instance?.OpenUIPanel(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                LocalizedText.Get("Services/Date/Title"),
                body,
                LocalizedText.Get("Services/Yes"),
                LocalizedText.Get("Services/No"),
                () => answer = true,
                () => answer = false,
                OnClosed,
                closeWithExternalTap: false,
                obscureScreen: true
            ),
            UILayer.PopupFront,
            ShowUIType.AddFirst,
            false
        );
    }

    private void OnClosed()
    {
        panel = null;
        if (answer is not { } isRight)
            return;
        var answered = requests;
        (requests, answer) = (null, null);
        answered?.Invoke(isRight);
        if (isRight)
            Game.FollowSeason();
    }
}
