/*
 * Turns a pack's type into three sprite names, for the picture and the hosts left and right of it.
 * A type without a row of its own gets the treasure picture, so a new type in the data still shows
 * something. The guest depends on the pack's rewards as well as on the type.
 */
namespace Zuvivi.Offers;

/// <summary>The picture above a pack's window, between two hosts. The column "type" of the pack's row chooses them.</summary>
public sealed class PackShowcase : Component
{
    /// <summary>
    /// Public because the pack panel passes it for a timed chest, in place of the pack's own type.
    /// </summary>
    public const string Hourglass = "hourglass";
    private const string Elder = "elder";
    private const string Tuftling = "host_tuftling";
    private const string Capling = "host_capling";
    private const string Emberling = "host_emberling";
    private const string Skyling = "host_skyling";

    [Authored]
    private SpriteWidget picture { get; set; } = null!;

    [Authored]
    private SpriteWidget hostLeft { get; set; } = null!;

    [Authored]
    private SpriteWidget hostRight { get; set; } = null!;

    /// <summary>The elf of an elder's pack, who stands in front of the picture.</summary>
    [Authored]
    private KitIcon guest { get; set; } = null!;

    public void Show(string type, PremiumCurrencyPackDefinition pack)
    {
        (picture.SpriteName, hostLeft.SpriteName, hostRight.SpriteName) = type switch
        {
            "eggs" => ("pack_eggs", Tuftling, Emberling),
            "garden" => ("pack_garden", Capling, Tuftling),
            "light" => ("pack_light", Skyling, Emberling),
            "cheer" => ("pack_cheer", Emberling, Tuftling),
            "purse" => ("pack_purse", Emberling, Capling),
            "rare" => ("pack_rare", Skyling, Capling),
            "honey" => ("pack_honey", Tuftling, Capling),
            "friday" => ("pack_friday", Tuftling, Skyling),
            Elder => ("pack_elder", Capling, Emberling),
            Hourglass => ("pack_hourglass", Capling, Skyling),
            _ => ("host_treasure", Emberling, Capling),
        };
        // The guest is the first reward, if it has a name. A missing or empty reward list fails
        // the pattern too. The other branch must clear the guest, or the one of the pack shown
        // before would remain.
        if (type == Elder && pack.GiftRewards is [{ name: { } elf }, ..])
            guest.ShowReward(elf);
        else
            guest.Clear();
    }
}
