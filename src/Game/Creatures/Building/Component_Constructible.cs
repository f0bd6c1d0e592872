namespace Zuvivi.Creatures;

/// <summary>A building site: creatures work on it until it turns into what it stands for.</summary>
public sealed class Component_Constructible : Component
{
    private const int FramesWithoutWork = 2;
    private const int SpeedUpCostUntilSet = 99;
    private const float SecondsLeftWhenPaid = 1;

    private DrawnObject? m_foundation;
    private MatchObjectDefinition? m_targetDefinition;
    private Timer m_timeLeft = new(0f);
    private Component_ProgressMeter? m_progressMeter;
    private int m_updatesSinceLastProgress;
    private bool m_spedUp;
    private int m_speedUpCost = SpeedUpCostUntilSet;

    /// <summary>It has turned into its item.</summary>
    public bool Done { get; private set; }

    public MatchObjectDefinition? TargetDefinition => m_targetDefinition;

    /// <summary>Work that is left. Time alone doesn't pass on a building site.</summary>
    public float SecondsLeft => m_timeLeft.TimeLeft;

    public void Init(BuildMenu_ItemDefinition entry)
    {
        m_targetDefinition = entry.ObjectDef;
        m_speedUpCost = entry.SpeedUpCost;
        m_timeLeft = new Timer(entry.BuildTime_Hours, entry.BuildTime_Mins, entry.BuildTime_Seconds);
    }

    public void InitFromSaveData(SaveData_Constructible record)
    {
        m_targetDefinition = MatchObjectDefinition.GetDefinition(record.m_targetTemplateName);
        m_timeLeft = new Timer(record.m_timeLeft ?? SaveData_Timer.Default);
        m_speedUpCost = record.m_speedUpCost;
        // The game ended between the payment and the last second of work, which mustn't be offered again.
        m_spedUp = m_timeLeft.TimeLeft < SecondsLeftWhenPaid + 0.1f;
    }

    public SaveData_Constructible GetSaveDataObject() =>
        new()
        {
            m_targetTemplateName = m_targetDefinition?.TemplateName ?? "",
            m_timeLeft = m_timeLeft.GetSaveDataObject(),
            m_speedUpCost = m_speedUpCost,
        };

    /// <summary>Work was done on it.</summary>
    public void AddProgress(float seconds)
    {
        if (Done)
            return;
        m_updatesSinceLastProgress = 0;
        if (!m_progressMeter.Exists())
        {
            m_progressMeter = m_foundation.OrNone()?.AttachProgressBar("WorldUI_Slider_Build");
            if (!m_spedUp)
                m_progressMeter?.TryInitSpeedUpButton(Event_SpeedUpClicked);
        }
        m_timeLeft.Update(seconds);
        if (m_timeLeft.Done)
            Finish();
    }

    public void Event_SpeedUpClicked() =>
        UIManager.Instance?.OpenUIPanel(
            ModalDialogDefinition.Presets.PurchaseConfirmation(
                LocalizedText.Dialog_SpeedUpConstruction_Title,
                LocalizedText.Dialog_SpeedUpConstruction_Body,
                CurrencyID.Premium,
                m_speedUpCost,
                obscureScreen: false,
                m_targetDefinition,
                showSpinningRaysForFocalObject: false,
                Event_SpeedUpConfirmed,
                null
            )
        );

    public void Event_SpeedUpConfirmed()
    {
        if (Done || m_spedUp || !m_foundation.Exists())
            return;
        if (!Currencies.CanAfford(CurrencyID.Premium, m_speedUpCost))
        {
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            GuiManager.ErrorMessage(
                $"Somehow confirmed a speed up when the player can't afford it. Cost: {m_speedUpCost} {CurrencyID.Premium}"
            );
            return;
        }
        using var save = QVSaveLoad.Together();
        m_spedUp = true;
        m_progressMeter.OrNone()?.ActivateSpeedUp();
        Globals.CreateFromTemplateAt("ParticleRoot_SpeedUp", m_foundation.DrawnObjectPosition);
        m_timeLeft.TimeTravelTo(SecondsLeftWhenPaid);
        AudioManager.PlayAt(AudioManager.SFX_SpeedUpBuild, m_foundation.Object);
        Currencies.Charge(CurrencyID.Premium, m_speedUpCost, "speedUp_" + m_foundation.GetTemplateName);
    }

    protected override void OnCreated() => m_foundation = Get<DrawnObject>();

    protected override void OnFrame()
    {
        m_updatesSinceLastProgress++;
        if (!m_progressMeter.Exists())
            return;
        if (m_updatesSinceLastProgress > FramesWithoutWork)
            RemoveBar();
        else
            m_progressMeter.ShowProgress(m_timeLeft.PercentElapsed);
    }

    private void Finish()
    {
        Done = true;
        RemoveBar();
        if (!m_foundation.Exists() || m_foundation.DestroyAndReplaceWith(m_targetDefinition, wasConstructed: true) is null)
            return;
        AudioManager.Play(AudioManager.SFX_BuildingFinished);
        if (m_spedUp)
            Tween.ShakeCamera();
    }

    private void RemoveBar()
    {
        m_progressMeter.OrNone()?.DetachProgressBar();
        m_progressMeter = null;
    }
}
