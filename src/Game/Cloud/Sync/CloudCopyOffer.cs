namespace Zuvivi.Cloud;

/// <summary>Offers the cloud copy to the player, and remembers when that must happen before anything is uploaded over it.</summary>
public static class CloudCopyOffer
{
    private const string OwedKey = "CloudCopy_MustOffer", KnownTimeKey = "CloudCopy_KnownTime";

    /// <summary>
    /// The local game isn't the one that the copy was made of: its save was lost, or the account was changed. Scores can't
    /// be compared then. The flag persists across restarts.
    /// </summary>
    public static void Owe()
    {
        Preferences.SetInt(OwedKey, 1);
        Preferences.Save();
    }

    /// <summary>Remembers the copy's time: this game has written, taken or declined it. A later time is another computer's.</summary>
    public static void Remember(Player_BaseInfo cloud) => MMUtils.SetString(KnownTimeKey, cloud.last_time ?? "");

    /// <summary>The player has taken the copy, or has chosen to keep the local game.</summary>
    public static void Settle()
    {
        Remember(Player_BaseInfo.Instance);
        if (!Preferences.Has(OwedKey))
            return;
        Preferences.Delete(OwedKey);
        Preferences.Save();
    }

    public static bool IsOwed(Player_BaseInfo cloud)
    {
        if (cloud.score > 0)
            return Preferences.Has(OwedKey) || UnreadableSaves.HoldSaving || cloud.IsEven && IsFromAnotherComputer(cloud);
        Settle();
        return false;
    }

    // An event earns neither points nor levels, so the copy may hold more than this game at equal progress.
    private static bool IsFromAnotherComputer(Player_BaseInfo cloud) =>
        MMUtils.GetString(KnownTimeKey) is { Length: > 0 } known && TimeUtils.ToServerUTCTime(cloud.last_time) > TimeUtils.ToServerUTCTime(known);

    /// <summary>"Saved on … at …" of the services' copy; null when they hold no complete one.</summary>
    public static string? SavedWhen() => SaveComparison.LocalTime(NorvikSdk.GetCopyDate()) is { } time ? SaveComparison.WhenText(time) : null;

    /// <summary>What a player with an unreadable save is told when there is a copy.</summary>
    public static string? UnreadableText() => SavedWhen() is { } when ? LocalizedText.Get("Cloud/Unreadable").Replace("{0}", when) : null;

    public static void ShowButton() => CommonUISystem.Instance?.UI_Restore.OrNone()?.Get<UIPanel_RestoreButton>()!.DisPlayRestoreButton();

    public static void ShowDialog()
    {
        if (UIManager.GetCurrentActiveUI() is not Modal_CloudSaveFound)
        {
            UIManager.Show(new CloudSaveMismatchPopupDefinition(CloudSaveMismatchPopupDefinition.Type.SAVE_FOUND, Player_BaseInfo.Instance),
                UI_TutorManager.Instance.IsTutoring() ? UILayer.UITutor : UILayer.Popup);
        }
    }

    /// <summary>Has the player confirm twice, and then restores the copy.</summary>
    public static void AskTwice(UILayer layer, ShowUIType showType, Action? confirmed = null)
    {
        if (UI_TutorManager.Instance.IsTutoring())
            layer = UILayer.UITutor;
        Ask(LocalizedText.RetrieveCloudSave_Header, LocalizedText.RetrieveCloudSave_Body, LocalizedText.RetrieveCloudSave_ConfirmButton, showType, () => SceneAttachment.StartRoutine(AskAgain()));

        void Ask(string title, string body, string button, ShowUIType how, Action next) =>
            UIManager.Show(new UIPanelData_CommonPopupSmall(title, body, UIBtnType.Green, button, next), layer, how);

        // Both questions use one panel, which closes itself after the first.
        System.Collections.IEnumerator AskAgain()
        {
            yield return null;
            yield return Wait.Until(static () => !UIManager.IsBusy);
            Ask(LocalizedText.RetrieveCloudSave_Confirmed_Header, LocalizedText.RetrieveCloudSave_Confirmed_Body, LocalizedText.Button_Continue, ShowUIType.AddFirst, () =>
            {
                confirmed?.Invoke();
                UIManager.Instance?.CloseAllUI(false);
                ServerManager.RequestFirestoreData();
            });
        }
    }
}
