namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class Component_ModalCurrencyInfo
{
    /// <summary>A test tool without a button: raises the cap and the amount by the same random number.</summary>
    public void ClickToGetMore()
    {
        int cap = Currencies.GetCurrencyCaps(m_currencyType);
        string result = LocalizedText.Get("UI/CurrencyInfo/TestEnough");
        if (cap <= HighestTestCap)
        {
            int more = Globals.RandomInt(100, 1000);
            Currencies.DEBUG_CheatCapTo(m_currencyType, cap + more);
            Currencies.UpdateCurrencyAmount(m_currencyType, more, "ClickToGetMore");
            result = $"获得{more}";
        }
        Toast.ShowTip(result, InfoTextColorID.Green);
    }
}
