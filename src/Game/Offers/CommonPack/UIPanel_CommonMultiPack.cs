/*
 * Builds a card from the pool for each pack in its data and gives the cards back when it hides.
 * InitFromAfferentData only stores the data, so it has to run before OnShowBegin, which does the
 * building. Each card then handles its own purchase.
 */
namespace Zuvivi.Offers;

/// <summary>Several packs side by side, each with its own limit and price.</summary>
public sealed class UIPanel_CommonMultiPack : PopupUIBase
{
    [Names(ContentKind.Panel)]
    public const string Panel = "UIPanel_CommonMultiPack";

    /// <summary>
    /// Remembers the template of each card, since packs may name different ones and UnSpawn needs
    /// the name the card was spawned with.
    /// </summary>
    private readonly Dictionary<SceneObject, string> cards = [];
    private UIPanel_CommonMultiPackData? packData;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private Grid grid { get; set; } = null!;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
    }

    public override void InitFromAfferentData(PopupUIBaseData data) => packData = data as UIPanel_CommonMultiPackData;

    public override void OnShowBegin()
    {
        // Clears what an earlier showing left, so that showing twice without hiding in between
        // doesn't double the cards.
        ReturnCards();
        // Data of another type was stored as null, so it closes the panel just as a missing list
        // does.
        if (packData?.PackList is not { } packs)
        {
            ClickCloseBtnEvent();
            return;
        }
        window.SetTitle(LocalizedText.Get(packData.TitleKey));
        foreach (var pack in packs)
        {
            var card = UIPoolManager.Instance!.Spawn(pack.CardTemplatePath, grid.Object)!;
            card.PlaceInParent = int.MaxValue;
            card.Get<UI_CommonMultiPackCard>()!.SetInfo(pack);
            cards[card] = pack.CardTemplatePath;
        }
        var frame = window.Object.Get<Widget>()!;
        // Two packs get a width of 900 and three get 1300; any other number keeps the width the
        // frame has at that moment. The height never changes.
        frame.Size = frame.Size with
        {
            X = packs.Count switch
            {
                3 => 1300,
                2 => 900,
                _ => frame.Size.X,
            },
        };
        grid.Reposition();
    }

    public override void OnHideBegin() => ReturnCards();

    private void ReturnCards()
    {
        foreach (var (card, template) in cards)
            UIPoolManager.Instance?.UnSpawn(template, card);
        cards.Clear();
    }
}
