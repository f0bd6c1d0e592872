namespace Zuvivi.Content;

public static partial class TemplateDB
{
    public const string kTemplateName_DynamicLifeParticle = "Life_Particle_Dynamic_Root";
    public const string kTemplateName_CloudDungeon_Key = "Element_Cloud_key";
    public const string kTemplateName_CloudDungeon_Key_Pink = "Element_Cloud_key_Activity";
    public const string kTemplateName_CellSide_BrownRock = "TileUnder_0";
    public const string kTemplateName_FogArea = "SceneWorldUITitle_015";
    public const string kTemplateName_FogArea_CloudDungeon = "SceneWorldUITitle_001";
    public const string kTemplateName_FogArea_CloudDungeon_ShipEvent = "ShipEventFogArea";
    public const string kTemplateName_FogArea_CloudDungeon_Pink = "SceneWorldUITitle_001_Activity";

    public static IReadOnlyList<string> kTemplateNames_DeathToLife { get; } =
    ["Loot_DeathToLife_Flowers1_1x1", "Loot_DeathToLife_Trees1_1x1", "Loot_DeathToLife_Stones1_1x1", "Loot_DeathToLife_Misc1_1x1"];

    public static IReadOnlyList<string> kTemplateNames_FallenStars { get; } =
    ["Fallen_Star_1", "Fallen_Star_2", "Fallen_Star_3", "Fallen_Star_4", "Fallen_Star_5", "Fallen_Star_0"];

    public static IReadOnlyList<string> kTemplateNames_LootOrbs { get; } =
    ["Loot_Orb_1_Root", "Loot_Orb_2_Root", "Loot_Orb_3_Root", "Loot_Orb_4_Root", "Loot_Orb_5_Root", "Loot_Orb_6_Root"];

    public static IReadOnlyList<string> kTemplateNames_LifeParticles { get; } =
    ["Life_Particle_1_Root", "Life_Particle_2_Root", "Life_Particle_3_Root", "Life_Particle_4_Root", "Life_Particle_5_Root"];

    /// <summary>The particles that play when a currency flies into its counter.</summary>
    public static IReadOnlyDictionary<CurrencyID, string> s_currencyHitUIParticles { get; } =
        new Dictionary<CurrencyID, string>
        {
            [CurrencyID.Emblems] = "ParticleRoot_EmblemHitUI",
            [CurrencyID.Stone] = "ParticleRoot_StoneHitUI",
            [CurrencyID.Premium] = "ParticleRoot_PremiumHitUI",
            [CurrencyID.Energy] = "ParticleRoot_EnergyHitUI",
        };
}
