namespace Game.Online.Backup.Dialogs;

/// <summary>A cloud that shows how the backup stands, with a sentence under it.</summary>
public sealed class CloudStatus : Column
{
    const float BobHeight = 12;

    readonly Image cloud = new(Sprites.CloudIdle) { Size = new(240, 192), BlocksPointer = false };

    public CloudStatus(string text = "")
        : base(Theme.Gap)
    {
        Add(new Node { Size = cloud.Size }.With(cloud));
        Message = Add(new Label(text));
        cloud.Add(new Motion("in", static n => n.ScaleTo(1, .32f, Ease.OutBack, from: .6f)));
    }

    public Label Message { get; }

    public void Show(Sprite picture, string text)
    {
        cloud.Sprite = picture;
        Message.Value = text;
    }

    /// <summary>The cloud bobs while the game waits for the server.</summary>
    public void ShowBusy(Sprite picture, string text)
    {
        Show(picture, text);
        cloud.MoveTo(new(0, BobHeight), .6f, Ease.InOutSine).Loop(-1, yoyo: true);
    }
}
