namespace Game.Progression.Jigsaw;

[Unbuilt]
public sealed class JigsawManager : Manager<JigsawManager>;
