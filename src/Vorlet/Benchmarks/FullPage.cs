/*
 * Fills a page with a fixed, heavy load for measuring frames: a grid of mixed nodes, a board drawn
 * from sprites and a steady stream of particles. The constructor builds it all once; afterwards
 * only the turning nodes and the particles change from frame to frame.
 */
using Game;
using Game.Shell.Kit;

namespace Vorlet.Benchmarks;

/// <summary>As much as a busy moment shows: 300 nodes of all kinds, some of them turning, a half-filled board and a burst that never ends.</summary>
sealed class FullPage : Page
{
    const int Nodes = 300;
const int Columns = 20;
const int Cells = 10;

    public FullPage() : base(Sprites.PageClassic)
    {
        for (var i = 0; i < Nodes; i++)
        {
            Graphic node = (i % 4) switch
            {
                0 => new Box(Look.Lake, 12) { Size = new(44) },
                1 => new Image(Sprites.IconHome) { Size = new(44) },
                2 => new PageText(i.ToString(System.Globalization.CultureInfo.InvariantCulture), Look.Badge),
                _ => new Ware(Glaze.Plain.Finish(12)) { Size = new(44) },
            };
            // Twenty columns and fifteen rows, 50 apart: node 0 stands at (-475, -900) and node
            // 299 at (475, -200).
            node.Position = new(i % Columns * 50 - 475, i / Columns * 50 - 900);
            // Sixty nodes turn. As 5 and 4 share no factor, they are spread evenly over the four
            // kinds.
            if (i % 5 == 0) node.Add(new Turning());
            Add(node);
        }
        Add(new HalfBoard { Position = new(0, 300) });
        // At 200 a second and a life of 1.5 seconds, about 300 are alive at a time.
        Add(new Particles(new(Sprites.Petal) { Life = 1.5f, Speed = (100, 500), Pull = new(0, -240), Turn = 90 }) { Rate = 200, Position = new(0, 300) });
    }

    sealed class Turning : Component
    {
        protected override void OnUpdate() => Node.Rotation += App.Clock.Delta * 90;
    }

    sealed class HalfBoard : Graphic
    {
        const float Side = 96;
        readonly SpriteGrid cells = new(Cells * Cells, layers: 5);

        public HalfBoard()
        {
            for (var i = 0; i < Cells * Cells; i++)
            {
                // Centres the board on the node: columns 0 and 9 lie at -432 and 432.
                var place = (new Vector2(i % Cells, i / Cells) - new Vector2((Cells - 1) / 2f)) * Side;
                cells.Put(i, Sprites.WellClassic, place, Side);
                // With ten cells to a row, an even index means an even column. The sprite index
                // runs from 0 to (8 + 9) / 2 = 8, so at least nine tiles are needed.
                if (i % 2 == 0) cells.Put(i, Sprites.TileClassic[(i % Cells + i / Cells) / 2], place, Side, layer: 1);
                if (i % 8 == 0) cells.Put(i, Sprites.MarkStar, place, Side, layer: 2);
            }
        }

        protected override void Draw(Painter on, SKRect r) => cells.Draw(on);
    }
}
