namespace Zuvivi.Seasonal;

// The game itself doesn't call these.
public sealed partial class ExtraActivityConfig
{
    public DateTime GetNoticeTime() => date?.NoticeTime ?? default;
}
