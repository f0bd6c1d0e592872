namespace Zuvivi.Worlds;

/// <summary>Holds the looks of rising texts that are chosen by numbers.</summary>
public sealed class FloatingTextManager : Singleton<FloatingTextManager>
{
    private static readonly Dictionary<CurrencyID, string> CurrencyFloatingTextTemplateNames = new()
    {
        [CurrencyID.Emblems] = "FloatingTextPro_Emblems1",
        [CurrencyID.Stone] = "FloatingTextPro_Stone1",
        [CurrencyID.Premium] = "FloatingTextPro_Premium1",
        [CurrencyID.Energy] = "FloatingTextPro_Energy1",
    };

    /// <summary>Looks of chains of merges, by their length.</summary>
    public static List<SceneObject> ChainTextTemplates => Instance?.Chains ?? [];

    public static List<SceneObject> PointsAmountTemplates => Instance?.Points ?? [];

    [Authored]
    public List<SceneObject> Chains { get; set; } = [];

    [Authored]
    public List<SceneObject> Points { get; set; } = [];

    public static SceneObject? GetCurrencyFloatingText(CurrencyID currency)
    {
        if (CurrencyFloatingTextTemplateNames.TryGetValue(currency, out string? name))
            return TemplateDB.GetTemplate(name);
        GuiManager.ErrorMessage("There is no floating text for the currency " + currency);
        return null;
    }
}
