namespace Zuvivi.Tests;

// The settings of live events.
public partial class ContentCheckTests
{
    [Test]
    public void FaultsOfEventSettingsAreFound()
    {
        using var content = new ScratchContent(
            root,
            "tables",
            "levels",
            "texts",
            "pictures",
            "sounds",
            "templates",
            "settings",
            "services",
            "events"
        );
        content.Replace("events/events.json", "\"Spotted\"", "\"Spoted\"");
        content.Replace("events/events.json", "\"Moles\":", "\"Voles\":");
        content.Replace("events/parts/shortLadder.json", "3250, 4500", "3250");
        content.Replace("events/parts/elfPack.json", "\"pay3\"", "\"third\"");
        content.Replace("events/events.json", "\"Ev_Clover_Find_4\"", "\"Ev_Clover_Find_3\"");
        content.Replace("events/parts/ship.json", "\"shipName\"", "\"shipNam\"");
        content.Replace(
            "services/remote/live-events.json",
            "\"newPlayerEvent2Config\": { \"activeName\": \"Clover\"",
            "\"newPlayerEvent2Config\": { \"activeName\": \"Picnic\""
        );
        content.Replace("services/calendar/live-events.json", "\"Lanterns\"", "\"Picnic\"");
        content.Replace("services/calendar/live-events.json", "\"open_version\": \"1.0.0\"", "\"open_version\": \"99.0.0\"");

        string faults = string.Join('\n', Check(content.Folder).Faults);
        foreach (
            string expected in new[]
            {
                "Bees: no item is called \"Zuvivi_Spoted_0\"",
                "Voles: .* no row for Level_Event_Voles",
                "no text is called \"Event/Name/Voles\"",
                "\"Moles\" is scheduled, but has no settings",
                "Clover: the scores of progressSetting must rise",
                "Tea: the packs of event_pack_elfPack",
                "Otters: mainSetting lacks shipName",
                "must name the same event",
                "\"99.0.0\" is no version",
                "two events share the name Picnic",
                "the button of \\w+ shows Ev_Clover_Find_3",
            }
        )
            Assert.That(faults, Does.Match(expected));
    }
}
