namespace Zuvivi.Offers;

/// <summary>An item or reward word with a count.</summary>
[Pending]
public partial struct GiftReward
{
    public string? name;
    public int num;
}
