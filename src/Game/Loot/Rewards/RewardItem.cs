/*
 * Pays a reward by its template name: Receive books a currency at once, and sends an item with a
 * match definition through SendHome onto the session's waiting list. Additions save that list,
 * InitHomeRewardList refills it from the save, and TakeHomeRewardItemDrop turns it into orbs and
 * clears both the list and its record. Load the list before adding to it. Receive and
 * GetRewardLucky are virtual, so a subclass can grant something other than goods.
 */
namespace Zuvivi.Loot;

/// <summary>One reward: an item or currency by name, and how many. Items that it grants itself wait on a saved list until the player is at home.</summary>
public class RewardItem(string templateName, int num, string source)
{
    private const string WalletReason = "ReceiveReward";

    public RewardItem(SaveData_RewardItem record)
        : this(record.m_templateName, record.m_num, record.m_source) { }

    public RewardItem(QVBinaryReader reader)
        : this(new SaveData_RewardItem(reader)) { }

    /// <summary>The rewards that wait for home, oldest first.</summary>
    public static List<RewardItem> panelDelayBringHomeList => Session.Of<State>().Waiting;

    public string TemplateName { get; private set; } = templateName;

    public int Num { get; private set; } = num;

    /// <summary>Where the reward comes from.</summary>
    public string source { get; private set; } = source;

    public static void AddItemToSaveHomeRewardList(RewardItem item) => AddItemListToSaveHomeRewardList([item]);

    public static void AddItemListToSaveHomeRewardList(List<RewardItem> items)
    {
        using var save = QVSaveLoad.Together();
        panelDelayBringHomeList.AddRange(items);
        // Writes the list as it is in memory, not just the additions. If the saved list hadn't
        // been loaded yet, the record would lose the rewards that were waiting in it.
        QVSaveLoad.SaveHomeRewardListData(GetHomeRewardListSaveDataObject());
    }

    public static SaveData_HomeRewardList GetHomeRewardListSaveDataObject() =>
        new() { m_panelDelayBringHomeList = panelDelayBringHomeList.ConvertAll(static item => item.GetSaveDataObject()) };

    /// <summary>Takes over the saved list. After a restore, the replaced game's rewards are gone with it.</summary>
    public static void InitHomeRewardList() => InitHomeRewardListFromSaveData(QVSaveLoad.LoadHomeRewardListData() ?? new());

    public static void InitHomeRewardListFromSaveData(SaveData_HomeRewardList record)
    {
        // Replaces the list instead of adding to it, so loading the same record twice doesn't
        // double the rewards.
        panelDelayBringHomeList.Clear();
        panelDelayBringHomeList.AddRange(record.m_panelDelayBringHomeList.Select(static item => new RewardItem(item)));
    }

    /// <summary>Drops the waiting rewards, one orb for each source.</summary>
    public static void TakeHomeRewardItemDrop()
    {
        if (panelDelayBringHomeList.Count == 0)
            return;
        try
        {
            using var save = QVSaveLoad.Together();
            // Groups come in the order in which their sources first appear: battlepass, mail,
            // battlepass gives two orbs, battlepass first. Two sources that share a label still
            // get an orb each.
            foreach (var group in panelDelayBringHomeList.GroupBy(static item => item.source))
                GameRewardHelper.DropHere(GameRewardHelper.ItemsOf([.. group]), LabelOf(group.Key));
            // Runs only after the last group has dropped; an exception before that is logged and
            // leaves the list and its record uncleared.
            panelDelayBringHomeList.Clear();
            QVSaveLoad.ClearWithLevel(SaveData_HomeRewardList.k_saveFileName);
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "TakeHomeRewardItemDrop error!");
        }
    }

    public void InitFromSaveData(SaveData_RewardItem record) =>
        (TemplateName, Num, source) = (record.m_templateName, record.m_num, record.m_source);

    /// <summary>
    /// Only name, count and source are kept, so an entry is loaded as a plain RewardItem whatever
    /// its class was.
    /// </summary>
    public SaveData_RewardItem GetSaveDataObject() =>
        new()
        {
            m_templateName = TemplateName,
            m_num = Num,
            m_source = source,
        };

    /// <summary>
    /// A count of 3 gives "x3" and 1 gives "x1"; zero and below give no text.
    /// </summary>
    public virtual string GetNumText() => Num < 1 ? "" : FormattableString.Invariant($"x{Num}");

    public virtual bool IsBuff() => false;

    /// <summary>Grants it now: a currency into the wallet, an item onto the list for home. Always true.</summary>
    public virtual bool Receive(Vector3 position = default, bool isScreenPosition = false)
    {
        using var save = QVSaveLoad.Together();
        // Names are matched with their exact case, and some currencies go by two names.
        switch (TemplateName)
        {
            case "Energy" or "energy":
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Energy, Num, "");
                break;
            case "Coins" or "gold":
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Emblems, Num, WalletReason);
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Emblems);
                break;
            case "gems" or "Crystals":
                Currencies.UpdateCurrencyAmount(CurrencyID.Premium, Num, "receiveReward_" + TemplateName);
                EffectManager.CreateMainFaceFlyingEffect(CurrencyID.Premium);
                break;
            case "stone":
                Currencies.UpdateCurrencyAmount_CanBiggerThanCapacity(CurrencyID.Stone, Num, WalletReason);
                break;
            // Currency names are caught above, so only other names are looked up here. A name
            // without a definition matches no case and grants nothing.
            case var name when MatchObjectDefinition.GetDefinition(name) is not null:
                SendHome();
                break;
        }
        return true;
    }

    /// <summary>Grants it through the list for home.</summary>
    public virtual void GetRewardLucky()
    {
        // Unlike Receive, this doesn't tell currencies from items: whatever the name, a count of
        // at least 1 goes onto the list.
        if (Num > 0)
            SendHome();
    }

    /// <summary>
    /// Sources without a case of their own, such as the "secret" of RewardItemBuff, get the gift
    /// label.
    /// </summary>
    private static string LabelOf(string source) =>
        source switch
        {
            "battlepass" => GameRewardHelper.Tip_BattlePass,
            "mail" => GameRewardHelper.Tip_Email,
            "event" => GameRewardHelper.Tip_Event,
            _ => GameRewardHelper.Tip_Gift,
        };

    private void SendHome()
    {
        // Stored before the definition is looked up, so an item without one still waits for home;
        // it only gets no message.
        AddItemToSaveHomeRewardList(this);
        if (MatchObjectDefinition.GetDefinition(TemplateName) is { } item)
            Toast.ShowTip(
                LocalizedText.Get("SceneUI/Receive_Reward").Replace("{0}", item.Name, StringComparison.Ordinal),
                InfoTextColorID.Green
            );
    }

    /// <summary>
    /// Held by the session rather than in a static field, so the waiting list belongs to the
    /// session that is running.
    /// </summary>
    private sealed class State
    {
        public readonly List<RewardItem> Waiting = [];
    }
}
