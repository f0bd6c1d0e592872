/*
 * Draws the contents of an orb in one of two ways, chosen by HasIconSlots. Without icon places,
 * RefreshLootSprite steps m_lootSpriteIndex and ShowLoot passes the picture on to ShowInside. With
 * them, SetMultiSprite and UpdateIcons put item copies into the places through CreateIcon, newest
 * first. iconObjList and iconPosList belong together by index, and a place raised for a creature
 * has to be lowered again by DestroyIcon, so icons should come and go only through these two
 * methods.
 */
namespace Zuvivi.Loot;

// A plain orb shows one content after the other; the reward ball up to four at once and how many there are.
public sealed partial class LootOrb
{
    private const float k_lootCycleScalePunch = 0.1f;
    private const int FirstLookOfRich = 2;
    /// <summary>
    /// Room for one ball's icons: four places use at most four steps, so the next ball's range
    /// starts above them.
    /// </summary>
    private const int OrdersForEach = 10;
    /// <summary>
    /// The stacking index wraps at this number, so the largest extra order is 3199 * 10 = 31990.
    /// </summary>
    private const int MostStacked = 3200;
    /// <summary>
    /// The height aimed at: GetMonsterOffset takes the local height of the creature's parent off
    /// it, so a parent at 0.1 leaves a lift of 0.2.
    /// </summary>
    private const float CreatureLift = 0.3f;

    /// <summary>
    /// Upper bounds, each inclusive, and they must stay ascending: the first one that isn't below
    /// the sum picks the look.
    /// </summary>
    private static readonly int[] k_itemLevelMaxesForLootOrbSprites = [2, 4, 7, 12, 16, 20];

    /// <summary>
    /// Noted in OnCreated, because ShowInside moves the sprite and would otherwise start from its
    /// own last result.
    /// </summary>
    private Vector3 m_originalPositionOfInnerSprite;
    /// <summary>
    /// May point past the end after loot has left; ShowLoot limits it before use.
    /// </summary>
    private int m_lootSpriteIndex;

    [Authored(Optional = true)]
    public SpriteRenderer? treasureRenderer { get; set; }

    /// <summary>The places for icons of a reward ball.</summary>
    [Authored(Optional = true)]
    public List<Collider>? iconPosList { get; set; }

    [Authored(Optional = true)]
    public Localization_TextObjectToggler? LabelObj { get; set; }

    [Authored(Optional = true)]
    public Renderer? skeletalAnimationLayer { get; set; }

    /// <summary>
    /// Its length caps the icons at four, however many places are authored.
    /// </summary>
    public DrawnObject?[] iconObjList { get; } = new DrawnObject?[4];

    /// <summary>The next content shows.</summary>
    public void RefreshLootSprite()
    {
        if (HasIconSlots || Loot.Count < 2)
            return;
        // Wraps around: with 3 contents, 2 is followed by 0.
        m_lootSpriteIndex = (m_lootSpriteIndex + 1) % Loot.Count;
        ShowLoot();
    }

    /// <summary>The more there is in it, the finer the orb.</summary>
    public void RefreshOrbSprite()
    {
        // The name lookup comes after the other checks because it also sets the tap sound, which a
        // reward ball is not to get from here.
        if (
            !HasIconSlots
            && Owner?.Renderer is SpriteRenderer own
            && TemplateDB.GetSpriteRendererFromTemplate(GetDesiredOrbSpriteTemplateNameAndSetTapAudioOverrideIfNeeded()) is { } look
        )
            own.Sprite = look.Sprite;
    }

    public string GetDesiredOrbSpriteTemplateNameAndSetTapAudioOverrideIfNeeded()
    {
        int sum = Loot.GetItemLevelSumOfLoot();
        int look = Array.FindIndex(k_itemLevelMaxesForLootOrbSprites, most => sum <= most);
        // A sum of 5 exceeds 2 and 4 but not 7, which gives look 2, the first with the rich sound.
        // A sum above 20 finds no bound, gives -1 and takes the last template, also with that
        // sound.
        if (look is < 0 or >= FirstLookOfRich)
            Owner!.OnTapAudioOverride = AudioManager.SFX_PopHighLevelLootOrb;
        return TemplateDB.kTemplateNames_LootOrbs[look < 0 ? ^1 : look];
    }

    /// <summary>Shows the picture of a content inside a plain orb.</summary>
    public void SetTreasureSprite(SpriteRenderer? lootRenderer)
    {
        if (!HasIconSlots && treasureRenderer.OrNone() is { } inner && lootRenderer?.Sprite is not null && Owner is { } owner)
            ShowInside(owner, inner, m_originalPositionOfInnerSprite, lootRenderer);
    }

