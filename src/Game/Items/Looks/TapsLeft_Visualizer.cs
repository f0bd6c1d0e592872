/*
 * Keeps as many slots filled as the owning item has taps left, up to the number of slots.
 * TapAmountChanged drives it: it makes sure that Init has run, counts the true flags in
 * DrawnIcons, and adds or hides until the count fits. Locators, CurrentIcons and DrawnIcons share
 * one slot index. An icon is made when its slot is first shown and later only hidden, so it can be
 * shown again. If the item has a Component_DoubleSpring below it, that companion replaces the
 * icons and only DrawnIcons[0] counts.
 */
namespace Zuvivi.Items;

/// <summary>Shows the taps that an item has left as small icons of what a tap gives.</summary>
public class TapsLeft_Visualizer : Component
{
    private const float BeforeSlot = -0.1f;

    [SharesLife]
    private DrawnObject? m_drawnObject;
    private string m_drawnIconTemplate = "";
    private bool m_initialized;
    private Component_DoubleSpring? doubleSpringFriend;

    public SceneObject[] Locators { get; private set; } = [];

    public DrawnObject?[] CurrentIcons { get; private set; } = [];

    /// <summary>Which slots show something. A companion is the only slot there is.</summary>
    public bool[] DrawnIcons { get; private set; } = [];

    public int SlotCount => Locators.Length;

    public void Init()
    {
        if (m_initialized)
            return;
        // Set before the checks, so a setup that fails isn't tried and reported again by the next
        // call.
        m_initialized = true;
        m_drawnObject = Object.Parent?.Get<DrawnObject>();
        if (m_drawnObject is null)
        {
            Remove("TapsLeft_Visualizer was not a direct child of a DrawnObject. It needs to be. Suiciding now.");
            return;
        }
        Locators = [.. Object.Children];
        var definition = m_drawnObject.Definition;
        if (Locators.Length == 0)
            Remove("TapsLeft_Visualizer has no child locators for its icons." + (definition is null ? " Definition is null!" : ""));
        else if (definition?.TapBehavior is not { } taps)
            Remove("TapsLeft_Visualizer is part of a DrawnObject with no TapBehavior. Killing self." + definition?.TemplateName);
        else if (taps.CreateOnTap?.GetDefaultLootTemplate() is not { Length: > 0 } icon)
            Remove(
                "TapsLeft_Visualizer is part of a DrawnObject with no DefaultLoot in a TapBehavior that we can use to create the DrawnIcon for the visuals."
            );
        else
            m_drawnIconTemplate = icon;
        CurrentIcons = new DrawnObject?[Locators.Length];
        DrawnIcons = new bool[Locators.Length];
        // Remove doesn't leave this method, so the check keeps a visualizer that failed above from
        // taking over the companion.
        if (!IsDestroyed && m_drawnObject.Object.GetBelow<Component_DoubleSpring>() is { } spring)
        {
            SetDoubleFriend(spring);
            spring.HideDouble();
        }
    }

    public void TapAmountChanged()
    {
        Init();
        if (IsDestroyed || !Enabled || m_drawnObject.OrNone() is not { } owner)
            return;
        int shown = GetNumActiveIcons();
        if (shown < owner.m_tapsLeft)
            AddOrShowIcons(owner.m_tapsLeft);
        else if (owner.m_tapsLeft < shown)
            HideIcons(owner.m_tapsLeft);
    }

    public int GetNumActiveIcons()
    {
        int count = 0;
        foreach (bool isShown in DrawnIcons)
            count += isShown ? 1 : 0;
        return count;
    }

    public void AddOrShowIcons(int target)
    {
        // With 5 taps and 3 locators the target is 3; with a companion it is 1.
        target = Math.Min(target, doubleSpringFriend.Exists() ? 1 : SlotCount);
        bool hasAdded = false;
        while (GetNumActiveIcons() < target && ShowOne())
            hasAdded = true;
        // Runs once after the loop, not for each icon, and is skipped if nothing was shown.
        if (hasAdded && m_drawnObject?.DeathComponent.OrNone() is { } death)
            death.UpdateRendererSetAndAlignVisuals();
    }

