namespace Zuvivi.Events;

/// <summary>A reward of an event's ladder.</summary>
public sealed class UI_EventProgressRewardItem : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    /// <summary>It belongs to the gold pass, and has a violet card.</summary>
    [Authored]
    private bool isGold { get; set; }

    public GiftReward Reward { get; private set; }

    /// <param name="onClick">When null, a click opens the item's info.</param>
    /// <param name="clip">The clip of the scroll view that the cell stands in, if any.</param>
    public void SetItemInfo(
        GiftReward reward,
        bool isCollected,
        Action<UI_EventProgressRewardItem>? onClick,
        UIScrollViewEffectClip? clip,
        bool isLocked
    )
    {
        Reward = reward;
        cell.Show(
            reward.name ?? "",
            reward.num,
            isLocked ? KitCellState.Locked
                : isCollected ? KitCellState.Claimed
                : KitCellState.ToCome
        );
        if (isGold && cell.State != KitCellState.Claimed)
            Object.Find("Card")!.Get<SpriteWidget>()!.SpriteName = "kit_card_violet";
        cell.SetClick(onClick is null ? null : () => onClick(this));
        clip?.AddToSpriteRenderStack(cell.Icon.Object);
    }

    /// <summary>Marks the reward as the one on offer.</summary>
    public void Highlight() => cell.SetState(KitCellState.Ready);
}
