namespace Zuvivi.Events;

/// <summary>The header above a range of places in an event's leaderboard, with their first two rewards.</summary>
public sealed class UI_RankInfo : Component
{
    [Authored]
    private Label infoText { get; set; } = null!;

    [Authored]
    private KitCell[] cards { get; set; } = [];

    /// <param name="num">The first place under it.</param>
    public void SetInfo(int num, RankRange? range)
    {
        infoText.Text = num switch
        {
            1 => LocalizedText.Get("Event/Rank/Champion"),
            2 => LocalizedText.Get("Event/Rank/Runner-up"),
            3 => LocalizedText.Get("Event/Rank/3rd_Place"),
            _ => range?.Last > num ? NumberText.Of($"{num} – {range.Last}") : num.ToThousandthString(),
        };
        var rewards = range?.Rewards ?? [];
        foreach (var (i, card) in cards.Index())
        {
            card.Object.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                card.Show(rewards[i].name!, rewards[i].num);
        }
    }
}
