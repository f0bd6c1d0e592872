namespace Zuvivi.Scenes;

/// <summary>The dialog that confirms a price, and the popup of a buff.</summary>
internal static class PurchaseScenes
{
    [Scene("confirm-chest", Backdrop.Garden)]
    public static void Chest()
    {
        var chest = MatchObjectDefinition.GetDefinition("Treasure_Chest")!;
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Get("Script/UnlockAsk"),
                LocalizedText.Get("Script/Dialog_ConfirmUnlock_Body").Replace("{0}", chest.Name),
                CurrencyID.Premium,
                25,
                false,
                chest,
                true,
                null,
                null
            )
        );
    }

    [Scene("confirm-wake", Backdrop.Garden)]
    public static void Wake()
    {
        UIManager.Show(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_WakeAll_Title,
                LocalizedText.Dialog_WakeAll_Body,
                CurrencyID.Premium,
                21,
                false,
                null,
                false,
                null,
                null,
                showAdButton: true,
                ADRewardType.SleeperTime
            )
        );
        UIManager.Instance!.StartRoutine(OfferVideo());

        // As it looks while a video is to be had.
        static System.Collections.IEnumerator OfferVideo()
        {
            while (World.Current.FindFirst<Component_ModalConfirmPurchase>() is null)
                yield return null;
            World.Current.FindFirst<Component_ModalConfirmPurchase>()!.adContainer.SetActive(true);
        }
    }

    [Scene("buff-info", Backdrop.Garden)]
    public static void Buff() =>
        UIManager.Show(
            new ModalDefinition_BuffInfo(LocalizedText.Get("UI/BuffTitle"), LocalizedText.ActionText_Harvest, "Fruit_Pear", 10, 15)
        );
}
