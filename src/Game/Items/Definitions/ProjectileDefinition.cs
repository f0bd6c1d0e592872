/*
 * Turns each row of the "Projectiles" sheet into one read-only definition and serves them by ID.
 * LoadProjectileDefinitions fills the dictionary of the State object that Session hands out, and
 * TryGetDef looks IDs up in that same dictionary. The lookup does not start the load, so the load
 * has to come first. Sounds are kept as references, and the SFX properties ask those for the clip
 * each time one is read.
 */
namespace Zuvivi.Items;

/// <summary>What a shooting item shoots.</summary>
public sealed class ProjectileDefinition
{
    public const string k_DataResourceFileName = "Projectiles";

    /// <summary>
    /// Each of the four references may be null; the SFX properties then return null as well.
    /// </summary>
    private readonly AudioClipBundleRef? chamber;
    private readonly AudioClipBundleRef? loop;
    private readonly AudioClipBundleRef? shoot;
    private readonly AudioClipBundleRef? hit;

    private ProjectileDefinition(ExcelRow row)
    {
        ID = row["Projectile ID"];
        TemplateName = row["Template"];
        MoveSpeed = row["Move Speed"];
        SecondsToReload = row["Reload Seconds"];
        DamagePerHit = row["Damage per Hit"];
        HitParticleEffectTemplateName = row["Hit Effect"];
        float seconds = row["Seconds to Fire"];
        float deviation = row["Seconds to Fire Deviation"];
        // The deviation counts in both directions: 2 seconds with a deviation of 0.5 gives a range
        // of 1.5 to 2.5.
        SecondsToFireRange = new RangeF(seconds - deviation, seconds + deviation);
        BulletsPerShot = row["Bullets per Shot"];
        // HasMultishot reads BulletsPerShot, so that has to be set above. Three bullets with a
        // filled cell take the delay from it; three with an empty cell show the error and keep a
        // delay of 0; one bullet ignores the column.
        if (HasMultishot && row["Multishot Delay"] is { HasValue: true } delay)
            MultishotDelay = delay;
        else if (HasMultishot)
            GuiManager.ErrorMessage("Projectile Definition has multiple bullets per shot, but no multishot delay is defined: " + ID);
        chamber = AudioClipBundleRef.Of(row["SFX - Chamber"]);
        loop = AudioClipBundleRef.Of(row["SFX - Loop"]);
        shoot = AudioClipBundleRef.Of(row["SFX - Shoot"]);
        hit = AudioClipBundleRef.Of(row["SFX - Hit"]);
    }

    public static UberDictionary<string, ProjectileDefinition> Definitions => Session.Of<State>().Definitions;

    public string ID { get; }

    public string TemplateName { get; }

    public float MoveSpeed { get; }

    public float SecondsToReload { get; }

    public float DamagePerHit { get; }

    public string HitParticleEffectTemplateName { get; }

    public RangeF SecondsToFireRange { get; }

    public int BulletsPerShot { get; }

    public float MultishotDelay { get; }

    public bool HasMultishot => BulletsPerShot > 1;

    public Sound? SFX_Chamber => chamber?.AudioClip;

    public Sound? SFX_InChamberLoop => loop?.AudioClip;

    public Sound? SFX_Shoot => shoot?.AudioClip;

    public Sound? SFX_HitTarget => hit?.AudioClip;

    public List<Sound>? SFX_Bundle_Chamber => chamber?.AudioBundleClip;

    public List<Sound>? SFX_Bundle_InChamberLoop => loop?.AudioBundleClip;

    public List<Sound>? SFX_Bundle_Shoot => shoot?.AudioBundleClip;

    public List<Sound>? SFX_Bundle_HitTarget => hit?.AudioBundleClip;

    /// <summary>Loads the sheet, once: items ask for it before its own step comes.</summary>
    public static void LoadProjectileDefinitions()
    {
        var state = Session.Of<State>();
        if (state.Loaded)
            return;
        // Set before the rows are read, so that a call made during the load returns at once and
        // adds no row a second time.
        state.Loaded = true;
        // Rows with an empty ID cell are skipped.
        foreach (var row in new ExcelTextDatabase(k_DataResourceFileName).Rows)
            if (row["Projectile ID"] is { HasValue: true } id)
                Definitions.Add(id, new ProjectileDefinition(row));
    }

    public static ProjectileDefinition? TryGetDef(string id)
    {
        // An empty ID gives null quietly, while an ID that is not in the dictionary also shows an
        // error.
        if (id.Length == 0)
            return null;
        if (Definitions[id] is { } known)
            return known;
        GuiManager.ErrorMessage("Could not find projectile definition with ID: " + id);
        return null;
    }

    /// <summary>
    /// The flag sits beside the dictionary so that the two are replaced together: a new State is
    /// both empty and not yet loaded.
    /// </summary>
    private sealed class State
    {
        public readonly UberDictionary<string, ProjectileDefinition> Definitions = new("Definitions");
        public bool Loaded;
    }
}
