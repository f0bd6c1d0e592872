namespace Zuvivi.Tests;

// Remote values and calendar rules.
public partial class ContentCheckTests
{
    [Test]
    public void FaultsOfRemoteValuesAndCalendarRulesAreFound()
    {
        const string dated = "services/calendar/dated-offers.json";
        const string plain = "services/remote/dated-offers.json";
        using var content = new ScratchContent(
            root,
            "tables",
            "levels",
            "texts",
            "pictures",
            "sounds",
            "templates",
            "settings",
            "services"
        );
        content.Replace(dated, "\"payID\": \"51\"", "\"payID\": \"9999\"");
        content.Replace(dated, "\"takeoff\"", "\"takeof\"");
        content.Replace(dated, "UI/ThanksGiving/Pack_2", "UI/ThanksGiving/Pack_9");
        content.Replace(dated, "Icon_ElfCyclePack", "Icon_Nowhere");
        content.Replace(dated, "\"start\": \"25\", \"days\": 2", "\"start\": \"25\", \"days\": 40");
        content.Replace(plain, "Super_Egg", "Super_Eg");
        content.Replace(plain, "\"InfinityConfig_isOpen\": \"true\"", "\"InfinityConfig_isOpen\": \"yes\"");
        content.Write("services/remote/planted.json", """{ "formless": { "gift": "gems,5;Mushrom_2,1" } }""");
        content.Write(
            "services/calendar/planted.json",
            """
            [ { "key": "never", "every": "year", "start": "01-01", "days": 0, "value": "{start}" },
              { "key": "noDay", "every": "year", "start": "13-01", "value": "{start}" },
              { "key": "place", "every": "week", "start": "Mon", "value": "{begin}" } ]
            """
        );

        string faults = string.Join('\n', Check(content.Folder).Faults);
        foreach (
            string expected in new[]
            {
                "ChristmasPackConfig: the store has no price for the billing id \"9999\"",
                "HalfPricePackConfig: .*'takeof'",
                "no text is called \"UI/ThanksGiving/Pack_9\"",
                "is called \"Icon_Nowhere\"",
                "OpenBoxConfig: two windows of this key overlap",
                "no item is called \"Super_Eg\"",
                "InfinityConfig_isOpen .* go together",
                "formless: no item is called \"Mushrom_2\"",
                "never: the rule never opens",
                "noDay: .* name no day",
                "place: the calendar can't fill in",
            }
        )
            Assert.That(faults, Does.Match(expected));
    }
}
