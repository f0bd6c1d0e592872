namespace Zuvivi.Collections;

/// <summary>The tab of one breed in the creature book.</summary>
public sealed class ElvesBookTabView : Component
{
    private static readonly Color focusedDPColor = new(0, 0.41f, 0, 1);
    private static readonly Color unfocusedDPColor = new(0.56f, 0.92f, 0.59f, 1);

    private Action<ElvesBookTabView, bool>? tapCallback;
    private RarityID rarityID;
    private string iconName = "";

    public enum State
    {
        Focused,
        Unfocused,
        Undiscovered,
    }

    public string BreedID { get; private set; } = "";

    public State state { get; private set; }

    [Authored]
    private SpriteWidget background { get; set; } = null!;

    [Authored]
    private SceneObject activeBg { get; set; } = null!;

    [Authored]
    private SceneObject discoveredContainer { get; set; } = null!;

    [Authored]
    private SceneObject undiscoveredContainer { get; set; } = null!;

    [Authored]
    private SceneObject mergeIndicator { get; set; } = null!;

    [Authored]
    private SceneObject icon_BlackFriday { get; set; } = null!;

    [Authored]
    private SceneObject icon_Christmas { get; set; } = null!;

    [Authored]
    private SpriteWidget dpContainer { get; set; } = null!;

    [Authored]
    private Component_DrawnObjectIcon icon { get; set; } = null!;

    [Authored]
    private Label nameLabel { get; set; } = null!;

    [Authored]
    private Label dpAmount { get; set; } = null!;

    [Authored]
    private Label itemCount { get; set; } = null!;

    [Authored]
    public void OnTap() => tapCallback?.Invoke(this, false);

    public void Init(string breedId, Action<ElvesBookTabView, bool> onTap) => (BreedID, tapCallback) = (breedId, onTap);

    public void SetName(string name) => nameLabel.Text = name;

    public void SetItemCount(int count) => itemCount.Text = NumberText.Of($"x{count}");

    public void SetZuviviPower(int power) => dpAmount.Text = power.ToThousandthString();

    public void SetIsMergeable(bool isMergeable) => mergeIndicator.SetActive(isMergeable);

    public void SetRarity(RarityID rarity) => rarityID = rarity;

    public void SetTabState(State newState)
    {
        state = newState;
        bool isFocused = state == State.Focused;
        activeBg.SetActive(isFocused);
        discoveredContainer.SetActive(state != State.Undiscovered);
        undiscoveredContainer.SetActive(state == State.Undiscovered);
        background.SpriteName = (state, rarityID) switch
        {
            (State.Undiscovered, _) => "kit_card_stone",
            (State.Focused, _) => "kit_card_gold",
            (_, RarityID.Rare) => "kit_card_sky",
            (_, RarityID.Premium or RarityID.Event) => "kit_card_violet",
            _ => "kit_card_leaf",
        };
        (dpContainer.Color, dpAmount.Color) = isFocused
            ? (Color.White, focusedDPColor)
            : (Color.FromBytes(0x14, 0x59, 0x4a), unfocusedDPColor);
    }

    /// <summary>An undiscovered tab shows no egg.</summary>
    public void SetIcon(string template)
    {
        if (state == State.Undiscovered)
            template = "";
        if (template == iconName)
            return;
        iconName = template;
        icon.DestroyDrawnObject();
        if (template.Length > 0)
            DrawnObject.CreateIcon_ForUI(template, icon, anchorToBottomOfBounds: true);
    }

    /// <summary>Marks an undiscovered breed whose egg the unlock offer sells.</summary>
    public void SetTimeLimitUnlock(bool isOffered)
    {
        icon_BlackFriday.SetActive(isOffered && ElvesBookUnlockManager.Instance.showIconType == "BF");
        icon_Christmas.SetActive(isOffered && ElvesBookUnlockManager.Instance.showIconType == "CHM");
    }
}
