/*
 * Drives real battles with a bot so that the pictures show a game under way. A sample's argument
 * lambda does the work: it opens the play page, starts the battle, launches Play as a coroutine
 * and returns the controller as the argument. Play then goes on in the background while the
 * sample's Seconds run, so the number of moves and the seconds have to suit each other.
 */
using Dev.Bricks;
using Game.Legacy.Battle;
using Game.Legacy.Battle.Pages;
using Game.Legacy.Battle.States;

namespace Dev.Gallery.Events;

/// <summary>Each kind of battle some rounds in, and the battle's dialogs.</summary>
sealed class BattleSection : IGallerySection
{
    /// <summary>
    /// Playing names a sample after its battle type, so the second CollectTargetScore and the
    /// second NeutralResource are renamed to keep the names distinct.
    /// </summary>
    public IEnumerable<ScreenSample> Screens =>
        [
            Playing(new(EBattleType.Survival, 0, 4), moves: 99, seconds: 14),
            Playing(new(EBattleType.CollectBestScore, 0, 2), moves: 99, seconds: 20),
            Playing(new(EBattleType.CollectTargetScore, 300, 3), moves: 16),
            Playing(new(EBattleType.CollectTargetRabbit, 8, 4), moves: 17),
            Playing(new(EBattleType.CollectTargetPearl, 5, 3), moves: 19),
            Playing(new(EBattleType.LightLampBulb, 0, 2), moves: 16),
            Playing(new(EBattleType.NeutralResource, 40, 2), moves: 13),
            Playing(new(EBattleType.CollectTargetScore, 10, 2), moves: 9) with
            {
                Name = "battle-won",
            },
            Playing(new(EBattleType.NeutralResource, 40, 4), moves: 0, seconds: 1) with
            {
                Name = "battle-round",
            },
            new(UIType.BattlePlayPage, HoldRazor) { Name = "battle-razor", Seconds = 11 },
            new(UIType.BattleChoose),
            new(UIType.BattleChoose, UnfoldChoices) { Name = "battle-choices" },
            new(UIType.BattleNotify, () => new BattleNotifyArgs(true, "玩家：2已死亡", null)),
        ];

    static ScreenSample Playing(BattleParam param, int moves, float seconds = 11) =>
        new(UIType.BattlePlayPage, () => Start(param, moves)) { Name = $"battle-{param.Type}", Seconds = seconds };

    /// <summary>
    /// Closes the home page first, then shows the play page and fetches its logic; the fetch
    /// depends on Show having registered the page.
    /// </summary>
    static BattlePlayPageLogic OpenPage()
    {
        UIManager.Instance.Close(UIType.HomePage);
        UIManager.Instance.Show(UIType.BattlePlayPage);
        return (BattlePlayPageLogic)UIManager.Instance.GetBaseUI(UIType.BattlePlayPage)!;
    }

    /// <summary>
    /// Leaves BattleChoose open, unlike Start, because the list to unfold belongs to the choice of
    /// battle.
    /// </summary>
    static BattleController UnfoldChoices()
    {
        var page = OpenPage();
        page.Run(Unfold());
        return page.Controller;

        static IEnumerator<Wait> Unfold()
        {
            // Gives the dialog time to appear, as Find has to meet its DropDown in the tree.
            yield return Wait.Seconds(.3f);
            App.Current.Root.Find<DropDown>()!.Open();
        }
    }

    static BattleController HoldRazor()
    {
        // With no moves the Play begun by Start ends at once, so the one in Hold is the only bot
        // that sends commands.
        var battle = Start(new(EBattleType.CollectTargetRabbit, 8, 3), moves: 0);
        battle.PlayerView.Run(Hold());
        return battle;

        IEnumerator<Wait> Hold()
        {
            // The inner call runs first: it adds 2 to player 1's count in the handler, and its
            // result then goes to the view, which keeps both in step.
            battle.PlayerView.SetPlayerCollect(1, battle.PlayerHandler.AddPlayerCollectCount(1, 2), 2);
            yield return battle.PlayerView.Run(Play(battle, moves: 2));
            // The press has no release, so the picture catches the drag still held at the new
            // position.
            App.Current.Pointer.Press(battle.PlayerView.SeatOf(1).Stat.Rabbit.WorldCenter);
            App.Current.Pointer.Move(Page.At(500, 980));
        }
    }

    /// <summary>
    /// The order matters: the page must exist before its controller is used, the choice dialog must
    /// not cover it, and the game must run before the bot looks for a move.
    /// </summary>
    static BattleController Start(BattleParam param, int moves)
    {
        var page = OpenPage();
        UIManager.Instance.Close(UIType.BattleChoose);
        page.Controller.StartGame(param);
        page.Run(Play(page.Controller, moves));
        return page.Controller;
    }

    /// <summary>Stops where a player must pass, except to let the first player of a survival battle die.</summary>
    static IEnumerator<Wait> Play(BattleController battle, int moves)
    {
        var board = App.Current.Root.Find<BattlePlayPageUI>()!.Board;
        var players = battle.PlayerHandler;
        for (var move = 0; move < moves; move++)
        {
            yield return Wait.Until(() => battle.State == EBattleState.PlayerDrag);
            // The pattern also tests for null, so this branch is skipped when the bot finds no
            // move. A survival battle with nobody dead then passes the turn, which also counts as
            // a move; otherwise the bot stops.
            if (BattleBot.Choose(battle) is var (slot, cell))
                battle.AddCommand(
                    new FillCommand(
                        players.RunningPlayerId,
                        slot,
                        board.ToWorld(board.GetLocalPosWithRowColForEffect(cell)),
                        default
                    )
                );
            else if (battle.BattleType == EBattleType.Survival && !players.PlayerList.Any(player => player.IsDead))
                battle.AddCommand(new SkipCommand(players.RunningPlayerId));
            else
                yield break;
            // Leaves time for the command to take effect; without it the next wait could still see
            // the PlayerDrag state of this turn.
            yield return Wait.Seconds(.1f);
        }
    }
}
