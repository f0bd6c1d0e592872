/*
 * Sells hammers for gems or for one video a day, and leads on to the tasks. InitPanel wires the
 * buttons, OnRefresh writes the texts and prices, and OnShowBegin sets what can change between
 * showings: the video offer and the held count. Both Buy and CompleteAd give hammers through the
 * activity inside a save scope and then call FlyHammer, which sends a copy of the template to the
 * held icon and rereads the count when it lands.
 */
namespace Zuvivi.Seasonal;

/// <summary>The hammer shop: five or one for gems, one a day for a video, and the way to the tasks.</summary>
public sealed class UIPanel_HalloweenGetHammer : PopupUIBase2
{
    private const float FlightSeconds = 0.5f;

    /// <summary>
    /// Hammers now in the air. FlyHammer adds to it, a landing removes its own, and OnDisabled
    /// destroys the rest.
    /// </summary>
    private readonly List<SceneObject> flights = [];

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private SceneObject heldIcon { get; set; } = null!;

    [Authored]
    private Label heldCount { get; set; } = null!;

    [Authored]
    private SceneObject flyTemplate { get; set; } = null!;

    [Authored]
    private SceneObject fiveCard { get; set; } = null!;

    [Authored]
    private SceneObject oneCard { get; set; } = null!;

    [Authored]
    private SceneObject adCard { get; set; } = null!;

    [Authored]
    private SceneObject taskCard { get; set; } = null!;

    [Authored]
    private KitPrice buyFive { get; set; } = null!;

    [Authored]
    private KitPrice buyOne { get; set; } = null!;

    [Authored]
    private KitButton watchBtn { get; set; } = null!;

    [Authored]
    private Label noWatchLabel { get; set; } = null!;

    [Authored]
    private KitButton getMoreBtn { get; set; } = null!;

    private static Halloween2024Manager Activity => Halloween2024Manager.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        InitDefaultSetting();
        buyFive.Button.SetClick(() => Buy(5, Halloween2024Manager.FiveHammerCost, "gem_5", fiveCard));
        buyOne.Button.SetClick(() => Buy(1, Halloween2024Manager.OneHammerCost, "gem_1", oneCard));
        watchBtn.SetClick(WatchAd);
        getMoreBtn.SetClick(() =>
        {
            // This panel closes in either case; the tasks open only while the activity is still
            // running.
            ClickCloseBtnEvent();
            if (Activity.IsOpen())
                Halloween2024Manager.OpenPanel_Task();
        });
    }

    public override void OnRefresh()
    {
        window.SetTitle(LocalizedText.Get("HalloweenActivity/storetitle"));
        SetCard(fiveCard, "HalloweenActivity/add5item", "+5");
        SetCard(oneCard, "HalloweenActivity/add1item", "+1");
        SetCard(adCard, "HalloweenActivity/add1item", "+1");
        SetCard(taskCard, "HalloweenActivity/tasktip", "");
        buyFive.Show(CurrencyID.Premium, Halloween2024Manager.FiveHammerCost);
        buyOne.Show(CurrencyID.Premium, Halloween2024Manager.OneHammerCost);
        watchBtn.SetText(LocalizedText.Get("HalloweenActivity/watch"));
        getMoreBtn.SetText(LanguageConsts.Direct.Go);
    }

    public override void OnShowBegin()
    {
        bool canShow = AdManager.CanShowAD_Normal(AdManager.ADTag.Default);
        // The label's parent takes the opposite state of the button, so one of the two is visible
        // and never both.
        watchBtn.Object.SetActive(canShow && !Activity.IsTodayWatchAD());
        noWatchLabel.Object.Parent!.SetActive(!watchBtn.Object.Active);
        // If an ad can be shown, the button is hidden only because today's video was watched,
        // which calls for "nexttime". If none can be shown, "noad" is used even when today's was
        // watched too.
        noWatchLabel.Text = canShow ? LocalizedText.Get("HalloweenActivity/nexttime") : LocalizedText.Get("HalloweenActivity/noad");
        ShowHeld();
        UIPanel_HalloweenActivity2024.ShowGemBar(true);
    }

    // Not later: the jars' panel, which returns now, may want the gem bar in front.
    public override void OnHideBegin() => UIPanel_HalloweenActivity2024.ShowGemBar(false);

    protected override void OnDisabled()
    {
        // Copies still on their way would otherwise stay behind under the template's parent, as
        // only their landing destroys them.
        flights.ForEach(static hammer => hammer.Destroy());
        flights.Clear();
    }

    private static void SetCard(SceneObject card, [Names(ContentKind.Term)] string title, string amount)
    {
        // The card needs children called Name and Amount with a label on each; nothing here checks
        // for null.
        card.Find("Name")!.Get<Label>()!.Text = LocalizedText.Get(title);
        card.Find("Amount")!.Get<Label>()!.Text = amount;
    }

    private void ShowHeld() => heldCount.Text = Activity.GetHammerAmount().ToThousandthString();

    // Hammers are worth nothing after the end, and this panel has no countdown that would close it.
    private bool CloseIfEnded()
    {
        if (Activity.IsOpen())
            return false;
        ClickCloseBtnEvent();
        return true;
    }

    private void Buy(int count, int cost, string reason, SceneObject card)
    {
        // The end is tested first, so an ended activity closes the panel before the price is
        // looked at.
        if (CloseIfEnded() || !Currencies.CanAffordOrTip(CurrencyID.Premium, cost))
            return;
        // Keep the charge and the gain in the same scope, because they are the two halves of one
        // purchase.
        using (QVSaveLoad.Together())
        {
            Currencies.Charge(CurrencyID.Premium, cost, "");
            Activity.GainHammer(count, reason);
        }
        FlyHammer(card);
    }

    private void WatchAd()
    {
        // Both conditions are asked again at the click, as they may have changed since OnShowBegin
        // set the button. The hammer itself is given in CompleteAd.
        if (!CloseIfEnded() && !Activity.IsTodayWatchAD())
            AdManager.PlayAd(AdManager.ADTag.Default, CompleteAd);
    }

    private void CompleteAd()
    {
        // The hammer and the day's mark come before the look at the panel, so a panel closed
        // during the video does not cost the player the reward.
        using (QVSaveLoad.Together())
        {
            Activity.GainHammer(1, "ad");
            Activity.WatchADToday();
        }
        if (!this.Exists() || !Object.ActiveInHierarchy)
            return;
        // Rereads the day's mark and the held count, so the button gives way to the label.
        OnShowBegin();
        FlyHammer(adCard);
    }

    private void FlyHammer(SceneObject card)
    {
        var hammer = flyTemplate.Copy(flyTemplate.Parent);
        flights.Add(hammer);
        hammer.SetActive(true);
        // It stands on the target first only to read that spot as a local position, which the two
        // moves need. Then it goes to the card's icon, where the flight starts.
        hammer.Position = heldIcon.Position;
        var end = hammer.LocalPosition;
        hammer.Position = card.Find("Icon")!.Position;
        // The axes move separately because only Y gets QuadIn. Both last FlightSeconds, so the
        // landing can hang on Y alone.
        Motion.LocalMoveX(hammer, end.X, FlightSeconds);
        Motion
            .LocalMoveY(hammer, end.Y, FlightSeconds)
            .SetEase(EaseKind.QuadIn)
            .OnComplete(() =>
            {
                flights.Remove(hammer);
                hammer.Destroy();
                ShowHeld();
            });
    }
}
