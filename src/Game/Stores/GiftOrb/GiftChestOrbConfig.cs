namespace Zuvivi.Stores;

/// <summary>What the gift bubble offers.</summary>
public sealed class GiftChestOrbConfig
{
    /// <summary>Pairs of item and count.</summary>
    public string reward = "";

    /// <summary>The seconds that the offer stays.</summary>
    public int keepTime;
    public int billingID;

    /// <summary>The text on its badge.</summary>
    public string percent = "";
}
