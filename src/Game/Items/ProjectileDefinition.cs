namespace Zuvivi.Items;

/// <summary>What a shooting item shoots.</summary>
public partial class ProjectileDefinition
{
    public string ID = "";
    public string TemplateName = "";
    public float MoveSpeed;
    public float SecondsToReload;
    public float DamagePerHit;
    public string HitParticleEffectTemplateName = "";
    public RangeF SecondsToFireRange = new(0, 0);
    public int BulletsPerShot;
    public float MultishotDelay;

    public bool HasMultishot => BulletsPerShot > 1;

    [Pending] public static void LoadProjectileDefinitions() { }
    [Pending] public static ProjectileDefinition? TryGetDef(string id) => null;
}
