namespace Zuvivi.Offers;

/// <summary>Badges and struck prices on other features' buttons. Each is a child of what it marks, and is destroyed with it.</summary>
internal static class SaleMarks
{
    [Names(ContentKind.Template)] private const string PriceTemplate = "BlackFridayNewPrice";

    /// <param name="takeOff">The share of the price that is left; none for a badge that only marks the sale and promises no price.</param>
    public static void ShowBadge(SceneObject button, [Names(ContentKind.Template)] string template, bool isShown, Vector3 at, float? takeOff) =>
        ShowChild(button, template, isShown, at)?.GetBelow<Label>(includeInactive: true)!.Text = takeOff is { } share ? Percent(share) : "%";

    public static string Percent(float takeOff) => FormattableString.Invariant($"-{1 - takeOff:0%}");

    /// <summary>Shows the struck and the new price in place of a price label, or the label again.</summary>
    public static void ShowStruckPrice(SceneObject label, bool isShown, string originPrice, string newPrice, Vector3 offset, [Names(ContentKind.Template)] string template = PriceTemplate)
    {
        var prices = ShowChild(label.Parent!, template, isShown, label.LocalPosition + offset);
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
