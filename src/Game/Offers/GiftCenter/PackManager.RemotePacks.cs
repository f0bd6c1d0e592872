namespace Zuvivi.Offers;

// Queries for the pages of the remote packs.
public static partial class PackManager
{
    public static PremiumCurrencyPackDefinition? GetPackDef(PackKind kind, int index) => ManagerOf(kind)?.GetPackDefinition(index);

    public static int GetMaxPackIndex(PackKind kind) => ManagerOf(kind)?.GetPackDefinitionsCount() ?? 0;

    /// <summary>How many packs of a sequence are bought.</summary>
    public static int GetCurPackProcessIndex(PackKind kind) =>
        kind switch
        {
            PackKind.DailyLimitPack => UtilRecorder.Instance.GetDailyLimitPackBuyNum(),
            PackKind.OneLoopPack => UtilRecorder.Instance.GetOneloopPackIndex(),
            _ => 0,
        };

    public static string GetPackSalePercent(PackKind kind, int index) =>
        kind switch
        {
            PackKind.OneLoopPack => index switch
            {
                0 => "200%",
                1 => "250%",
                2 or 3 => "300%",
                4 => "350%",
                _ => "400%",
            },
            PackKind.StarterOneTimePack => index == 0 ? "250%" : "300%",
            PackKind.DailyLimitPack => index switch
            {
                0 => "200%",
                1 => "300%",
                _ => "400%",
            },
            PackKind.ThemePack => index switch
            {
                0 => "250%",
                1 => "350%",
                _ => "300%",
            },
            _ => "200%",
        };

    public static string GetPackDescription(PackKind kind) =>
        kind switch
        {
            PackKind.ThemePack => $"[5bc7f0]{LocalizedText.Get("Script/PackOverEvent")}[-]",
            PackKind.StarterOneTimePack => $"[5bc7f0]{LocalizedText.Get("Obj/Name/OneTimePackage")}[-]",
            _ => "",
        };

    private static RemotePackManager? ManagerOf(PackKind kind) =>
        kind switch
        {
            PackKind.OneLoopPack => OneLoopPackManager.Instance,
            PackKind.StarterOneTimePack => StarterOneTimePackManager.Instance,
            PackKind.DailyLimitPack => DailyLimitPackManager.Instance,
            PackKind.ThemePack => ThemePackManager.Instance,
            _ => null,
        };
}
