namespace Zuvivi.Ads;

/// <summary>The chest that an ad opens.</summary>
public partial class UI_ChestRoom_Item_AD
{
    [Pending] public static bool isInitData { get => Session.Of<DayState>().IsInit; set => Session.Of<DayState>().IsInit = value; }

    private sealed class DayState
    {
        public bool IsInit;
    }
}
