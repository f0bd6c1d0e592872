using System.Collections;
using System.Globalization;
using Zuvivi.Publisher;

namespace Zuvivi.App;

/// <summary>Shows the dialogs that the publisher's services request, and returns the answers. Every request gets exactly one.</summary>
public sealed class ServiceScreen : IServiceHost
{
    private const string BusySign = "UI_Busy";

    private readonly DateQuestion dateQuestion = new();
    private SceneObject? busySign;

    /// <summary>
    /// The player is at home, and the level map that follows a level has opened. Before that a dialog would close with the loader, or come
    /// before the map.
    /// </summary>
    internal static bool IsHomeReady => LifeCycleMgr.isLoadDataOver && UIManager.returnHomeCallBack is null;

    /// <summary>Says that what the services remembered couldn't be read, and under which name the file was kept.</summary>
    /// <param name="name">Empty when nothing was left to keep.</param>
    public static void TellStoreWasSetAside(string name)
    {
        Session.Log.Warning($"What the services remembered can't be read; it is kept as \"{name}\".");
        AtHome(() =>
            UIUtil.ShowSimpleTipDialog(
                LocalizedText.Get("Script/ErrorReport_Tittle"),
                name.Length > 0 ? Text("SetAside", TextMarkup.Escape(name)) : Text("Lost")
            )
        );
    }

    public void ShowIntermission(string placement, Action<bool> seenToTheEnd)
    {
        if (UIManager.Instance?.OpenUIPanel(new IntermissionDefinition(seenToTheEnd), UILayer.MostTop, ShowUIType.AddFirst, false) is null)
            seenToTheEnd(false);
    }

    public void AskToBuy(OrderQuestion question, Action<bool> answered)
    {
        if (question.CanPay)
            Ask(
                question.Title.Length > 0 ? TextMarkup.Escape(question.Title) : Text("Buy/Title"),
                Text("Buy/Body", question.Price, question.Held),
                Text("Buy/Button"),
                LocalizedText.Button_Cancel,
                answered
            );
        else
            Tell(
                Text("Buy/TooFewTitle"),
                Text(
                    "Buy/TooFew",
                    question.Price,
                    question.Held,
                    UIUtil.GetFormatTime(question.NextVoucher - TimeUtils.UtcNow).SpaceUnits()
                ),
                answered
            );
    }

    public void AskDate(Func<DateTime> today, Action<bool> isRight) => dateQuestion.Ask(today, isRight);

    public void PickFolder(string purpose, Action<string?> picked)
    {
        SceneAttachment.StartRoutine(Wait());

        IEnumerator Wait()
        {
            var choice = Application.PickFolder();
            yield return choice;
            if (choice.Problem is { } problem)
            {
                Session.Log.Warning($"The folder dialog can't be shown: {problem}");
                if (
                    UIManager.Instance?.OpenUIPanel(new FolderPathDefinition(picked), UILayer.PopupFront, ShowUIType.AddFirst, false)
                    is not null
                )
                    yield break;
            }
            picked(choice.Path);
        }
    }

    /// <summary>Blocks the screen during a service call. The spinner appears only when it takes long.</summary>
    public void ShowBusy(bool busy)
    {
        if (busy && !busySign.Exists() && UIManager.GetUIParent(UILayer.MostTop) is { } parent)
            busySign = UIPoolManager.Instance?.Spawn(BusySign, parent, false);
        busySign.TrySetActive(busy);
        if (busy)
            busySign?.GetBelow<TweenAlpha>()?.Restart();
    }

    public bool HasFocus => Application.HasFocus;

    public void Notify(string title, string body)
    {
        if (!UPushNotification.isLocalNotificationsOn)
            return;
        Application.AskForAttention();
        Toast.ShowTip(string.IsNullOrEmpty(body) ? title : body, InfoTextColorID.Green);
    }

    public void Tell(string term) =>
        AtHome(
            () => UIUtil.ShowSimpleTipDialog(LocalizedText.Get("Dialogs/CloudSave_Name_Header"), LocalizedText.Get(term), false),
            waitsForPanels: false
        );

    public void CopyText(string text) => Application.Clipboard = text;

    public string Translate(string term) => LocalizedText.Get(term);

    public void Quit() => Application.Quit();

    private static void AtHome(Action show, bool waitsForPanels = true)
    {
        SceneAttachment.StartRoutine(Show());

        IEnumerator Show()
        {
            yield return Wait.Until(() => IsHomeReady || !waitsForPanels && UIManager.GetCurrentActiveUI() is Modal_CloudSaveSettings);
            if (waitsForPanels || UIManager.GetCurrentActiveUI() is not Modal_CloudSaveSettings)
                UIManager.ShowWhenHandIsFree(canChangeScene: true, show, Waiting.Undated);
            else
                show();
        }
    }

    private static void Ask(string title, string body, string yes, string no, Action<bool> answered)
    {
        bool says = false;
        Open(
            ModalGeneric2ButtonDefinition.Presets.Simple2Button(
                title,
                body,
                yes,
                no,
                () => says = true,
                null,
                () => answered(says),
                true,
                true
            ),
            answered
        );
    }

    private static void Tell(string title, string body, Action<bool> answered) =>
        Open(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(title, body, LocalizedText.Button_Okay, true, () => answered(false)),
            answered
        );

    private static void Open(ModalDialogDefinition dialog, Action<bool> answered)
    {
        if (UIManager.Instance?.OpenUIPanel(dialog, UILayer.PopupFront, ShowUIType.AddFirst, false) is null)
            answered(false);
    }

    private static string Text(string term, params ReadOnlySpan<object> values)
    {
        string text = LocalizedText.Get("Services/" + term);
        for (int i = 0; i < values.Length; i++)
            text = text.Replace(
                $"{{{i}}}",
                values[i] is int number ? number.ToThousandthString() : Convert.ToString(values[i], CultureInfo.InvariantCulture),
                StringComparison.Ordinal
            );
        return text;
    }
}
