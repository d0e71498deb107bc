/*
 * Checks the first gift, 20 keys and a dialog that teaches the holder, from the move that wins it
 * to the point where play goes on. WinFirstGift brings the score to 299 and lets a placed piece do
 * the rest. The dialog blocks the board until its lesson is done or has become impossible. Other
 * screens, a lost game and a kill must neither lose the keys nor pay them twice.
 */
using Game.Props.Holder;
using Game.Tutorials;
using Tests.Modes;

namespace Tests.Props.Holder;

public sealed class FirstGiftTests : PlayedGame
{
    static int Keys => HolderManager.Instance.GetKeyCount();
    static bool IsOpen => UIManager.Instance.IsUIOpened(UIType.FirstGift);

    void WinFirstGift()
    {
        SetBoard([101, 101, 101]);
        // One point short of the 300 that bring the gift, so that a real move wins it.
        Classic.CheatAddScore(299);
        game.Player.Put(0, new(0, 0));
        game.RunUntil(static () => IsOpen, seconds: 5);
    }

    [Fact]
    public void The_dialog_waits_until_a_piece_is_in_the_holder()
    {
        WinFirstGift();
        game.RunUntil(() => game.One<FirstGiftUI>().Message.Active);
        game.Back();
        game.Player.Put(1, new(5, 5));
        game.Run(seconds: 1);
        // Neither Back nor a piece dropped on the board gets past the dialog: the cell is still
        // empty.
        Assert.Equal((true, 0), (IsOpen, Grid.GetBoardData()[5, 5]));

        game.Player.PutInHolder(1);
        game.Run(seconds: .5f);
        // The same cell as before, which now accepts a piece because the holder has been filled.
        game.Player.Put(2, new(5, 5));
        Assert.Equal((false, 101, 20, 1), (IsOpen, Tray.GetHolderBlock(), Keys, Grid.GetBoardData()[5, 5]));
    }

    [Theory]
    [InlineData("holder in use")]
    [InlineData("game lost")]
    [InlineData("closed from outside")]
    public void Without_its_lesson_the_dialog_leaves_and_frees_the_board(string situation)
    {
        WinFirstGift();
        // The fourth value goes into the holder, so there is no room left for the lesson.
        if (situation == "holder in use")
            SetBoard([101, 101, 101, 104]);
        else if (situation == "game lost")
            Lose();
        else
            UIManager.Instance.Close(UIType.FirstGift);
        game.RunUntil(static () => !IsOpen, seconds: 6);
        // The flag has to be cleared however the dialog ends, or the tutorial would go on without
        // it.
        Assert.Equal((false, 20), (GuideManager.Instance.IsFirstGiftTutorial, Keys));
        Assert.Equal(situation == "holder in use" ? 104 : 0, Tray.GetHolderBlock());
    }

    [Theory]
    [InlineData(UIType.HomePage)]
    [InlineData(UIType.Setting)]
    public void The_dialog_waits_until_no_screen_covers_the_page(UIType screen)
    {
        Classic.CheatAddScore(300);
        // Shown in the same moment as the points, before the dialog has had time to open.
        UIManager.Instance.Show(screen);
        game.Run(seconds: 7);
        Assert.False(IsOpen);

        UIManager.Instance.Close(screen);
        game.RunUntil(static () => IsOpen, seconds: 7);
    }

    [Fact]
    public void A_gift_won_by_the_losing_move_is_shown_before_the_result()
    {
        // The move that wins the gift also leaves no place for the other pieces, so gift and
        // result are due together.
        SetBoard([101, 118, 118], stripes);
        Classic.CheatAddScore(299);
        game.Player.Put(0, new(0, 1));
        game.RunUntil(static () => IsOpen, seconds: 7);
        game.Run(seconds: 3);
        Assert.Equal((true, false), (IsOpen, UIManager.Instance.IsUIOpened(UIType.NewResult)));

        game.RunUntil(static () => !IsOpen && UIManager.Instance.IsUIOpened(UIType.NewResult), seconds: 5);
        Assert.Equal(20, Keys);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2.5f)]
    [InlineData(6)]
    public void A_kill_in_the_middle_neither_loses_nor_doubles_the_keys(float seconds)
    {
        WinFirstGift();
        game.Run(seconds);
        KillAndStart();
        // A move after the restart would bring the gift again if it had not been saved as given.
        game.Player.Put(1, new(5, 5));
        game.Run(seconds: 2);
        Assert.Equal((false, 20, true), (IsOpen, Keys, HolderManager.Instance.IsHolderAvailable));
    }
}
