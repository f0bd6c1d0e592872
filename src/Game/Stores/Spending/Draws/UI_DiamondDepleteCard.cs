namespace Zuvivi.Stores;

/// <summary>A card of the draw board, in the colour of its group.</summary>
public sealed class UI_DiamondDepleteCard : Component
{
    [Authored]
    private KitCell cell { get; set; } = null!;

    [Authored]
    private SpriteWidget back { get; set; } = null!;

    [Authored]
    private SceneObject shinningSprite { get; set; } = null!;

    [Authored]
    private SceneObject shade { get; set; } = null!;

    [Authored]
    private Label winsLabel { get; set; } = null!;

    public GiftReward reward { get; private set; }

    public bool isShinning { get; private set; }

    public void InitReward(GiftReward dealt, string group)
    {
        reward = dealt;
        cell.Show(dealt.name!, dealt.num);
        back.SpriteName = group switch
        {
            DiamondDepletePoolData.Normal2 => "kit_card_paper",
            DiamondDepletePoolData.Normal1 => "kit_card_sky",
            _ => "kit_card_gold",
        };
    }

    public void CheckIfShinning() => shinningSprite.SetActive(isShinning);

    public void SetLight(bool isShinning, bool isDimmed)
    {
        this.isShinning = isShinning;
        CheckIfShinning();
        shade.SetActive(isDimmed);
    }

    /// <summary>How often ten draws gave this card; 0 shows nothing.</summary>
    public void SetWins(int wins)
    {
        winsLabel.Object.Parent!.SetActive(wins > 0);
        winsLabel.Text = wins.ToThousandthString();
    }
}
