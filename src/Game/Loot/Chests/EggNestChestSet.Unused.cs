namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class EggNestChestSet
{
    public string EggTemplateName { get; } = egg;

    public string NestTemplateName { get; } = row["Nest"];

    public SceneObject? EggTemplate => TemplateOf(EggTemplateName);

    public SceneObject? NestTemplate => TemplateOf(NestTemplateName);

    public bool NullNest => NestTemplate is null;
}
