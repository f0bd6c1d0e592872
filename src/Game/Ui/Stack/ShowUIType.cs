namespace Zuvivi.Ui;

/// <summary>How a new panel affects the open ones.</summary>
public enum ShowUIType
{
    RemoveAll,
    RefreshSame,
    ReplaceFirst,
    AddFirst,
    AddLast,
}
