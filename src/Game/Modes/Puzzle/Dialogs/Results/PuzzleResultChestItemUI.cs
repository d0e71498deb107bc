/*
 * Draws one chest of a won puzzle and offers a button that opens it, free or by video. SetData
 * comes first: it stores the chest, redraws the card and may show the free button. SetAdState then
 * brings in the video button or the grey look, once a video check has answered. SetReward and
 * ShowOpen need no stored chest, so the shuffle can use them for its preview. Clicks on both
 * buttons go to the one listener given to SetClickListener.
 */
using Game.Props.Effects;

namespace Game.Modes.Puzzle.Dialogs.Results;

/// <summary>The card of one chest: closed with a button that opens it, or open with what it held.</summary>
public sealed class PuzzleResultChestItemUI : Box
{
    static readonly Vector2 cardSize = new(240, 364);

    public readonly UIButton FreeButton = OpenButton(ButtonStyle.Primary, null);
    public readonly UIButton VideoButton = OpenButton(ButtonStyle.Secondary, Sprites.IconVideo);

    readonly Image chest = Picture(Sprites.ChestClosed, Sprites.ChestClosed.Size * .8f, y: 52);
    readonly Image itemImage = Picture(null, new(80), y: 116);
    readonly Image noVideo = Picture(Sprites.IconVideo, new(64), y: -108);
    readonly Label itemCount = new("", Theme.TitleFont) { Position = new(0, -108), LeftToRight = true };
    PuzzleChestData? shown;

    public PuzzleResultChestItemUI()
        : base(Theme.Bisque, 36)
    {
        Size = cardSize;
        noVideo.Tint = Theme.Grey;
        this.With(chest, itemImage, itemCount, noVideo, FreeButton, VideoButton);
    }

    static Image Picture(Sprite? sprite, Vector2 size, float y) =>
        new(sprite)
        {
            Position = new(0, y),
            Size = size,
            BlocksPointer = false,
        };

    /// <summary>While it shows, the button takes the clicks on the whole card.</summary>
    static UIButton OpenButton(ButtonStyle style, Sprite? icon)
    {
        var button = new UIButton(TextString.ui_challenge_open_box, style, icon, Theme.CaptionFont)
        {
            Position = new(0, -104),
            Size = new(216, 96),
            CaptionPadding = 40,
        };
        // The area is a child of the button, so it is moved by (0, 104) to cancel the button's (0,
        // -104) and lie centred on the card.
        button.Add(new HotArea { Position = -button.Position, Size = cardSize });
        return button;
    }

    /// <summary>The listener is told true for an opening by video.</summary>
    public void SetClickListener(Action<bool> listener)
    {
        FreeButton.actionClick = () => listener(false);
        VideoButton.actionClick = () => listener(true);
    }

    public void SetData(PuzzleChestData data, bool hasFree)
    {
        shown = data;
        SetReward(data.Type, data.Count);
        ShowOpen(data.IsOpened);
        // Has to follow ShowOpen, which hides both buttons. The video button stays hidden until
        // SetAdState.
        FreeButton.Active = hasFree && !data.IsOpened;
    }

    public void SetReward(int type, int count)
    {
        itemImage.Sprite = type == PuzzleChestData.Keys ? Sprites.Key : Sprites.MarkRotate;
        itemCount.Value = $"x{count}";
    }

    /// <summary>Shows the chest open or closed, in colour and without a button.</summary>
    public void ShowOpen(bool open)
    {
        chest.Sprite = open ? Sprites.ChestOpen : Sprites.ChestClosed;
        Color = open ? Theme.HoneyPale : Theme.Bisque;
        itemImage.Active = itemCount.Active = open;
        SetGrayState(false);
        HideButton();
    }

    public void SetAdState(bool isValid, bool hasFree)
    {
        // The pattern also fails for null, so a card without data is left as it is, like one with
        // an opened chest or one shown during the free choice.
        if (shown is not { IsOpened: false } || hasFree)
            return;
        SetGrayState(!isValid);
        VideoButton.Active = isValid;
    }

    public void SetGrayState(bool gray)
    {
        // The icon shares its place with itemCount, which ShowOpen shows only on an open chest,
        // while SetAdState greys only closed ones.
        noVideo.Active = gray;
        if (gray)
            Gray.MakeGray(chest);
        else
            Gray.ReverseGray(chest);
    }

    public void HideButton() => FreeButton.Active = VideoButton.Active = false;
}
