/*
 * Keeps hit points and the single bar over an item. DoDamage goes through UpdateHP, which changes
 * HP, shows the bar and, when almost nothing is left, calls DieFromNoHP to scatter loot and start
 * the dying. All kinds of bar share m_meter, and healthMeter remembers which one belongs to the
 * hit points, so that their text and value don't end up on another. m_meterTimeout both hides the
 * health bar and measures the progress of an exchange.
 */
namespace Zuvivi.Items;

// What can be broken, and the bar over it.
public partial class DrawnObject
{
    private const float LeastDamage = 0.001f;
    private const float AsGoodAsDead = 0.01f;
    private const float HealthMeterSeconds = 6;
    private const float ShortestBar = 300;
    private const float ExchangeSeconds = 2.5f;

    private SceneObject? exchangeParticles;
    private Timer? m_meterTimeout;

    private Component_ProgressMeter? healthMeter;

    /// <returns>True when the item died of it.</returns>
    public bool DoDamage(float amount)
    {
        Flasher.FlashWhite(this);
        return UpdateHP(-amount);
    }

    public bool UpdateHP(float delta)
    {
        // Once Killed is set nothing counts any more, so UpdateHP returns true for one death only
        // once.
        if (MathF.Abs(delta) < LeastDamage || Killed)
            return false;
        HP += delta;
        TryShowHealthMeter();
        // A tiny remainder counts as dead: 5.005 hit for 5 leaves 0.005, and the item dies.
        if (HP <= AsGoodAsDead)
        {
            HP = 0;
            DieFromNoHP();
            return true;
        }
        UpdateHealthMeter();
        // Each hit that is survived restarts the time until the bar is hidden.
        m_meterTimeout?.Reset();
        return false;
    }

    public virtual void DieFromNoHP()
    {
        if (Definition is not { } definition)
            return;
        // Set before loot and tasks, so that damage caused by them can't start a second death.
        Killed = true;
        GameActionHandler.RegisterAction(GameActionTypeID.DestroyFromNoHP, this);
        GameTaskHandler.TryTriggerAction(GameActionTypeID.DestroyFromNoHP, this);
        // Kept for the pieces and the sound, which still need the place after the item may have
        // been destroyed.
        var place = Position3D;
        // A draw that gives no piece still uses up its turn, so fewer pieces than the drawn number
        // can appear.
        if (definition.BreaksInto is { } pieces)
            for (int left = definition.BreakIntoCountRange.Random(); left > 0; left--)
                if (pieces.DropTemplate() is { } piece)
                    CreateAtPointAndSwoopToFreeCell(piece, place);
        definition.OnDefeated_Loot1?.TryDropWithinRadius(this, -1, useSwoop: true);
        if (definition.OnDefeated_Loot2 is { } second)
            for (int left = definition.OnDefeated_Loot2CountRange.Random(); left > 0; left--)
                second.TryDropWithinRadius(this, -1, useSwoop: true);
        if (definition.DieVFXTemplateName.Length > 0)
            Globals.CreateFromTemplateAt(definition.DieVFXTemplateName, DrawnObjectPosition);
        // When the dying state is refused, the item is removed at once instead.
        if (!TrySetToSetToDying(DeathReasonID.NoHPLeft))
            DestroyDrawnObject(DeathReasonID.NoHPLeft);
        if (definition.SFX_Bundle_Destroyed is { } sounds)
            AudioManager.PlayAt(sounds, BundlePlayTypeID.Random, place);
        else
            AudioManager.PlayAt(definition.SFX_Destroyed, place);
    }