    public void HideIcons(int target)
    {
        // A negative target counts as 0; otherwise the loop would go on with nothing left to hide.
        while (GetNumActiveIcons() > Math.Max(target, 0))
        {
            if (doubleSpringFriend.OrNone() is { } spring)
            {
                DrawnIcons[0] = false;
                spring.HideDouble();
                continue;
            }
            int slot = Globals.RandomInt(0, SlotCount - 1);
            // If the random slot is hidden already, the lowest shown one is taken. The loop
            // condition guarantees that there is one.
            if (!DrawnIcons[slot])
                slot = Array.IndexOf(DrawnIcons, true);
            DrawnIcons[slot] = false;
            CurrentIcons[slot].OrNone()?.m_root.SetActive(false);
        }
    }

    /// <summary>A companion that shows a second look of the item takes the place of all icons.</summary>
    public void SetDoubleFriend(Component_DoubleSpring spring)
    {
        doubleSpringFriend = spring;
        // The new array sets the count back to 0, whatever icons were shown before.
        DrawnIcons = new bool[1];
        DestroyIcons();
    }

    protected override void OnStarted() => Init();

    protected override void OnDestroyed() => DestroyIcons();

    private bool ShowOne()
    {
        if (doubleSpringFriend.OrNone() is { } spring)
        {
            DrawnIcons[0] = true;
            PlaySound();
            spring.ShowDouble();
            return true;
        }
        int slot = Globals.RandomInt(0, SlotCount - 1);
        if (DrawnIcons[slot])
            slot = Array.IndexOf(DrawnIcons, false);
        // IndexOf gives -1 when each slot is taken, and false then ends the loop in
        // AddOrShowIcons.
        if (slot < 0)
            return false;
        DrawnIcons[slot] = true;
        // A hidden icon is used again; a new one is made only if the slot has none or it no longer
        // exists.
        CurrentIcons[slot] = CurrentIcons[slot].OrNone() ?? MakeIcon(Locators[slot]);
        // The flag stays set without an icon, so the caller's count still rises and its loop ends.
        if (CurrentIcons[slot] is not { } icon)
            return true;
        icon.m_root.SetActive(true);
        ObjectAnim.PlayNewObjectAppear(icon);
        PlaySound();
        return true;
    }

    private DrawnObject? MakeIcon(SceneObject slot)
    {
        if (DrawnObject.CreateIcon_ForInWorld(m_drawnIconTemplate) is not { } icon)
            return null;
        // The icon's largest side is fitted to the width of the slot's collider. Without a
        // collider it keeps its own size.
        if (slot.Get<Collider>() is { } box)
            Globals.SetLocalScaleToXOnLargestSide(icon.m_root, box.Bounds.Size.X);
        icon.m_root.SetParent(slot);
        icon.m_root.LocalPosition = new Vector3(0, 0, BeforeSlot);
        icon.m_root.LocalRotation = Quaternion.Identity;
        return icon;
    }

    private void PlaySound() => AudioManager.PlayAt(AudioManager.SFX_ObjectGrowsOrMiscAppears, m_drawnObject!.Position3D);

    private void DestroyIcons()
    {
        foreach (var icon in CurrentIcons)
            icon.OrNone()?.DestroyDrawnObject_UI_Icon();
        // Drops the references but keeps the length, so a second call finds nothing to destroy and
        // slot numbers stay valid.
        Array.Clear(CurrentIcons);
    }

    /// <summary>
    /// Ends this component only and returns, so callers must stop by themselves or check
    /// IsDestroyed.
    /// </summary>
    private void Remove(string message)
    {
        GuiManager.ErrorMessage(message);
        Enabled = false;
        Destroy();
    }
}
