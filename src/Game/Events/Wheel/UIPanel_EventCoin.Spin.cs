namespace Zuvivi.Events;

// The spin animation, from the click to the redrawn wheel.
public sealed partial class UIPanel_EventCoin
{
    private const int SlotAngle = 36;
    private const int MostOffset = 14;
    private const int ExtraTurns = 1440;
    private const float WinSeconds = 1.8f;
    private const float ResetSeconds = 1.1f;

    private Routine? ending;
    private int slotAtPointer;

    public bool isDrawing { get; private set; }

    /// <summary>The wheel's angle in degrees, from 0 up to 360.</summary>
    public float Angle => (float.RadiansToDegrees(2 * MathF.Atan2(itemPanel.LocalRotation.Z, itemPanel.LocalRotation.W)) + 720) % 360;

    public void ClickCoinDraw()
    {
        if (!Currencies.CanAfford(CurrencyID.Emblems, Wheel.coinCost))
            Toast.ShowTip("TaskResult/LessGold", InfoTextColorID.Red, TextTypeID.LocKey);
        else if (MaySpin())
            DrawOnce(DrawWheelType.Coin);
    }

    public void ClickADDraw()
    {
        if (Wheel.watchADLeftTimes > 0 && CanWatchNow && MaySpin())
            AdManager.PlayAd(AdManager.ADTag.EventCoinDraw, () => DrawOnce(DrawWheelType.AD));
    }

    /// <summary>Another panel takes the screen, or all are closed: the spin ends at once.</summary>
    public override void OnHideBegin()
    {
        if (!isDrawing)
            return;
        Wheel.SettleOpenSpins();
        StopSpin();
    }

    protected override void OnLateFrame()
    {
        if (isDrawing)
            FollowWheel();
    }

    protected override void OnDisabled() => StopSpin();

    private bool MaySpin()
    {
        if (Wheel.IsEventOver)
            Toast.ShowTip(LocalizedText.Event_Event_Over_Popup_Desc, InfoTextColorID.Red, TextTypeID.Text);
        return !isDrawing && !Wheel.IsEventOver;
    }

    private void DrawOnce(DrawWheelType type)
    {
        int slot = Wheel.BeginSpin(type);
        if (slot < 0)
            return;
        isDrawing = Game.temp_BlockAndroidBackBtn = true;
        SetCoinBtnState(true);
        SetADBtnState();
        AudioManager.Play(AudioManager.SFX_PressSpinButton);
        rotateAnim(slot * SlotAngle + Globals.RandomInt(-MostOffset, MostOffset), () => GiveRewardAnim(slot));
    }

    private void rotateAnim(int angle, Action stopped)
    {
        if (TweenRotation is not { } tween)
        {
            Session.Log.Error("LW 转盘动画组件缺失！");
            stopped();
            return;
        }
        (tween.From, tween.To, tween.Finished) = (new Vector3(0, 0, Angle), new Vector3(0, 0, ExtraTurns + angle), stopped);
        tween.Restart();
    }

    private void GiveRewardAnim(int slot)
    {
        // An item's info window would cover the prize. The dialog of an event's end must stay.
        if (UIManager.GetCurrentActiveUI() is UIPanel_DrawnObjectInfo)
            UIManager.Instance!.CloseUIPanel_StackFirst();
        bool isFinalPrize = Wheel.HoldsFinalPrize(slot);
        Wheel.SettleOpenSpins();
        itemList[slot].effect.SetActive(true);
        ResetEffect.SetActive(isFinalPrize);
        AudioManager.Play(isFinalPrize ? AudioManager.SFX_WheelPremiumStopped : AudioManager.SFX_WheelStop);
        ending = isFinalPrize ? DelayInvoke.DelayDo(ResetLuckyWheel, ResetSeconds) : DelayInvoke.DelayDo(EndSpin, WinSeconds);
    }

    private void ResetLuckyWheel()
    {
        TurnBack();
        EndSpin();
    }

    private void EndSpin()
    {
        StopSpin();
        Redraw();
    }

    private void StopSpin()
    {
        if (!isDrawing)
            return;
        isDrawing = Game.temp_BlockAndroidBackBtn = false;
        DelayInvoke.StopDelayRoutine(ending);
        if (TweenRotation is { } tween)
            (tween.Enabled, tween.Finished) = (false, null);
        KeepRewardsUpright();
    }

    private void TurnBack()
    {
        (itemPanel.LocalRotation, slotAtPointer) = (Quaternion.Identity, 0);
        KeepRewardsUpright();
    }

    private void FollowWheel()
    {
        KeepRewardsUpright();
        int slot = (int)MathF.Round(Angle / SlotAngle) % itemList.Length;
        if (slot != slotAtPointer)
            AudioManager.Play(AudioManager.SFX_WheelTick);
        slotAtPointer = slot;
    }

    private void KeepRewardsUpright()
    {
        foreach (var cone in itemList)
            cone.KeepUpright(itemPanel.LocalRotation);
    }
}
