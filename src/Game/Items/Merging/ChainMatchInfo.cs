/*
 * Follows each chain reaction in a table of the session, keyed by the guid of the item that began
 * it. MasterCreatedAMatch opens or extends a chain, MatchOutputCreated lists outputs that may
 * merge again, and the other static calls report items that have merged, failed or been used up.
 * Once a check finds the list empty, the chain leaves the table and, after more than one merge,
 * shows its text. Outputs must be listed before such a check, or the chain ends too early.
 */
namespace Zuvivi.Items;

/// <summary>A chain reaction, from the first merge until no output can merge any more. Then its bonus is shown.</summary>
public sealed class ChainMatchInfo
{
    private const int LongestNamed = 8;
    private const int TextsForEach = 3;
    private const float BeforeAll = -2;

    // The text must not lie on what the chain has made.
    private const float OverTheThing = 1;

    /// <summary>
    /// Matchable outputs that have neither merged nor failed yet; the chain stays open while one is
    /// listed.
    /// </summary>
    private readonly List<DrawnObject> m_activePotentialMatchers = [];

    private ChainMatchInfo(ulong key, string templateName) => (MatchOriginatorGUID, OriginatorTemplateName) = (key, templateName);

    /// <summary>The chains that go on, by the item that began them.</summary>
    public static UberDictionary<ulong, ChainMatchInfo> ChainMatchInfos => Session.Of<State>().Infos;

    public ulong MatchOriginatorGUID { get; }

    public string OriginatorTemplateName { get; }

    public Vector3 MostRecentMatchLeaderPosition { get; private set; }

    public int ChainCount { get; private set; }

    /// <summary>A merge is done: it begins a chain or goes on with one.</summary>
    public static void MasterCreatedAMatch(DrawnObject leader, string inputTemplateName)
    {
        // The leader's origin, or its own guid if it has none. Item 7 without an origin opens
        // chain 7, and its outputs carry origin 7 and count on there.
        ulong key = leader.Chain.Key;
        if (ChainMatchInfos[key] is not { } info)
            ChainMatchInfos.Add(key, info = new ChainMatchInfo(key, inputTemplateName));
        // Overwritten by each merge, so the closing text appears at the last one.
        info.MostRecentMatchLeaderPosition = leader.Position3D;
        info.IncrementMatches();
    }

    public static void MatchOutputCreated(DrawnObject output)
    {
        // An output that can't merge isn't listed, since it would hold the chain open; it reports
        // through PingFromNonMatchableMatchOutput instead.
        if (output.Definition is not { Matchable: true } || Of(output) is not { } info)
            return;
        if (info.m_activePotentialMatchers.Contains(output))
            GuiManager.ErrorMessage(
                "In ChainMatchInfo::MatchOutputCreated(), trying to add the same drawnObjectOutput a 2nd time to the chainInfo.m_activePotentialMatchers list!"
            );
        else
            info.m_activePotentialMatchers.Add(output);
    }

    /// <summary>A leader has become something new. Its outputs are in the list already.</summary>
    public static void MatchLeaderRetired(DrawnObject leader)
    {
        // Without an origin the leader is not an output of a running chain, as with the item that
        // began it, so it isn't listed.
        if (leader.Chain.Origin == 0)
            return;
        if (Of(leader) is not { } info)
        {
            GuiManager.ErrorMessage(
                "In ChainMatchInfo::MatchLeaderRetired(), the match leader to retire doesn't have an originator guid that that's in the match info list."
            );
            return;
        }
        // Doesn't check for the end; that is left to the later reports of the outputs. A soul egg
        // may be absent from the list without an error.
        if (!info.m_activePotentialMatchers.Remove(leader) && leader.Definition is not { IsSoulEgg: true })
            GuiManager.ErrorMessage(
                "In ChainMatchInfo::MatchLeaderRetired(), trying to retire a match leader that isn't even in the ChainInfo object."
            );
    }

    /// <summary>An output has found nothing to merge with.</summary>
    public static void ObjectFailedToChain(DrawnObject item)
    {
        if (item.Chain.Origin == 0)
            return;
        if (Of(item) is not { } info)
        {
            GuiManager.ErrorMessage(
                "In ChainMatchInfo::ObjectFailedToChain(), the drawnObject doesn't have an originator guid that that's in the match info list."
            );
            return;
        }
        if (!info.m_activePotentialMatchers.Remove(item))
            GuiManager.ErrorMessage(
                "In ChainMatchInfo::ObjectFailedToChain(), trying to remove a drawnObject that isn't even in the ChainInfo object."
            );
        // Must follow the lookup, which needs the origin. From here on a merge led by this item
        // opens a chain of its own.
        item.Chain.Leave();
        info.CheckForChainEnd();
    }

    /// <summary>
    /// There is nothing to take off the list, but this may be the last report, so the end is
    /// checked.
    /// </summary>
    public static void PingFromNonMatchableMatchOutput(DrawnObject item) => Of(item)?.CheckForChainEnd();

    /// <summary>An item of the chain was taken up by a merge.</summary>
    public static void PingFromDyingMatchSlaveInput(DrawnObject item)
    {
        if (Of(item) is not { } info)
            return;
        // The result is ignored, because an item can carry an origin without being listed.
        info.m_activePotentialMatchers.Remove(item);
        info.CheckForChainEnd();
    }

    public void IncrementMatches() => ChainCount++;

    public void CheckForChainEnd()
    {
        if (m_activePotentialMatchers.Count > 0)
            return;
        // Once removed, a later merge under the same key starts counting from 1 again.
        ChainMatchInfos.Remove(MatchOriginatorGUID);
        ChainEndCelebration();
    }

    public void ChainEndCelebration()
    {
        if (ChainCount <= 1)
            return;
        // Offsets 0 to 2 give the letters A to C. With 11 merges and offset 1 the key is
        // Misc/Combo_8B, while the full 11 is still passed on.
        char column = (char)('A' + Globals.RandomInt(0, TextsForEach - 1));
        FloatingText.CreateChainText(
            $"Misc/Combo_{Math.Min(ChainCount, LongestNamed)}{column}",
            ChainCount,
            MostRecentMatchLeaderPosition with
            {
                Y = MostRecentMatchLeaderPosition.Y + OverTheThing,
                Z = BeforeAll,
            }
        );
    }

    /// <summary>
    /// Origin 0 means no chain, so the item that began one isn't found by its own guid here.
    /// </summary>
    private static ChainMatchInfo? Of(DrawnObject item) => item.Chain.Origin != 0 ? ChainMatchInfos[item.Chain.Origin] : null;

    private sealed class State
    {
        public readonly UberDictionary<ulong, ChainMatchInfo> Infos = new("ChainMatchInfos", "ChainMatchInfo");
    }
}
