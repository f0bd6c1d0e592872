namespace Zuvivi.Hud;

/// <summary>The room with the three slots for victory chests.</summary>
public sealed class Component_ModalVictoryChestRoom : PopupUIBase
{
    public const string Panel = "UIPanel_VictoryChestRoom";

    [Authored]
    public List<Component_VictoryChestRoom_ChestItem> chestItems { get; private set; } = null!;

    [Authored]
    public UI_ChestRoom_Item_AD freeChest { get; private set; } = null!;

    /// <summary>
    /// Sends the chest of a slot to the camp, where it opens without a price, and closes the room. The chest leaves its
    /// slot in the save that holds its orb.
    /// </summary>
    public static void Collect(int chestIndex, bool isSkipped)
    {
        using (QVSaveLoad.Together())
        {
            if (
                VictoryChestManager.chestsInventory[chestIndex].Definition is { } definition
                && DrawnObject.Create_SaveData(definition) is { } chest
            )
            {
                chest.m_onTapCostPaid = true;
                var slot = UIManager.TryGetUI(Panel, out Component_ModalVictoryChestRoom? room)
                    ? room.chestItems[chestIndex].Object.Position
                    : default;
                GameRewardHelper.DropAtHome(chest, GameRewardHelper.Tip_Common, from: slot);
            }
            VictoryChestManager.CollectChest(chestIndex, isSkipped);
        }
        AudioManager.Play(isSkipped ? AudioManager.SFX_VictoryChest_UnlockNow : AudioManager.SFX_VictoryChest_TapCollect);
        QVAnalyticsHelper.TrackChestRoomInfo(isSkipped ? "collected_1_skip" : "collected_1");
        UIManager.Instance?.CloseUIPanel(Panel);
    }

    public override void InitPanel()
    {
        InitByDefaultFormat();
        SetUIInfo(UIPriority.Unique, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(Hide);
        IsInit = true;
    }

    public override void OnShowBegin()
    {
        VictoryChestManager.UpdatedChests -= RefreshChests;
        VictoryChestManager.UpdatedChests += RefreshChests;
        RewardCollectionManager.Instance.SetOffset(OFFSETCONST.Center);
        RefreshChests();
        freeChest.OnRefresh();
    }

    public override void OnHideBegin()
    {
        VictoryChestManager.UpdatedChests -= RefreshChests;
        if (RewardCollectionManager.Instance.HasLevelRewards)
            RewardCollectionManager.Instance.TrySendAllLevelReward();
        InLevel_UIEventHandler.fromLevelFlagEnd = true;
    }

    public void RefreshChests()
    {
        for (int index = 0; index < VictoryChestManager.chestCount; index++)
        {
            chestItems[index].chestIndex = index;
            chestItems[index].SetChest();
        }
    }

    public void Hide() => UIManager.Instance?.CloseUIPanel(this);

    protected override void OnDisabled() => VictoryChestManager.UpdatedChests -= RefreshChests;
}
