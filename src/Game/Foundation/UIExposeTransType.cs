/*
 * Names the fixed targets on the home page and the block board; no member has an explicit value,
 * so inserting one in the middle renumbers those after it.
 */
namespace Game.Foundation;

/// <summary>The parts of screens that a tutorial can point at.</summary>
public enum UIExposeTransType
{
    HomePage_RotateButton,
    HomePage_RotateNumText,
    BlockBoard_MENU_BTN,
    BlockBoard_BOARD_BG,
    BlockBoard_PANEL,
    BlockBoard_ROTATE_BTN,
    BlockBoard_ROTATE_STATE_BTN,
    BlockBoard_ROTATE_LOCK,
    BlockBoard_MASK,
    BlockBoard_Effect_Container,
    BlockBoard_Puzzle_Flower,
    BlockBoard_ROTATE_ICON,
    BlockBoard_PUZZLE_BTN,
    BlockBoard_Holder,
    BlockBoard_ScoreUI,
    HomePage_PUZZLE_BTN,
    BlockBoard_FistGift,
}
