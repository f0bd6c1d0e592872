namespace Zuvivi.Items;

// Placeholders: a parcel of the right size stands for an item that is unknown or whose content isn't loaded yet.
public partial class DrawnObject
{
    public static string GetDimensionSuffix(int width, int height) => $"{width}x{height}";

    public static MatchObjectDefinition? GetTemporaryObjectDef(int width, int height) =>
        MatchObjectDefinition.GetDefinition("Temporary_Object_" + GetDimensionSuffix(width, height));

    public static DrawnObject? CreateTemporaryObject([Names(ContentKind.Mixed)] string templateName, int width, int height, MatchObjectDefinition? originalDef)
    {
        if (GetTemporaryObjectDef(width, height) is not { } standIn || Globals.CreateFromTemplate(standIn.TemplateName)?.GetBelow<DrawnObject>() is not { } item)
            return null;
        if (AssetMap.GetBundleInfoByAsset(templateName) is { } bundle)
        {
            Session.Log.Warning($"{Game.CurrentLevelID}: the bundle {bundle.Name} of {templateName} isn't loaded.");
            CanCreateObjectTemplate(templateName);
        }
        item.SetAsTemporary(templateName, standIn, originalDef);
        return item;
    }

    public void SetAsTemporary(string templateName, MatchObjectDefinition? temporaryDef, MatchObjectDefinition? originalDef)
    {
        (Definition, OriginalDefinition, IsTemporary) = (temporaryDef, originalDef, true);
        TemplateName = originalDef?.TemplateName ?? templateName;
    }

    /// <summary>Whether the template is there now; if not, its bundle begins to load.</summary>
    public static bool CanCreateObjectTemplate(string templateName) => templateName.Length > 0
        && (AssetMap.GetBundleInfoByAsset(templateName) is not { } bundle
            || QVServices.GetAssetBundleService.IsBundleLoaded(bundle) || QVServices.GetAssetBundleService.LoadBundlesByAssets([templateName]));
}
