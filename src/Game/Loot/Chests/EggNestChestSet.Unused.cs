namespace Zuvivi.Loot;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class EggNestChestSet
{
    public string EggTemplateName { get; } = egg;

    public string NestTemplateName { get; } = row["Nest"];

    public SceneObject? EggTemplate => TemplateOf(EggTemplateName);

    public SceneObject? NestTemplate => TemplateOf(NestTemplateName);

    public bool NullNest => NestTemplate is null;
}
