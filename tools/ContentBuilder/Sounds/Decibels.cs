namespace ContentBuilder.Sounds;

static class Decibels
{
    public static double FromDecibels(this double decibels) => Math.Pow(10, decibels / 20);

    public static double ToDecibels(this double level) => 20 * Math.Log10(level);
}
