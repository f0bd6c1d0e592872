using System.Globalization;

namespace Zuvivi.Cloud;

/// <summary>Two cards that show the local game beside the cloud copy.</summary>
public sealed class SaveComparison : Component
{
    [Authored] private Label m_label_dateTime { get; set; } = null!;
    [Authored] private Label localNote { get; set; } = null!;
    [Authored] private Label m_label_save_localHeader { get; set; } = null!;
    [Authored] private Label m_label_save_cloudHeader { get; set; } = null!;
    [Authored] private Label m_label_starProgress_local { get; set; } = null!;
    [Authored] private Label m_label_starProgress_cloud { get; set; } = null!;
    [Authored] private Label m_label_zuviviPowerProgress_local { get; set; } = null!;
    [Authored] private Label m_label_zuviviPowerProgress_cloud { get; set; } = null!;

    /// <summary>"Saved on … at …" for a local time.</summary>
    public static string WhenText(DateTime saved) => LocalizedText.CloudSave_SaveFound_When
        .Replace("{DATE}", DateText.Full(saved)).Replace("{TIME}", saved.ToString("H:mm", CultureInfo.InvariantCulture));

    /// <summary>A document's time text as local time; null when it isn't one.</summary>
    public static DateTime? LocalTime(string? text) => TimeUtils.ToServerUTCTime(text) is var time && time > TimeUtils.EpochTime ? time.ToLocalTime() : null;

    /// <param name="isDamaged">Part of the local game was lost.</param>
    public void Show((int Stars, int Power) local, (int Stars, int Power) cloud, DateTime? saved, bool isDamaged = false)
    {
        localNote.Text = isDamaged ? LocalizedText.Get("Cloud/Damaged") : "";
        m_label_dateTime.Text = saved is { } time ? WhenText(time) : "";
        Fill(m_label_save_localHeader, m_label_starProgress_local, m_label_zuviviPowerProgress_local, LocalizedText.CurrentGame, local, cloud);
        Fill(m_label_save_cloudHeader, m_label_starProgress_cloud, m_label_zuviviPowerProgress_cloud, LocalizedText.CloudSave, cloud, local);
    }

    private static void Fill(Label header, Label stars, Label power, string name, (int Stars, int Power) own, (int Stars, int Power) other)
    {
        header.Text = own.Stars > other.Stars && own.Power > other.Power ? $"{name} {LocalizedText.CloudSave_SaveFound_MostProgress}" : name;
        stars.Text = LocalizedText.CloudSave_StarProgress.Replace("{STARCOUNT}", own.Stars.ToThousandthString());
        power.Text = LocalizedText.CloudSave_ZuviviPowerProgress.Replace("{DPCOUNT}", own.Power.ToThousandthString());
    }
}
