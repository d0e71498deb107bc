using Game.Shell.Kit;

namespace Game.Shell.Screens;

/// <summary>A small board in the making: the last piece hovers over its place and is about to settle.</summary>
public sealed class HomePicture : Node
{
    const float Cell = 116;
    static readonly string[] laid = ["XXXX", "XXXX", "XX..", "XXX."];
    static readonly Vector2[] piece = [new(0, 0), new(1, 0), new(1, -1)];

    static readonly Vector2 rest = new(Cell * .98f, -Cell * .42f);

    readonly Node hand = new() { Rotation = -7 };

    public HomePicture()
    {
        for (var ring = 0; ring < 4; ring++) Add(new Ring(330 + ring * (48 + ring * 14), .31f - ring * .07f));
        for (var row = 0; row < 4; row++)
            for (var column = 0; column < 4; column++)
                Add(Tile(laid[row][column] == 'X' ? Sprites.TileClassic[row + column + 1] : Sprites.TileShadow, new(column - 1.5f, 1.5f - row), laid[row][column] == 'X' ? 1 : .5f));
        foreach (var cell in piece) hand.Add(Tile(Sprites.TilePorcelain, cell - new Vector2(.5f, -.5f), 1));
        Add(hand);
    }

    static Image Tile(Sprite sprite, Vector2 cell, float alpha) => new(sprite) { Position = cell * Cell, Size = new(Cell), Alpha = alpha, Solid = false };

    protected override void OnEnable() => hand.MoveTo(rest + new Vector2(0, 18), 2.4f, Ease.InOutSine, from: rest).Loop(-1, swing: true);

    sealed class Ring(float radius, float alpha) : Graphic
    {
        protected override void Draw(Painter on, SKRect r)
        {
            var paint = on.Paint(Look.Porcelain.Clear(alpha));
            (paint.IsStroke, paint.StrokeWidth) = (true, 4);
            on.Canvas.DrawCircle(r.MidX, r.MidY, radius, paint);
            paint.IsStroke = false;
        }
    }
}
