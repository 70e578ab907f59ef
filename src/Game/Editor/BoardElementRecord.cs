using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Effect of a brush on the cells that it touches.</summary>
public enum EditorTool
{
    /// <summary>Places the piece or layer of the palette entry.</summary>
    Place,
    /// <summary>Adds cells to the board or removes them.</summary>
    Cells,
    Eraser,
    /// <summary>Opens the settings of the piece on the cell.</summary>
    Edit,
}

/// <summary>One entry of the level editor's palette: a piece, a layer, a teleport or a tool.</summary>
public sealed record BoardElementRecord(int Id, LevelCellData Sample, string Label, EditorTool Tool = EditorTool.Place)
{
    /// <summary>
    /// Entries of the palette, in the order that designers are used to: the code of a piece as in level files, optionally followed by a
    /// colon and a label. "cells" and "eraser" are tools. "edit/" before a code makes a tool that opens the settings of such pieces.
    /// </summary>
    const string Palette =
        "cells:棋盘 eraser:删除 * y r b g p o ro- ro| ro:随机 bo cby cbr cbb cbg cbp cbo cb* pr3:道具箱 ba:普通 bay bar bab bag bap bao " +
        "ba*:随机色 bl:排球 bs:排球筐 bx1 bx2 bx3 bx1y bx2y bx3y bx1r bx2r bx3r bx1b bx2b bx3b bx1g bx2g bx3g bx1p bx2p bx3p bx1o bx2o " +
        "bx3o bx1*:彩1 bx2*:彩2 bx3*:彩3 be#2:大熊 be:小熊1 =_=:锁链1 ==_==:锁链2 [_] [[_]] \"_\":草 gg:草坪 %_%:铁链网 (_) bc:气泡容器 mb:金属箱 " +
        "lo2:心形蛋糕 ng1:hp1 ng2:hp2 ng3:hp3 je4:果冻 st4:塔 eg2:彩蛋 pi1 pi2 ho ca2 mo2:钱袋 ck3:hp3 ck4:hp4 dc2:鸭子笼 cc2:椰子 uf2 mp:移动小猪 he " +
        "poy por pob pog pop poo vi co:随机 co^ co> cov co< wi^ cl2:地鼠 pe+:宝石锁 pex:宝石锁 cn edit/bry^:编辑火箭 bry^ brr^ brb^ brg^ brp^ " +
        "bro^ bryv brrv brbv brgv brpv brov bry< brr< brb< brg< brp< bro< bry> brr> brb> brg> brp> bro> sn:木马 gb:黄金箱 b2:气泡箱子 " +
        "c3y:圣诞树黄 c3r:圣诞树红 c3b:圣诞树蓝 c3g:圣诞树绿 c3p:圣诞树紫 c3o:圣诞树橙 nd:核弹 so:蜜罐 fl:花瓣 hj dh px pb:铅笔盒 bm:面包机 bd:面包 ov:烤箱 bi3:小鸟 c< c> " +
        "l< l> rb2:火箭箱 tby tbr tbb tbg tbp tbo tb*:随机色 sh2:灯轨 cw5:水泥墙 ge:金币 edit/curtains:编辑窗帘 curtains:窗帘 pa:小熊猫 p2:大熊猫 to:乌龟 " +
        "sl:蜗牛 te:小熊 t2:大熊 edit/i^1:编辑冰块 i^0 iv0 i<0 i>0 _@in1:in _@out1:out _@in2:in _@out2:out _@in3:in _@out3:out _@in4:in " +
        "_@out4:out _@in5:in _@out5:out _@in6:in _@out6:out _@in7:in _@out7:out _@in8:in _@out8:out _@in9:in _@out9:out";

    public static readonly IReadOnlyList<BoardElementRecord> All = [.. Palette.Split(' ').Select(static (entry, id) => Read(entry, id))];

    static BoardElementRecord Read(string entry, int id)
    {
        var (code, label) = entry.Split(':') is [var first, var second] ? (first, second) : (entry, "");
        var tool = code switch
        {
            "cells" => EditorTool.Cells,
            "eraser" => EditorTool.Eraser,
            _ => code.StartsWith("edit/", StringComparison.Ordinal) ? EditorTool.Edit : EditorTool.Place,
        };
        var sample = code.Replace("edit/", "") switch
        {
            "cells" or "eraser" => new LevelCellData(),
            "curtains" => new() { curtains = 1 },
            var piece => PieceText.Parse(piece),
        };
        return new(id, sample, label, tool);
    }
}
