namespace Zuvivi.Goals;

/// <summary>Times in which no elf tires.</summary>
public sealed partial class ElfInfinityEnergy : SingletonClass<ElfInfinityEnergy>
{
    [Pending] public int TotalSeconds => 0;
    [Pending] public int SecondsLeft => 0;

    [Pending] public bool IsInInfinity() => false;
    [Pending] public void AddInfinityTime(int seconds) { }
}
