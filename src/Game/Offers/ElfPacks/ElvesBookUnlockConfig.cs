namespace Zuvivi.Offers;

/// <summary>The days on which the creature book sells eggs of undiscovered breeds.</summary>
[RemoteValue(RemoteConfig.ElvesBookUnlockConfig)]
public sealed class ElvesBookUnlockConfig : OfferPeriod
{
    /// <summary>The badge on the book's tabs: "BF" for the sale, "CHM" for Christmas.</summary>
    public string? showIconType;
}
