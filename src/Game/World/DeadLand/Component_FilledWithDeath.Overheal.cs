namespace Zuvivi.Worlds;

// Excess healing becomes new life orbs.
public sealed partial class Component_FilledWithDeath
{
    private const int k_maxLifeParticlesBeforeDynamicParticle = 40;
    private const string DynamicOrb = "Life_Particle_Dynamic_Root";

    private static readonly string[] orbs =
    [
        "Life_Particle_1_Root",
        "Life_Particle_2_Root",
        "Life_Particle_3_Root",
        "Life_Particle_4_Root",
        "Life_Particle_5_Root",
    ];

    private void CreateLifeParticlesIfOverhealed()
    {
        if (Game.GameState != GameStateID.InLevel && Board.Instance is { HasDeadCells: true })
            return;
        int alive = DrawnObject.CategoryObjects[CategoryID.LifeParticles]?.Count ?? 0;
        int left = Math.Max(k_maxLifeParticlesBeforeDynamicParticle - alive, 1);
        while (m_HPOverheal > 0)
        {
            // At the limit of flying orbs, the last one carries all the rest.
            if (left == 1)
            {
                if (Create(DynamicOrb) is { } rest)
                {
                    rest.Strength = m_HPOverheal;
                    rest.ScaleRestingScale(MathF.Log10(m_HPOverheal) + 1 + 2.5f);
                }
                m_HPOverheal = 0;
                return;
            }
            left--;
            if (Strongest(m_HPOverheal) is not { } kind || Create(kind.TemplateName) is null)
                return;
            m_HPOverheal -= kind.Strength;
        }
    }

    private static MatchObjectDefinition? Strongest(float atMost)
    {
        MatchObjectDefinition? strongest = null;
        foreach (string orb in orbs)
        {
            if (MatchObjectDefinition.GetDefinition(orb) is not { Strength: > 0 } kind || kind.Strength > atMost)
                break;
            strongest = kind;
        }
        return strongest;
    }

    private DrawnObject? Create(string templateName)
    {
        var orb = MatchObjectDefinition.GetDefinition(templateName)?.CreateInstance();
        orb?.SetRootPosition(Object.Position);
        return orb;
    }
}
