namespace Zuvivi.Loot;

/// <summary>An egg with its nest, chest and vault. Names are empty where there is none; templates load on first use.</summary>
public sealed partial class EggNestChestSet(string egg, ExcelRow row)
{
    public string EggChestTemplateName { get; } = row["Chest"];

    public string NestVaultTemplateName { get; } = row["Vault"];

    public SceneObject? EggChestTemplate => TemplateOf(EggChestTemplateName);

    public SceneObject? NestVaultTemplate => TemplateOf(NestVaultTemplateName);

    public bool NullChest => EggChestTemplate is null;

    public bool NullVault => NestVaultTemplate is null;

    private static SceneObject? TemplateOf(string name) => name.Length == 0 ? null : TemplateDB.GetTemplate(name);
}
