using Zuvivi.Tests.App;
using Zuvivi.Tests.Events;

namespace Zuvivi.Tests.Offers;

// The packs that are sold inside an event's level.
internal static partial class PackRows
{
    public static PackRow EventElfPack =>
        new(InEvent("Tea"), "Container/Window/Packs/Pack2/BuyBtn", "Container/Window/Packs/Pack2/Prizes", () =>
            EventRecorder.GetKXEventElfPackBuyRecord("Tea", 2) == 1
        );

    private static Action<RunningGame> InEvent(string eventName) =>
        game =>
        {
            game.Run($"event {eventName}; wait 2; close; wait 1");
            game.Click(EventPanelTests.HudButton("Btn_EventValuePack"));
        };
}
