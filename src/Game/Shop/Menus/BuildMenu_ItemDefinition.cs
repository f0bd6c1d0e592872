namespace Zuvivi.Shop;

/// <summary>What can be built.</summary>
public sealed partial class BuildMenu_ItemDefinition
{
    [Pending] public static void Init_LoadDefinitions() { }

    [Pending] public string BuildSiteTemplateName => "";
}
