namespace Cubegrove.Game.Board;

/// <summary>Scenes with a board that can be played, but without the windows around it. Their levels contain all kinds of pieces.</summary>
sealed class BoardSamples : Samples
{
    static readonly string[] Levels =
    [
        """
        moves: 99
        goals: cube red 30, box 18
        drops: r 100, y 100, b 100, g 100, p 100

        g  r  y  y  g  g  y  b   ba
        o  y  y  g  g  b  ro p   g
        r  y  ro g  b  b  p  p   o
        r  g  g  p  b  r  p  o   o
        b  g  r  y  bo p  o  o   r
        r  ba b  g  p  r  o  cbr r
        r  b  p  r  o  o  r  r   g
        bx bx bx bx bx bx bx bx  bx
        bx bx bx bx bx bx bx bx  bx
        """,
        """
        moves: 99
        goals: cube red 30, cake 5, flyBird 5

        ba   bar  eg   egb  ca1  ca2  ng1  ng2  ng3
        bx3  bxy2 bxr1 je1  je2  je3  je4  cc1  cc2
        bi1  bi2  bi3  ck1  ck2  ck3  ck4  uf1  uf2
        lo1  lo2  mo1  mo2  pr1  pr2  pr3  cl1  cl2
        mu+  mux  pe+  pex  dc1  dc2  pb   bh   ov
        co^  co>  cov  co<  tbr  poy  vi   mb   wi
        cw5  cw4  cw3  cw2  cw1  sh2  sh1  st4  st2
        pi   ho   mp   he   fl   ge   gg   bd   bc
        r    r    b    b    g    g    y    y    y
        """,
        """
        moves: 99
        goals: cube red 30

        r@in1   (r)     (b)     [g]     [[y]]   =p=     ==o==   b       .
        r       "r"     "b"     "y"     %g%     %r%     %b%     b       b
        .       "g"     "r"     r       %g%     %r%     r       b       b
        .       .       r       r       r       r       r       .       b
        r@out1  r       r       r       .       .       r       r       .
        r       r       ro-     bo      .       .       r       cby     cbr
        .       r       r       bo      ro|     r       r       r       r
        """,
        """
        moves: 99
        goals: cube red 30

        r  b  g  y  r  b  g  y  r
        b  bo bo r  b  g  y  r  b
        g  y  r  b  g  ro bo b  g
        y  r  b  g  y  r  b  g  y
        r  b  g  cbr cbb b g  y  r
        b  g  y  r  b  g  y  r  b
        g  cbg ro- b g  y  r  b  g
        y  r  b  g  y  r  cby b g
        r  b  g  y  r  b  g  y  y
        """,
        """
        moves: 99
        goals: cube red 30

        _   _  _   _   _   _  _   _  r
        sn3 _  sn1 _   hj  _  dh  _  r
        _   _  _   _   _   _  _   _  b
        so4 _  so2 _   px  _  cn  _  b
        _   _  _   _   _   _  _   _  g
        bw  _  bwr _   gb  _  b2  _  g
        be  sl to  _   _   _  _   _  _
        pa  te bl  _   _   _  _   _  _
        be  bs r   c3  _   _  nd  _  _
        """,
        """
        moves: 99
        goals: cube red 30, bubble 50, balloon 50, bread 9, ball 9, ice_breaker_up 3
        curtains: 3x2 at 0 0, cube red 2, box 3
        curtains: 1x2 at 3 0, cube blue 12

        bm  r     _   _     _   _   _     y   g
        bs  pa    p2  _     t2  _   br^b9 y   g
        c<  br>r6 _   br<y3 _   l>  r     b   b
        _   _     i>2 r     i<2 _   _     g   y
        r   r     b   b     g   g   y     _   i^2
        rb  b     y   y     r   r   y     _   _
        r   b     g   r     y   b   g     iv2 _
        r   bx    g   b     y   b   g     r   y
        b   bx    g   b     r   r   g     r   y
        """,
        """
        moves: 99
        goals: bubble 50, balloon 50, bread 9, box 9

        r  y  b  g  r  y  b  g  r
        y  g  r  b  y  g  r  b  y
        c> rb1 bs l> bm bc gg bm c<
        r  y  b  g  r  y  b  g  r
        b  g  r  b  y  g  r  b  y
        y  b  bx y  b  r  bx y  b
        br>r1 _ b g _  _  _  g  r
        r  y  g  bx _  _  _  r  y
        y  g  r  b  nd _  _  b  g
        """,
    ];

    public BoardSamples()
    {
        Window<ItemCollectWindow>();                         // overlays are empty until an item flies in them: see the scenes below
        Window<BreadDropWindow>();
        Window<BubbleCannonWindow>();
        Window<BigRocketPowerCollectWindow>();
        Window<BalloonLauncherWindow>();
        Window<RocketBoxWindow>();
        Window<BallLauncherWindow>();
        Scene("Board", Open);
        Scene("Launchers", static _ =>
        {
            Open(7);
            var board = GamePlay.Instance!;
            board.After(1, () => HitLaunchers(board));
            board.After(1.2f, () => HitLaunchers(board));
            board.After(7, () =>                             // destroys the rest of the reactor
            {
                foreach (var piece in board.pieces)
                    if (piece.type == EItemType.nuclear_device) board.HitCell(piece.x, piece.y, strength: 10);
            });
        });
        Scene("Boosters", kind =>
        {
            Open(4);
            GamePlay.mGameStatus.selectedBooster = (InLevelBoosterKind)kind;           // the next tap uses it
        });
    }

    static void HitLaunchers(GamePlay board)
    {
        foreach (var piece in board.pieces)
            if (piece is { size: 1, type: not (EItemType.cube or EItemType.box) }) board.HitCell(piece.x, piece.y);
    }

    static void Open(int number)
    {
        RunningGame.Current.Screen.Add(new Picture("scene/meadow") { Floats = true, Height = 1280, Width = 720 });
        var board = new GamePlay();
        RunningGame.Current.Screen.Add(board, new PanelHelper());
        GamePlay.OpenOverlayLayers();
        GamePlay.mLevelInfo = new();
        board.BuildLevel(LevelText.Parse(Levels[number - 1]));
    }
}
