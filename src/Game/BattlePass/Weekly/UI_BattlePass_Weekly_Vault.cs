namespace Zuvivi.BattlePass;

/// <summary>One trade of the vault: the items and the price that it takes, what it gives, and how often it still can.</summary>
public sealed class UI_BattlePass_Weekly_Vault : Component
{
    private static readonly Color enough = Color.FromBytes(98, 212, 42);
    private static readonly Color lacking = Color.FromBytes(255, 90, 90);
    private static readonly Color someLeft = new(1, 0.458f, 0, 1);
    private static readonly Color noneLeft = new(1, 0, 0, 1);

    [Authored]
    public KitButton btn_Trade { get; private set; } = null!;

    [Authored]
    private KitCell item1 { get; set; } = null!;

    [Authored]
    private Label item1Label { get; set; } = null!;

    [Authored]
    private SpriteWidget item2 { get; set; } = null!;

    [Authored]
    private Label item2Num { get; set; } = null!;

    [Authored]
    private KitCell item3 { get; set; } = null!;

    [Authored]
    private Label tradeNum_L { get; set; } = null!;

    [Authored]
    private SceneObject bgMask { get; set; } = null!;

    public void SetInfo(VaultConfigData trade, Action onClick)
    {
        int left = BattlePassWeeklyVaultManager.TryGetLeftTime(trade.SaveID);
        (tradeNum_L.Text, tradeNum_L.Color) = (left.ToThousandthString(), left > 0 ? someLeft : noneLeft);
        bgMask.SetActive(left <= 0);
        btn_Trade.SetText(LocalizedText.Get(left > 0 ? "UI/WeekBP_Change_8" : "Misc/SOLDOUT"));
        btn_Trade.SetClick(onClick);
        var currency = trade.GetCurrency();
        if (trade.item_Change is not [var given, ..] || trade.item_Target is not [var received, ..] || currency == CurrencyID.NONE)
            return;
        int owned = CampStock.Count(given.name);
        bool canAfford = Currencies.CanAfford(currency, trade.ChangeCostNum);
        item1.Show(given.name!, 0);
        ShowNeed(item1Label, owned, given.num, owned >= given.num);
        item2.SpriteName = KitPrice.PictureOf(currency);
        ShowNeed(item2Num, Currencies.GetCurrencyAmount(currency), trade.ChangeCostNum, canAfford);
        item3.Show(received.name!, received.num);
        btn_Trade.SetColor(canAfford && owned >= given.num && left > 0 ? KitButtonColor.Green : KitButtonColor.Grey);
    }

    private static void ShowNeed(Label label, int have, int need, bool isEnough) =>
        (label.Text, label.Color) = (NumberText.Of($"{Math.Min(have, need)}/{need}"), isEnough ? enough : lacking);
}
