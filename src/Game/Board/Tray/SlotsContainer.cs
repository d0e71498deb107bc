namespace Game.Board.Tray;

[Unbuilt]
public class SlotsContainer;
