/*
 * Walks straight to a place away from home, but at home goes by the turns that FindTurns puts into
 * m_turns, one after another.
 */
namespace Zuvivi.Creatures;

// At home creatures walk round fog and water, where a way leads.
public partial class Being
{
    private const float SamePlace = 0.5f;

    private readonly List<Vector2> m_turns = [];
    private Vector2? m_endOfTurns;

    private void WalkToward(Vector2 place, float speed) => MoveRootTowardAtSpeed(Game.InAHomeArea ? NextTurn(place, speed) : place, speed);

    private Vector2 NextTurn(Vector2 place, float speed)
    {
        // The way is searched again once the goal has moved by more than 0.5 or SetToIdle has
        // cleared it, not on each frame.
        if (m_endOfTurns is not { } end || Vector2.Distance(end, place) > SamePlace)
        {
            m_endOfTurns = place;
            Board.Instance!.FindTurns(Position2D, place, m_turns);
        }
        if (m_turns.Count > 0 && Vector2.Distance(Position2D, m_turns[0]) < speed * Session.Clock.FrameTime)
            m_turns.RemoveAt(0);
        return m_turns.Count > 0 ? m_turns[0] : place;
    }
}
