using System.Collections.Concurrent;

namespace ContentBuilder.Sounds;

/// <summary>Renders sound recipes: mixes the layers, adds reverb and normalizes the loudness.</summary>
static class SoundBuilder
{
    const double LongestEffect = 8;

    /// <summary>Writes one WAV file for each recipe. The result is the same on every run.</summary>
    public static void Build(string source, string output)
    {
        // Music first: the long pieces then run beside the effects, not after them.
        var recipes = RecipeReader.Read(source).OrderByDescending(static recipe => recipe.Role).ToList();
        Parallel.ForEach(
            Partitioner.Create(recipes, EnumerablePartitionerOptions.NoBuffering),
            recipe => Render(recipe).SaveWav(Path.Combine(output, recipe.Name + ".wav"))
        );
    }

    static AudioBuffer Render(Recipe recipe)
    {
        var beats = recipe.Layers.Max(static layer => layer.Score.Steps * layer.StepBeats);
        var audio = new AudioBuffer(recipe.Loops ? 2 : 1, recipe.Loops ? beats * recipe.SecondsPerBeat : LongestEffect);
        foreach (var (index, layer) in recipe.Layers.Index())
        {
            var noise = new Noise((uint)index + 1);
            // In a loop a short layer repeats until the piece ends.
            var lastStart = recipe.Loops ? beats - .001 : .001;
            for (var start = .0; start < lastStart; start += layer.Score.Steps * layer.StepBeats)
                MixLayer(recipe, layer, start, noise, audio);
        }
        Reverb.Apply(audio, recipe);
        Loudness.Normalize(audio, recipe.Role);
        if (!recipe.Loops)
            audio.TrimEnd();
        return audio;
    }

    static void MixLayer(Recipe recipe, Layer layer, double startBeats, Noise noise, AudioBuffer audio)
    {
        var step = layer.StepBeats * recipe.SecondsPerBeat;
        foreach (var note in layer.Score.Notes)
        {
            var length = layer.Pedal > 0 ? layer.Pedal - note.Start % layer.Pedal : note.Length;
            var start =
                (startBeats + layer.StartBeats) * recipe.SecondsPerBeat
                + note.Start * step
                + layer.Looseness * noise.Next();
            var velocity = note.Velocity * (1 + 10 * layer.Looseness * noise.Next());
            var samples = layer.Voice.Play(note with { Length = length * step, Velocity = velocity }, noise);
            audio.Mix(samples, start, layer.Gain, layer.Pan, recipe.Loops);
        }
    }
}
