namespace Zuvivi.Creatures;

/// <summary>An item that becomes the next of its chain for gems.</summary>
public sealed class DirectUpgradeObject : Component
{
    private const float SecondsToUpgrade = 3;
    private const float LoudUpgrade = 1.3f;

    private static readonly Vector3 widgetOffset = new(0, 1, 0);

    private Component_DirectUpgrade? m_directUpgradeUI;
    private bool _isTempleUpgrading;
    private DrawnObject? item;

    public Component_DirectUpgrade? GetDirectUpgradeUI() => m_directUpgradeUI.OrNone();

    public void OnUpgradeClicked()
    {
        if (_isTempleUpgrading || FindOffer() is not { } offer)
            return;
        offer.SetCallbacks(() => Upgrade(offer), HideWidget);
        UIManager.Show(offer, ShowUIType.AddFirst);
    }

    protected override void OnStarted()
    {
        item = Get<DrawnObject>();
        if (Resources.Load<SceneObject>("WorldUI_DirectUpgrade") is not { } template)
            return;
        var widget = template.Copy(Position);
        m_directUpgradeUI = widget.GetOrAdd<Component_DirectUpgrade>();
        m_directUpgradeUI.SetTarget(widgetOffset, Object);
        widget.SetActive(false);
    }

    protected override void OnDestroyed() => m_directUpgradeUI.OrNone()?.Object.Destroy();

    /// <summary>Null at the chain's end, or when the next one wouldn't fit where this one stands.</summary>
    private UpgradeConfirmationDefinition? FindOffer()
    {
        if (
            item.OrNone()?.Definition is not { ChainObj: { } chain } kind
            || chain.GetNextAfter(kind) is not { } next
            || !next.IsSameSize(kind)
        )
            return null;
        var spawn = next.SpawnDefinition;
        var bonus = MatchObjectDefinition.GetDefinition(spawn?.SpawnNearby_LootTable?.GetDefaultLootTemplate() ?? "");
        int quantity = spawn is null ? 0 : spawn.SpawnCycleCharges * spawn.SpawnCountPerPulse.Min;
        return new UpgradeConfirmationDefinition(kind, next, bonus, quantity, (int)item!.Strength);
    }

    private void Upgrade(UpgradeConfirmationDefinition offer)
    {
        if (_isTempleUpgrading || !item.Exists())
            return;
        if (!Currencies.CanAfford(CurrencyID.Premium, offer.UpgradeCost))
        {
            Currencies.ShowNotEnoughPremiumCurrency();
            return;
        }
        _isTempleUpgrading = true;
        Globals.CreateFromTemplateAt("TempleFX", item.Position3D);
        AudioManager.PlayAt(AudioManager.SFX_TempleUpgrade, item.Position3D, LoudUpgrade);
        HideWidget();
        DelayInvoke.DelayDo(() => Finish(offer), SecondsToUpgrade);
    }

    private void Finish(UpgradeConfirmationDefinition offer)
    {
        if (!this.Exists() || !item.Exists())
            return;
        // The gems may be gone by now. Then it can be tried again.
        _isTempleUpgrading = false;
        if (!Currencies.CanAfford(CurrencyID.Premium, offer.UpgradeCost))
            return;
        using var save = QVSaveLoad.Together();
        string name = item.GetTemplateName;
        if (item.DestroyAndReplaceWith(offer.ToDefinition, wasConstructed: false) is not { } better)
            return;
        Currencies.Charge(CurrencyID.Premium, offer.UpgradeCost, "upgradeTemple_" + name);
        Globals.CreateFromTemplateAt("ParticleRoot_OpenChest2", better.Position3D);
        Globals.CreateFromTemplateAt("ParticleRoot_EarthImpact", better.Position3D);
        AudioManager.PlayAt(AudioManager.SFX_StarImpact, better.Position3D);
        Tween.ShakeCamera_VerticalImpact();
    }

    private void HideWidget() => m_directUpgradeUI.TrySetActive(false);
}
