/*
 * Moves and draws short-lived specks kept in a ring of fixed size. Burst writes new ones at a
 * cursor that runs round the ring; OnUpdate feeds it from Rate, then ages and moves the live
 * specks and frees those whose time is up. Draw packs the live ones to the front of the arrays
 * that a single atlas call takes. A Life above zero marks a slot as live, and Count must keep step
 * with that.
 */
namespace Engine.Drawing;

/// <summary>Hundreds of small things in one call: petals, sparkles, dust. When there are too many, the oldest give way.</summary>
public sealed class Particles : Graphic
{
    record struct Speck(Vector2 Place, Vector2 Speed, float Age, float Life, float Angle, float Turn, float Width, SKColor Color);

    const float Swing = 4;                                                   // to and fro in radians a second

    readonly Spray spray;
    readonly Speck[] specks;
    readonly SKRect[] pictures;
    readonly SKRotationScaleMatrix[] places;
    readonly SKColor[] colors;
    int next;
int density;
    float due;

    public Particles(Spray spray, int most = 300)
    {
        this.spray = spray;
Solid = false;
        specks = new Speck[most];
pictures = new SKRect[most];
places = new SKRotationScaleMatrix[most];
colors = new SKColor[most];
    }

    /// <summary>How many fly now.</summary>
    public int Count { get; private set; }
    /// <summary>As many come each second, from anywhere in the node's rectangle.</summary>
    public float Rate { get; set; }

    public void Burst(int count, Vector2 from = default) => Burst(count, new Rect(from, default));

    public void Burst(int count, Rect within)
    {
        var chance = App.Sparks;
        for (; count > 0; count--)
        {
            // Slots are filled in turn, so in a full ring this one holds the oldest speck, which
            // is overwritten. Count rises only if the slot was free.
            ref var speck = ref specks[next];
            next = (next + 1) % specks.Length;
            if (speck.Life <= 0) Count++;
            var toward = spray.Toward.Pick(chance) * MathF.PI / 180;
            speck = new(
                within.Min + within.Size * new Vector2(chance.NextSingle(), chance.NextSingle()),
                spray.Speed.Pick(chance) * new Vector2(MathF.Cos(toward), MathF.Sin(toward)),
                0, spray.Life.Pick(chance), spray.Angle.Pick(chance), spray.Turn.Pick(chance), spray.Width.Pick(chance),
                spray.Colors[chance.Next(spray.Colors.Length)]);
        }
    }

    public void Clear()
    {
        Array.Clear(specks);
        Count = 0;
    }

    protected internal override void OnUpdate()
    {
        var seconds = App.Clock.Delta;
        // The leftover fraction is carried on: at a Rate of 30 and steps of 1/60 second, due grows
        // by .5 and every second update brings one speck.
        due = Rate > 0 ? due + Rate * seconds : 0;
        Burst((int)due, Rect);
        due -= (int)due;
        if (Count == 0) return;
        foreach (ref var speck in specks.AsSpan())
        {
            if (speck.Life <= 0) continue;
            speck.Age += seconds;
            speck.Speed += (spray.Pull - speck.Speed * spray.Drag) * seconds;
            speck.Place += speck.Speed * seconds;
            speck.Angle += speck.Turn * seconds;
            if (speck.Age < speck.Life) continue;
            speck = default;
            Count--;
        }
    }

    protected internal override void OnDisable() => Clear();

    protected internal override void Draw(Painter on, SKRect r)
    {
        if (Count == 0) return;
        var sheet = spray.Sprite.Sheet;
        // All specks show the same source rectangle, so it is filled in again only when the
        // density changes.
        if (density != sheet.DensityFor(on.Scale)) Array.Fill(pictures, spray.Sprite.At(density = sheet.DensityFor(on.Scale)));
        var width = pictures[0].Width;
var middle = new SKPoint(pictures[0].Width / 2, pictures[0].Height / 2);
        var seen = 0;
        for (var i = 0; i < specks.Length; i++)
        {
            ref readonly var speck = ref specks[i];
            if (speck.Life <= 0) continue;
            var age = speck.Age / speck.Life;
// The slot number shifts the phase, so neighbours do not swing together. Sway moves only the drawn
// place and never builds up in Place.
var sway = spray.Sway * MathF.Sin(speck.Age * Swing + i);
            places[seen] = View.ToSkia(speck.Place + new Vector2(sway, 0), speck.Width * float.Lerp(1, spray.Shrink, age) / width, speck.Angle, middle);
            // Alpha stays whole until the last Fade share of life: with Fade .25, a speck at .9 of
            // its life keeps .1 / .25 = .4 of it.
            colors[seen++] = speck.Color.WithAlpha((byte)(speck.Color.Alpha * Math.Min(1, (1 - age) / spray.Fade)));
        }
        // The call takes the whole arrays, so places left from an earlier draw would show again.
        places.AsSpan(seen).Clear();                                         // nothing shows when the first one has no place
        on.Canvas.DrawAtlas(sheet.At(density), pictures, places, colors, SKBlendMode.Modulate, Painter.Sharp, on.Paint(SKColors.White));
    }
}
