/*
 * Times the deletion of an account twice on one server, as the chat log of a single team grows,
 * and compares the two times. The local Write adds lines and then measures.
 */
using Cellora.Gallery;

namespace Cellora.Bench;

/// <summary>Deleting an account beside 300,000 chat lines of others, against 3,000: every other call waits for it.</summary>
static class DeletionCost
{
    const int Few = 3000;
    const int Many = 300_000;

    public static void Run()
    {
        using var server = new TestServer(TimeProvider.System);
        var writer = server.NewPlayer();
        var teamId = writer.Found();
        var few = Write(Few);
        Measure.Print("deleting an account beside 3,000 chat lines", few, "ms");
        // The first 3,000 lines are still there, so 297,000 more make 300,000.
        Measure.AtMost(3, "deleting an account beside 300,000 chat lines", Write(Many - Few) / few, "times that beside 3,000");

        double Write(int lines)
        {
            server.Ask(database => database.Execute("""
                WITH RECURSIVE n(i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < $1)
                INSERT INTO chat_lines (id, team_id, type, sub_type, user_id, user_name, text, created_at)
                SELECT lower(hex(randomblob(12))), $2, 's', iif(i % 10, 'join', 'accept'), $3, 'Lea', 'Hello', i FROM n
                """, lines, teamId, writer.UserId));
            // The account is new and wrote none of the lines; making it is part of the time.
            return Measure.Nanoseconds(1, () => server.NewPlayer().Post("/account/DeleteId")) / 1e6;
        }
    }
}
