namespace Zuvivi.Stores;

/// <summary>The days on which opening a treasure chest costs fewer gems.</summary>
public sealed class OpenBoxManager() : RemoteOffer<OpenBoxManager, OpenBoxConfig>(RemoteConfig.OpenBoxConfig)
{
    private readonly HudIcon icon = new("Icon_OpenBox", HudRow.Events, OnClickBtn);

    public OpenBoxConfig? currentOBConfig
    {
        get => Config;
        set => Config = value;
    }

    public static bool IsOBOpen() => Instance.Config is { IsOpen: true };

    public static float GetTakeOff() => IsOBOpen() ? Instance.Config!.takeOff : 1;

    public static string GetLastTime() => IsOBOpen() ? OfferPeriod.TextUntil(Instance.Config!.End) : "0s";

    public static bool CheckLimitType(PremiumCurrencyPackDefinition pack) => pack.classifyTag == "timePack" && Instance.Config is not null;

    public static void OnClickBtn() => UIManager.Instance!.OpenUIPanel("UIPanel_OpenBox");

    /// <summary>Shows or hides the sale's logo on a button.</summary>
    public static void CreateOBLogo(SceneObject button, bool isShow, Vector3 offset) =>
        SaleMarks.ShowBadge(button, "Icon_OpenBoxLogo", isShow && IsOBOpen(), offset, GetTakeOff());

    public static void CreateOriginPriceIcon(SceneObject label, bool isShow, string originPrice, string newPrice, Vector3 offset) =>
        SaleMarks.ShowStruckPrice(label, isShow && IsOBOpen(), originPrice, newPrice, offset);

    public void OnUpdatePer1s()
    {
        TryGetConfig();
        FollowCalendar(IsOBOpen());
        ShowOrHideHomeBtn();
    }

    public void ShowOrHideHomeBtn() => icon.Offer(IsOBOpen())?.CountDown(GetLastTime());
}
