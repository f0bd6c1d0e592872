namespace Zuvivi.Offers;

/// <summary>Badges and struck prices on other features' buttons. Each is a child of what it marks, and is destroyed with it.</summary>
internal static class SaleMarks
{
    [Names(ContentKind.Template)]
    private const string PriceTemplate = "BlackFridayNewPrice";
    private const float HalfBadge = 70;

    /// <param name="takeOff">The share of the price that is left; none for a badge that only marks the sale and promises no price.</param>
    public static void ShowBadge(
        SceneObject button,
        [Names(ContentKind.Template)] string template,
        bool isShown,
        Vector3 at,
        float? takeOff
    ) =>
        ShowChild(button, template, isShown, ClearOfText(button, at))?.GetBelow<Label>(includeInactive: true)!.Text = takeOff is { } share
            ? Percent(share)
            : "%";

    public static string Percent(float takeOff) => NumberText.Percent(FormattableString.Invariant($"-{(1 - takeOff) * 100:0}"));

    /// <summary>Shows the struck and the new price in place of a price label, or the label again.</summary>
    public static void ShowStruckPrice(
        SceneObject label,
        bool isShown,
        string originPrice,
        string newPrice,
        Vector3 offset,
        [Names(ContentKind.Template)] string template = PriceTemplate
    )
    {
        var prices = ShowChild(label.Parent!, template, isShown, label.LocalPosition + offset);
        prices?.Get<BlackFridayNewPrice>()!.SetInfo(originPrice, newPrice);
        label.SetActive(prices is null);
    }

    // A title's length depends on the language; the badge stands behind its last letter.
    private static Vector3 ClearOfText(SceneObject button, Vector3 at) =>
        button.Get<Label>() is { } title && at.X > 0
            ? at with
            {
                X = Math.Max(at.X, title.Area.X + title.Area.Width / 2 + title.TextSize.X / 2 + HalfBadge),
            }
            : at;

    /// <returns>The child while it is shown. It is made at its first showing.</returns>
    private static SceneObject? ShowChild(SceneObject parent, string template, bool isShown, Vector3 at)
    {
        var child = parent.FindChild(template) ?? (isShown ? UIPoolManager.Instance!.Spawn(template, parent) : null);
        child?.LocalPosition = at;
        child?.SetActive(isShown);
        return isShown ? child : null;
    }
}
