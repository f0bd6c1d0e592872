namespace Zuvivi.Ads;

/// <summary>The chest that an ad opens.</summary>
[Pending]
public partial class UI_ChestRoom_Item_AD
{
    public static bool isInitData { get => Session.Of<DayState>().IsInit; set => Session.Of<DayState>().IsInit = value; }

    private sealed class DayState
    {
        public bool IsInit;
    }
}
