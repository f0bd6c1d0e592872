using Zuvivi.Tests.Cloud;

namespace Zuvivi.Benchmarks;

/// <summary>Whether a garden that changes its computer for two weeks gets what it would have got on one.</summary>
internal static class MovingGarden
{
    private static readonly DateTime firstDay = new(2027, 3, 3, 8, 0, 0, DateTimeKind.Utc);

    public static int Run()
    {
        string folder = Directory.CreateTempSubdirectory("zuvivi").FullName;
        var moved = new TwoComputers(Path.Combine(folder, "moving"), firstDay).Play(TwoComputers.Fortnight);
        var stayed = new TwoComputers(Path.Combine(folder, "staying"), firstDay).Play(new string('h', TwoComputers.Fortnight.Count(char.IsLetter)));
        Directory.Delete(folder, recursive: true);
        foreach (string gift in stayed)
            Console.WriteLine(gift);
        string[] faults = [.. stayed.Except(moved).Select(static gift => "MISSING " + gift), .. moved.Except(stayed).Select(static gift => "TOO MUCH " + gift)];
        foreach (string fault in faults)
            Console.WriteLine(fault);
        return faults.Length;
    }
}