    /// <summary>Gives the inner sprite of a bubble another item's picture, as wide as the bubble's collider and centred on a local place.</summary>
    internal static void ShowInside(DrawnObject owner, SpriteRenderer inner, Vector3 place, SpriteRenderer lootRenderer)
    {
        // Taken off its parent and set to scale one, so that the parent's scale doesn't enter into
        // the sizing below.
        inner.Object.SetParent(null);
        inner.Object.LocalScale = Vector3.One;
        inner.Sprite = lootRenderer.Sprite;
        // A dead owner shows the content in the material of its dead level too.
        inner.SharedMaterial = owner.DeathComponent.OrNone()?.DeadLevel is { } level
            ? DeadLevel.GetSharedMaterialForSpriteAtDeadLevel(lootRenderer, level)
            : lootRenderer.SharedMaterial;
        inner.Color = lootRenderer.Color;
        Globals.SetLocalScaleToXOnLargestSide(inner.Object, (owner.Object.Get<Collider>()?.Size.X ?? 1) * owner.m_restingScale.X);
        // The "with" binds tighter than the product, so only X and Y of the place are scaled and
        // its depth is kept: at resting scale 2, an offset of (0.1, 0.2) becomes (0.2, 0.4).
        var center = owner.Object.Position + place * owner.m_restingScale with { Z = 1 };
        inner.Position = center;
        // A picture's pivot need not be its middle, so the sprite is moved by the distance between
        // the wanted centre and that of its bounds, which are valid only after sizing.
        inner.Position += (center - inner.Bounds.Center) with { Z = 0 };
        inner.Object.SetParent(owner.Object);
        // Has to follow the SetParent, as the local depth counts from the owner only then.
        inner.LocalPosition = inner.LocalPosition with { Z = 0.01f };
        Tween.PunchScale(inner.Object, "LootOrbTreasureCycle", 1, k_lootCycleScalePunch);
    }

    public void SetNumLabel()
    {
        if (HasIconSlots)
            LabelObj.OrNone()?.SetText(CountText);
    }

    /// <summary>Each new reward ball lies before the ones that came earlier.</summary>
    public int GetSortingLayerNum() => hasStart || !HasIconSlots ? 0 : OrdersForEach * DrawnObject.lootOrbSortingIndex;

    /// <summary>Fills the icon places with the newest contents.</summary>
    public void SetMultiSprite(int extraSortingOrder, bool fromStart)
    {
        if (!HasIconSlots || !Loot.HasLoot)
            return;
        // With 6 contents and 4 places, slots 0 to 3 show the indexes 5, 4, 3 and 2.
        for (int slot = 0; slot < Math.Min(Loot.Count, Slots); slot++)
            CreateIcon(slot, ContentOf(slot), iconPosList![slot], null, false, extraSortingOrder);
        // These orders are added to, not set, so this part may run only once for an orb.
        if (fromStart)
        {
            if (skeletalAnimationLayer.OrNone() is { } layer)
                layer.OrderInLayer += extraSortingOrder;
            SetLabelObjSortingOrder(extraSortingOrder);
        }
        SetNumLabel();
    }

    public void UpdateIcons()
    {
        if (!HasIconSlots)
            return;
        if (Owner is not { HasCustomLoot: true })
        {
            // The field stays set on purpose of the count: OnDestroyed reads it to give the orb's
            // place among the updated ones back.
            SceneAttachment.StopRoutine(_jellyFishRoutine);
            return;
        }
        if (LabelObj.OrNone()?.GetText() == CountText && hasIcons)
            return;
        for (int slot = 0; slot < Slots; slot++)
        {
            var box = iconPosList![slot];
            ClearIcon(box, slot);
            // Places beyond the contents only get cleared: with two contents, slots 2 and 3 stay
            // empty.
            if (slot < Loot.Count)
            {
                box.SetActive(true);
                CreateIcon(slot, ContentOf(slot), box, null, true, DrawnObject.lootOrbSortingIndex * OrdersForEach);
            }
            box.Enabled = false;
        }
        SetNumLabel();
    }

