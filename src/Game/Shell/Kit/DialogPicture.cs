namespace Game.Shell.Kit;

/// <summary>The picture under a dialog's title. It pops in just after the panel.</summary>
public sealed class DialogPicture : Image
{
    public DialogPicture(Sprite picture)
        : base(picture)
    {
        Size = new(240);
        BlocksPointer = false;
        Add(new Motion("in", static n => n.ScaleTo(1, .32f, Ease.OutBack, from: .6f)));
    }
}
