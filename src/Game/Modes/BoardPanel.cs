namespace Game.Modes;

[Unbuilt]
public class BoardPanel;
