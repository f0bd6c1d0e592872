namespace Zuvivi.Creatures;

/// <summary>Why a creature goes into its home.</summary>
public enum HomeEnterReasonID
{
    Sleep = 0,
    Relax = 1,
}
