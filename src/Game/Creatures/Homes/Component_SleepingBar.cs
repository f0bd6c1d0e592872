namespace Zuvivi.Creatures;

/// <summary>The button on a sleep bar that wakes an elf for an advert.</summary>
public sealed partial class Component_SleepingBar : Component
{
    public Component_MonsterHome? showingForHome;
}
