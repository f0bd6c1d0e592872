namespace Zuvivi.Social;

// The camp's items, as pictures.
public sealed partial class QVCamp
{
    /// <summary>More than twice the places of the home map.</summary>
    public const int MostItems = 5000;

    private const string QuestShip = "Zevi_Ship";
    private const string LootOrbPrefix = "Loot_Orb";
    private const string OrbContent = "Treasure";

    // Another player's document must not decide which templates are instantiated, so only items are accepted.
    private static bool CanShow(string name) =>
        name != QuestShip
        && MatchObjectDefinition.ContainsKey(name)
        && (AssetMap.GetBundleInfoByAsset(name) is not { } bundle || AssetBundleService.Instance.IsBundleLoaded(bundle));

    private void LoadItems(SaveData_Level level)
    {
        try
        {
            foreach (var item in (level.m_drawnObjectsData ?? []).Take(MostItems).Where(static item => CanShow(item.m_templateName)))
                LoadItem(item);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "QVCamp drawnObjectsData error!");
        }
    }

    private void LoadItem(SaveData_DrawnObject item)
    {
        bool isOrb = item.m_templateName.StartsWith(LootOrbPrefix, StringComparison.Ordinal);
        string content = item.m_customLootData?.m_lootTemplateNames?.FirstOrDefault() ?? "";
        if (isOrb && !CanShow(content))
            return;
        var picture = CreatePicture(item.m_templateName, item.m_position);
        if (isOrb)
            ShowInside(picture, content);
        if (item.m_wasDeadWhenSaved)
            MakeDead(picture, death => death.InitDeadLevel(1, picture, false));
    }

    private static void ShowInside(SceneObject orb, string content)
    {
        const float ShareOfOrb = 0.6f;
        if (
            orb.GetAllBelow<SpriteRenderer>() is not [var bubble, ..] parts
            || parts.FirstOrDefault(static part => part.Object.Name == OrbContent) is not { } inner
        )
            return;
        if (TemplateDB.GetSpriteRendererFromTemplate(content) is not { Sprite: not null } look)
            return;
        (inner.Sprite, inner.SharedMaterial, inner.Color) = (look.Sprite, look.SharedMaterial, look.Color);
        Globals.SetLocalScaleToXOnLargestSide(inner.Object, bubble.Bounds.Size.X * ShareOfOrb);
        inner.Position += (bubble.Bounds.Center - inner.Bounds.Center) with { Z = 0 };
    }

    // Behaviours are removed before the copy is activated, so that none of them counts power or discoveries for the visitor.
    private SceneObject CreatePicture(string template, Vector3 position) =>
        TemplateDB
            .GetTemplate(template)!
            .Copy(Object, copy =>
            {
                copy.Position = position;
                copy.GetBelow<LockedChestTestGraphicSwap>(includeInactive: true)?.Init();
                foreach (
                    var component in copy.GetAllBelow<Component>(includeInactive: true)
                        .Where(static part => part is not (Renderer or SortGroup or FogCloud))
                        .ToArray()
                )
                    component.DestroyNow();
            });
}
