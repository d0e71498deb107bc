/*
 * Offers a static LoadRound whose empty body leaves all state unchanged.
 */
namespace Game.Board.Records;

[Unbuilt]
public class RoundInfo
{
    public static void LoadRound() { }
}
