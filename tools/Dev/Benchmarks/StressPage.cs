/*
 * Builds its whole content in the constructor: a grid of small nodes, a board below it and a
 * particle source over the board. After that only the Rotator components and the particles change
 * from frame to frame, while the board's sprites are set once and merely drawn again. The amounts
 * are fixed, so each run faces the same load.
 */
using Game;

namespace Dev.Benchmarks;

/// <summary>
/// A page as crowded as the game gets: 300 mixed nodes, some rotating, a half-filled board and a steady stream of
/// particles.
/// </summary>
sealed class StressPage : Page
{
    const int Nodes = 300;
    const int Columns = 20;
    const int Cells = 10;

    public StressPage()
        : base(Sprites.PageClassic)
    {
        for (var i = 0; i < Nodes; i++)
        {
            // The four kinds take turns, which makes 75 of each.
            Graphic node = (i % 4) switch
            {
                0 => new Box(Theme.Lake, 12) { Size = new(44) },
                1 => new Image(Sprites.IconHome) { Size = new(44) },
                2 => new PageText(i.ToString(System.Globalization.CultureInfo.InvariantCulture), Theme.BadgeFont),
                _ => new Surface(ButtonStyle.Plain.Raised(12)) { Size = new(44) },
            };
            // Twenty columns, 50 apart, are centred on x = 0, from -475 to 475. The 15 rows run
            // from y = -900 to -200; node 299 sits at 475, -200.
            node.Position = new(i % Columns * 50 - 475, i / Columns * 50 - 900);
            // As 4 and 5 share no factor, the 60 rotating nodes include 15 of each kind.
            if (i % 5 == 0)
                node.Add(new Rotator());
            Add(node);
        }
        Add(new HalfFilledBoard { Position = new(0, 300) });
        // A rate of 200 and a life of 1.5 keep about 300 particles in the air.
        var petals = new ParticleSettings(Sprites.Petal)
        {
            Life = 1.5f,
            Speed = (100, 500),
            Acceleration = new(0, -240),
            Spin = 90,
        };
        Add(new Particles(petals) { Rate = 200, Position = new(0, 300) });
    }

    sealed class Rotator : Component
    {
        protected override void OnUpdate() => Node.Rotation += App.Clock.Delta * 90;
    }

    sealed class HalfFilledBoard : Graphic
    {
        const float Side = 96;
        readonly SpriteBatch cells = new(Cells * Cells, layers: 5);

        public HalfFilledBoard()
        {
            for (var i = 0; i < Cells * Cells; i++)
            {
                // Centres the board on the node: cell 0 lies at -432, -432 and cell 99 at 432,
                // 432.
                var place = (new Vector2(i % Cells, i / Cells) - new Vector2((Cells - 1) / 2f)) * Side;
                cells.Set(i, Sprites.WellClassic, place, Side);
                // Even cells get a tile, which fills half the board. The index runs from 0 to 8:
                // cell 98 gives (8 + 9) / 2 = 8.
                if (i % 2 == 0)
                    cells.Set(i, Sprites.TileClassic[(i % Cells + i / Cells) / 2], place, Side, layer: 1);
                // A multiple of 8 is even, so a star always lies on a tile.
                if (i % 8 == 0)
                    cells.Set(i, Sprites.MarkStar, place, Side, layer: 2);
            }
        }

        protected override void Draw(Painter on, SKRect r) => cells.Draw(on);
    }
}
