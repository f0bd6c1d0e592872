namespace Zuvivi.Events;

/// <summary>One of the three places on a podium.</summary>
public sealed class UI_RankPlayerInfo_Top : Component
{
    [Authored]
    private Label playerName { get; set; } = null!;

    [Authored]
    private KitPortrait playerHead { get; set; } = null!;

    public void SetInfo(string? name, string? avatar)
    {
        playerHead.Object.SetActive(true);
        playerHead.Show(avatar);
        playerName.Text = RankRow.NameOf(name);
    }

    public void Clear()
    {
        playerHead.Object.SetActive(false);
        playerName.Text = "";
    }
}
