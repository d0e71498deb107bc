using Game.Shell.Kit;

namespace Game.Modes.Boards;

/// <summary>The wells in which tiles are laid, and the shadow of the whole board.</summary>
sealed class BoardBed : Graphic
{
    readonly SpriteGrid wells = new(BoardImage.Side * BoardImage.Side);
    readonly Finish ground;

    public BoardBed(BoardTheme theme, float cell)
    {
        Size = new(BoardImage.Side * cell);
        ground = new(44, new Coat(-12, 0, theme.Gaps)) { Drop = new(24, 56, .38f) };
        for (var i = 0; i < wells.Count; i++) wells.Put(i, theme.Well, BoardImage.Middle(i / BoardImage.Side, i % BoardImage.Side) * cell, cell);
    }

    protected override void Draw(Painter on, SKRect r)
    {
        ground.Draw(on, r);
        wells.Draw(on);
    }
}
