namespace Zuvivi.Seasonal;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class ExtraActivityConfig
{
    public DateTime GetNoticeTime() => date?.NoticeTime ?? default;
}
