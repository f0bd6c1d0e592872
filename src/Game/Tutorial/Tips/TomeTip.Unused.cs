namespace Zuvivi.Tutorial;

// The game itself doesn't call these.
public sealed partial class TomeTip
{
    public static bool EverShown(GameTipTypeID tip) => GetTip(tip) is not null && EverViewed(tip.ToString());

    public static bool IsCanShowGameTip(GameTipTypeID tip) => GetTip(tip) is { IsWanted: true, IsCanShow: true };
}
