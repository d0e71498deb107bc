namespace Game.Progression.Wheel;

/// <summary>The turning board with its frame, bulbs and pointer. Sector 0 starts at the top and runs clockwise.</summary>
public sealed class PrizeWheel : Node
{
    const int Sectors = DailyRewardDefine.PrizeTypeCount;
    const int SectorDegrees = 360 / Sectors;
    const int BulbPairs = 8;
    const float BulbRadius = 394;

    /// <summary>The degrees that the pointer keeps from a spoke, so that no result looks doubtful.</summary>
    const int SpokeMargin = 5;

    public readonly Image prizeWheelBoard = new(Sprites.WheelBoard) { Size = Sprites.WheelBoard.Size };
    public readonly PrizeInfo[] prizeInfos = new PrizeInfo[Sectors];
    public readonly Image[] lightBulbs = new Image[2 * BulbPairs];
    public Action? SpinAnimCompleteCallback;

    readonly Image videoSeal = new(Sprites.SealVideo) { Size = new(148), Active = false };
    readonly Image pointer;
    Tween? pointerFlick;
    int startIndex;
    int lastOffset;
    int bulbIndex;
    bool isFirstSpin = true;

    public PrizeWheel()
    {
        Add(prizeWheelBoard);
        for (var i = 0; i < Sectors; i++)
            prizeInfos[i] = prizeWheelBoard.Add(new PrizeInfo { Rotation = -(i + .5f) * SectorDegrees });
        Add(Hanging(Sprites.WheelFrame, top: 440));
        for (var i = 0; i < lightBulbs.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / lightBulbs.Length);
            lightBulbs[i] = Add(
                new Image(Sprites.BulbOff) { Position = new Vector2(sin, cos) * BulbRadius, Size = Sprites.BulbOn.Size }
            );
        }
        Add(Hanging(Sprites.WheelHub, top: 88));
        Add(videoSeal);
        pointer = Add(Hanging(Sprites.WheelPointer, top: 456));
    }

    public int SectorUnderPointer => (int)((prizeWheelBoard.Rotation % 360 + 360) % 360) / SectorDegrees;

    static Image Hanging(Sprite sprite, float top) =>
        new(sprite)
        {
            Size = sprite.Size,
            Pivot = new(.5f, 1),
            Position = new(0, top),
        };

    public void Init()
    {
        startIndex = lastOffset = bulbIndex = 0;
        isFirstSpin = true;
        UpdatePrizeInfo();
        EventBus.Register(this, EventDef.StartChangePrizeWheel, ChangePrizeWheel);
    }

    protected override void OnDestroy() => EventBus.Unregister(this);

    public void UpdatePrizeInfo()
    {
        foreach (var (label, prize) in prizeInfos.Zip(DailyRewardHandler.Instance.GetCurrentPrizeList()))
        {
            label.SetRotateCountText(prize.RotateCount);
            label.SetRotateImg(PrizeInfo.IconFor(prize.RotateCount));
        }
    }

    /// <summary>Turns the free wheel into the video wheel.</summary>
    public void ChangePrizeWheel(object? eventData)
    {
        prizeWheelBoard.Sprite = Sprites.WheelBoardVideo;
        videoSeal.Active = true;
        UpdatePrizeInfo();
        EventBus.Unregister(this);
    }

    public void SetStartSector(int index)
    {
        if (index is >= 0 and < Sectors)
            startIndex = index;
        prizeWheelBoard.Rotation = startIndex * SectorDegrees;
    }

    public void StartSpinAnim(int endIndex, float rotateTime, int roundCount, RotateDirection direction, Ease easeType)
    {
        var angle = CalculateRotateAngle(endIndex, roundCount, direction);
        var sector = SectorUnderPointer;
        prizeWheelBoard
            .RotateTo(prizeWheelBoard.Rotation + angle, rotateTime, easeType)
            .OnStep(() =>
            {
                if (sector != SectorUnderPointer)
                    FlickPointer(direction);
                sector = SectorUnderPointer;
            })
            .Then(() =>
            {
                isFirstSpin = false;
                startIndex = endIndex;
                SpinAnimCompleteCallback?.Invoke();
            });
        PlayBulbs(ChaseBulbs(rotateTime));
    }

    /// <summary>Returns the degrees to a random place in the sector, and remembers that place for the next spin.</summary>
    public int CalculateRotateAngle(int endIndex, int roundCount, RotateDirection direction)
    {
        var clockwise = direction == RotateDirection.Clockwise;
        int sectors;
        if (isFirstSpin)
            sectors = clockwise ? Sectors - 1 - endIndex : endIndex;
        else
        {
            var ahead = clockwise ? startIndex - endIndex : endIndex - startIndex;
            sectors = ahead > 0 ? ahead : ahead + Sectors;
        }
        var offset = App.CosmeticRandom.Next(SpokeMargin, SectorDegrees - SpokeMargin);
        var total = roundCount * 360 + sectors * SectorDegrees + offset - lastOffset;
        lastOffset = offset;
        return clockwise ? -total : total;
    }

    void FlickPointer(RotateDirection direction)
    {
        if (pointerFlick is { Over: false })
            return; // at full speed the spokes come faster than the pointer falls back
        pointerFlick = pointer.RotateTo(0, .1f, from: direction == RotateDirection.Clockwise ? 12 : -12);
        AudioPlayer.PlayAudio(GameAudioType.AudioClick);
    }

    public void PlayLightAllBulbAnim(float stayTime) => PlayBulbs(LightAllBulbs(stayTime));

    /// <summary>Lights this bulb and the opposite one, and turns off the rest.</summary>
    public void SwitchLightBulbs(int leftLightIndex)
    {
        for (var i = 0; i < lightBulbs.Length; i++)
            lightBulbs[i].Sprite = i % BulbPairs == leftLightIndex ? Sprites.BulbOn : Sprites.BulbOff;
    }

    void PlayBulbs(IEnumerator<Wait> show)
    {
        StopRoutines();
        Run(show);
    }

    IEnumerator<Wait> LightAllBulbs(float seconds)
    {
        foreach (var bulb in lightBulbs)
            bulb.Sprite = Sprites.BulbOn;
        yield return Wait.Seconds(seconds);
        SwitchLightBulbs(bulbIndex);
    }

    IEnumerator<Wait> ChaseBulbs(float seconds)
    {
        const int End = 100;
        const int SwitchInterval = 2;
        var progress = 0;
        var lastSwitch = 0;
        var chase = this.TweenInt(0, End, seconds, value => progress = value, Ease.InOutFlash);
        while (progress < End && !chase.Over)
        {
            if (progress - lastSwitch >= SwitchInterval)
            {
                lastSwitch = progress;
                SwitchLightBulbs(bulbIndex);
                bulbIndex = (bulbIndex + 1) % BulbPairs;
            }
            yield return Wait.Frame;
        }
    }
}
