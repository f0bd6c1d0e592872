/*
 * Creates loot orbs and runs them until they are destroyed. The Create overloads go through Fill,
 * which makes the item from a template and lets a callback put loot into its orb. The loot itself
 * lies in the owner's CustomLootBundle, and each AddTreasure method sets the sell value anew.
 * OnStarted fills an empty orb, shows the contents and starts the timed updates, for which
 * session-wide counters allow a limited number of orbs; OnDestroyed gives those places back.
 */
using System.Collections;

namespace Zuvivi.Loot;

/// <summary>A bubble that holds loot, shows what is in it, and lets it out when it is tapped.</summary>
public sealed partial class LootOrb : Component
{
    private const string PlainOrb = "Loot_Orb_1_Root";
    internal const string RewardBall = "Element_LootBall_7";

    /// <summary>So many orbs at most change what they show at the same time.</summary>
    public const int MaxUpdatedOrbCount = 10;

    public const float IconUpdateDelay = 6;

    private static Shared My => Session.Of<Shared>();

    private DrawnObject? m_drawnObject;
    /// <summary>
    /// Used only when the update optimisation is off; otherwise _updateRoutine does the cycling.
    /// </summary>
    private Timer? m_lootSpriteTimer;
    /// <summary>
    /// Not null also means that this orb is counted in UpdatedOrbs.
    /// </summary>
    private Routine? _updateRoutine;
    /// <summary>
    /// Not null also means that this orb is counted in JellyFish.
    /// </summary>
    private Routine? _jellyFishRoutine;
    private bool m_orbSpriteRefreshed;
    /// <summary>
    /// Set at the end of OnStarted. From then on GetSortingLayerNum gives 0, since the ball's order
    /// has been applied.
    /// </summary>
    private bool hasStart;

    /// <summary>The item that the orb is.</summary>
    public DrawnObject? Owner => m_drawnObject.OrNone() ?? (m_drawnObject = Object.Get<DrawnObject>());

    /// <summary>
    /// Needs an owner; without one this throws.
    /// </summary>
    private LootBundle Loot => Owner!.CustomLootBundle;

    /// <summary>
    /// Tells the two kinds apart: a missing or empty list of places makes it a plain orb.
    /// </summary>
    private bool HasIconSlots => iconPosList is { Count: > 0 };

    /// <summary>An orb with so many rolls of a table.</summary>
    public static DrawnObject? Create(LootTable table, int count) => Fill(PlainOrb, orb =>
        {
            // Rolls can give nothing, so the orb may hold fewer than count items, or none.
            for (int i = 0; i < count; i++)
                if (table.DropTemplate() is { } item)
                    orb.AddTreasure(item);
        });

    public static DrawnObject? Create(List<string>? items) => items is not { Count: > 0 } ? null : Fill(UsualOrb, orb =>
            {
                foreach (string item in items)
                    orb.AddTreasure(item);
            });

    /// <summary>An orb that takes over all that a bundle holds.</summary>
    public static DrawnObject? Create(LootBundle bundle) => Fill(PlainOrb, orb =>
        {
            // An empty bundle still yields an orb, which OnStarted may then fill with default
            // loot.
            if (!bundle.HasLoot)
                return;
            // Copy first, then clear: the bundle's lists are the source, and left full they would
            // hold the same loot twice.
            orb.AddAllTreasures(bundle);
            bundle.Clear();
        });

    public static DrawnObject? Create(List<SaveData_DrawnObject> instances) => Fill(UsualOrb, orb => orb.AddTreasures(instances));

    /// <summary>
    /// Ids containing this text get the plain orb even where the reward ball is usual.
    /// </summary>
    public static DrawnObject? Create(string item) =>
        Fill(item.Contains("Life_Particle_", StringComparison.Ordinal) ? PlainOrb : UsualOrb, orb => orb.AddTreasure(item));

    /// <summary>Wraps an item with its state. The caller removes the item.</summary>
    public static DrawnObject? CreateFromInstance(DrawnObject existingObjectToCopy)
    {
        var place = existingObjectToCopy.Position3D;
        // The item goes in as a save record, which keeps its state. If no orb can be made, the
        // method ends before any effect or sound.
        if (Fill(UsualOrb, orb => orb.AddTreasure(existingObjectToCopy.GetSaveDataObject())) is not { } item)
            return null;
        item.SetRootPosition(place);
        Globals.CreateFromTemplateAt("ParticleRoot_OpenChest1", place);
        AudioManager.PlayAt(AudioManager.SFX_OpenLootOrb, place);
        return item;
    }

    /// <summary>Opens every orb on the board that can be reached.</summary>
    public static void TapAllLoorOrb()
    {
        // Walks a copy, since a tap may change the category's list; a category without a list
        // counts as empty.
        foreach (var orb in DrawnObject.CategoryObjects[CategoryID.LootOrbs]?.ToArray() ?? [])
            if (orb.Exists() && !orb.Dead && !orb.InFog && orb != RewardCollectionManager.Instance.LootOrbContainer)
                orb.ConfirmedTap();
    }

    public void AddTreasure(string item)
    {
        Loot.AddLoot(item);
        RefreshDynamicSellValue();
    }

    public void AddTreasure(SaveData_DrawnObject instance)
    {
        Loot.AddLoot(instance);
        RefreshDynamicSellValue();
    }

    public void AddTreasures(List<SaveData_DrawnObject> instances)
    {
        Loot.AddLoot(instances);
        RefreshDynamicSellValue();
    }

    public void AddAllTreasures(LootBundle bundle)
    {
        Loot.AddLoot(bundle);
        RefreshDynamicSellValue();
    }

