/*
 * Decides a battle by the loads that boats bring to their owners. The constructor reads both the
 * board and the players, so both must be set up before the mode is created. After that, a
 * placement hands the boats it hit to the player who placed the piece, and the end of a round
 * credits each load to whoever owns the boat at that moment. The winner is found from the totals
 * in loads, not from the players' own CollectCount.
 */
using Game.BrickBoard.Rules.Entities;
using Game.BrickBoard.Rules.Results;
using Game.Legacy.Battle.States;

namespace Game.Legacy.Battle.Modes;

/// <summary>A boat belongs to whoever hit it last, and brings its owner one load a round. It is a race for loads.</summary>
public sealed class NeutralResourceMode : BattleMode
{
    static readonly SKColorF yellow = new(1, 235 / 255f, 4 / 255f);

    readonly Dictionary<int, NeutralResource> boats = [];
    readonly Dictionary<int, int> loads = [];
    readonly int targetCount;
    readonly bool isTwoPlayer;

    /// <summary>Shares the board's boats out among the players, one each in turn.</summary>
    public NeutralResourceMode(BattleController controller, int targetCount, bool isTwoPlayer)
        : base(controller)
    {
        this.targetCount = targetCount;
        this.isTwoPlayer = isTwoPlayer;
        foreach (var boat in controller.BoardHandler.GetAllBrick().Values.OfType<NeutralResource>())
        {
            // The number of boats dealt so far picks the seat: with 2 players, three boats go to
            // players 1, 2 and 1. The boat is stored after this, or the count would be one ahead.
            Give(boat, Players[boats.Count % Players.Count].Id);
            boats[boat.Id] = boat;
        }
    }

    public override void OnFillSuccess(FillResultTotal ret, FillCommand cmd)
    {
        var hurts = ret.PassiveRets.Prepend(ret.Main).SelectMany(pass => pass.BlockHurts.Values);
        foreach (var change in hurts.Select(hurt => hurt.HurtBehavior).OfType<NeutralResChangeRet>())
        {
            Give(boats[change.Id], cmd.PlayerId);
            // The result gets the new owner and colour as well as the boat, because it is shown
            // only after this call.
            change.Owner = cmd.PlayerId;
            change.Color = ColorOf(cmd.PlayerId);
        }
    }

    public override void OnRoundEnd(BehaviorResultTotal ret)
    {
        foreach (var load in ret.BehaviorResult.Behaviors.OfType<NeutralCollect>())
        {
            // A load whose boat was not on the board at the start has no known owner and is
            // skipped.
            if (boats.GetValueOrDefault(load.Id) is not { Owner: var owner })
                continue;
            loads[owner] = loads.GetValueOrDefault(owner) + load.CollectCount;
            Controller.PlayerView.SetPlayerCollect(owner, loads[owner], load.CollectCount);
        }
    }

    protected override int? FindWinner() => WinnerBy(player => loads.GetValueOrDefault(player.Id), targetCount);

    void Give(NeutralResource boat, int playerId)
    {
        boat.Owner = playerId;
        boat.Color = ColorOf(playerId);
    }

    /// <summary>
    /// Yellow goes to player 2 in a game for two, and to player 3 otherwise, when player 2 is
    /// magenta.
    /// </summary>
    SKColorF ColorOf(int playerId) =>
        playerId switch
        {
            1 => new(0, 1, 1),
            2 => isTwoPlayer ? yellow : new(1, 0, 1),
            3 => yellow,
            4 => new(0, 0, 1),
            _ => new(1, 1, 1),
        };
}
