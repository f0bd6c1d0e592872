namespace Zuvivi.Tests.Ads;

public sealed class UserDayActionTests : GameTest
{
    [Test]
    public void FiguresSplitTheDaysIntoTodayTheLastFiveAndHistory()
    {
        var spy = new EventSpy();
        UserDayAction.InitSaveObjList([
            Day(-1, 1, 64),
            Day(0, 1, 1),
            Day(1, 0, 0),
            Day(2, 1, 0),
            Day(5, 2, 4),
            Day(6, 3, 8),
            Day(40, 1, 16),
        ]);
        Assert.That(
            string.Join(' ', spy.Properties.Select(property => $"{property.Key}={property.Value}")),
            Is.EqualTo(
                "history_pay_days=2 history_pay_num=4 history_payment=24 last_5d_active=3 last_5d_pay_days=1 last_5d_pay_num=2 last_5d_payment=4 last_pay_days=0"
            )
        );
        Assert.That(
            (UserDayAction.calc_days_payment, UserDayAction.GetHighestPay()),
            Is.EqualTo((29f, 64f)),
            "a future day counts only in windows"
        );
        Assert.That((UserDayAction.GetPayNumBeforeToday(5), UserDayAction.GetPayTimesBeforeToday(5)), Is.EqualTo((69f, 5)));
    }

    [TestCase(0, 0f, 0, 9999)]
    [TestCase(1, 18f, 2, 2)]
    [TestCase(1, 19f, 3, 2)]
    [TestCase(5, 99f, 4, 2)]
    [TestCase(1, 99f, 5, 2)]
    public void RecentPaymentsGiveThePayerType(int purchases, float dollars, int type, int lastPayDays)
    {
        UserDayAction.InitSaveObjList([Day(2, purchases, dollars)]);
        Assert.That((UserDayAction.GetPayerPayType(), UserDayAction.last_pay_days), Is.EqualTo((type, lastPayDays)));
    }

    [Test]
    public void TheDocumentHoldsDaysWithPurchasesAndAllFormsAgree()
    {
        const string document = """{"2021-01-03":{"times":2,"money":"1.98","purchase":["12","12"]},"last_ad_num":3}""";
        var parsed = SaveData_UserActions.Parse(Json.ReadDict(document[..^1] + ""","calc_pay_money":1.98,"2021-01-04":""}"""))!;
        Assert.That(parsed.dayActions.Single().DayID, Is.EqualTo(2));
        parsed.dayActions.Add(new() { DayID = 5 });
        var imported = new SaveData_UserActions();
        imported.Import(QVSaveLoad.Deserialize<SaveData_UserActions>(QVSaveLoad.Serialize(parsed)!)!.Export());
        Assert.That((Json.Write(imported.GetMessage()), imported.dayActions.Count), Is.EqualTo((document, 2)));
    }

    private static SaveData_UserDayAction Day(int age, int purchases, float dollars) =>
        new()
        {
            DayID = UserDayAction.GetTodayID() - age,
            PurchaseMade = purchases,
            PurchasePrice = dollars,
        };
}
