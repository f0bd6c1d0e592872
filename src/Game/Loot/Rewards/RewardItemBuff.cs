/*
 * Reads its buffs once in the constructor, and takes their names and number style from the
 * BuffData rows. GetRewardLucky hands them to BuffImproveManager instead of using the list for
 * home, with the time left until the cut-off. SetCutOffTime must be called first. Receive is
 * inherited and still goes by the template name.
 */
using System.Globalization;

namespace Zuvivi.Loot;

/// <summary>A reward that grants timed buffs instead of goods.</summary>
public sealed class RewardItemBuff : RewardItem
{
    private TimeStamp? endCutOff;

    /// <param name="buffs">Kinds and values, as in "Zuvivi_Build_Speed,10;2,5". What can't be read is skipped.</param>
    public RewardItemBuff(string iconName, int shownCount, string buffs)
        : base(iconName, shownCount, "secret")
    {
        foreach (string part in buffs.Split(';'))
        {
            // TryParse accepts a name or a number, so "2,5" can work as well as a named kind. It
            // also accepts numbers that no kind has, which is why IsDefined follows.
            if (
                part.Split(',') is [var name, var number]
                && Enum.TryParse(name, out BuffImproveID kind)
                && Enum.IsDefined(kind)
                && int.TryParse(number, CultureInfo.InvariantCulture, out int value)
            )
                configBuffList.Add(new BuffItem(kind, value));
        }
        var rows = configBuffList.ConvertAll(static buff => BuffData.GetBuffDataByID(buff.buffId));
        // The first buff alone decides between percentage and plain count. A missing row makes
        // this false when it comes first, and OfType leaves it out of the text.
        isbuffDouble = rows is [{ percentage: true }, ..];
        buffText = string.Join(',', rows.OfType<BuffData>().Select(static row => LocalizedText.Get(row.key_name)));
    }

    /// <summary>The translated names of the buffs.</summary>
    public string buffText { get; set; }

    /// <summary>The count is a percentage.</summary>
    public bool isbuffDouble { get; }

    public List<BuffItem> configBuffList { get; } = [];

    public void SetCutOffTime(TimeStamp end) => endCutOff = new TimeStamp(end);

    public override string GetNumText() => isbuffDouble ? NumberText.Percent($"+{Num}") : NumberText.Of($"+{Num}");

    public override bool IsBuff() => true;

    public override void GetRewardLucky()
    {
        // With no cut-off set, or one that has passed, nothing is granted. Otherwise all buffs get
        // the same remaining seconds.
        if (endCutOff is not { SecondsLeft: > 0 and var seconds })
            return;
        foreach (var buff in configBuffList)
            BuffImproveManager.Instance.AddBuff(
                new BuffImproveInfo(buff.buffId, buff.buffValue, BuffTimeTypeID.TimeEnd, seconds, increase: buff.IsIncrease)
            );
    }
}
