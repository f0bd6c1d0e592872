/*
 * Shows one piece from a snapshot and lets the player collect it or go looking for its member. The
 * panel calls SetInfo on each refill, and a row may then get a different piece. A click on collect
 * pays through SeasonPuzzleMgr, switches the row to collected and hands the sprite back to the
 * panel for its flight.
 */
namespace Zuvivi.BattlePass;

/// <summary>A row of the puzzle panel: the member to discover, the piece and its two rewards.</summary>
public sealed class UI_SeasonPuzzle_Card : Component
{
    [Authored]
    private KitCell leftIcon { get; set; } = null!;

    [Authored]
    private Label label_desc { get; set; } = null!;

    [Authored]
    private SpriteWidget sp_puzzle { get; set; } = null!;

    [Authored]
    private Label puzzleAmount { get; set; } = null!;

    [Authored]
    private KitCell[] cells { get; set; } = [];

    [Authored]
    private KitButton btn_recive { get; set; } = null!;

    [Authored]
    private SceneObject btn_alreadyGet { get; set; } = null!;

    [Authored]
    private KitButton btn_search { get; set; } = null!;

    /// <summary>
    /// Both numbers count from 1 in the sprite names: picture 0 with piece 2 gives "p_part_1_3".
    /// </summary>
    public static string GetRewardPuzzleSpriteName(int puzzleType, int index) => $"p_part_{puzzleType + 1}_{index + 1}";

    /// <param name="collected">Gets the piece's index and its sprite on the card, once the piece is paid.</param>
    public void SetInfo(UI_SeasonPuzzle_CardData data, int puzzleType, Action<int, SpriteWidget> collected)
    {
        // A collected piece gets the same look here as an undiscovered one; only a waiting piece
        // is Ready.
        leftIcon.Show(data.LeftIcon, 0, data.IsReady ? KitCellState.Ready : KitCellState.ToCome);
        label_desc.Text = data.Desc;
        sp_puzzle.SpriteName = GetRewardPuzzleSpriteName(puzzleType, data.PuzzleIndex);
        puzzleAmount.Text = "x1";
        foreach (var (cell, reward) in cells.Zip(data.rewards))
            cell.Show(reward.name!, reward.num);
        btn_recive.SetText(LocalizedText.Get(UIPanel_SeasonPuzzle.CollectTerm));
        // The handler captures this snapshot's index, so it must be set anew whenever the row gets
        // another piece.
        btn_recive.SetClick(() =>
        {
            // The snapshot may be out of date, so the manager decides from the current state.
            if (!SeasonPuzzleMgr.Instance.TryCollect(data.PuzzleIndex))
                return;
            // Passed by hand, since the snapshot still says that the piece isn't collected.
            ShowState(isComplete: true, isCollected: true);
            collected(data.PuzzleIndex, sp_puzzle);
        });
        btn_search.SetText(LanguageConsts.Direct.Go);
        btn_search.SetClick(SeasonPuzzleMgr.Instance.JumpToTarget);
        ShowState(data.IsComplete, data.IsGet);
    }

    /// <summary>
    /// Exactly one of the three shows: the mark once collected, else the collect button if
    /// complete, else the search button.
    /// </summary>
    private void ShowState(bool isComplete, bool isCollected)
    {
        btn_alreadyGet.SetActive(isCollected);
        btn_recive.Object.SetActive(isComplete && !isCollected);
        btn_search.Object.SetActive(!isComplete && !isCollected);
    }
}