    /// <summary>Puts a picture of an item into one of the places.</summary>
    public void CreateIcon(
        int posIdx,
        string? templateName,
        Collider? box,
        DrawnObject? existingIconObj,
        bool isUpdate,
        int extraSortingOrder
    )
    {
        if (string.IsNullOrEmpty(templateName) || !box.Exists() || Owner is not { } owner)
            return;
        // Must come before iconObjList is overwritten, since DestroyIcon finds the old icon there
        // and lowers the box by it.
        if (box.Object.Children.Count > 0)
            DestroyIcon(box);
        var icon = existingIconObj.OrNone() ?? DrawnObject.CreateIcon_ForInWorld(templateName);
        if (icon?.Definition is null)
            return;
        if (icon is Monster monster)
        {
            // The box itself is raised, not the icon, whose local position is set to zero below.
            box.LocalPosition += new Vector3(0, GetMonsterOffset(monster), 0);
            monster.shadow.OrNone()?.TurnOffShadow();
        }
        iconObjList[posIdx] = icon;
        hasIcons = true;
        box.SetActive(true);
        // Position, turn and scale are reset before the bounds are read, so the scale is worked
        // out from a fresh start: a slot 0.6 wide and a picture of 1.2 by 0.8 give 0.5.
        icon.m_root.SetParent(box.Object, keepWorldPlace: false);
        (icon.m_root.LocalPosition, icon.m_root.LocalRotation, icon.m_root.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        // Measured by the item's own picture: the first renderer below its root may be the shadow.
        if (icon.Renderer?.Bounds.Size is { X: > 0, Y: > 0 } size)
            icon.m_root.LocalScale = new Vector3(new Vector2(SlotWidth(box) / Math.Max(size.X, size.Y)), 1);
        foreach (var collider in icon.m_root.GetAllBelow<Collider>(includeInactive: true))
            collider.Enabled = false;
        box.Enabled = false;
        if (owner.Renderer is not { } ownRenderer)
            return;
        // Newer contents lie in front: with 4 places, a base order of 0 and an extra of 30, slot 0
        // gets 34 and slot 3 gets 31, still below the 40 at which the next ball begins.
        foreach (var renderer in icon.m_root.GetAllBelow<Renderer>(includeInactive: true))
        {
            renderer.Get<SortGroup>()?.Destroy();
            renderer.SortingLayer = ownRenderer.SortingLayer;
            renderer.OrderInLayer = (treasureRenderer.OrNone()?.OrderInLayer ?? 0) + Slots - posIdx + extraSortingOrder;
        }
    }

    /// <summary>Empties a place that shows something else than it should.</summary>
    public void ClearIcon(Collider box, int index)
    {
        // The count is tested first, because ContentOf past the end would make the bundle report
        // an error.
        if (box.Object.Children.Count > 0 && (index >= Loot.Count || iconObjList[index].OrNone()?.GetTemplateName != ContentOf(index)))
            DestroyIcon(box);
    }

    public void DestroyIcon(Collider box)
    {
        int slot = iconPosList!.IndexOf(box);
        if (slot >= 0 && iconObjList[slot].OrNone() is { } icon)
        {
            // The offset is read from the living creature, so the box is lowered before the icon
            // is destroyed.
            if (icon is Monster monster)
                box.LocalPosition -= new Vector3(0, GetMonsterOffset(monster), 0);
            icon.DestroyDrawnObject();
            iconObjList[slot] = null;
        }
        // Walks a copy, as destroying a child may change the list.
        foreach (var child in box.Object.Children.ToArray())
            child.Destroy();
    }

    /// <summary>How much higher a creature stands in its place.</summary>
    public static float GetMonsterOffset(Monster monster) => CreatureLift - (monster.Object.Parent?.LocalPosition.Y ?? 0);

    public void SetLabelObjSortingOrder(int extraSortingOrder)
    {
        if (Object.Find("jellyfishBall_2") is not { } ball)
            return;
        if (ball.Get<SpriteRenderer>() is { } sprite)
            sprite.OrderInLayer += extraSortingOrder;
        foreach (var group in ball.GetAllBelow<SortGroup>(includeInactive: true))
            group.OrderInLayer += extraSortingOrder;
        // The depth is set, not added: an extra order of 30 puts the root at -0.003.
        if (extraSortingOrder != 0 && Owner?.m_root is { } root)
            root.LocalPosition = root.LocalPosition with { Z = extraSortingOrder * -0.0001f };
    }

    private bool hasIcons;

    private int Slots => Math.Min(iconPosList?.Count ?? 0, iconObjList.Length);

    private string CountText => FormattableString.Invariant($"x{Loot.Count}");

    // The newest first.
    private string? ContentOf(int slot) => Loot.GetTemplateAtIndex(Loot.Count - 1 - slot);

    private float SlotWidth(Collider? box) => (box?.Size.X ?? 1) * Owner!.m_restingScale.X;

    private void ShowLoot()
    {
        // Limits the index to the last content, so a stale one shows that instead of setting off
        // the bundle's error message.
        if (!HasIconSlots && Loot.HasLoot && Loot.GetTemplateAtIndex(Math.Min(m_lootSpriteIndex, Loot.Count - 1)) is { Length: > 0 } item)
            SetTreasureSprite(TemplateDB.GetSpriteRendererFromTemplate(item));
    }

    private void RefreshOrbSpriteOnce()
    {
        if (m_orbSpriteRefreshed)
            return;
        m_orbSpriteRefreshed = true;
        RefreshOrbSprite();
    }
}
