namespace Zuvivi.Ui;

/// <summary>What a new panel does to the open ones.</summary>
public enum ShowUIType
{
    RemoveAll,
    RefreshSame,
    ReplaceFirst,
    AddFirst,
    AddLast,
}
