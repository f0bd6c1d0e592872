namespace Zuvivi.Stores;

/// <summary>Empty: the star fund keeps its state in <see cref="MyEasySave"/>.</summary>
public sealed class StarFundSaveData;
