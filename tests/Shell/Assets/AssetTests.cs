/*
 * Checks how assets are addressed, packed into bundles, loaded, released and turned into nodes. A
 * test writes its bundles with Pack, then calls Start, which adds the manifest and creates the
 * managers, and then loads through AssetBundleManager, AssetManager or ResourceManager.
 * Asynchronous loads are reported while the game runs, so Game.Run marks the steps at which
 * callbacks may arrive. Templates.Register supplies the builders that packed templates refer to by
 * name.
 */
using System.Text;
using System.Text.Json;
using Game;
using Game.Shell.Assets;

namespace Tests.Shell.Assets;

public sealed class AssetTests() : RunningGame(ownContent: true)
{
    static (string, byte[]) Text(string name, string text) => (name, Encoding.UTF8.GetBytes(text));

    void Pack(string bundle, params (string, byte[])[] assets) =>
        BundleFile.Write(Path.Combine(Folder, "gameresources", bundle), assets);

    /// <summary>
    /// The argument maps a bundle to those it needs and becomes the manifest, which has to be on
    /// disk before the managers are created. The log it returns collects lines from before that
    /// point on, so tests can compare loading steps exactly.
    /// </summary>
    List<string> Start(Dictionary<string, string[]>? needs = null)
    {
        var log = new List<string>();
        App.Log.Written += line => log.Add(line.Text);
        Pack("gameresources", ("assetbundlemanifest.json", JsonSerializer.SerializeToUtf8Bytes(needs ?? [])));
        AssetManager.Create(new AssetSettings().SetMainAssetBundlePath(Bundle.MainBundlePath));
        ResourceManager.Create();
        return log;
    }

    /// <summary>
    /// The folder in lower case gives the bundle and the name goes in brackets, followed by a dash
    /// and the root. In the second row the empty root leaves nothing after the dash and no leading
    /// slash in the URL. In the third the null name leaves the brackets empty, and the URL ends at
    /// the folder.
    /// </summary>
    [Theory]
    [InlineData(
        "Prefab/Page/HomePage",
        "HomePage",
        "Assets/GameResources",
        false,
        "prefab/page/homepage.ab(homepage)-Assets/GameResources",
        "Assets/GameResources/Prefab/Page/HomePage/HomePage"
    )]
    [InlineData("Art/Audio", "Click.ogg", "", false, "art/audio.ab(click.ogg)-", "Art/Audio/Click.ogg")]
    [InlineData("Config/Levels", null, "Assets", true, "config/levels.ab()-Assets", "Assets/Config/Levels")]
    public void An_address_names_the_bundle_of_its_folder(
        string path,
        string? name,
        string root,
        bool whole,
        string shown,
        string url
    )
    {
        var uri = new AssetUri(path, name, root, whole);
        Assert.Equal((shown, url), ((string)uri, uri.EditorUrl));
        // Changes the address in place, and the URL must follow.
        uri.ChangeSearchRoot("Elsewhere");
        Assert.StartsWith("Elsewhere/" + path, uri.EditorUrl);
    }

    [Fact]
    public void A_bundle_is_read_once_after_those_that_it_needs()
    {
        foreach (var name in (string[])["page.ab", "art.ab", "text.ab"])
            Pack(name, Text("a.txt", name));
        var log = Start(new() { ["page.ab"] = ["art.ab", "text.ab"] });
        var seen = new List<string>();
        // Notes who was called back and with which content. A bundle that does not exist arrives
        // as null and leaves just the mark and a space.
        void Load(string name, string mark) =>
            AssetBundleManager.Instance.LoadAsync(name, b => seen.Add($"{mark} {b?.LoadAsset<TextAsset>("a")?.Text}"));

        Load("page.ab", "first");
        Load("page.ab", "second");
        Load("art.ab", "art");
        Load("none.ab", "nothing");
        // A bundle that is not yet loaded is never reported within the call itself, but at the
        // earliest in the next Run.
        Assert.Empty(seen);
        Game.Run(0);
        // The first Run delivers the bundles that need no others, and also the missing one. The
        // page has to wait for art and text and follows in the second Run, to both of its callers
        // in the order they asked.
        Assert.Equal(["art art.ab", "nothing "], seen);
        Game.Run(0);
        Assert.Equal(["first page.ab", "second page.ab"], seen[2..]);
        Load("page.ab", "again");
        // Once loaded, a bundle is handed over within the call, without another Run.
        Assert.Equal("again page.ab", seen[^1]);
        // The exact log proves that each file is read once: page was asked for three times and art
        // both directly and as a dependency. The page itself comes last, after what it needs.
        Assert.Equal(
            [
                "LoadDependency: art.ab",
                "LoadAB: art.ab",
                "LoadDependency: text.ab",
                "LoadAB: text.ab",
                "LoadAB: none.ab",
                "LoadAB: page.ab",
            ],
            log
        );
    }

