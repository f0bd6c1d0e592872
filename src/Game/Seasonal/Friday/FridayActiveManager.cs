namespace Zuvivi.Seasonal;

/// <summary>The activity of each Friday.</summary>
public sealed partial class FridayActiveManager : SingletonClass<FridayActiveManager>
{
    [Pending] public void ShowOrHideBtn() { }
    [Pending] public void CheckActiveRecord() { }
}
