/*
 * Shows the chosen pictures in a row with a button to add more. A click asks the FeedbackEngine
 * for a photo, and OnImageSelectEnd turns a usable result into an ImageSelectItem. The items list
 * holds the pictures in order and gives the paths to send; ShowRoomLeft must run after each change
 * to it.
 */
using Game.Surveys.Feedback.Upload;

namespace Game.Surveys.Feedback;

/// <summary>The pictures chosen for the form, and a button for another while there is room.</summary>
public sealed class ImageSelector : Row
{
    const int MaxItems = 3;

    public readonly UIButton AddImageButton = new UIButtonScale { Size = new(ImageSelectItem.Side) };

    readonly Caption hint = new(TextString.ui_feedback_add_picture) { Align = TextAlign.Start };
    readonly List<ImageSelectItem> items = [];
    /// <summary>
    /// Null until SetFeedback is called; until then a click on the add button does nothing.
    /// </summary>
    FeedbackEngine? engine;

    public ImageSelector()
        : base(Theme.Gap)
    {
        Justify = Justify.Start;
        AddImageButton.actionClick = OnAddImageBtn;
        AddImageButton.With(
            new Box(Theme.Bisque, ImageSelectItem.Radius) { Anchor = Anchor.Fill },
            new Image(Sprites.IconAddPicture) { Size = new(88), Tint = Theme.InkSoft }
        );
        Add(AddImageButton);
        Add(hint);
    }

    public void SetFeedback(FeedbackEngine feedback) => engine = feedback;

    public List<string> GetSelectedImgPath() => items.ConvertAll(static item => item.Path);

    public List<Sprite> GetSelectedImgSprite() => items.ConvertAll(static item => item.PreviewImg.Sprite!);

    void OnAddImageBtn()
    {
        if (items.Count < MaxItems)
            engine?.SelectPhoto(OnImageSelectEnd);
    }

    // The system's dialog may stay open longer than the form.
    void OnImageSelectEnd(PhotoResult result)
    {
        // Nothing is added if the form is gone, no path came back or the picture can't be loaded.
        if (
            Destroyed
            || result.FilePath is not { Length: > 0 } path
            || FeedbackUtils.LoadSprite(path) is not { } sprite
        )
            return;
        var item = Add(new ImageSelectItem(path, sprite));
        // Read before the item joins the list, so the first picture gets index 0 and the second 1,
        // ahead of the button and the hint.
        item.Index = items.Count;
        item.CloseBtn.actionClick = () => Remove(item);
        item.ScaleTo(1, .24f, Ease.OutBack, from: .6f);
        items.Add(item);
        ShowRoomLeft();
    }

    void Remove(ImageSelectItem item)
    {
        items.Remove(item);
        item.Destroy();
        ShowRoomLeft();
    }

    void ShowRoomLeft()
    {
        AddImageButton.Active = items.Count < MaxItems;
        hint.Active = items.Count == 0;
    }
}
