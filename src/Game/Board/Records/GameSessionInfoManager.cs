/*
 * Declares a type with no members of its own, marked Unbuilt.
 */
namespace Game.Board.Records;

[Unbuilt]
public class GameSessionInfoManager;
