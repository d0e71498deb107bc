namespace Game.Shell.Ui;

/// <summary>Names a screen that opened or closed. The bus messages of the same names carry the bare type.</summary>
public record UIEvent(UIType Type);

public sealed record UIOpen(UIType Type) : UIEvent(Type);

public sealed record UIClose(UIType Type) : UIEvent(Type);
