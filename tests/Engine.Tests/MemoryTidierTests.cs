namespace Zuvivi.Tests;

public class MemoryTidierTests : EngineTest
{
    [Test]
    public void LowMemoryIsToldOnceUntilThereIsEnoughAgain()
    {
        int told = 0;
        Application.LowMemory = () => told++;
        var tidier = new MemoryTidier();
        int[] counts =
        [
            .. new long[] { 50, 90, 95, 60, 91 }.Select(used =>
            {
                tidier.NoteLoad(used, high: 90);
                return told;
            }),
        ];
        Assert.That(counts, Is.EqualTo(new[] { 0, 1, 1, 1, 2 }));
    }
}
