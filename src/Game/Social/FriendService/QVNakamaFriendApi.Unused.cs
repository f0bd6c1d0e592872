using System.Text.Json.Nodes;

namespace Zuvivi.Social;

/// <summary>The records of a game server's friend API, named as in its JSON. Nothing sends or receives them.</summary>
public static class QVNakamaFriendApi
{
    public static class Payload
    {
        public sealed record User(string id, string display_name, string avatar_url, UserMetadata metadata);

        public sealed record UserMetadata(
            string tag,
            string best_level,
            string lintrova_id,
            int zuvivi_power,
            int zuvivis_discovered,
            int score,
            int stars,
            bool disabled
        );

        public sealed record Stats(string best_level, int zuvivi_power, int zuvivis_discovered, long score, int stars);

        public sealed record Metadata(Metadata.Gifts gifts, Metadata.Invite invite)
        {
            public sealed record Gifts(string[] recipients, long reset_timestamp);

            public sealed record Invite(int rewards_claimed, int invites_sent, long reset_timestamp);
        }

        public sealed record Gift(string gift_id);

        public sealed record Invite(long timestamp);

        public sealed record UpdateInfoResponse(string tag);
    }

    public static class Request
    {
        public sealed record UpdateInfo(string display_name, string avatar_url);

        public sealed record CreateProfile(string display_name, string avatar_url);
    }

    public sealed record Response(int status_code, JsonNode? payload);

    public sealed record VisitData(string camp, string zuvivis);

    public sealed record VisitResponse(bool success, VisitData data);

    public sealed record NotificationResponse(bool success, string cursor);
}
