namespace Zuvivi.Ui;

/// <summary>A reward with its amount and state. A click tells about the item, unless the panel sets another.</summary>
public sealed class KitCell : Component
{
    private Action? click;

    [Authored]
    public KitCellState State { get; private set; }

    [Authored]
    public KitIcon Icon { get; private set; } = null!;

    [Authored]
    private SpriteWidget card { get; set; } = null!;

    [Authored]
    private Label amount { get; set; } = null!;

    [Authored]
    private SceneObject rays { get; set; } = null!;

    [Authored]
    private SceneObject ring { get; set; } = null!;

    [Authored]
    private SceneObject mask { get; set; } = null!;

    [Authored]
    private SceneObject check { get; set; } = null!;

    [Authored]
    private SceneObject padlock { get; set; } = null!;

    /// <param name="reward">An item's template name, or a currency as rewards name it ("gems", "gold").</param>
    /// <param name="count">0 shows no amount.</param>
    public void Show(string reward, int count, KitCellState state = KitCellState.ToCome)
    {
        Icon.ShowReward(reward);
        SetAmount(UIUtil.GetGiftRewardShowCount(new GiftReward { name = reward, num = count }));
        SetState(state);
    }

    public void SetAmount(string text) => amount.Text = text;

    public void SetState(KitCellState state)
    {
        State = state;
        card.SpriteName = state switch
        {
            KitCellState.Ready => "kit_card_gold",
            KitCellState.Unknown => "kit_card_stone",
            _ => "kit_card_paper",
        };
        rays.SetActive(state == KitCellState.Ready);
        ring.SetActive(state == KitCellState.Ready);
        mask.SetActive(state == KitCellState.Claimed);
        check.SetActive(state == KitCellState.Claimed);
        amount.Object.SetActive(state is not (KitCellState.Claimed or KitCellState.Unknown));
        padlock.SetActive(state is KitCellState.Locked or KitCellState.Unknown);
        Icon.SetSilhouette(state == KitCellState.Unknown);
    }

    /// <summary>Replaces the item's info window; null brings it back.</summary>
    public void SetClick(Action? action) => click = action;

    [Authored]
    public void Click()
    {
        if (click is not null)
            click();
        else if (State != KitCellState.Unknown && Icon.Item?.Definition is { } item)
            UIUtil.ShowDrawnObjectInfoWindow(item);
    }
}
