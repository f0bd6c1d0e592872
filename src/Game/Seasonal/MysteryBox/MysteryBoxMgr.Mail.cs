namespace Zuvivi.Seasonal;

public sealed partial class MysteryBoxMgr
{
    [Pending] public void GainTicket(int count, string reason) { }
}
