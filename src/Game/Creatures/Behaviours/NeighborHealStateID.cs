namespace Zuvivi.Creatures;

/// <summary>How far a healer of its neighbours is.</summary>
public enum NeighborHealStateID
{
    NotStarted = 0,
    CountDownBeforeVFX = 1,
    PlayVFX = 2,
    CountDownToHeal = 3,
    Done = 4,
}
