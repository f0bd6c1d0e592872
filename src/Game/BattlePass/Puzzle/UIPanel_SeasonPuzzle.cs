/*
 * Draws the puzzle from the state that SeasonPuzzleMgr holds and keeps no progress of its own.
 * Fill rebuilds the whole view; it runs on opening, after the last flying piece has landed and
 * after the final reward has shrunk away. A card pays its piece through the manager first and then
 * calls FlyIntoPicture, so the flight is only for show. Closing the panel stops the pending
 * animations, so that none of them calls Fill afterwards.
 */
namespace Zuvivi.BattlePass;

/// <summary>The month's puzzle picture with the final reward in it, beside the list of its six pieces.</summary>
public sealed class UIPanel_SeasonPuzzle : PopupUIBase
{
    [Names(ContentKind.Term)]
    internal const string CollectTerm = "Script/RV_Progess_ClaimButton";

    private const float FlyTime = 1;
    private const float ShrinkTime = 0.5f;

    /// <summary>
    /// Sprites still on their way. Being in this list is also what entitles a sprite's completion
    /// to act.
    /// </summary>
    private readonly List<SceneObject> flying = [];
    private Motion? shrinking;

    [Authored]
    private KitWindow window { get; set; } = null!;

    [Authored]
    private KitCountdown label_countDown { get; set; } = null!;

    [Authored]
    private Label label_leftTip { get; set; } = null!;

    [Authored]
    private KitIcon finalRewardIcon { get; set; } = null!;

    [Authored]
    private SceneObject effect { get; set; } = null!;

    /// <summary>
    /// One mask per picture, indexed by GetPuzzleType, which yields 0 to 2.
    /// </summary>
    [Authored]
    private UI_SimplePuzzleC[] masksC { get; set; } = [];

    /// <summary>
    /// Its children must stand in piece order, since a piece's index picks the child it flies to.
    /// </summary>
    [Authored]
    private SceneObject covers { get; set; } = null!;

    [Authored]
    private KitButton btn_main { get; set; } = null!;

    [Authored]
    private SceneObject flyParent { get; set; } = null!;

    [Authored]
    private ScrollView scrollView { get; set; } = null!;

    [Authored]
    private UI_SeasonPuzzle_Card[] cards { get; set; } = [];

    private static SeasonPuzzleMgr Puzzle => SeasonPuzzleMgr.Instance;

    public override void InitPanel()
    {
        base.InitPanel();
        SetUIInfo(UIPriority.Coexist, UITweenSpeed.Slow);
        _bgMaskBtn.OnClick(ClickCloseBtnEvent);
        btn_main.SetClick(OnClick_CollectFinalReward);
    }

    public override void OnShowBegin()
    {
        window.SetTitle(LocalizedText.Get("Script/seasonfragment_name"));
        // Undoes an earlier claim, which leaves the icon at a tenth of its size and hidden.
        finalRewardIcon.Object.LocalScale = Vector3.One;
        finalRewardIcon.Object.SetActive(true);
        // The name is empty when the month has no usable chain; Fill then closes the panel.
        if (Puzzle.GetFinalReward().name is { Length: > 0 } prize)
            finalRewardIcon.ShowReward(prize);
        label_countDown.Run(CompetitionSeason.Instance.SeasonEndTime);
        Fill();
    }

    public override void OnHideBegin()
    {
        // Stopped here because its completion would call Fill on a closing panel.
        shrinking?.Kill();
        flying.ForEach(static sprite => sprite.Destroy());
        flying.Clear();
    }

    private void Fill()
    {
        if (Puzzle.GetCardData() is not { } pieces)
        {
            ClickCloseBtnEvent();
            return;
        }
        bool isWhole = pieces.TrueForAll(static piece => piece.IsGet);
        bool isPaid = isWhole && Puzzle.GetFinalRewardState();
        label_leftTip.Text = LocalizedText.Get(isWhole ? "Script/seasonfragment3" : "Script/seasonfragment2");
        btn_main.Object.SetActive(isWhole);
        ShowMainButton(isPaid);
        finalRewardIcon.Object.SetActive(!isPaid);
        effect.SetActive(isWhole && !isPaid);

        int picture = Puzzle.GetPuzzleType();
        foreach (var (index, mask) in masksC.Index())
            mask.Object.SetActive(index == picture);
        foreach (var piece in pieces)
            masksC[picture].SetPuzzleState(piece.PuzzleIndex, piece.IsGet);
        // Ready pieces come first, then undiscovered ones, then collected ones. The sort is
        // stable, so equals keep piece order: with 0 collected, 1 undiscovered and 2 ready, the
        // cards show 2, 1, 0.
        foreach (
            var (card, piece) in cards.Zip(
                pieces.OrderBy(static piece =>
                    piece.IsReady ? 0
                    : piece.IsGet ? 2
                    : 1
                )
            )
        )
            card.SetInfo(piece, picture, FlyIntoPicture);
        // Back to the start of the list, where the ready pieces now are.
        scrollView.ResetPosition();
    }

    private void ShowMainButton(bool isPaid)
    {
        btn_main.SetText(LocalizedText.Get(isPaid ? "TaskResult/Received" : CollectTerm));
        btn_main.SetInteractable(!isPaid);
    }

    private void FlyIntoPicture(int index, SpriteWidget start)
    {
        if (UIPoolManager.Instance?.Spawn("UI_SeasnPuzzle_FlySprite", flyParent) is not { } sprite)
            return;
        flying.Add(sprite);
        // The sprite takes the size of its place in the picture, so it fits exactly once it has
        // grown from 0.35 to full scale. Both motions last equally long, so it lands at full size.
        var (piece, place) = (sprite.Get<SpriteWidget>()!, covers.Children[index].Get<Widget>()!);
        (piece.Sprite, piece.Size) = (start.Sprite, place.Size);
        sprite.Position = start.WorldCenter;
        sprite.LocalScale = new Vector3(0.35f, 0.35f, 1);
        AudioManager.Play(AudioManager.SFX_Unlock);
        Motion.ScaleTo(sprite, Vector3.One, FlyTime);
        Motion
            .MoveTo(sprite, place.WorldCenter, FlyTime)
            .OnComplete(() =>
            {
                // False after OnHideBegin has cleared the list and destroyed the sprite. The
                // removal also sets the count tested below: of two sprites in the air, the first
                // leaves 1 and only uncovers its piece, the second leaves 0 and refills the panel.
                if (!flying.Remove(sprite))
                    return;
                sprite.Destroy();
                AudioManager.Play(AudioManager.SFX_StarImpact);
                // The cards keep their order until the last piece has landed.
                if (flying.Count > 0)
                    masksC[Puzzle.GetPuzzleType()].SetPuzzleState(index, true);
                else
                    Fill();
            });
    }

    private void OnClick_CollectFinalReward()
    {
        // The manager checks again that all pieces are collected and the reward is unpaid, so a
        // second click pays nothing.
        if (!Puzzle.TryCollectFinalReward(finalRewardIcon.Object.Position))
            return;
        // Locks the button at once; Fill follows only when the icon has shrunk, and then hides it
        // as paid.
        ShowMainButton(isPaid: true);
        effect.SetActive(false);
        shrinking = Motion.ScaleTo(finalRewardIcon.Object, new Vector3(0.1f, 0.1f, 1), ShrinkTime).OnComplete(Fill);
    }
}
