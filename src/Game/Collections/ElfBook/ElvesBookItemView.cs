namespace Zuvivi.Collections;

/// <summary>A card of the creature book: an elf, an egg, or the breed's egg for sale.</summary>
public sealed class ElvesBookItemView : UIBase
{
    private const float EggCardScale = 0.9f;

    // The egg card's header takes the top of the picture's frame.
    private const float EggCardFrame = 0.9f;

    private Action<ElvesBookItemView>? infoCallback;
    private Action<ElvesBookItemView>? mergeCallback;
    private Action<ElvesBookItemView>? renameCallback;

    /// <summary>Guid of the board item shown; 0 on the egg card.</summary>
    public ulong id { get; private set; }

    public MatchObjectDefinition? Shown { get; private set; }

    [Authored]
    private SceneObject face { get; set; } = null!;

    [Authored]
    private SpriteWidget frame { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon icon { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label levelLabel { get; set; } = null!;

    [Authored]
    private Label powerLabel { get; set; } = null!;

    [Authored]
    private Label energyLabel { get; set; } = null!;

    [Authored]
    private Label descLabel { get; set; } = null!;

    [Authored]
    private SceneObject zuviviInfo { get; set; } = null!;

    [Authored]
    private SceneObject renameContainer { get; set; } = null!;

    [Authored]
    private KitButton mergeButton { get; set; } = null!;

    [Authored]
    private SceneObject header { get; set; } = null!;

    [Authored]
    private Label headerLabel { get; set; } = null!;

    [Authored]
    private SceneObject buyContainer { get; set; } = null!;

    [Authored]
    private KitPrice buyButton { get; set; } = null!;

    [Authored]
    private SceneObject getEggContainer { get; set; } = null!;

    [Authored]
    private Label wayTitle { get; set; } = null!;

    [Authored]
    private Label way { get; set; } = null!;

    [Authored]
    private Label levelLow { get; set; } = null!;

    [Authored]
    public void OnInfo() => infoCallback?.Invoke(this);

    [Authored]
    public void OnMerge() => mergeCallback?.Invoke(this);

    [Authored]
    public void OnRename() => renameCallback?.Invoke(this);

    public void InitEmpty()
    {
        (id, Shown) = (0, null);
        face.SetActive(false);
    }

    public void InitToNormal(
        ElvesBookItem item,
        bool canMerge,
        Action<ElvesBookItemView> info,
        Action<ElvesBookItemView> merge,
        Action<ElvesBookItemView> rename
    )
    {
        bool isElf = item.type == ElvesBookItem.Type.Zuvivi;
        Reset(item, isEggCard: false);
        (infoCallback, mergeCallback, renameCallback) = (info, merge, rename);
        levelLabel.Text = isElf ? item.Definition.GetVisibleLevelText() : "";
        descLabel.Text = isElf || canMerge ? "" : item.Definition.DescriptionShort_Base;
        (powerLabel.Text, energyLabel.Text) = (item.zuviviPower.ToThousandthString(), item.zuviviEnergy.ToThousandthString());
        mergeButton.SetText(LocalizedText.MergeN.Replace("{N}", item.MergeSize.ToThousandthString(), StringComparison.Ordinal));
        mergeButton.Object.SetActive(canMerge);
        renameContainer.SetActive(isElf);
        zuviviInfo.SetActive(isElf && !canMerge);
    }

    /// <summary>Follow it with <see cref="SetBuyInfo"/> or <see cref="SetGetWayInfo"/>.</summary>
    public void InitForFirstCard(ElvesBookItem egg, Action<ElvesBookItemView> info)
    {
        Reset(egg, isEggCard: true);
        infoCallback = info;
        headerLabel.Text = LocalizedText.Get(egg.breedId);
    }

    public void SetBuyInfo(CurrencyID currency, int price, Action buy)
    {
        buyContainer.SetActive(true);
        if (currency == CurrencyID.Premium && !Game.CanMakePurchase)
            buyButton.Show("icon_gem", price.ToThousandthString());
        else
            buyButton.Show(currency, price);
        buyButton.Button.SetClick(buy);
    }

    public void SetGetWayInfo(string title, string wayText, string levelText)
    {
        getEggContainer.SetActive(true);
        (wayTitle.Text, way.Text, levelLow.Text) = (title, wayText, levelText);
    }

    public void SetName(string name) => nameLabel.Text = name.Length > 0 ? ElfNames.Shown(name) : Modal_SetZuviviName.k_NO_NAME_FLAG;

    private static float ScaleByLevel(int visibleLevel) =>
        visibleLevel switch
        {
            2 or 8 => 0.8f,
            3 or 9 => 0.9f,
            4 or 10 => 1,
            _ => 0.7f,
        };

    private void Reset(ElvesBookItem item, bool isEggCard)
    {
        (id, Shown) = (item.guid, item.Definition);
        face.SetActive(true);
        header.SetActive(isEggCard);
        foreach (var block in new[] { buyContainer, getEggContainer, renameContainer, zuviviInfo, mergeButton.Object })
            block.SetActive(false);
        levelLabel.Text = descLabel.Text = "";
        SetName(item.name);
        frame.SpriteName = RarityCard.LookOf(item.Definition.Rarity?.Rareness).Card;
        LoadIcon(item.template, isEggCard ? EggCardScale * EggCardFrame : ScaleByLevel(item.Definition.VisibleLevel));
    }

    private void LoadIcon(string template, float scale)
    {
        icon.SetIconScale(scale);
        if (
            icon.TemplateNameOfDrawnObject == template
            || DrawnObject.CreateIcon_ForUI(template, icon, anchorToBottomOfBounds: true) is null
        )
            return;
        foreach (var shadow in icon.Object.GetAllBelow<ShadowCompanion>(includeInactive: true))
            shadow.TurnOffShadow();
    }
}
