namespace Game.Legacy.Battle;

/// <summary>The round and the dice of a battle.</summary>
public sealed class GameRecord
{
    public const int DiceCount = 3;
    public const int DieFaces = 6;

    /// <summary>All 0 before the first roll.</summary>
    public int[] Dices { get; private set; } = new int[DiceCount];
    public int DiceTotal => Dices.Sum();
    public int Round { get; private set; } = 1;

    public void Init()
    {
        Dices = new int[DiceCount];
        Round = 1;
    }

    public void RollDice()
    {
        for (var i = 0; i < Dices.Length; i++)
            Dices[i] = App.Current.Random.Next(1, DieFaces + 1);
    }

    public void OnRoundEnd() => Round++;
}
