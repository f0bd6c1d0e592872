namespace Zuvivi.App;

// The game itself doesn't call these.
public sealed partial class AndroidBackPathItem
{
    /// <summary>The path in one line, for logs.</summary>
    public static string GetAsString() =>
        string.Concat(
            BackButtonStack.Select(
                (item, index) =>
                    $"[{index}] - {item.Type}{(item.Type == AndroidBackPathItemTypeID.LoadLevel ? "--> " + NameOf(item.TargetLevelID) : "")}    "
            )
        );
}
