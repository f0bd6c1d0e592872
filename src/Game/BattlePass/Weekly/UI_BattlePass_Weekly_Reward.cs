namespace Zuvivi.BattlePass;

/// <summary>One step of the quest ship's tracks: its number between the VIP and the free reward.</summary>
public sealed class UI_BattlePass_Weekly_Reward : Component
{
    [Authored]
    private KitCell freeCard { get; set; } = null!;

    [Authored]
    private KitCell vipCard { get; set; } = null!;

    [Authored]
    private SceneObject midBrightBg { get; set; } = null!;

    [Authored]
    private Label level { get; set; } = null!;

    public void SetInfo(BattlePass_Weekly_RewardData data)
    {
        var state = data.isGet ? KitCellState.Claimed : KitCellState.ToCome;
        freeCard.Show(data.free.name!, data.free.num, state);
        vipCard.Show(data.vip.name!, data.vip.num, data.isVip ? state : KitCellState.Locked);
        vipCard.Object.Find("Card")!.Get<SpriteWidget>()!.SpriteName = "kit_card_violet";
        midBrightBg.SetActive(data.isGet);
        level.Text = data.curLevel.ToThousandthString();
    }
}
