namespace Engine.Timing;

/// <summary>Shows a skeleton. Its bones are nodes: anything can be hung on them, and they can be found by their names.</summary>
public sealed class Figure : Node
{
    readonly Skeleton skeleton;
    readonly Dictionary<string, Limb> limbs = [];

    public Figure(Skeleton skeleton, string skin = "")
    {
        this.skeleton = skeleton;
        foreach (var bone in skeleton.File.Bones) Add(Grow(bone));
        Skin = skin;
        Animator = Add(new Animator([.. skeleton.File.Clips.Select(clip => Learn(clip.Key, clip.Value))]));
    }

    public Animator Animator { get; }
    public Node this[string bone] => limbs[bone];

    /// <summary>Told the name of each mark that a clip passes.</summary>
    public event Action<string>? Marked;

    /// <summary>Without a name, the pictures are those of the bones themselves.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            var worn = value == "" ? [] : skeleton.File.Skins.GetValueOrDefault(value)
                ?? throw new KeyNotFoundException($"There is no skin '{value}' among {string.Join(", ", skeleton.Skins)}.");
            foreach (var limb in limbs.Values) limb.Wear(sprite => skeleton.Picture(worn.GetValueOrDefault(sprite, sprite)));
        }
    }

    protected internal override void OnEnable()
    {
        foreach (var (track, clip) in skeleton.File.Tracks) Animator.Play(clip, track: track);
    }

    Limb Grow(SkeletonFile.Bone bone)
    {
        var limb = limbs[bone.Name] = new(bone);
        foreach (var child in bone.Bones) limb.Add(Grow(child));
        return limb;
    }

    Clip Learn(string name, SkeletonFile.Clip clip)
    {
        var learnt = new Clip(name, clip.Loops, clip.Seconds);
        foreach (var move in skeleton.Moves[name]) learnt.Add(new Clip.Row(limbs[move.Bone], move.Property, move.Curve));
        foreach (var mark in clip.Marks) learnt.Add(mark.Time, () => Marked?.Invoke(mark.Name));
        return learnt;
    }

    /// <summary>As small as its joint, so that what hangs on it counts from there; the picture lies around it.</summary>
    sealed class Limb : Flipbook
    {
        readonly SkeletonFile.Bone bone;

        public Limb(SkeletonFile.Bone bone)
        {
            this.bone = bone;
            Name = bone.Name;
Position = bone.Position;
Rotation = bone.Rotation;
Scale = bone.Scale;
Alpha = bone.Alpha;
Solid = false;
        }

        public void Wear(Func<string, Sprite?> picture) => Pages = [.. bone.Sprites.Select(picture)];

        protected internal override void Draw(Painter on, SKRect r)
        {
            if (Sprite is not { Size: var size }) return;
            base.Draw(on, SKRect.Create(-bone.Pivot.X * size.X, (bone.Pivot.Y - 1) * size.Y, size.X, size.Y));
        }
    }
}
