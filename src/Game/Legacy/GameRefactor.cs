/*
 * Boots a test scene when the component starts: assets first, then the managers and configuration,
 * the ads and the component for cell animations. Test comes last and looks up the Tradition flow
 * to hand it the given board and tray. GetCheatGameData separately supplies a fixed starting
 * position.
 */
using Game.Ads;
using Game.BrickBoard.Views.Tray;
using Game.Events;
using Game.Legacy.Boards;
using Game.Legacy.Grid;
using Game.Legacy.Tweens;
using Game.Shell.Assets;

namespace Game.Legacy;

/// <summary>Takes the place of <see cref="GameInit"/> in a test scene, and starts only what the earlier core needs.</summary>
public sealed class GameRefactor(GameBoard gameBoard, SlotsWidget slotsWidget) : Component
{
    const int Domino = 102;

    protected override void OnStart()
    {
        InitAsset();
        ActivityManager.Create();
        ResourceManager.Create();
        ConfigLoadManager.Init();
        ConfigManager.Initialize();
        GridBlockAnimManager.SafeMode = true;
        GameAdManager.Create().Init(isDebug: false);
        Node.Add(new GridBlockAnimComponent());
        Test();
    }

    /// <summary>
    /// Creates the asset manager with the editor loader on, then preloads each prefab bundle
    /// through it.
    /// </summary>
    public static void InitAsset()
    {
        var settings = new AssetSettings().SetEnableEditorLoader(true).SetMainAssetBundlePath(Bundle.MainBundlePath);
        var assets = AssetManager.Create(settings);
        foreach (var path in Bundle.PrefabBundles)
            assets.PreloadAsset(new(path, null, Bundle.EDITOR_ART_PATH));
        DontDestory.Create();
    }

    public void Test()
    {
        // Init has to come first, since GetGamePlay only returns what it stored. The builder
        // returns null for Tradition, so the calls after the lookup are skipped.
        GamePlayManager.Create().Init();
        GamePlayManager.Instance.GetGamePlay(EGameMode.Tradition)?.SetGameBoard(gameBoard).SetSlotWidget(slotsWidget);
    }

    /// <summary>An empty board and three dominoes.</summary>
    public static GameData GetCheatGameData()
    {
        var game = new GameData();
        foreach (var slot in game.Slots)
            slot.Id = slot.OrignId = Domino;
        return game;
    }
}
