namespace Zuvivi.Hud;

/// <summary>Shows how much the player has of one currency. It counts up to a new amount, with a sound and a little burst.</summary>
public sealed class Component_CurrencyBar : Component
{
    private const float NearlyFull = 0.9f;
    private const int UpwardPart = 25;
    private const int DownwardPart = 5;

    // On its way here: it isn't counted before it has arrived.
    private DrawnObject? expected;

    // What it last wrote, so that a bar at rest writes nothing.
    private int currentSelfCount = -1;
    private int m_previousMax;

    [Authored]
    public Label? m_valueLabel { get; set; }

    /// <summary>Flying icons look like it.</summary>
    [Authored]
    public SpriteWidget? m_iconSprite { get; set; }

    [Authored]
    public SpriteWidget? m_iconNormal { get; set; }

    /// <summary>Shows in place of the other filling when there is little room left.</summary>
    [Authored]
    public SpriteWidget? m_iconMax { get; set; }

    [Authored(Optional = true)]
    public ProgressBar? m_progressBar { get; set; }

    [Authored]
    public CurrencyID m_currencyType { get; set; }

    [Authored]
    public Label? maxLabel { get; set; }

    /// <summary>Shows in place of the amount while levels cost no energy.</summary>
    [Authored]
    public Label? label_infinite { get; set; }

    /// <summary>Icons are on their way: it waits for the first.</summary>
    public bool PauseCurrentShowCount { get; set; }

    public int MaxValue => Currencies.GetCurrencyCaps(m_currencyType);

    public int CurrencyAmount => Currencies.GetCurrencyAmount(m_currencyType);

    private bool IsWaiting => PauseCurrentShowCount || expected.OrNone() is { IsFlyingToUI: true };

    private bool IsCounted => Currencies.currentShowCountDict.ContainsKey(m_currencyType);

    // All bars of a currency count together.
    private int Shown => Currencies.currentShowCountDict[m_currencyType];

    /// <summary>A coin or the like flies to this bar. The first of several sets the count going.</summary>
    public void Expect(DrawnObject item)
    {
        if (expected.OrNone() is not { IsFlyingToUI: true })
            expected = item;
    }

    public void RefreshInfo()
    {
        if (!IsCounted)
            return;
        m_previousMax = MaxValue;
        Write(Shown);
        Update_Fill(true);
    }

    public void SetProgress()
    {
        if (m_iconNormal.OrNone() is not { } normal || m_iconMax.OrNone() is not { } max)
            return;
        float part = Part(CurrencyAmount);
        normal.Object.SetActive(part <= NearlyFull);
        max.Object.SetActive(part > NearlyFull);
        (part > NearlyFull ? max : normal).Fill = part;
    }

    public void SetInInfiniteEnergyTime(bool inInfinite)
    {
        m_valueLabel.TrySetActive(!inInfinite);
        label_infinite.TrySetActive(inInfinite);
    }

    public void Update_Fill(bool forceUpdate)
    {
        if (!IsCounted || IsWaiting || !forceUpdate && Shown == CurrencyAmount && MaxValue == m_previousMax)
            return;
        int shown = Shown;
        maxLabel.TrySetActive(shown >= MaxValue);
        if (shown < 0)
            GuiManager.ErrorMessage($"Error in {Object.Name}: amount ({shown}) is negative.");
        if (m_progressBar.OrNone() is { } bar)
            bar.Value = Part(shown);
    }

    /// <summary>Counts a step. True when the amount on the screen changed.</summary>
    public bool Update_NumberLabel()
    {
        bool grows = CurrencyAmount > Shown;
        if (Game.GameState != GameStateID.InLevel || !UpdateNumIncrementally_FromTo(m_currencyType, CurrencyAmount))
            return false;
        if (m_iconSprite.OrNone() is not { } icon)
            return true;
        if (TemplateDB.s_currencyHitUIParticles.TryGetValue(m_currencyType, out string? particles))
            Globals.CreateUIParticles(particles, icon);
        if (grows && AudioManager.CurrencyHitUI_SFX.GetValueOrDefault(m_currencyType) is { } sound)
            AudioManager.Play(sound, 0.7f);
        // It counts on each frame: one punch must end before the next begins, or the icon keeps growing.
        string punch = "Punch " + m_currencyType;
        if (!Tweener.IsRunning(icon.Object, punch))
            Tween.PunchScale(icon.Object, punch, 1, 0.25f);
        return true;
    }

    public bool UpdateNumIncrementally_FromTo(CurrencyID currencyID, int toAmount)
    {
        if (!Currencies.currentShowCountDict.TryGetValue(currencyID, out int shown))
            return false;
        if (shown == toAmount)
        {
            // Another bar has counted already.
            if (currentSelfCount != toAmount)
            {
                Write(toAmount);
                Update_Fill(true);
            }
            return false;
        }
        int gap = toAmount - shown;
        int part = gap > 0 ? UpwardPart : DownwardPart;
        int step = Math.Abs(gap) < part ? Math.Sign(gap) : gap / part;
        Currencies.currentShowCountDict[currencyID] = shown + step;
        Write(shown + step);
        return true;
    }

    protected override void OnFrame()
    {
        if (Game.GameState != GameStateID.InLevel || IsWaiting)
            return;
        if (m_currencyType == CurrencyID.Energy)
        {
            bool isInfinite = InfiniteEnergySystem.IsInInfiniteTime;
            SetInInfiniteEnergyTime(isInfinite);
            if (isInfinite)
            {
                // Without an amount nothing is full. The next frame with one looks anew.
                maxLabel.TrySetActive(false);
                m_previousMax = -1;
                return;
            }
        }
        Update_Fill(Update_NumberLabel());
        m_previousMax = MaxValue;
    }

    private void Write(int amount)
    {
        m_valueLabel.SetText(amount.ToThousandthString());
        SetProgress();
        currentSelfCount = amount;
    }

    private float Part(int amount) => MaxValue is > 0 and var most ? Math.Clamp((float)amount / most, 0, 1) : 0;
}
