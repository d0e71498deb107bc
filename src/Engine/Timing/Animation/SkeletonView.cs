namespace Engine.Timing.Animation;

/// <summary>Shows a skeleton. Its bones are nodes: anything can be hung on them, and they can be found by their names.</summary>
public sealed class SkeletonView : Node
{
    readonly Skeleton skeleton;
    readonly Dictionary<string, BoneNode> bones = [];

    public SkeletonView(Skeleton skeleton, string skin = "")
    {
        this.skeleton = skeleton;
        foreach (var bone in skeleton.File.Bones)
            Add(BuildBone(bone));
        Skin = skin;
        Animator = Add(new Animator([.. skeleton.File.Clips.Select(clip => BuildClip(clip.Key, clip.Value))]));
    }

    public Animator Animator { get; }
    public Node this[string bone] => bones[bone];

    /// <summary>Told the name of each mark that a clip passes.</summary>
    public event Action<string>? MarkReached;

    /// <summary>Without a name, the pictures are those of the bones themselves.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            var worn =
                value == ""
                    ? []
                    : skeleton.File.Skins.GetValueOrDefault(value)
                        ?? throw new KeyNotFoundException(
                            $"There is no skin '{value}' among {string.Join(", ", skeleton.Skins)}."
                        );
            foreach (var limb in bones.Values)
                limb.SetSprites(sprite => skeleton.SpriteNamed(worn.GetValueOrDefault(sprite, sprite)));
        }
    }

    protected internal override void OnEnable()
    {
        foreach (var (track, clip) in skeleton.File.Tracks)
            Animator.Play(clip, track: track);
    }

    BoneNode BuildBone(SkeletonFile.Bone bone)
    {
        var limb = bones[bone.Name] = new(bone);
        foreach (var child in bone.Bones)
            limb.Add(BuildBone(child));
        return limb;
    }

    Clip BuildClip(string name, SkeletonFile.Clip clip)
    {
        var learnt = new Clip(name, clip.Loops, clip.Seconds);
        foreach (var move in skeleton.Curves[name])
            learnt.Add(new Clip.Row(bones[move.Bone], move.Property, move.Curve));
        foreach (var mark in clip.Marks)
            learnt.Add(mark.Time, () => MarkReached?.Invoke(mark.Name));
        return learnt;
    }

    /// <summary>As small as its joint, so that what hangs on it counts from there; the picture lies around it.</summary>
    sealed class BoneNode : Flipbook
    {
        readonly SkeletonFile.Bone bone;

        public BoneNode(SkeletonFile.Bone bone)
        {
            this.bone = bone;
            Name = bone.Name;
            Position = bone.Position;
            Rotation = bone.Rotation;
            Scale = bone.Scale;
            Alpha = bone.Alpha;
            BlocksPointer = false;
        }

        public void SetSprites(Func<string, Sprite?> picture) => Frames = [.. bone.Sprites.Select(picture)];

        protected internal override void Draw(Painter on, SKRect r)
        {
            if (Sprite is not { Size: var size })
                return;
            base.Draw(on, SKRect.Create(-bone.Pivot.X * size.X, (bone.Pivot.Y - 1) * size.Y, size.X, size.Y));
        }
    }
}
