namespace Zuvivi.Hud;

/// <summary>The button that locks the camera, so that dragging on the board doesn't move it.</summary>
public sealed partial class Component_Button_ScrollLock : Component
{
    private const float SecondsOfArrow = 20;
    private static readonly Vector2 besideArrow = new(-185, -66);

    /// <summary>The dark overlay of the unlocked state.</summary>
    [Authored]
    public SceneObject Obj_LockDark { get; set; } = null!;

    [Authored]
    public SpriteWidget lockIcon { get; set; } = null!;

    [Authored]
    public Component_UI_ShakeAnim shakeAnimComponent { get; set; } = null!;

    public static void Init_LevelLoaded()
    {
        if (CommonUISystem.Instance?.mainPanel.OrNone()?.ScrollLockButton is not { } button)
            return;
        button.SetScrollLockState(Game.ScrollLock_SavedState);
        if (Game.InAnEventArea_Type2_ScorePuzzle)
            button.Object.SetActive(false);
    }

    public void SetScrollLockState(bool isLocked)
    {
        lockIcon.Sprite = Resources.Load<Sprite>(isLocked ? "Ico_Main_Lock_00" : "Ico_Main_Lock_01");
        Obj_LockDark.SetActive(!isLocked);
        Game.ScrollLock_SavedState = isLocked;
        if (CameraManager.Instance is { } camera)
            camera.isLocked = Game.ScrollLockActive;
    }

    /// <summary>An arrow points at it, and a bubble names it.</summary>
    public void PointOut()
    {
        BouncingArrow.Enable(HelpArrowTypeID.ScrollLock);
        HudEntrance.ShowBubble(Object, besideArrow, "Tut/Header/Tip_ScreenDragLock");
        DelayInvoke.DelayDo(static () => BouncingArrow.Disable(HelpArrowTypeID.ScrollLock), SecondsOfArrow);
    }

    [Authored]
    public void Event_ButtonPressed()
    {
        SetScrollLockState(!Game.ScrollLock_SavedState);
        TomeTip.ShowGameTip(GameTipTypeID.Tip_ScreenDragLock);
        BouncingArrow.Disable(HelpArrowTypeID.ScrollLock);
        AudioManager.PlayToggleSound(!Game.ScrollLock_SavedState);
    }

    /// <summary>Asks before it toggles.</summary>
    [Authored]
    public void ButtonPressedPopup() =>
        UIUtil.OpenGeneralConfirmPanel(
            "",
            LocalizedText.Get(Game.ScrollLock_SavedState ? "UI/LockScreen/Close" : "UI/LockScreen/Open"),
            LocalizedText.Get("Script/FreeChoiceStore_6"),
            Event_ButtonPressed,
            null
        );

    public void StartShake() => shakeAnimComponent.EnableAnim();

    public void StopShake() => shakeAnimComponent.DisableAnim();

    public void Shake(bool isOn)
    {
        if (isOn)
            StartShake();
        else
            StopShake();
    }
}
