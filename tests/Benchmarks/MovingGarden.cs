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
        var stayed = new TwoComputers(Path.Combine(folder, "staying"), firstDay).Play(
            new string('h', TwoComputers.Fortnight.Count(char.IsLetter))
        );
        Directory.Delete(folder, recursive: true);
        var (got, expected) = (moved.CountBy(static gift => gift).ToDictionary(), stayed.CountBy(static gift => gift).ToDictionary());
        int faults = 0;
        foreach (string gift in expected.Keys.Union(got.Keys))
        {
            var (times, wanted) = (got.GetValueOrDefault(gift), expected.GetValueOrDefault(gift));
            faults += times == wanted ? 0 : 1;
            Console.WriteLine(times == wanted ? gift : $"FAULT {times} times instead of {wanted}: {gift}");
        }
        return faults;
    }
}
