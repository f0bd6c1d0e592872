namespace Zuvivi.Content;

/// <summary>An item or reward word with a count.</summary>
public struct GiftReward
{
    [Names(ContentKind.Mixed)]
    public string? name;
    public int num;

    /// <summary>Resolves the name to the item that it currently maps to.</summary>
    public GiftReward(string name, int num)
    {
        this.name = GameUtil.CheckSpecialName(name);
        this.num = num;
    }
}
