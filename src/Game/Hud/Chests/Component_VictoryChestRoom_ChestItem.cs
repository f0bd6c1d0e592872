namespace Zuvivi.Hud;

/// <summary>One slot in the room of victory chests.</summary>
public sealed class Component_VictoryChestRoom_ChestItem : Component
{
    private const int AdMinutes = 10;

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    [Authored]
    private VictoryChestView chest { get; set; } = null!;

    [Authored]
    private SceneObject labelEmpty { get; set; } = null!;

    [Authored]
    private SceneObject buttonStartUnlocking { get; set; } = null!;

    [Authored]
    private SceneObject buttonCantUnlock { get; set; } = null!;

    [Authored]
    private SceneObject adBtnContainer { get; set; } = null!;

    [Authored]
    private Component_LootInfoButton lootInfoButton { get; set; } = null!;

    public int chestIndex { get; set; }

    private VictoryChestVO Slot => VictoryChestManager.chestsInventory[chestIndex];

    private static bool CanShowAd => !Since.IsInDoubt && AdManager.CanShowAD_Normal(AdManager.ADTag.Default);

    public void SetChest()
    {
        var state = Slot.GetState();
        card.SpriteName = state switch
        {
            VictoryChestState.Empty => "kit_card_paper",
            VictoryChestState.Locked => "kit_card_sky",
            VictoryChestState.Unlocking => "kit_card_violet",
            _ => "kit_card_amber",
        };
        chest.Show(Slot, showsPrice: state == VictoryChestState.Unlocking, punch: 0.15f);
        labelEmpty.SetActive(state == VictoryChestState.Empty);
        buttonStartUnlocking.SetActive(state == VictoryChestState.Locked && VictoryChestManager.CanStartUnlocking());
        buttonCantUnlock.SetActive(state == VictoryChestState.Locked && !VictoryChestManager.CanStartUnlocking());
        adBtnContainer.SetActive(state == VictoryChestState.Unlocking && CanShowAd);
        lootInfoButton.Type = LootInfoType.VICTORY_CHEST_1 + chestIndex;
        lootInfoButton.Object.SetActive(state != VictoryChestState.Empty && TolmiraAppConfig.LOOT_BOX_INFO_ENABLED);
    }

    /// <summary>Starts the unlock, offers to skip the wait, or collects the chest.</summary>
    [Authored]
    public void ChestPressed()
    {
        switch (Slot.GetState())
        {
            case VictoryChestState.Locked when VictoryChestManager.CanStartUnlocking():
                VictoryChestManager.StartUnlocking(chestIndex);
                AudioManager.Play(AudioManager.SFX_VictoryChest_TapUnlock);
                QVAnalyticsHelper.TrackChestRoomInfo("start_1");
                break;
            case VictoryChestState.Locked or VictoryChestState.Unlocking:
                ShowPurchaseConfirmation();
                break;
            case VictoryChestState.Ready:
                Component_ModalVictoryChestRoom.Collect(chestIndex, isSkipped: false);
                break;
        }
    }

    public void ShowPurchaseConfirmation() => UIManager.Show(new PurchaseConfirmationDefinition(chestIndex), ShowUIType.AddFirst);

    [Authored]
    public void ChestClick()
    {
        if (Slot.Definition is { } definition)
            UIUtil.ShowDrawnObjectInfoWindow(definition);
    }

    [Authored]
    public void ClickADBtn()
    {
        if (!CanShowAd)
        {
            adBtnContainer.SetActive(false);
            return;
        }
        QVAnalyticsHelper.TrackChestRoomInfo("ad_1");
        var slot = Slot;
        UIManager.Show(
            new UIPanelData_AD(
                LocalizedText.Get("Script/RV_VictoryChestSpeed_GetDialog_Header"),
                LocalizedText.Get("Script/RV_VictoryChestSpeed_GetDialog_Body"),
                AdManager.ADTag.ChestRoom,
                () => ShortenWait(slot)
            ),
            UILayer.PopupNear
        );
    }

    /// <summary>What a watched ad pays.</summary>
    internal static void ShortenWait(VictoryChestVO slot)
    {
        using (QVSaveLoad.Together())
            slot.m_timeUnlockStarted -= TimeSpan.FromMinutes(AdMinutes);
        Toast.ShowTip($"-{AdMinutes}{LocalizedText.Get("UI/Time/Minute")}", InfoTextColorID.Blue);
    }

    protected override void OnFrame()
    {
        if (chest.IsOutdated)
            VictoryChestManager.ChestIsNowReady();
    }
}
