namespace Zuvivi.Hud;

/// <summary>A victory chest with its name, its wait and its price, as the room and the open-now dialog both show it.</summary>
public sealed class VictoryChestView : Component
{
    private const float PunchTime = 1.5f;

    private VictoryChestVO? slot;
    private int shownSeconds;

    [Authored]
    private KitIcon drawnObjectIcon { get; set; } = null!;

    [Authored]
    private Label labelName { get; set; } = null!;

    [Authored]
    private KitBar slider { get; set; } = null!;

    [Authored]
    private SceneObject progressBarReady { get; set; } = null!;

    [Authored]
    private SceneObject rays { get; set; } = null!;

    [Authored]
    private SceneObject labelOpenNow { get; set; } = null!;

    [Authored]
    private KitPrice buttonBuy { get; set; } = null!;

    [Authored]
    private KitButton buttonCollect { get; set; } = null!;

    /// <summary>The state that it was last shown in.</summary>
    public VictoryChestState State { get; private set; }

    /// <summary>The chest has become ready since it was shown.</summary>
    public bool IsOutdated => State == VictoryChestState.Unlocking && slot?.GetState() == VictoryChestState.Ready;

    public void Show(VictoryChestVO chest, bool showsPrice, float punch)
    {
        (slot, State) = (chest, chest.GetState());
        bool isReady = State == VictoryChestState.Ready;
        Object.SetActive(State != VictoryChestState.Empty);
        if (!Object.Active)
            return;
        labelName.Text = chest.Definition?.Name ?? "";
        drawnObjectIcon.ShowReward(chest.m_chestTemplateName);
        Tweener.Stop(drawnObjectIcon.Object);
        drawnObjectIcon.Object.LocalScale = Vector3.One;
        Tween.PunchScale(drawnObjectIcon.Object, "Punch Chest", PunchTime, punch);
        rays.SetActive(isReady);
        progressBarReady.SetActive(isReady);
        progressBarReady.GetBelow<Label>(includeInactive: true)!.Text = LocalizedText.Victory_Chest_Misc_5;
        buttonCollect.Object.SetActive(isReady);
        buttonCollect.SetText(LocalizedText.Chest_Room_Collect);
        labelOpenNow.SetActive(showsPrice && !isReady);
        buttonBuy.Object.SetActive(showsPrice && !isReady);
        buttonBuy.Show(CurrencyID.Premium, chest.GemCost);
        slider.Object.SetActive(!isReady);
        ShowWait(chest);
    }

    protected override void OnFrame()
    {
        if (State == VictoryChestState.Unlocking && slot!.TimeToUnlockInSeconds() != shownSeconds)
            ShowWait(slot);
    }

    private void ShowWait(VictoryChestVO chest)
    {
        shownSeconds = chest.TimeToUnlockInSeconds();
        slider.Show(State == VictoryChestState.Unlocking ? chest.SliderValue : 0, chest.GetFormattedTimeRemaining());
    }
}
