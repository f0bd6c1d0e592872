namespace Zuvivi.Stores;

/// <summary>The three packs of which one can be bought.</summary>
[RemoteValue(Key)]
public sealed class ThreeChooseOneConfig : IRemoteValue
{
    public const string Key = "ThreeChooseOneConfig";

    public ThreeChooseOneItemConfig item_small = null!;
    public ThreeChooseOneItemConfig item_mid = null!;
    public ThreeChooseOneItemConfig item_big = null!;

    public void Check(RemoteCheck check)
    {
        check.Member(item_small, nameof(item_small));
        check.Member(item_mid, nameof(item_mid));
        check.Member(item_big, nameof(item_big));
    }
}
