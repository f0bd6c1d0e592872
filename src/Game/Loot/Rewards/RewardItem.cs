namespace Zuvivi.Loot;

/// <summary>One reward: an item or currency by name, and how many.</summary>
[Pending]
public partial class RewardItem(string templateName, int num, string source)
{
    public string TemplateName { get; } = templateName;

    public int Num { get; } = num;

    /// <summary>Where the reward comes from.</summary>
    public string source { get; } = source;

    public static void TakeHomeRewardItemDrop()
    {
    }

    [Pending] public static void InitHomeRewardList() { }
}
