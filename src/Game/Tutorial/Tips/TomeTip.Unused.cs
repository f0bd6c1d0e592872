namespace Zuvivi.Tutorial;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class TomeTip
{
    public static bool EverShown(GameTipTypeID tip) => GetTip(tip) is not null && EverViewed(tip.ToString());

    public static bool IsCanShowGameTip(GameTipTypeID tip) => GetTip(tip) is { IsWanted: true, IsCanShow: true };
}
