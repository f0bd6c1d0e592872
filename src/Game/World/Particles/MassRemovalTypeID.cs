namespace Zuvivi.Worlds;

/// <summary>Kinds of effects that there may only be so many of.</summary>
public enum MassRemovalTypeID
{
    UNSET = 0,
    MiscParticles = 1,
    ChestParticles = 2,
    OrbFloatingAnim = 3,
}
