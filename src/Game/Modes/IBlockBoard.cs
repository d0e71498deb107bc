namespace Game.Modes;

[Unbuilt]
public interface IBlockBoard;
