namespace Zuvivi.Tests.Foundation;

public sealed class ErrorTests : GameTest
{
    [Test]
    public void EachReportReachesTheLogAndNoneIsThrown()
    {
        Session.Log.Expect("broken");
        Session.Log.Expect("broken");
        Session.Log.Expect("InvalidOperationException while loading");
        MyDebug.LogErrorSp("broken");
        MyDebug.LogErrorSp("broken", ["more"]);
        MyDebug.LogErrorSp((string?)null);
        GuiManager.ErrorMessage(new InvalidOperationException("why"), "while loading");
        Assert.That(Session.Log.StillExpected, Is.Empty);
    }
}
