/*
 * Numbers the sounds and tunes by their position, starting from None at 0. AudioNames uses these
 * numbers as array indexes and treats MusicClassic to MusicEvent as the range of music. A member
 * inserted or moved here therefore needs the same change in that array.
 */
namespace Game.Shell.Audio;

/// <summary>Every sound and tune of the game. The numbers stand in tables.</summary>
public enum GameAudioType
{
    /// <summary>
    /// No value is written out, so each member is one more than the member before: AudioClick is
    /// 21, MusicClassic 80 and FirstOpenGift 82. None must stay first, because lookups that fall
    /// back to the default value return 0.
    /// </summary>
    None, AudioQuindleHit, AudioQuindleLeafHit, AudioBeeFlower, AudioBeeFly, AudioBlockDrop, AudioBlockPutDown, AudioBlockRotate,
    AudioBlockWithdraw, AudioBloom, AudioBloomHit, AudioBoxOpen, AudioBushHit1, AudioBushHit2, AudioBushHit3, AudioChickHit1,
    AudioChickHit2, AudioChickHit3, AudioChickStandby, AudioChickeggStandby, AudioClearBoard, AudioClick, AudioCombo1, AudioCombo2,
    AudioCombo3, AudioCombo4, AudioCombo5, AudioCombo6, AudioCombo7, AudioCombo8, AudioDiamondBreak, AudioDlgShow, AudioEventComplete,
    AudioEventDlgShow, AudioGameClose, AudioGophersDrillIn1, AudioGophersDrillIn2, AudioGophersDrillOut1, AudioGophersDrillOut2,
    AudioGophersHatHit, AudioGophersHit, AudioHairballHit, AudioHairballLeafHit, AudioHairballMove1, AudioHairballMove2, AudioHolder,
    AudioIceBreak, AudioKeyAdd, AudioLevelBadgeGet, AudioLevelDown, AudioLevelFail, AudioLevelSuccess, AudioLevelTargetFly,
    AudioLevelTargetGet, AudioMagnetic, AudioNoMoreMoves, AudioPlantingGrowUp, AudioPlantingSeed, AudioPlantingWatering, AudioPuzzleDlg,
    AudioPuzzleFail, AudioPuzzleFlower, AudioPuzzleStart, AudioPuzzleSuccess, AudioPuzzleWoodBreak, AudioRabbitHit, AudioRanking,
    AudioRecordBreaking, AudioRotateAdd, AudioShellClose, AudioShellCloseHit, AudioShellOpen, AudioShellOpenHit, AudioSnailsHit,
    AudioSnailsMove1, AudioSnailsMove2, AudioSnailsShellHit, AudioTrophy, AudioVine, AudioVineHit, MusicClassic, MusicEvent, FirstOpenGift,
}
