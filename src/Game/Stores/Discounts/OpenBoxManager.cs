namespace Zuvivi.Stores;

/// <summary>The days on which opening a treasure chest costs fewer gems.</summary>
public sealed partial class OpenBoxManager : SingletonClass<OpenBoxManager>
{
    [Names(ContentKind.Template)] private const string LogoTemplate = "Icon_OpenBoxLogo";
    [Names(ContentKind.Template)] private const string PriceTemplate = "BlackFridayNewPrice";

    public OpenBoxConfig? currentOBConfig { get; set; }

    /// <summary>Reads the remote value into <see cref="currentOBConfig"/>, and shows the HUD button.</summary>
    [Pending] public void OnUpdatePer1s() { }

    public static bool IsOBOpen() => Instance.currentOBConfig is { } config && TimeUtils.UtcNow >= config.startTime && TimeUtils.UtcNow < config.endTime;

    public static float GetTakeOff() => IsOBOpen() ? Instance.currentOBConfig!.takeOff : 1;

    /// <summary>Shows or hides the sale's logo on a button.</summary>
    public static void CreateOBLogo(SceneObject button, bool isShow, Vector3 offset) =>
        ShowChild(button, LogoTemplate, isShow && IsOBOpen(), offset)?.GetBelow<Label>(includeInactive: true)!.Text = FormattableString.Invariant($"-{1 - GetTakeOff():0%}");

    /// <summary>Shows the struck and the new price in place of a price label, or the label again.</summary>
    public static void CreateOriginPriceIcon(SceneObject label, bool isShow, string originPrice, string newPrice, Vector3 offset)
    {
        var prices = ShowChild(label.Parent!, PriceTemplate, isShow && IsOBOpen(), label.LocalPosition + offset);
        prices?.Get<BlackFridayNewPrice>()!.SetInfo(originPrice, newPrice);
        label.SetActive(prices is null);
    }

    /// <returns>The child while it is shown. It is made at its first showing.</returns>
    private static SceneObject? ShowChild(SceneObject parent, string template, bool isShown, Vector3 at)
    {
        var child = parent.FindChild(template) ?? (isShown ? UIPoolManager.Instance!.Spawn(template, parent) : null);
        child?.LocalPosition = at;
        child?.SetActive(isShown);
        return isShown ? child : null;
    }
}
