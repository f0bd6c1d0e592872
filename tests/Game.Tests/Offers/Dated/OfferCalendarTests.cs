namespace Zuvivi.Tests.Offers;

/// <summary>When the dated offers show, and what a bad remote value does.</summary>
public class OfferCalendarTests : DatedOfferTest
{
    private const string Dates = """ "noticeTime": "2026-01-01", "startTime": "2026-01-01", "endTime": "2027-01-01" """;

    [Test]
    public void EachIconComesAndGoesOnItsDaysThroughAYear()
    {
        var first = new DateTime(2026, 3, 2);
        // The week of 16 March is one with packs.
        bool Rhythm(DateTime day, int firstDay, int weekday) =>
            (day - first).Days is var age && age < 7 ? age - firstDay is 0 or 1 : age % 14 - weekday is 0 or 1;
        static Func<DateTime, bool> From(int month, int day, int days) =>
            date => (date - new DateTime(2026, month, day)).Days is >= 0 and var since && since < days;
        Dictionary<string, Func<DateTime, bool>> schedule = new()
        {
            ["Icon_InfinityPack"] = day => Rhythm(day, 1, 5),
            ["Icon_LimitCumulative"] = day => Rhythm(day, 3, 3),
            ["Icon_ThreeChooseOne"] = day => Rhythm(day, 5, 0),
            ["Icon_OpenBox"] = day => day.Day is 25 or 26,
            ["Icon_Halloween"] = From(10, 29, 3),
            ["Icon_ThanksGiving"] = From(11, 26, 4),
            ["Icon_BlackFridayCountDown"] = From(11, 24, 8),
            ["Icon_ElfCyclePack"] = From(11, 27, 5),
            ["Icon_ChristmasCountDown"] = From(12, 18, 10),
            ["Icon_ChristmasPack"] = From(12, 21, 7),
            ["Icon_CommonPack"] = day => !From(11, 27, 5)(day),
        };
        // Levels and power open the gates of the other features, whose icons share the rails.
        Running.Run("finish 20; wait 2; close; open D; place Zuvivi_Ice_9_Root 3; wait 4; close");
        int mostIcons = 0;
        for (var day = first; day < first.AddYears(1); day = day.AddDays(1))
        {
            Running.Host.Frames(32, 0.1f);
            Assert.That(
                schedule.Keys.Where(icon => Icon(icon) is not null),
                Is.EqualTo(schedule.Keys.Where(icon => schedule[icon](day))),
                $"{day:yyyy-MM-dd}"
            );
            Assert.That(
                ElvesBookUnlockManager.Instance is { IsEBUOpen: true } book ? book.showIconType : "",
                Is.EqualTo(
                    From(11, 27, 5)(day) ? "BF"
                    : From(12, 21, 7)(day) ? "CHM"
                    : ""
                )
            );
            bool hasThreeDayPack = day.DayOfWeek <= DayOfWeek.Tuesday;
            Assert.That(
                PackManager.GetPageActive(PackManager.PackKind.SuperValue3DayPack) && Hud.btn_giftCenter.Active,
                Is.EqualTo(hasThreeDayPack),
                $"{day:yyyy-MM-dd}"
            );
            int icons = Hud.rightTopContainerGrid_InHome_01!.Items.Count + Hud.leftBotContainerGrid_InHome_01!.Items.Count;
            if (icons > mostIcons)
            {
                mostIcons = icons;
                Tests.Hud.HudLayoutTests.AssertZonesAreApart(Running);
            }
            Running.Run("clock +1d");
        }
    }

    [Test]
    public void TheAnnouncementsOpenFromTheirIconsAndCloseAtTheEnd()
    {
        GoTo("2026-11-25T10:00");
        Restart();
        string Text(string path) => Window().Find(path)!.Get<Label>()!.Text;
        Open("Icon_OpenBox");
        Assert.That(Text("Off/Text"), Is.EqualTo("-30%"));
        Open("Icon_BlackFridayCountDown");
        Assert.That((Text("Until"), Text("Hours/Number")), Is.EqualTo(("Begins in", "37")));
        Pass(TimeSpan.FromDays(2));
        Assert.That((Text("Until"), Text("Hours/Number")), Is.EqualTo(("Ends in", "109")));
        Pass(TimeSpan.FromDays(5));
        Assert.That(UIManager.ContainesUI("UIPanel_BlackFridayCountDown"), Is.False);
    }

    [Test]
    public void ABadRemoteValueLeavesOnlyItsOfferOffAndIsReported()
    {
        GoTo("2026-11-28T10:00");
        const string ladder =
            """ "cycleTime": 86400, "iconName": "Icon_ElfCyclePack", "contentDict": { "0": [{ "billingID": "49", "reward": "gems,1" }] } """;
        string Ladder(string members) => $$"""{ {{Dates}}, {{ladder}}, {{members}} }""";
        string[] values =
        [
            Ladder(""" "panelName": "UIPanel_BlackFridayElfPack" """)[..90],
            "[1]",
            "null",
            Ladder(""" "startTime": "soon" """),
            Ladder(""" "panelName": "UIPanel_Nowhere" """),
            Ladder(""" "panelName": "UIPanel_OpenBox" """),
            Ladder(""" "panelName": "../UIPanel_BlackFridayElfPack" """),
            Ladder(""" "contentDict": { "0": [null] } """),
            Ladder(""" "contentDict": { "0": [{ "billingID": "49", "reward": "No_Such_Item,1" }] } """),
        ];
        foreach (string value in values)
        {
            Session.Log.Expect("The remote value ElvesCyclePackConfig is ignored");
            RemoteConfig.Instance.remoteJsonConfig[RemoteConfig.ElvesCyclePackConfig] = value;
            ElvesCyclePackManager.Instance.ResetConfig();
            Running.Host.Frames(25, 0.1f);
            Assert.That(
                (Icon("Icon_ElfCyclePack") is null, Icon("Icon_ThanksGiving") is null, Session.Log.StillExpected.Count),
                Is.EqualTo((true, false, 0)),
                value
            );
        }
    }
}
