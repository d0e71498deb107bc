/*
 * Shows a rolled value by counting an integer tween down to it while the image spins and grows.
 */
namespace Game.Legacy.Battle.Views;

/// <summary>A die that tumbles through some faces before it shows its roll.</summary>
public sealed class Die : Image
{
    const float TumbleSeconds = .6f;
    const int Tumbles = 7;
    const float MaxTilt = 9;

    Tween? tumble;

    public Die()
        : base(Sprites.Die[1]) => Size = new(96);

    public void Roll(int value)
    {
        var tilt = (App.CosmeticRandom.NextSingle() * 2 - 1) * MaxTilt;
        tumble?.Kill();
        // For a roll of 3 the tween runs from 10 down to 3. The modulo keeps the index between 1
        // and DieFaces.
        tumble = this.TweenInt(
            value + Tumbles,
            value,
            TumbleSeconds,
            face => Sprite = Sprites.Die[(face - 1) % GameRecord.DieFaces + 1]
        );
        this.RotateTo(tilt, TumbleSeconds, from: tilt + 360);
        this.ScaleTo(1, TumbleSeconds, Ease.OutBack, from: .6f);
    }
}
