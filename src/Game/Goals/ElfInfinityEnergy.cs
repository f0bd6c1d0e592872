namespace Zuvivi.Goals;

/// <summary>Times in which no elf tires.</summary>
public sealed partial class ElfInfinityEnergy : SingletonClass<ElfInfinityEnergy>
{
    [Pending] public bool IsInInfinity() => false;
    [Pending] public void AddInfinityTime(int seconds) { }
}
