/*
 * Draws one bar of the chart and animates its growth. The increase, number and star are children
 * of curValue, anchored to its top, so they move along when its height changes. Init sets a still
 * bar; ToValue then runs two phases of one second each: the bar takes its height in the new scale
 * while the increase grows on it, and Merge makes the bar taller by the increase and fades the
 * increase out. Heights come in as fractions of maxHeight.
 */
namespace Game.Progression.Statistics;

public sealed partial class Histogram
{
    // Nested, so that everywhere else "Column" means the layout.
    /// <summary>
    /// A bar with its number above and its name below. An increase grows on top and then merges into it.
    /// </summary>
    public sealed class Column : Node
    {
        public const float Width = 224;
        public const float BarWidth = 144;
        const float OriginHeightOffset = 4;
        const float MinColumnHeight = 20;
        const float SmallNumFontSize = 48;
        const float BigNumFontSize = 36;
        const float AnimDuration = 1;
        const float StarOffset = 104;

        static readonly Gradient currentGradient = Gradient.Vertical(new(0xffffd984), new(0xfff7ae45));
        static readonly Gradient pastGradient = Gradient.Vertical(new(0xffe6d8bf), new(0xffd6c5a7));
        static readonly Gradient deltaGradient = Gradient.Vertical(new(0xffffefc4), new(0xffffd984));

        readonly Box curValue = CreateBar(Anchor.Bottom);
        readonly Box deltaValue = CreateBar(Anchor.Top);

        /// <summary>Keeps the line between two bars from running through the number.</summary>
        readonly Box numberPlate = new(Theme.Porcelain, 16)
        {
            Anchor = Anchor.Top,
            Pivot = new(.5f, 0),
            BlocksPointer = false,
        };
        readonly Label numberText = new("")
        {
            Anchor = Anchor.Top,
            VerticalAlign = VerticalAlign.Bottom,
            Wrap = false,
        };
        readonly Caption colNameText = new("", Theme.BodyFont)
        {
            Anchor = Anchor.Bottom,
            Position = new(0, -32),
            Size = new(Width, 0),
        };
        readonly Image star = new(Sprites.MarkStar)
        {
            Anchor = Anchor.Top,
            Size = new(88),
            BlocksPointer = false,
            Active = false,
        };
        float maxHeight;
        bool isCurrent;

        public Column(float maxHeight)
        {
            SetMaxHeight(maxHeight);
            Pivot = new(.5f, 0);
            deltaValue.Gradient = deltaGradient;
            deltaValue.Active = false;
            this.With(curValue.With(numberPlate, deltaValue, numberText, star), colNameText);
        }

        /// <summary>
        /// The pivot at the bottom centre makes a bar grow upwards as its height rises. The anchor
        /// sets what it stands on: the foot of the column for curValue, the top of curValue for the
        /// increase.
        /// </summary>
        static Box CreateBar(Anchor anchor) =>
            new(SKColors.White, 20)
            {
                Anchor = anchor,
                Pivot = new(.5f, 0),
                Size = new(BarWidth, 0),
                BlocksPointer = false,
            };

        /// <param name="value">The bar's height as a fraction of the maximum.</param>
        public void Init(float value, int number, string colName)
        {
            SetNumberText(number);
            colNameText.Value = colName;
            SetCurrent(false);
            SetCurImgHeight(maxHeight * value);
        }

        /// <summary>
        /// A bar already drawn keeps its height until the next Init or ToValue.
        /// </summary>
        public void SetMaxHeight(float height)
        {
            maxHeight = height;
            Size = new(Width, height);
        }

        public void SetDetail(bool showNumber, bool showColName)
        {
            numberPlate.Active = numberText.Active = showNumber;
            colNameText.Active = showColName;
        }

        public void SetCurrent(bool current)
        {
            isCurrent = current;
            curValue.Gradient = current ? currentGradient : pastGradient;
            colNameText.Color = numberText.Color = current ? Theme.Ink : Theme.InkSoft;
        }

        void SetNumberText(int number)
        {
            numberText.Position = new(0, number == 0 ? 10 : 2);
            numberText.Value = $"{number:N0}";
            // 999,999 still gets the large size; 1,000,000 takes the smaller one. The plate is
            // measured last, since the extent depends on text and size.
            numberText.FontSize = number <= 999_999 ? SmallNumFontSize : BigNumFontSize;
            numberPlate.Size = numberText.Extent + new Vector2(Theme.GapSmall, 0);
        }

        /// <summary>Any value above zero gets a visible minimum height.</summary>
        void SetCurImgHeight(float height) =>
            curValue.Size = new(BarWidth, height is > 0 and < MinColumnHeight ? MinColumnHeight : height);

        void SetDeltaImgHeight(float height)
        {
            deltaValue.Size = new(BarWidth, height);
            star.Position = new(0, height + StarOffset);
        }

        /// <summary>
        /// Animates the bar to the new scale while the increase grows on it. The current bar gets a star.
        /// </summary>
        public void ToValue(float oldToValue, float increment, int number)
        {
            // With a maxHeight of 400, an old 30 and a new 40 that is the maximum, oldToValue is
            // .75 and increment .25: the bar goes to 300, the increase grows to 100, and Merge
            // makes the bar 400.
            var end = maxHeight * oldToValue;
            star.Active = isCurrent;
            star.Scale = new(.5f);
            SetDeltaImgHeight(0);
            var growth = new Sequence(this);
            // Without a gain the bar just moves to the new scale; the increase stays hidden with
            // height 0, so Merge adds nothing.
            if (increment > 0)
            {
                deltaValue.Active = true;
                // An empty bar is raised to 20, so that the increase has a visible base to stand
                // on.
                if (end == 0)
                    end = MinColumnHeight;
                growth.Append(this.TweenFloat(0, maxHeight * increment, AnimDuration, SetDeltaImgHeight));
                // Runs on its own, because its 1.58 seconds would hold up Merge if it were part of
                // growth.
                new Sequence(star)
                    .Append(star.ScaleTo(1.2f, 1.5f, Ease.OutQuad))
                    .Append(star.ScaleTo(1, .08f, Ease.Linear));
            }
            growth.Join(this.TweenFloat(curValue.Size.Y, end, AnimDuration, SetCurImgHeight)).Then(Merge);
            SetNumberText(number);
        }

        /// <summary>Extends the bar behind the increase, then fades the increase out.</summary>
        void Merge()
        {
            // The increase stands on the bar's top, which is about to rise by the increase's
            // height. Moving it down by as much keeps it in place: a bar of 300 becomes 400, and
            // the increase of 100 still covers 300 to 400.
            deltaValue.Position = new(0, -deltaValue.Size.Y);
            SetCurImgHeight(curValue.Size.Y + deltaValue.Size.Y);
            star.Position = new(0, StarOffset);
            // Shows the number even if SetDetail had hidden it; the plate isn't touched.
            numberText.Active = true;
            numberText.FadeTo(1, AnimDuration, from: 0);
            deltaValue
                .FadeTo(0, AnimDuration, from: 1)
                .Then(() =>
                {
                    deltaValue.Active = false;
                    deltaValue.Position = default;
                    deltaValue.Alpha = 1;
                    SetDeltaImgHeight(0);
                });
        }

        /// <summary>Returns the top of the bar in the parent row's coordinates.</summary>
        public Vector2 GetColumnHeight() => Position + new Vector2(0, curValue.Size.Y - OriginHeightOffset);

        /// <summary>Returns the world position at which an increase starts.</summary>
        public Vector2 GetWorldPos() => deltaValue.WorldPosition;
    }
}
