/*
 * Adds no members to Manager, and is a different type from the JigsawManager in
 * Game.Progression.Jigsaw.
 */
namespace Game.Progression;

[Unbuilt]
public sealed class JigsawManager : Manager<JigsawManager>;
