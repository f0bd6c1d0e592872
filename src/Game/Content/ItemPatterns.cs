namespace Zuvivi.Content;

/// <summary>Makes the templates of items that have no file of their own: from the pattern of their kind and their picture.</summary>
internal static class ItemPatterns
{
    /// <summary>What shows where a picture is missing.</summary>
    private const string Parcel = "NeedDownLoad_1";

    private static readonly Dictionary<CategoryID, string> patterns = new()
    {
        [CategoryID.LootOrbs] = "Pattern_LootOrb",
        [CategoryID.MonsterHouse] = "Pattern_Home",
        [CategoryID.Zuvivis] = "Pattern_Creature",
    };

    public static bool CanMake(string name) => MatchObjectDefinition.ContainsKey(name);

    public static SceneObject? Make(string name)
    {
        if (MatchObjectDefinition.GetDefinition(name) is not { } definition)
            return null;
        string picture = Resources.Has<Sprite>(definition.TemplateName) ? definition.TemplateName : Parcel;
        return Templates.FromPattern(PatternOf(definition), name, picture, made => Fit(made, picture));
    }

    private static string PatternOf(MatchObjectDefinition definition)
    {
        foreach (var (category, pattern) in patterns)
            if (definition.HasCategory(category))
                return pattern;
        return "Pattern_Item";
    }

    // A finger hits what is drawn, and the shadow is as wide as the thing.
    private static void Fit(SceneObject made, string picture)
    {
        var shadow = made.GetBelow<ShadowCompanion>(includeInactive: true)?.Object;
        if (Resources.Load<Sprite>(picture) is not { } sprite)
        {
            shadow?.Active = false;
            return;
        }
        if (made.GetBelow<Puppet>(includeInactive: true) is { } body)
            body.FigureName = picture;
        if (made.GetBelow<Collider>(includeInactive: true) is { } touch)
            (touch.Size, touch.Offset) = (Flat(sprite.Bounds.Size), Flat(sprite.Bounds.Center));
        if (shadow is not null)
        {
            shadow.LocalPosition = sprite.ShadowWidth * new Vector3(0.12f, -0.02f, 0);
            shadow.LocalScale = new Vector3(sprite.ShadowWidth, sprite.ShadowWidth, 1);
        }

        static Vector2 Flat(Vector3 of) => new(of.X, of.Y);
    }
}
