namespace Zuvivi.Shop;

/// <summary>A tester's list of every billing id of the store, each with a card that buys it. Nothing opens it.</summary>
[Pending]
public static class UIPanel_PayIDList;