    /// <summary>Selling the orb pays what is in it.</summary>
    public void RefreshDynamicSellValue()
    {
        if (Owner is { HasCustomLoot: true } owner)
            owner.SetDynamicSellValue(owner.CustomLootBundle.GetSellValueOfLoot());
    }

    /// <summary>Fills an orb that was created empty with default loot.</summary>
    public void SetDefaultLootIfNeeded()
    {
        // Needs an empty orb and a tap behaviour with a table; loot that was put in earlier is
        // never mixed with default loot.
        if (Loot.HasLoot || Owner?.Definition?.TapBehavior is not { CreateOnTap: { } table } taps)
            return;
        // The random number counts tries, not items: a roll without result uses one up.
        for (int left = taps.CreationCount_Range.Random(); left > 0; left--)
            if (table.DropTemplate() is { } item)
                AddTreasure(item);
    }

    protected override void OnCreated()
    {
        m_drawnObject = Object.Get<DrawnObject>();
        if (treasureRenderer.Exists())
            m_originalPositionOfInnerSprite = treasureRenderer.LocalPosition;
        if (m_drawnObject is not null)
            m_drawnObject.MakeImmuneToDeathOnCreation = true;
    }

    protected override void OnStarted()
    {
        // True for icons and also for a missing owner. Such an orb gets no loot and takes no place
        // in the counters.
        if (Owner is not { IsIcon: false })
        {
            Enabled = false;
            return;
        }
        // All orbs may lie at one depth, and the newest is drawn in front.
        Get<Collider>()?.BringForward();
        // Goes first, because the picture, the sell value, the label and the icons below all read
        // the loot.
        SetDefaultLootIfNeeded();
        ShowLoot();
        RefreshDynamicSellValue();
        SetNumLabel();
        // Reads the stacking index before it moves on and while hasStart is still false: at index
        // 3 this ball gets an extra order of 30, and the next one gets 40.
        SetMultiSprite(GetSortingLayerNum(), fromStart: true);
        if (HasIconSlots)
            DrawnObject.lootOrbSortingIndex = (DrawnObject.lootOrbSortingIndex + 1) % MostStacked;
        var my = My;
        if (TolmiraAppConfig.UPDATE_OPTIMISATION_ENABLED)
        {
            // Decided once, at the start: an orb that has one content now, or comes when ten are
            // counted, gets no routine and doesn't cycle.
            if (Loot.Count >= 2 && my.UpdatedOrbs < MaxUpdatedOrbCount)
            {
                my.UpdatedOrbs++;
                _updateRoutine = SceneAttachment.StartRoutine(RotateContentVisuals());
            }
            // With the optimisation on, no orb needs OnFrame, whether it got a routine or not.
            Enabled = false;
        }
        // Counted apart from the cycling orbs, and independent of the optimisation setting.
        if (HasIconSlots && my.JellyFish < MaxUpdatedOrbCount)
        {
            my.JellyFish++;
            _jellyFishRoutine = SceneAttachment.StartRoutine(UpdateJellyFishInfo());
        }
        hasStart = true;
    }

    protected override void OnFrame()
    {
        if (TolmiraAppConfig.UPDATE_OPTIMISATION_ENABLED || Loot.Count < 2)
            return;
        // Created on the first frame with two or more contents, so the first content stays for a
        // full delay.
        m_lootSpriteTimer ??= new Timer(IconUpdateDelay);
        m_lootSpriteTimer.Update(Session.Clock.FrameTime);
        if (m_lootSpriteTimer.Done)
        {
            RefreshLootSprite();
            m_lootSpriteTimer.Reset();
        }
        // Here the finer look comes with the first such frame; in RotateContentVisuals it waits
        // for the first change.
        RefreshOrbSpriteOnce();
    }

    protected override void OnDestroyed()
    {
        // Only an orb that took a place gives it back; otherwise the counters would drift and let
        // more than ten orbs update.
        var my = My;
        if (_updateRoutine is not null)
            my.UpdatedOrbs--;
        if (_jellyFishRoutine is not null)
            my.JellyFish--;
        SceneAttachment.StopRoutine(_updateRoutine);
        SceneAttachment.StopRoutine(_jellyFishRoutine);
    }

    private static string UsualOrb => Game.UseRewardContainer ? RewardBall : PlainOrb;

    private static DrawnObject? Fill(string template, Action<LootOrb> fill)
    {
        // Null means the template gave no item. An item without a LootOrb component is returned
        // unfilled.
        if (DrawnObject.Create(template) is not { } item)
            return null;
        if (item.Object.Get<LootOrb>() is { } orb)
            fill(orb);
        return item;
    }

    // Orbs don't all change at the same moment.
    private IEnumerator RotateContentVisuals()
    {
        // A random wait before the first full delay spreads out orbs that started together.
        yield return Wait.Seconds(Globals.Random(IconUpdateDelay));
        while (this.Exists())
        {
            yield return Wait.Seconds(IconUpdateDelay);
            // The orb may have gone during the wait, so it is checked again before it is used.
            if (!this.Exists())
                yield break;
            RefreshLootSprite();
            RefreshOrbSpriteOnce();
        }
    }

    private IEnumerator UpdateJellyFishInfo()
    {
        // The first pass comes after 1.5 seconds, later ones a second apart, until the orb is gone
        // or UpdateIcons stops the routine because the owner has no custom loot.
        yield return Wait.Seconds(1.5f);
        while (this.Exists())
        {
            SetNumLabel();
            UpdateIcons();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>
    /// Kept with the session, not in static fields, so all orbs of a session share the two counts.
    /// </summary>
    private sealed class Shared
    {
        public int UpdatedOrbs;
        public int JellyFish;
    }
}
