namespace Game.Progression.Trophies;

/// <summary>A quieter trophy effect, in which the cups change places without leaving the stand.</summary>
public sealed class TrophyUpdateEffect : TrophyEffect
{
    protected override Tween PlayUpdate() => ReplaceWith(NewTrophy, fromScale: 0);

    protected override Tween PlayUnlock() => ReplaceWith(BigTrophy, fromScale: 2.4f);

    Sequence ReplaceWith(Image trophy, float fromScale)
    {
        trophy.Active = true;
        trophy.Alpha = 0;
        return new Sequence(this)
            .Append(OldTrophy.FadeTo(0, .3f))
            .Append(trophy.ScaleTo(1, .5f, Ease.OutBack, from: fromScale))
            .Join(trophy.FadeTo(1, .2f));
    }
}
