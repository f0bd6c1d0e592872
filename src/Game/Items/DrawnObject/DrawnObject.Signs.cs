namespace Zuvivi.Items;

// What stands over an item: a lock, the arrow that says "tap me", a text and a bar.
public partial class DrawnObject
{
    private const float BeforeItem = -2;

    private SceneObject? m_lock;
    private SceneObject? m_tapArrow;

    public Component_ObjectLabel? ObjectLabel { get; private set; }

    public bool HasLabel => ObjectLabel.Exists();

    /// <summary>The one bar that an item can have: of its hit points, a harvest, a wait.</summary>
    public Component_ProgressMeter? m_meter { get; private set; }

    public bool HasProgressMeter => m_meter.Exists();

    public bool IsLockedStarterBundleObject() => HasCategory(CategoryID.StarterBundle_1) && !ShopSaveManager.DidPurchaseStarterPack;

    public bool IsLockedTimedBundleChest() =>
        GetTemplateName.StartsWith("TimedBundleChest_", StringComparison.Ordinal)
        && !ShopSaveManager.HasPurchasedTimedBundleChest(GetTemplateName.ToLowerInvariant());

    public bool IsTimeChest() => GetTemplateName.StartsWith("Time_Chest", StringComparison.Ordinal);

    public void TryAddLock()
    {
        if (m_lock.Exists() || !IsLockedTimedBundleChest() && !IsLockedStarterBundleObject() && !Price.IsDue)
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
        if (
            Game.InAnEventArea_Type2_ScorePuzzle
            || !HasTapsAvailable
            || Dead
            || InFog
            || _matchState == MatchStateID.BeingCarried
            || m_tapArrow.Exists()
            || Definition is not { } definition
            || !showEvenIfItemTypeHadArrowBefore && (!definition.ShowTapArrowBeforeFirstTap || definition.EverTapped)
        )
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
        !Dead
        && !InFog
        && _matchState != MatchStateID.BeingCarried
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

    /// <summary>Writes a text over the item; an empty one takes it away.</summary>
    public void SetLabel(string text)
    {
        if (text.Length == 0)
        {
            ObjectLabel.OrNone()?.Remove();
            ObjectLabel = null;
        }
        else if (ObjectLabel.Exists())
        {
            ObjectLabel.SetLabel(text);
        }
        else
        {
            ObjectLabel = Component_ObjectLabel.Create(this, text);
        }
    }

    public void ClearLabel() => SetLabel("");

    /// <summary>Puts a bar over the item, or gives the one that is there.</summary>
    public Component_ProgressMeter? AttachProgressBar(
        string uiTemplatePath,
        bool searchLabel = true,
        float verticalOffset = 0,
        SceneObject? anchorOverride = null
    )
    {
        if (m_meter.Exists())
            return m_meter;
        m_meter = Object.Add<Component_ProgressMeter>();
        m_meter.Init(anchorOverride ?? m_root, uiTemplatePath, m_originalHeightOffsetToTop + verticalOffset, searchLabel);
        if (
            uiTemplatePath.Contains("WorldUI_Slider_Emit", StringComparison.Ordinal)
            && (m_metaCell is { DeadOrFog: true } || _matchState == MatchStateID.Keyhole)
        )
            m_meter.ProgressBar.OrNone()?.SetActive(false);
        return m_meter;
    }

    public Component_ProgressMeter? GetProgressBar() => m_meter.OrNone();

    public void DetachProgressBar()
    {
        m_meter.OrNone()?.DetachProgressBar();
        m_meter = null;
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
