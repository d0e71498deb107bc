namespace Engine.Timing.Animation;

/// <summary>Shows a skeleton. Each bone is a node that can be found by name and given children.</summary>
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

    /// <summary>Raised with the name of each mark that a playing clip passes.</summary>
    public event Action<string>? MarkReached;

    /// <summary>The skin that replaces the bones' sprites; empty for their own.</summary>
    public string Skin
    {
        get;
        set
        {
            field = value;
            var replacements = value == "" ? [] : skeleton.File.Skins.GetValueOrDefault(value);
            if (replacements == null)
                throw new KeyNotFoundException(
                    $"There is no skin '{value}' among {string.Join(", ", skeleton.Skins)}."
                );
            foreach (var node in bones.Values)
                node.SetSprites(sprite => skeleton.SpriteNamed(replacements.GetValueOrDefault(sprite, sprite)));
        }
    }

    protected internal override void OnEnable()
    {
        foreach (var (track, clip) in skeleton.File.Tracks)
            Animator.Play(clip, track: track);
    }

    BoneNode BuildBone(SkeletonFile.Bone bone)
    {
        var node = bones[bone.Name] = new(bone);
        foreach (var child in bone.Bones)
            node.Add(BuildBone(child));
        return node;
    }

    Clip BuildClip(string name, SkeletonFile.Clip clip)
    {
        var built = new Clip(name, clip.Loops, clip.Seconds);
        foreach (var curve in skeleton.Curves[name])
            built.Add(new Clip.Row(bones[curve.Bone], curve.Property, curve.Curve));
        foreach (var mark in clip.Marks)
            built.Add(mark.Time, () => MarkReached?.Invoke(mark.Name));
        return built;
    }

    /// <summary>
    /// A node without size at the joint, so that children are placed from there. The sprite is drawn around it.
    /// </summary>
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

        public void SetSprites(Func<string, Sprite?> lookUp) => Pages = [.. bone.Sprites.Select(lookUp)];

        protected internal override void Draw(Painter on, SKRect r)
        {
            if (Sprite is not { Size: var size })
                return;
            base.Draw(on, SKRect.Create(-bone.Pivot.X * size.X, (bone.Pivot.Y - 1) * size.Y, size.X, size.Y));
        }
    }
}
