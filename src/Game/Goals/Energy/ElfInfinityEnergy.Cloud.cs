namespace Zuvivi.Goals;

// What the cloud copy needs.
public sealed partial class ElfInfinityEnergy
{
    [Pending] public void LoadFromRemote() { }
}