    public void TryShowHealthMeter()
    {
        if (m_meter.Exists())
            return;
        (m_meterTimeout ??= new Timer(HealthMeterSeconds)).Set(HealthMeterSeconds);
        // The share of the highest starting HP found, from 0 to 1.
        float toughness = (float)(Definition?.StartingHP ?? 0) / MatchObjectDefinition.s_maxStartingHPFound;
        // Tougher things have longer bars.
        healthMeter = AttachProgressBar("WorldUI_Slider_HP_Normal");
        // Stretches the bar between 300 and the template's width. At half the highest HP, a 500
        // wide template gives 300 + 0.5 * 200 = 400. A template narrower than 300 gives 300.
        if (healthMeter?.ProgressBarSlider?.Get<Widget>() is { } bar)
            bar.Size = bar.Size with { X = (int)(ShortestBar + toughness * Math.Max(0, bar.Size.X - ShortestBar)) };
        StartRoutine(HideHealthMeterLater(healthMeter));
    }

    public void UpdateHealthMeter()
    {
        // Another bar, such as that of a harvest, may stand there instead.
        if (m_meter.OrNone() is not { } meter || meter != healthMeter || Definition is not { } definition)
            return;
        if (meter.ProgressBarSlider is { } bar)
            bar.Value = HP / definition.StartingHP;
        // What is left of the last point is shown as 1, so a living item doesn't read 0. Higher
        // values are cut: 7.9 reads 7.
        if (meter.OptionalLabel is { } label)
            label.Text = NumberText.Of($"{LocalizedText.Get("Script/LifeLabel")} {(HP is > LeastDamage and < 1 ? 1 : (int)HP)}/{definition.StartingHP}");
    }

    /// <summary>Puts a bar over the item, or gives the one that is there.</summary>
    public Component_ProgressMeter? AttachProgressBar(string uiTemplatePath, bool searchLabel = true, float verticalOffset = 0, SceneObject? anchorOverride = null)
    {
        // The bar that is there wins, even if another template was asked for; the arguments are
        // then ignored.
        if (m_meter.Exists())
            return m_meter;
        m_meter = Object.Add<Component_ProgressMeter>();
        m_meter.Init(anchorOverride ?? m_root, uiTemplatePath, m_originalHeightOffsetToTop + verticalOffset, searchLabel);
        // An emit bar is attached but hidden on dead or fogged cells and for keyholes.
        if (uiTemplatePath.Contains("WorldUI_Slider_Emit", StringComparison.Ordinal) && (m_metaCell is { DeadOrFog: true } || _matchState == MatchStateID.Keyhole))
            m_meter.ProgressBar.OrNone()?.SetActive(false);
        return m_meter;
    }

    public Component_ProgressMeter? GetProgressBar() => m_meter.OrNone();

    public void DetachProgressBar()
    {
        m_meter.OrNone()?.DetachProgressBar();
        m_meter = null;
        exchangeParticles.OrNone()?.Destroy();
        exchangeParticles = null;
    }

    public void UpdateExchangeLootMeter()
    {
        if (m_meter.OrNone() is not { } meter || m_meterTimeout is not { } timer)
            return;
        // The item is no longer the one held for exchange, so the exchange ends without an orb.
        if (MasterObjectMover.Instance.m_downExhangeLootObject != this)
        {
            SetMatchState(MatchStateID.Idle);
            return;
        }
        if (meter.ProgressBarSlider is { } bar)
            bar.Value = timer.PercentElapsed;
        timer.Update(Session.Clock.FrameTime);
        if (!timer.Done)
            return;
        DetachProgressBar();
        // The orb is made from this item, so the item may only be destroyed afterwards.
        if (LootOrb.CreateFromInstance(this) is { } orb)
            MasterObjectMover.Instance.TrySelectObject(orb);
        DestroyDrawnObject_Immediate();
    }

    /// <summary>
    /// Advances the timer once a frame while this bar exists. The bar is passed in and compared at
    /// the end, so a different one that took its place isn't removed; during an exchange the bar
    /// stays too.
    /// </summary>
    private System.Collections.IEnumerator HideHealthMeterLater(Component_ProgressMeter? meter)
    {
        while (meter.Exists() && m_meterTimeout is { Done: false } timeout)
        {
            timeout.Update(Session.Clock.FrameTime);
            yield return null;
        }
        if (meter.Exists() && m_meter == meter && _matchState != MatchStateID.ExChange)
            DetachProgressBar();
    }
}
