namespace Zuvivi.Collections;

/// <summary>Fills the creature book's panel and follows the board while it is open. Each showing has a new one.</summary>
public sealed partial class ElvesBookController
{
    private readonly ElvesBook book;

    // Cards are filled as they scroll into view, so they need a snapshot of the list that board changes don't affect.
    private ElvesBookItem[] shownItems = [];
    private string shownBreed = "";
    private bool isFollowingBoard;

    public ElvesBookController(ElvesBookView view)
    {
        View = view;
        var record = QVSaveLoad.LoadZuviviBook();
        book = ElvesBookBuilder.BuildBook(record ?? CreateFirstRecord());
        if (record?.discoveredBreeds.Count != GetSaveData().discoveredBreeds.Count)
            PersistZuviviBook();
        view.InstantiateTabs(book.breedCount);
        UpdateTabViews();
    }

    public ElvesBookView View { get; }

    public static ElvesBookTabView.State GetTabState(ElvesBookTab breed) =>
        breed.isDiscovered ? ElvesBookTabView.State.Unfocused : ElvesBookTabView.State.Undiscovered;

    public void Show()
    {
        View.SetTitleState(DrawnObject.TotalZuviviPower, Monster.GetTotalZuvivisDiscovered());
        var first = GetDefaultActiveTab();
        Session.Of<State>().IsFirstOpen = false;
        if (first is not { } tab)
        {
            View.InstantiateItems(0, FillCard);
            return;
        }
        OnSwitchTab(tab, forceSwitch: true);
        UpdateTabViews();
        if (!View.IsOpenedAnew)
            return;
        QVAnalyticsHelper.TrackOpenElvesBook();
        QVAnalyticsHelper.SendZuviviBookEvent(
            book.GetBreeds()
                .Select(breed =>
                    KeyValuePair.Create(breed.breedId[(breed.breedId.LastIndexOf('/') + 1)..], book.GetCountPerLevel(breed.breedId))
                )
                .DistinctBy(static counts => counts.Key)
        );
    }

    public void ActiveEvent()
    {
        if (isFollowingBoard)
            return;
        isFollowingBoard = true;
        DrawnObject.OnBecomeAlive += OnObjSpawn;
        DrawnObject.OnObjectSpawn += OnObjSpawn;
        DrawnObject.OnMergeStart += OnObjDestroy;
        DrawnObject.OnObjectDestroy += OnObjDestroy;
    }

    public void DiableEvent()
    {
        isFollowingBoard = false;
        DrawnObject.OnBecomeAlive -= OnObjSpawn;
        DrawnObject.OnObjectSpawn -= OnObjSpawn;
        DrawnObject.OnMergeStart -= OnObjDestroy;
        DrawnObject.OnObjectDestroy -= OnObjDestroy;
    }

    /// <summary>The first opening after the program's start prefers a breed that can merge; later ones return to the last tab.</summary>
    public ElvesBookTabView? GetDefaultActiveTab()
    {
        var mergeable = Session.Of<State>().IsFirstOpen
            ? View.GetTabs().FirstOrDefault(tab => book.GetItems(tab.BreedID).Exists(CanMerge))
            : null;
        return mergeable ?? View.GetActiveTab() ?? FirstUnfocusedTab();
    }

    public void OnSwitchTab(ElvesBookTabView tab, bool forceSwitch)
    {
        if (tab == View.GetActiveTab() && !forceSwitch)
            return;
        if (View.SwitchTab(tab) == tab)
        {
            if (book.GetBreed(tab.BreedID) is { isSeen: false })
            {
                book.SetSeen(tab.BreedID);
                PersistZuviviBook();
            }
            UpdateItemViews(tab.BreedID);
        }
        if (!forceSwitch)
            View.SpringCardsToStart();
    }

    public bool CanMerge(ElvesBookItem item) =>
        book.GetMergeInfo(item.template) >= (Game.PreferZuviviMerge5 ? ElvesBookItem.MergeInfo.Merge5 : ElvesBookItem.MergeInfo.Merge3);

    public SaveData_ElvesBook GetSaveData() => book.GetSaveObj();

    public void PersistZuviviBook() => QVSaveLoad.SaveZuviviBook(GetSaveData());

    public void RefreshCurrentTabItem()
    {
        if (!View.Exists() || !View.isShowUI)
            return;
        UpdateTabViews();
        if ((View.GetActiveTab() ?? FirstUnfocusedTab()) is { } tab)
            OnSwitchTab(tab, forceSwitch: true);
    }

    private static SaveData_ElvesBook CreateFirstRecord() =>
        new()
        {
            discoveredBreeds = [.. ElvesBookBuilder.GetAllObjs().Select(ElvesBook.GetBreedId).Distinct()],
            seenBreeds = [.. GameData.breeds.Select(static breed => breed.id).Where(DiscoveryChain.IsDiscoveredBreed)],
        };

    private ElvesBookTabView? FirstUnfocusedTab() =>
        View.GetTabs().FirstOrDefault(static tab => tab.state == ElvesBookTabView.State.Unfocused);

    private void UpdateTabViews()
    {
        book.ClearMergeInfoCache();
        bool isOfferOpen = ElvesBookUnlockManager.Instance.IsEBUOpen;
        foreach (var (tab, breed) in View.GetTabs().Zip(book.GetBreeds()))
        {
            var items = book.GetItems(breed.breedId);
            bool isOffered = isOfferOpen && !breed.isDiscovered && breed.IsInElfManual;
            tab.Object.SetActive(!isOfferOpen || breed.isDiscovered || isOffered);
            tab.Init(breed.breedId, OnSwitchTab);
            tab.SetRarity(breed.rarity);
            tab.SetName(breed.breedName);
            tab.SetItemCount(items.Count);
            tab.SetZuviviPower(items.Sum(static item => item.zuviviPower));
            tab.SetIsMergeable(items.Exists(CanMerge));
            tab.SetTabState(isOffered ? ElvesBookTabView.State.Unfocused : GetTabState(breed));
            tab.SetTimeLimitUnlock(isOffered);
            tab.SetIcon(breed.template);
        }
        View.RestoreActiveTab();
    }

    private void UpdateItemViews(string breedId)
    {
        book.ClearMergeInfoCache();
        (shownBreed, shownItems) = (breedId, [.. book.GetItems(breedId)]);
        View.InstantiateItems(shownItems.Length + 1, FillCard);
    }

    private void FillCard(ElvesBookItemView card, int index)
    {
        if (index == 0)
        {
            CreateFirstCardItem(card, shownBreed);
            return;
        }
        var item = shownItems[index - 1];
        item.merge = book.GetMergeInfo(item.template);
        card.InitToNormal(item, CanMerge(item), OnInfo, OnMerge, OnRename);
    }

    private void OnObjSpawn(DrawnObject item)
    {
        if (book.GetBreed(ElvesBook.GetBreedId(item)) is not { isDiscovered: var wasDiscovered } || book.AddObj(item, doSort: true) is null)
            return;
        if (!wasDiscovered)
            PersistZuviviBook();
        RefreshCurrentTabItem();
    }

    private void OnObjDestroy(DrawnObject item) => book.RemoveObj(item);

    private sealed class State
    {
        public bool IsFirstOpen = true;
    }
}
