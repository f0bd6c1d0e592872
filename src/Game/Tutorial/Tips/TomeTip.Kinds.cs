namespace Zuvivi.Tutorial;

public partial class TomeTip
{
    /// <summary>The same with the kind of item that it is about.</summary>
    [Pending] public static bool ShowGameTip(GameTipTypeID tip, MatchObjectDefinition? about) => false;
}
