namespace Zuvivi.Events;

/// <summary>What the rows of all standings show: place or medal, portrait, name and score.</summary>
public abstract class RankRow : Component
{
    [Names(ContentKind.Picture)]
    private const string FirstChest = "RC_chestPurple";

    [Names(ContentKind.Picture)]
    private const string SecondChest = "RC_chestBlue";

    [Names(ContentKind.Picture)]
    private const string ThirdChest = "RC_chestGreen";

    [Names(ContentKind.Picture)]
    private const string OtherChest = "RC_chestWhite";

    [Authored]
    protected SceneObject[] medals { get; set; } = [];

    [Authored]
    protected Label rankLabel { get; set; } = null!;

    [Authored]
    protected KitPortrait playerHead { get; set; } = null!;

    [Authored]
    protected Label playerName { get; set; } = null!;

    [Authored]
    protected Label scoreNum { get; set; } = null!;

    [Authored]
    protected SceneObject bg { get; set; } = null!;

    [Authored]
    protected SceneObject bg_self { get; set; } = null!;

    public static string ChestOf(int place) =>
        place switch
        {
            1 => FirstChest,
            2 => SecondChest,
            3 => ThirdChest,
            _ => OtherChest,
        };

    public static string NameOf(string? name) => name.IsNullOrEmpty() ? LocalizedText.Get("Profile/UnnamedCamp") : name;

    protected void Show(int place, string? name, string? avatar, int score, bool isSelf)
    {
        bg.SetActive(!isSelf);
        bg_self.SetActive(isSelf);
        foreach (var (i, medal) in medals.Index())
            medal.SetActive(place == i + 1);
        rankLabel.Text = place.ToThousandthString();
        playerName.Text = NameOf(name);
        scoreNum.Text = score.ToThousandthString();
        playerHead.Show(avatar);
    }
}
