namespace Zuvivi.Hud;

// Periods of unlimited energy, for the player or for the elves.
public sealed partial class Component_OnTapBehavior
{
    private const int SecondsUntold = 1800;

    public void CustomCall_InfiniteEnergy()
    {
        if (!MayPeriodBegin())
            return;
        var owner = m_owner;
        int seconds = (int)MathF.Ceiling(owner.Definition?.Strength ?? 0);
        if (seconds == 0)
            seconds = SecondsUntold;
        string time = UIUtil.GetTimespanString_OneUnit(TimeSpan.FromSeconds(seconds));
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_CommonPopupDoubleBtn(
                LocalizedText.Get("Obj/Name/Element_InfiniteEnergy").Replace("{0}", time, StringComparison.Ordinal),
                LocalizedText.Get("Script/Element_InfiniteEnergy").Replace("{0}", time, StringComparison.Ordinal),
                UIBtnType.Red,
                LocalizedText.Button_Cancel,
                UIBtnType.Green,
                LocalizedText.Get("UI/Btn/Continue"),
                null,
                () =>
                {
                    // The item is the price: without it there is nothing to give.
                    if (!owner.Exists() || owner.IsDying)
                        return;
                    using var save = QVSaveLoad.Together();
                    InfiniteEnergySystem.AddInfiniteEnergyOneTime(seconds);
                    owner.DestroyDrawnObject(DeathReasonID.Tapped);
                }
            ),
            UILayer.Popup
        );
    }

    public void CustomCall_ElfInfinityEnergy()
    {
        if (!MayPeriodBegin())
            return;
        var owner = m_owner;
        UIManager.Instance?.OpenUIPanel(
            new UIPanelData_CommonPopupSmall(
                owner.Definition?.Name ?? "",
                owner.Definition?.DescriptionShort_Base ?? "",
                UIBtnType.Green,
                LocalizedText.Get("Dialogs/TimedBonus_Alarm_Offer_ButtonLabel"),
                () =>
                {
                    if (!owner.Exists() || owner.IsDying)
                        return;
                    using var save = QVSaveLoad.Together();
                    ElfInfinityEnergy.Instance.AddInfinityTime((int)MathF.Ceiling(owner.Definition?.Strength ?? 0));
                    owner.DestroyDrawnObject(DeathReasonID.Tapped);
                }
            )
        );
    }

    // Begun on a wrong date, a period would be over once the date is right.
    private static bool MayPeriodBegin()
    {
        if (Since.IsInDoubt)
            Toast.ShowTip("Dialogs/Online_Connection_Warning", InfoTextColorID.Red, TextTypeID.LocKey);
        return !Since.IsInDoubt;
    }
}
