/*
 * Converts decibels to an amplitude factor: 20 gives 10, -20 gives 0.1.
 */
namespace ContentBuilder.Sounds;

static class Decibels
{
    public static double FromDecibels(this double decibels) => Math.Pow(10, decibels / 20);
}
