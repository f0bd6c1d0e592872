namespace Zuvivi.Collections;

/// <summary>The chapter of the collection book that a chain belongs to. Tables and event records store the names.</summary>
public enum ChainType
{
    None = 0,
    task = 1,
    Resources = 2,
    Building = 3,
    Elf = 4,
    Goods = 5,
    Other = 6,
}
