namespace Zuvivi.Offers;

/// <summary>Shows two fixed packs for comparison beside a pack that the player assembles.</summary>
public sealed class UIPanel_ElvesOfferV2 : ElvesOfferPanel, IModalDialog
{
    // The places of the second card's cells, by their number.
    private static readonly Vector2[][] places =
    [
        [],
        [new(0, 0)],
        [new(-100, 0), new(100, 0)],
        [new(0, 100), new(-100, -100), new(100, -100)],
        [new(-100, 100), new(100, 100), new(-100, -100), new(100, -100)],
    ];

    private UIPanelData_ElvesOfferV2? packs;

    [Authored]
    private PackContents card1_gems { get; set; } = null!;

    [Authored]
    private StorePriceQuery card1_cost { get; set; } = null!;

    [Authored]
    private PackContents card2_elvesOfferItemList { get; set; } = null!;

    [Authored]
    private Label card2_gems { get; set; } = null!;

    [Authored]
    private StorePriceQuery card2_cost { get; set; } = null!;

    [Authored]
    private AutoChooseSelection card3 { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        card1_cost.Price.Button.SetClick(() => Buy(packs?.PackDef1));
        card2_cost.Price.Button.SetClick(() => Buy(packs?.PackDef2));
    }

    public void InitFromDefinition(ModalDialogDefinition definition)
    {
        packs = definition as UIPanelData_ElvesOfferV2;
        if (packs is not null)
            QVAnalyticsHelper.SendHomepackUserPackageClick(packs.PackDef2.SaveID, packs.PackDef2.BillingID);
    }

    public override void OnShowBegin()
    {
        base.OnShowBegin();
        card1_gems.Show(PackUtil.WithGems([], packs?.PackDef1.NumberOfGems ?? 0));
        card2_gems.Text = NumberText.Of($"+{Math.Max(packs?.PackDef2.NumberOfGems ?? 0, 0)}");
        int shown = card2_elvesOfferItemList.Show(packs is null ? [] : ItemsOf(packs.PackDef2), smallestAmountShown: 2);
        for (int i = 0; i < shown; i++)
            card2_elvesOfferItemList.Object.Children[i].LocalPosition = new Vector3(places[shown][i].X, places[shown][i].Y, 0);
        card1_cost.Price.Button.SetInteractable(false);
        card2_cost.Price.Button.SetInteractable(false);
        card1_cost.Ask(packs?.PackDef1);
        card2_cost.Ask(packs?.PackDef2, showTitle: ShowTitle);
        card3.RefreshCurrentSellectItem();
    }
}
