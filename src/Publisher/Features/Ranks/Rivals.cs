using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Zuvivi.Publisher;

/// <summary>The simulated members of a rank group. They are derived deterministically from the group's id, so their scores never fall.</summary>
internal sealed class Rivals(string[] names, int count, Func<string, string> nameOf)
{
    /// <summary>The game shows an id without it.</summary>
    public const string Prefix = "NewComerUndead_";

    /// <summary>The lowest score of a group member.</summary>
    public const int LeastScore = 10;

    private const int Portraits = 18;
    private const int HoursAsleep = 8;

    // Final scores as parts of the normal one. The scatter is too small to change the normal score's place.
    private const double Weakest = 0.1;
    private const double Strongest = 1.6;
    private const double Scatter = 0.012;

    /// <summary>Hashes a text to a number from 0 to below 1.</summary>
    public static double Draw(string seed) => BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(seed))) / (uint.MaxValue + 1.0);

    public IEnumerable<Standing> At(DateTime now, RankGroup group, RankKind kind)
    {
        var start = group.End.AddHours(-kind.Hours);
        int hoursBegun = (int)Math.Clamp(Math.Floor((now - start).TotalHours) + 1, 1, kind.Hours);
        foreach (var (i, name) in names.OrderBy(name => Draw(group.Id + name)).Take(count).Index())
        {
            string uid = $"{Prefix}{group.Id}R{i}";
            double[] gains = Gains(uid, kind.Hours);
            double final = (double)kind.Score * group.Scale * (Strength(i) + (Draw(uid) * 2 - 1) * Scatter);
            double most = kind.Most > 0 ? (double)kind.Most * group.Scale : double.MaxValue;
            double points = 0;
            int lastGain = 0;
            if (final > most)
                final *= 1 + kind.Haste * Draw(uid + "haste");
            // Who has finished gains nothing more.
            for (int hour = 0; hour < hoursBegun && points < most; hour++)
            {
                if (gains[hour] <= 0)
                    continue;
                points = Math.Min(points + final * gains[hour] / gains.Sum(), most);
                lastGain = hour;
            }
            int score = (int)Math.Round(points / kind.Step) * kind.Step;
            var updated = start.AddHours(lastGain).AddSeconds(-i);
            yield return new(
                uid,
                nameOf(name),
                $"Profile_picture_{1 + (int)(Draw(uid + "face") * Portraits)}",
                Math.Max(score, LeastScore),
                updated
            );
        }
    }

    /// <summary>The profile of the group's rival of that number: the stronger, the larger the camp.</summary>
    public JsonObject Profile(Standing rival, int number, RankKind kind)
    {
        int power = (int)(kind.Power * (0.6 + Strength(number) / 2));
        int level = (int)Math.Sqrt(power);
        return new()
        {
            ["0"] = rival.Name,
            ["1"] = rival.Avatar,
            ["2"] = 0,
            ["3"] = power,
            ["4"] = level * 5 / 2,
            ["5"] = level,
            ["6"] = power * 150,
            ["7"] = "[]",
            ["8"] = "",
            ["9"] = (int)(Draw(rival.Uid + "likes") * level),
            ["10"] = (int)(Draw(rival.Uid + "friends") * level / 2),
        };
    }

    // What a rival scores in each hour: nothing at night, and by day in bursts. All have played in the first hour.
    private static double[] Gains(string uid, int hours)
    {
        int bedtime = (int)(Draw(uid + "night") * 24);
        return
        [
            .. Enumerable
                .Range(0, hours)
                .Select(hour =>
                    hour == 0 ? 0.2 + Draw(uid + "first")
                    : (hour + bedtime) % 24 < HoursAsleep ? 0
                    : Math.Pow(Draw($"{uid}h{hour}"), 3)
                ),
        ];
    }

    private double Strength(int number) => Weakest + (Strongest - Weakest) * number / Math.Max(1, count - 1);
}
