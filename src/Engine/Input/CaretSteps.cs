using System.Globalization;

namespace Engine.Input;

/// <summary>The places where a caret can stand: between whole characters, on the lines of a laid-out text.</summary>
static class CaretSteps
{
    public static int Next(string text, int index) => index + StringInfo.GetNextTextElementLength(text.AsSpan(index));

    public static int Previous(string text, int index)
    {
        var before = 0;
        for (var next = 0; next < index; next = Next(text, next))
            before = next;
        return before;
    }

    /// <summary>The last place on a line. A line that wraps without a space ends before its last character.</summary>
    public static int EndOf(Text text, int line)
    {
        var end = text.Lines[line].End;
        return text.LineAt(end) == line ? end : Previous(text.Value, end);
    }

    /// <summary>Whether the line reads from right to left.</summary>
    public static bool RunsLeftwards(Text text, int line)
    {
        var start = text.Lines[line].Start;
        var end = EndOf(text, line);
        return start == end ? text.RightToLeft : text.CaretPosition(start).X > text.CaretPosition(end).X;
    }

    /// <summary>The line nearest to a height in the text's coordinates.</summary>
    public static int LineNear(Text text, float y)
    {
        var line = 0;
        while (line < text.LineCount - 1 && y < text.Lines[line].Origin.Y - text.Lines[line].Height / 2)
            line++;
        return line;
    }

    /// <summary>The place on a line nearest to x. The steps are those of the value, which a password hides.</summary>
    public static int Nearest(Text text, string value, int line, float x)
    {
        var end = EndOf(text, line);
        var nearest = text.Lines[line].Start;
        for (var i = nearest; i < end && (i = Next(value, i)) <= end; )
            if (MathF.Abs(text.CaretPosition(i).X - x) < MathF.Abs(text.CaretPosition(nearest).X - x))
                nearest = i;
        return nearest;
    }
}
