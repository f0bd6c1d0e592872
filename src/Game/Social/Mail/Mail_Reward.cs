namespace Zuvivi.Social;

/// <summary>A mail that brings a reward.</summary>
[Pending]
public sealed partial class Mail_Reward
{
    public string id = "";
    public List<GiftItem> gift = [];
}
