namespace Zuvivi.Worlds;

// The kinds of texts that rise in the world.
public sealed partial class FloatingText
{
    private const float k_pointsScale = 0.85f;
    private const float k_maxPointsPossible = 525000;
    private const float k_maxScaleIncreasePointsText = 2;
    private const float k_maxZuviviPower = 4200;
    private const float k_maxScaleIncreaseZuviviPower = 3;
    private const string PowerTemplate = "FloatingTextPro_ZuviviPower_Up";

    private static readonly string[] K_CELEBRATION_TEXT_KEYS =
    [
        "Misc/Combo_3B",
        "Misc/Combo_3C",
        "Misc/Combo_4B",
        "Misc/Combo_4C",
        "Misc/Combo_5B",
        "Misc/Combo_6B",
        "Misc/Combo_8A",
        "Misc/Combo_8C",
    ];

    /// <summary>A speech text that stays over the speaker's head.</summary>
    public static FloatingText? CreateOverheadSpeech(string text, string template, Vector3 position, SceneObject objectToAttachTo)
    {
        var made = Create(text, TextTypeID.Text, TemplateDB.GetTemplate(template), position, 0.25f, 0.1f, 2, 1);
        made?.Object.SetParent(objectToAttachTo, keepWorldPlace: true);
        return made;
    }

    public static FloatingText? CreateChainText(string term, int chainCount, Vector3 mostRecentMatchLeaderPosition)
    {
        var templates = FloatingTextManager.ChainTextTemplates;
        return templates.Count == 0
            ? null
            : Create(
                term,
                TextTypeID.LocKey,
                templates[Math.Clamp(chainCount, 0, templates.Count - 1)],
                mostRecentMatchLeaderPosition,
                1.5f,
                0.2f,
                22,
                1.2f
            );
    }

    public static FloatingText? CreateCelebrationText(Vector3 position) =>
        FloatingTextManager.ChainTextTemplates is { Count: > 0 } templates
            ? Create(
                Globals.RandomElement(K_CELEBRATION_TEXT_KEYS)!,
                TextTypeID.LocKey,
                Globals.RandomElement(templates),
                position,
                1.5f,
                0.2f,
                22,
                1.2f
            )
            : null;

    /// <summary>More power for the camp: what the item gives, or another amount.</summary>
    public static FloatingText? CreateZuviviPowerUp(DrawnObject? owner, int? amount = null) =>
        owner.Exists() && owner.Verify()
            ? CreateZuviviPowerUpAtLocation(owner.Position3D, amount ?? owner.Definition?.ZuviviPower ?? 0)
            : null;

    public static FloatingText? CreateZuviviPowerUpAtLocation(Vector3 location, int amount) =>
        Create(
            Plus(amount),
            TextTypeID.Text,
            TemplateDB.GetTemplate(PowerTemplate),
            location,
            1,
            0.1f,
            0,
            1 + k_maxScaleIncreaseZuviviPower * Share(amount, k_maxZuviviPower)
        );

    /// <summary>An amount beside the currency's sign. For coins "$" stands in the text; without it the amount is no money, such as an event's points.</summary>
    public static FloatingText? CreateCurrencyFloatingText(string text, CurrencyID currency, Vector3 position, int itemLevel)
    {
        if (FloatingTextManager.GetCurrencyFloatingText(currency) is not { } template)
            return null;
        string amount = text.Replace("$", "", StringComparison.Ordinal);
        var made = Create(amount, TextTypeID.Text, template, position, 0.5f, 0.1f, 6, 1 + 0.2f * (itemLevel - 1));
        if (made?.Object.FindChild("Sign") is not { } sign || made.Get<WorldText>() is not { } written)
            return made;
        if (currency == CurrencyID.Emblems && amount == text)
            sign.SetActive(false);
        else
            sign.LocalPosition = sign.LocalPosition with { X = sign.LocalPosition.X - written.WrittenWidth / 2 };
        return made;
    }

    public static FloatingText? CreateBonusPointsText(string text, int points, SceneObject? template, Vector3 position) =>
        Create(text, TextTypeID.Text, template, position, 0.5f, 0.1f, 6, SizeOf(points));

    public static FloatingText? CreateObjectMatchedPointsText(int points, SceneObject? template, DrawnObject item)
    {
        float size = k_pointsScale * SizeOf(points);
        return Create(Plus(points), TextTypeID.Text, template, item.PositionTopCenter, Globals.Random(0.5f, size / 2), size / 2, 6, size);
    }

    public static FloatingText? CreateDeathHealedPointsText(int points, SceneObject? template, Vector3 position) =>
        Create(Plus(points), TextTypeID.Text, template, position, Globals.Random(0.5f, 1), 0.5f, 6, 1);

    private static string Plus(int amount) => FormattableString.Invariant($"+{amount}");

    private static float SizeOf(int points) => 1 + k_maxScaleIncreasePointsText * Share(points, k_maxPointsPossible);

    // A logarithmic scale, which is undefined for 0.
    private static float Share(int amount, float most) => MathF.Log(Math.Max(amount, 1)) / MathF.Log(most);

    private static FloatingText? Create(
        string textOrTerm,
        TextTypeID type,
        SceneObject? template,
        Vector3 position,
        float climb,
        float drift,
        float tilt,
        float finalSize
    ) =>
        FinishCreation(
            Globals.CreateFromTemplateAt(template, position),
            textOrTerm,
            type,
            position,
            climb,
            drift,
            tilt,
            finalSize,
            isBottomAtPoint: true
        );
}
