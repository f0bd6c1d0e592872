namespace Zuvivi.Content;

/// <summary>What kind of thing a reward is.</summary>
public enum GoodsType
{
    None = 0,
    Item = 1,
    Emblems = 2,
    Premium = 3,
    Energy = 4,
    Life = 5,
    UnlimitedWork = 6,
    EventObjectData = 7,
    Billing = 8,
    Special_ElfRetrieve = 101,
}