    [Fact]
    public void Who_cannot_wait_for_a_bundle_gets_it_at_once_and_those_who_waited_still_get_it()
    {
        Pack("page.ab", Text("a.txt", "here"));
        Start();
        AssetBundle? late = null;
        AssetBundleManager.Instance.LoadAsync("page.ab", b => late = b);
        // Overtakes the asynchronous load that is still pending. The earlier caller is served in
        // the next Run with the very same bundle, not a second copy.
        var now = AssetBundleManager.Instance.LoadSync("page.ab", null);
        Assert.Equal("here", now?.LoadAsset<TextAsset>("a")?.Text);
        Assert.Null(late);
        Game.Run(0);
        Assert.Same(now, late);
        // Overtaking is allowed but not silent: it logs exactly one error, which names the bundle.
        Assert.Contains("page.ab", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_bundle_stays_while_one_of_its_assets_is_in_use()
    {
        Templates.Register("Built/Plain", static () => new Node());
        Pack("ui.ab", Text("panel.template", """{ "builder": "Built/Plain" }"""));
        Start();
        // The address leads to the bundle ui.ab and the asset panel within it.
        var uri = AssetUri.Of("UI/Panel", "");
        var assets = AssetManager.Instance;
        var panel = AssetManager.Instance.LoadAssetSync<Template>(uri)!;
        Assert.Same(panel, assets.LoadAssetSync<Template>(uri));
        for (var i = 0; i < 3; i++)
        {
            assets.UnloadAsset(panel); // forgotten the first time, so it counts once
            assets.UnloadUnusedBundles();
            Assert.False(panel.Destroyed);
        }
        // The repeated UnloadAsset calls above leave one use of the bundle standing. This gives it
        // back, and then UnloadUnusedBundles destroys the template.
        AssetBundleManager.Instance.ReleaseAssetBundle("ui.ab");
        assets.UnloadUnusedBundles();
        Assert.True(panel.Destroyed);
        // Loading again after the destruction must build a new template and not return the
        // destroyed one.
        Assert.NotSame(panel, assets.LoadAssetSync<Template>(uri));
    }

    [Fact]
    public void A_name_never_leads_out_of_the_folder_and_a_packs_own_copy_comes_first()
    {
        var pack = Path.Combine(Folder, "pack");
        // Lies one level above both the shipped bundles and the pack, so "../secret" would reach
        // it from either folder.
        BundleFile.Write(Path.Combine(Folder, "secret.ab"), [Text("a.txt", "secret")]);
        BundleFile.Write(Path.Combine(pack, "both.ab"), [Text("a.txt", "pack")]);
        Pack("both.ab", Text("a.txt", "shipped"));
        Pack("shipped.ab", Text("a.txt", "shipped"));
        File.WriteAllText(Path.Combine(Folder, "gameresources", "broken.ab"), "no bundle");
        Start();
        // The variant is the folder of a pack, which is searched before the shipped bundles.
        string? Read(string directory, string? variant = null) =>
            AssetManager.Instance.LoadAssetSync<TextAsset>(new(directory, "a", variant: variant))?.Text;

        Assert.Null(Read("../secret", pack));
        // An absolute path needs its own check, since Path.Combine drops the first folder when the
        // second part is absolute.
        Assert.Null(Read(Path.Combine(Folder, "secret")));
        Assert.Null(Read("broken"));
        // "both" exists in the two places and the pack's copy wins. "shipped" is missing from the
        // pack and is found among the shipped bundles.
        Assert.Equal(("pack", "shipped"), (Read("both", pack), Read("shipped", pack)));
    }

    sealed class Card : Node
    {
        /// <summary>
        /// The two children are read-only, so a template can only fill in the existing ones and not
        /// put others in their place.
        /// </summary>
        public readonly Text Title = new("");
        public readonly Image Picture = new(Sprites.Key);
        public int Pages { get; set; }

        /// <summary>
        /// A tuple alone is not allowed as the body of a constructor, but a method call on it is.
        /// Its parts are evaluated from left to right, so Title is added before Picture.
        /// </summary>
        public Card() => (Add(Title), Add(Picture)).ToString();
    }

    [Fact]
    public void A_packed_template_gives_values_to_what_the_app_builds()
    {
        Templates.Register("Prefab/Card", static () => new Card());
        Pack(
            "pack.ab",
            Text("hill.sprite", "crown"),
            Text(
                "card.template",
                """
                { "builder": "Prefab/Card", "values": {
                    "Pages": 3, "Title": { "Value": "Hello", "Color": "#ff010203", "Position": [0, 80] }, "Picture": { "Sprite": "Hill", "Size": [90] }, "Wrong": 1 } }
                """
            ),
            Text("lost.template", """{ "builder": "Prefab/None" }"""),
            Text("bare.template", "{}")
        );
        var log = Start();
        var card = (Card)ResourceManager.Instance.CreateGameObject("Pack/Card", App.Root)!;
        // The colour is written with alpha first: ff is opaque, and 01, 02 and 03 become red,
        // green and blue.
        Assert.Equal(
            (3, "Hello", new SKColor(1, 2, 3), new Vector2(0, 80)),
            (card.Pages, card.Title.Value, card.Title.Color, card.Title.Position)
        );
        // "Hill" is looked up as hill.sprite in the same bundle, and its text names the app's own
        // sprite.
        Assert.Same(Sprites.Crown, card.Picture.Sprite);
        // Card has no member "Wrong", and "Size" gets one number where two are needed. Both are
        // logged, and the other values are still applied.
        Assert.All(["Wrong", "Size"], member => Assert.Contains(log, line => line.Contains($"{member} of ")));
        // A builder that nobody registered and a template without a builder both give null instead
        // of an exception.
        Assert.Null(ResourceManager.Instance.CreateGameObject("Pack/Lost", App.Root));
        Assert.Null(ResourceManager.Instance.CreateGameObject("Pack/Bare", App.Root));
    }

    [Fact]
    public void Screens_are_made_from_one_template_and_a_missing_one_is_looked_for_once()
    {
        var built = 0;
        // The builder numbers its nodes, so built shows how often it ran. The screens must not
        // keep "1" and "2" as names.
        Templates.Register("Prefab/Page/HomePage/HomePage", () => new Node { Name = $"{++built}" });
        Start();
        var resources = ResourceManager.Instance;
        var path = "Prefab/Page/HomePage/HomePage";
        var template = resources.LoadGameObject(path)!;
        var one = resources.CreateUIComponent(UIType.HomePage, path, App.Root)!;
        var two = resources.CreateUIComponent(UIType.HomePage, path, App.Root)!;
        // Two screens mean two builds, so loading the template beforehand built nothing. Both
        // carry the name of the page instead of the builder's number.
        Assert.Equal(("HomePage", "HomePage", 2), (one.Name, two.Name, built));
        Assert.NotSame(one, two);

        Assert.Null(resources.CreateGameObject("Prefab/Later/Later", App.Root));
        Templates.Register("Prefab/Later/Later", static () => new Node());
        // The first miss is remembered, so a builder registered afterwards is not found. Register
        // builders before anyone asks for their path.
        Assert.Null(resources.CreateGameObject("Prefab/Later/Later", App.Root));

        // The batch includes a path that was never loaded, which must not keep the rest from being
        // unloaded.
        resources.UnLoadObByBatch(["Prefab/Never", path]);
        Assert.True(template.Destroyed);
        Assert.NotSame(template, resources.LoadGameObject(path));
    }
}
