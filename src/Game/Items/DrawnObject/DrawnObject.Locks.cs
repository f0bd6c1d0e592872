using System.Globalization;

namespace Zuvivi.Items;

// Locks on what costs gems to open, the price itself, and the arrows that say "tap me".
public partial class DrawnObject
{
    private SceneObject? m_lock;
    private SceneObject? m_tapArrow;

    private string ReducedPriceKey => "ReduceOpenChestCost_" + m_guidString;

    /// <summary>The player agreed to pay for opening the item.</summary>
    public void TapPaymentConfirmed()
    {
        if (Definition is not { TapBehavior: { } taps } definition || m_onTapCostPaid || !Verify())
            return;
        int cost = taps.OnTapGemCost, left = cost - GetPriceReduction(cost), price = left;
        bool isDiscounted = OpenBoxManager.IsOBOpen() && definition.HasCategory(CategoryID.TreasureChests);
        if (isDiscounted)
            price = (int)MathF.Ceiling(OpenBoxManager.GetTakeOff() * price);
        if (!Currencies.CanAfford(CurrencyID.Premium, price))
        {
            QVAnalyticsHelper.ia_analysis_action("ia_gems_lack");
            return;
        }
        if (isDiscounted)
            QVAnalyticsHelper.OpenBox_ReduceGem(definition.TemplateName, left, price);
        using var save = QVSaveLoad.Together();
        Preferences.Delete(ReducedPriceKey);
        Currencies.Charge(CurrencyID.Premium, price, "itemUnlock_" + definition.TemplateName);
        if (definition.HasCategory(CategoryID.NestVaults))
        {
            int bought = UtilRecorder.Instance.GetElfChestBuyNum() + 1;
            UtilRecorder.Instance.SetElfChestBuyNum(bought);
            QVAnalyticsHelper.TrackSimpleEvent(string.Create(CultureInfo.InvariantCulture, $"BuyElfChest_{bought}_{definition.TemplateName}"));
        }
        AdjustEvents.OnChestOpenedWithGem();
        m_onTapCostPaid = true;
        TryRemoveLock(playUnlockVFXandAudio: true);
    }

    public bool IsLockedStarterBundleObject() => HasCategory(CategoryID.StarterBundle_1) && !ShopSaveManager.DidPurchaseStarterPack;

    public bool IsLockedTimedBundleChest() => GetTemplateName.StartsWith("TimedBundleChest_", StringComparison.Ordinal)
        && !ShopSaveManager.HasPurchasedTimedBundleChest(GetTemplateName.ToLowerInvariant());

    public bool IsTimeChest() => GetTemplateName.StartsWith("Time_Chest", StringComparison.Ordinal);

    public void TryAddLock()
    {
        if (m_lock.Exists() || !IsLockedTimedBundleChest() && !IsLockedStarterBundleObject() && !OnTapRequiresPayment)
            return;
        m_lock = Globals.CreateFromTemplateAt("Lock", DrawnCenter);
        if (m_lock is null)
        {
            GuiManager.ErrorMessage($"Tried to create lock on object: {this} but it failed.");
            return;
        }
        if (_matchState == MatchStateID.BeingCarried)
        {
            float scale = Object.LocalScale.X / m_restingScale.X;
            m_lock.LocalScale *= new Vector3(scale, scale, 1);
        }
        m_lock.SetParent(Object);
        m_lock.LocalPosition = new Vector3(0, m_lock.LocalPosition.Y, BeforeItem);
    }

    public void TryRemoveLock(bool playUnlockVFXandAudio)
    {
        if (m_lock.OrNone() is not { } gone)
            return;
        if (playUnlockVFXandAudio)
        {
            AudioManager.PlayAt(AudioManager.SFX_Unlock, DrawnObjectPosition);
            Globals.CreateFromTemplateAt("ParticleRoot_ChestUnlock", gone.Position)?.SetParent(m_localPositionAnimTarget);
        }
        Drop(ref m_lock);
    }

    public void TryAddTapArrow(bool showEvenIfItemTypeHadArrowBefore)
    {
        if (Game.InAnEventArea_Type2_ScorePuzzle || !HasTapsAvailable || Dead || InFog || _matchState == MatchStateID.BeingCarried
            || m_tapArrow.Exists() || Definition is not { } definition
            || !showEvenIfItemTypeHadArrowBefore && (!definition.ShowTapArrowBeforeFirstTap || definition.EverTapped))
            return;
        if (definition.TapBehavior is null)
        {
            if (definition.HarvestLoot is not null)
                TryAddDoubleTapArrow();
        }
        else if (LessonOrder.IsAwaitedFor(this))
        {
            // The lesson points at it itself.
            TryRemoveTapArrow();
        }
        else
        {
            AddArrow("TapArrow_Root", m_localPositionAnimTarget, Globals.GetTotalColliderBounds(m_root).Max.Y);
        }
    }

    public void ForceAddTapArrow() => TryAddTapArrow(showEvenIfItemTypeHadArrowBefore: true);

    public bool TryAddDoubleTapArrow() =>
        !Dead && !InFog && _matchState != MatchStateID.BeingCarried
        && AddArrow("DoubleTapArrow_Root", m_root, Globals.GetTotalBounds(m_root).Max.Y);

    public void TryRemoveTapArrow() => Drop(ref m_tapArrow);

    private bool AddArrow(string template, SceneObject? parent, float top)
    {
        m_tapArrow = Globals.CreateFromTemplateAt(template, DrawnCenter);
        if (m_tapArrow is null)
        {
            GuiManager.ErrorMessage($"Tried to create tap arrow on object: {this} but it failed.");
            return false;
        }
        m_tapArrow.SetParent(parent);
        m_tapArrow.Position = m_tapArrow.Position with { Y = Math.Max(top, ObjectLabel.OrNone()?.Top ?? top) };
        m_tapArrow.LocalPosition = new Vector3(0, m_tapArrow.LocalPosition.Y, BeforeItem);
        return true;
    }

    private const float BeforeItem = -2;

    // Videos watched have taken something off the price.
    private int GetPriceReduction(int cost)
    {
        int reduction = Preferences.GetInt(ReducedPriceKey);
        if (reduction >= 0 && reduction <= cost)
            return reduction;
        Session.Log.Warning("reduceOpenChestCost value is invalid");
        return Math.Clamp(reduction, 0, cost);
    }

    private static void Drop(ref SceneObject? part)
    {
        if (part.Exists())
        {
            part.SetParent(null);
            part.Destroy();
        }
        part = null;
    }
}
