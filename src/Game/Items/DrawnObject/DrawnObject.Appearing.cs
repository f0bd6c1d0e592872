namespace Zuvivi.Items;

// The sparks and sounds of a new item.
public partial class DrawnObject
{
    internal const string BuyImpact = "ParticleRoot_ShopBuyImpact";

    /// <summary>Where sparks are drawn, so that what was made is in view at once.</summary>
    internal static readonly Vector3 BehindIt = new(0, 0, 0.7f);

    /// <summary>Sparks that are more and larger for better things.</summary>
    public static void CreateMatchParticlesFor(DrawnObject item)
    {
        int level = item.Definition?.ItemLevel ?? 1;
        var parent = item.m_localPositionAnimTarget;
        if (Globals.CreateFromTemplateAt("ParticleRoot_MatchLow", item.Position3D + BehindIt) is { } sparks)
        {
            sparks.SetParent(parent);
            foreach (var particles in sparks.GetAllBelow<ParticleSystem>())
            {
                particles.SizeFactor *= 1 + (level - 1) * 0.2f;
                particles.Emit(Math.Max(level * level - 1, 0));
            }
        }
        if (Game.InAHomeArea && item.IsAMonster)
            Globals.CreateFromTemplateAt(BuyImpact, item.Position3D)?.SetParent(parent);
    }

    /// <summary>The sound of the new thing: its own, or that of its level.</summary>
    public static void PlayMatchCreatedSound(DrawnObject item)
    {
        if (item.Definition?.SFX_UniqueAppearByMatchingSound is { } own)
            AudioManager.PlayAt(own, item.Position3D);
        else
            AudioManager.PlayAt_ItemLevelBased(
                AudioManager.SFX_Bundle_Match3_Object,
                BundlePlayTypeID.BasedOnItemLevel,
                item.Position3D,
                Math.Max(item.Definition?.ItemLevel ?? 1, 1)
            );
    }

    public static void TryPlayUniqueAppearSound(DrawnObject item) =>
        AudioManager.PlayAt(item.Definition?.SFX_UniqueAppearByMatchingSound, item.Position3D);

    /// <summary>Marks the bonus output of a group of five.</summary>
    public static void TreatAsBonusDrop(DrawnObject item) =>
        FloatingText.CreateInfoText(LocalizedText.Get("Script/Bonus"), InfoTextColorID.Green, item, TextAppearLocationID.Above);
}
