namespace Zuvivi.Worlds;

// How dead land looks, and the bar that shows its healing.
public sealed partial class Component_FilledWithDeath
{
    private const int FewestCountedHitPoints = 10;
    private const int NarrowestMeter = 300;
    private const float MeterHeight = 0.3f;
    private const float PopupHeight = 0.4f;
    private const float SecondsOfFlashBefore = 0.12f;

    private SceneObject? infoPopup;
    private Component_ProgressMeter? _meter;
    private float m_meterTimeLeft;
    private int shownHealed = -1;

    /// <summary>The meter or the sign of immune land is there.</summary>
    public bool isShowingInfoPopup => infoPopup.Exists();

    private bool isInfoTimerActive { get; set; }

    private bool IsFlashing => m_deadLevel is not null && m_currentFlashDeadLevel <= m_deadLevel.Level;

    /// <summary>Collects newly added sprites, and greys all.</summary>
    public void UpdateRendererSetAndAlignVisuals()
    {
        if (!m_root.Exists())
            return;
        tint.Collect(m_root);
        AlignVisualsWithDeadLevel();
    }

    public void AlignVisualsWithDeadLevel()
    {
        if (m_deadLevel is not null)
            Show(m_deadLevel);
    }

    /// <summary>Life shines through the land for a moment, and it greys again level by level.</summary>
    public void Flash()
    {
        m_currentFlashDeadLevel = 0;
        flashTimeLeft = 0;
        isAtRest = false;
    }

    /// <summary>Under fog it is invisible, so the tint is applied at once and the component is disabled.</summary>
    public void SetEnabledIfCellFogged()
    {
        AlignVisualsWithDeadLevel();
        if (m_deadLevel is not null)
            m_currentFlashDeadLevel = m_deadLevel.Level + 1;
        if (Object.Get<Cell>() is { Fogged: true })
            Enabled = false;
    }

    /// <summary>Restores the sprites' colours, with no other effect.</summary>
    public void OnRecycle()
    {
        Show(null);
        TryDestroyMeter();
    }

    /// <summary>Shows how far the healing is; on immune land, that there is none.</summary>
    public void TryShowMeter()
    {
        isAtRest = false;
        if (isShowingInfoPopup)
        {
            isInfoTimerActive = false;
            return;
        }
        if (!InLevel_UIEventHandler.Exists)
            return;
        if (IsImmune)
        {
            infoPopup = ShowSign("WorldUI_ImmuneLand", 0);
            return;
        }
        if (InLevel_UIEventHandler.Instance!.progressBarPool?.Request() is not { } bar)
            return;
        _meter = Object.Add<Component_ProgressMeter>();
        _meter.Init(Object, bar, MeterHeight, searchForLabel: true);
        // A lantern heals many cells side by side: their words would lie on each other.
        _meter.OptionalLabel.TrySetActive(false);
        infoPopup = bar;
        if (bar.Get<Widget>() is { } widget)
            widget.Width =
                NarrowestMeter
                + ((int)InLevel_UIEventHandler.Instance.ProgressBarWidth - NarrowestMeter) / DeadLevel.s_MaxDeadLevel * m_startingDeadLevel;
        bar.SetActive(false);
        bar.SetActive(true);
        shownHealed = -1;
        UpdateProgressMeter();
        isInfoTimerActive = false;
    }

    /// <summary>Shows the meter because the player touched the land.</summary>
    public void TryShowMeterFromPlayerTouch()
    {
        if (!IsImmune)
        {
            TryShowMeter();
            _meter.OrNone()?.OptionalLabel.TrySetActive(true);
            StartMeterTimeout(k_METER_TIMEOUT_TAPPED_BY_PLAYER);
            return;
        }
        if (isShowingInfoPopup)
            TryDestroyMeter();
        infoPopup = ShowSign("WorldUI_ImmuneLand_Popup", PopupHeight);
        StartMeterTimeout(k_METER_TIMEOUT_TAPPED_BY_PLAYER);
    }

    public void StartMeterTimeout(float seconds)
    {
        m_meterTimeLeft = seconds;
        isInfoTimerActive = true;
        isAtRest = false;
    }

    public void TryDestroyMeter()
    {
        if (!isShowingInfoPopup)
            return;
        if (_meter.OrNone() is { } meter)
        {
            meter.Detach();
            InLevel_UIEventHandler.Instance?.progressBarPool?.Return(infoPopup!);
        }
        else
        {
            infoPopup!.Destroy();
        }
        (infoPopup, _meter) = (null, null);
        isInfoTimerActive = false;
    }

    public void UpdateProgressMeter()
    {
        if (_meter.OrNone() is not { } meter)
            return;
        if (meter.ProgressBarSlider.OrNone() is { } slider)
            slider.Value = 1 - m_HP / m_maxHP;
        // Whole hit points are too coarse for land that has few: the label would read "0/1" over a half-full bar.
        bool isPercent = m_maxHP < FewestCountedHitPoints;
        int healed = Math.Max((int)(isPercent ? 100 * (1 - m_HP / m_maxHP) : m_maxHP - m_HP), 0);
        if (healed == shownHealed || meter.OptionalLabel.OrNone() is not { } label)
            return;
        shownHealed = healed;
        label.Text = isPercent
            ? $"{LocalizedText.HealingLandLabel} {NumberText.Percent(healed)}"
            : NumberText.Of($"{LocalizedText.HealingLandLabel} {healed}/{(int)m_maxHP}");
    }

    private void Show(DeadLevel? level, float part = 1)
    {
        tint.Show(level, part);
        Object.Get<Ground>()?.ShowDead(level, part);
    }

    private void UpdateMeterTimeout(float seconds)
    {
        if (!isInfoTimerActive)
            return;
        float before = m_meterTimeLeft;
        m_meterTimeLeft -= seconds;
        // The colours come back under a flash, and not in a blink.
        if (m_HP <= 0 && before > SecondsOfFlashBefore && m_meterTimeLeft <= SecondsOfFlashBefore)
            Globals.CreateFromTemplateAt("ParticleRoot_TileStirs", Object.Position);
        if (m_meterTimeLeft > 0)
            return;
        isInfoTimerActive = false;
        TryDestroyMeter();
    }

    private bool UpdateFlash(float seconds)
    {
        if (m_deadLevel is null)
        {
            GuiManager.ErrorMessage(
                "m_deadLevel is null in Component_FilledWithDeath::UpdateFlash(). This should never be possible. It's attached to: " + Name
            );
            Destroy();
            return false;
        }
        if (!IsFlashing)
            return true;
        if (flashTimeLeft <= 0)
        {
            // In its living colours it would look healed, and then lost.
            if (m_currentFlashDeadLevel == 0)
                Show(LowToHighDeadLevels[0], 0.5f);
            else if (DeadLevels[m_currentFlashDeadLevel] is { } level)
                Show(level);
            m_currentFlashDeadLevel++;
            flashTimeLeft = SecondsForEachTint;
        }
        flashTimeLeft -= seconds;
        return true;
    }

    private SceneObject? ShowSign(string templateName, float height)
    {
        if (Board.InWorldUIRoot is not { } root || Globals.CreateFromTemplate(templateName, root) is not { } sign)
            return null;
        sign.LocalScale = Component_ProgressMeter.k_UItoWorldProgressMeterScale;
        var bounds = Globals.GetTotalBounds(Object);
        sign.Position = new Vector3(Object.Position.X, bounds.Max.Y + height, Object.Position.Z - 1);
        return sign;
    }
}
