// Markup, particles, measures and lines of texts.
#include "engine/draw/TextLanguage.h"
#include "engine/draw/TextLayout.h"

#include <gtest/gtest.h>

namespace {

// "plain|start-end:look …" of a parsed text.
std::string Describe(const RichText& text) {
    // Writes the looks in a fixed order, so that a case can be compared as one string: colour,
    // size, scale, bold, italic, underline, link. Values that change nothing are left out, and a
    // run without any look doesn't appear.
    std::string result = text.Plain;
    for (const TextRun& run : text.Runs) {
        std::string look;
        // Adding a half before cutting off rounds to the nearest byte, so that 80 in the markup
        // comes out as 80 again.
        if (run.Tint)
            look += fmt::format("#{:02x}{:02x}{:02x}{:02x}", int(run.Tint->R * 255 + .5f), int(run.Tint->G * 255 + .5f),
                                int(run.Tint->B * 255 + .5f), int(run.Tint->A * 255 + .5f));
        if (run.Size > 0) look += fmt::format("s{}", run.Size);
        if (run.Scale != 1) look += fmt::format("x{}", run.Scale);
        if (run.Bold) look += "b";
        if (run.Italic) look += "i";
        if (run.Underline) look += "u";
        if (run.Link >= 0) look += "@" + text.Links[run.Link];
        if (!look.empty()) result += fmt::format("|{}-{}:{}", run.Start, run.End, look);
    }
    return result;
}

TEST(RichText, TakesMarkupApart) {
    // Starts and ends count bytes of the plain text. Tags may overlap, and the inner colour ends
    // where the outer one resumes. Unknown tags stay as text, while a known one that is cut off at
    // the end vanishes. A tag that is never closed reaches to the end. Each broken byte becomes a
    // replacement character of three bytes, which is why the x in that case is at 6.
    const std::pair<const char*, const char*> cases[] = {
        {"plain", "plain"},
        {"<color=#ff0000>a</color>b", "ab|0-1:#ff0000ff"},
        {"<Color=#FF000080>a</Color>", "a|0-1:#ff000080"},
        {"<color=red>a<color=#0000ff>b</color>c</color>d", "abcd|0-1:#ff0000ff|1-2:#0000ffff|2-3:#ff0000ff"},
        {"<size=20>a<b>b</size>c</b>", "abc|0-1:s20|1-2:s20b|2-3:b"},
        {"<size=50%>a</size>", "a|0-1:x0.5"},
        {"a</color></b>b", "ab"},
        {"<color=#>a", "a"},
        {"<b>still open", "still open|0-10:b"},
        {"one\\ntwo\r\nthree<br>four", "one\ntwo\nthree\nfour"},
        {"<USER_NAME> >_< 3<5 a>b <>", "<USER_NAME> >_< 3<5 a>b <>"},
        {"<sprite=3>x<sprite name=\"a\">", "x"},
        {"<link=shop>go</link> <a href=\"map 3\">there</a>", "go there|0-2:@shop|3-8:@map 3"},
        {"half <col", "half "},
        {"half </colo", "half "},
        {"half <color=#FF", "half "},
        {"\xff\xfe<b>x</b>", "\xEF\xBF\xBD\xEF\xBF\xBDx|6-7:b"},
        {"", ""},
    };
    for (auto& [markup, expected] : cases) EXPECT_EQ(Describe(RichText::Parse(markup)), expected) << markup;
}

TEST(RichText, ChoosesParticles) {
    // The form depends on whether the word before it ends in a consonant: 탕약 takes 을 and 나무 takes
    // 를. Before 로 a final ㄹ counts like a vowel, so 마을 takes 로. Digits count as they are read
    // aloud: 3 is 삼 and takes 으로, 1 is 일 and takes 로. A remark in brackets directly behind a word
    // is passed over, as in 나무(새것)를. A tag inside the pair prevents the choice, and with no word
    // before it the form for vowels is taken.
    const std::pair<const char*, const char*> cases[] = {
        {"탕약을(를) 나무을(를) 마패(을)를", "탕약을 나무를 마패를"},
        {"늑대이(가) 곰(이)가 비비가(이)", "늑대가 곰이 비비가"},
        {"활은(는) 나는(은) 검와(과) 나와(과)", "활은 나는 검과 나와"},
        {"들판(으)로 절벽(으)로 마을(으)로 산으로(로)", "들판으로 절벽으로 마을로 산으로"},
        {"+1(으)로 +3(으)로 10을(를) 2을(를) 1,000이(가)", "+1로 +3으로 10을 2를 1,000이"},
        {"Han을(를) HP이(가) NPC와(과) Level(으)로", "Han을 HP가 NPC와 Level로"},
        {"[짚신]을(를) “달”이(가) 철검(새것)을(를) (무사)(으)로", "[짚신]을 “달”이 철검(새것)을 (무사)로"},
        {"나무(새것)을(를) 기세(7일)이(가)", "나무(새것)를 기세(7일)가"},
        {"<color=red>탕약</color>을(를)", "탕약을|0-6:#ff0000ff"},
        {"<color=red>박달수 </color> 와(과) 대화", "박달수와 대화|0-9:#ff0000ff"},
        {"<b>이</b>(가) 나이(남)", "이(가) 나이(남)|0-3:b"},
        {"을(를)", "를"},
    };
    for (auto& [markup, expected] : cases) EXPECT_EQ(Describe(RichText::Parse(markup)), expected) << markup;
    // Literal leaves both forms standing, unlike Parse.
    EXPECT_EQ(RichText::Literal("검을(를)").Plain, "검을(를)") << "what somebody is typing";
}

TEST(TextLayout, TypedOutLetterByLetterNeverFails) {
    std::string text = "<color=#FFE872>용사</color>여, <link=a><size=30>어서</size></link> 오게!\\n<b>끝</b>";
    TextLayout layout;
    layout.SetBox({90, 60});
    for (size_t length = 0; length <= text.size(); ++length) {
        // The text is cut after each byte, thus also within letters and tags. Unfinished tags must
        // not show up for a moment, so the name of the tag never appears in the plain text.
        layout.SetText(std::string_view(text).substr(0, length));
        EXPECT_GE(layout.PreferredHeight(90), 0);
        EXPECT_GE(layout.Bounds().Width, 0);
        EXPECT_EQ(layout.PlainText().find("color"), std::string::npos);
    }
    EXPECT_EQ(layout.PlainText(), "용사여, 어서 오게!\n끝");
}

TEST(TextLayout, MeasuresAndWraps) {
    TextLayout layout;
    layout.SetText("천하제일 무술 대회가 열린다");
    // A negative width means that there is no limit, so this is the height of a single line. With
    // the letters' size of 20 it is about 23.
    float width = layout.PreferredWidth(), line = layout.PreferredHeight(-1);
    EXPECT_GT(width, 150);
    EXPECT_NEAR(line, 20 * 1.15f, 2);
    EXPECT_EQ(layout.PreferredHeight(width), line) << "the preferred width holds the text in one line";
    // Words can't be halved, so one of the two lines needs a little more than half of the width.
    // The extra 10 leave room for that.
    EXPECT_NEAR(layout.PreferredHeight(width / 2 + 10), 2 * line, 1);

    layout.SetBox({width, 100});
    EXPECT_EQ(layout.LineCount(), 1);
    TextStyle style;
    style.Size = 40;
    layout.SetStyle(style);
    EXPECT_NEAR(layout.PreferredWidth(), 2 * width, 3) << "measures grow evenly with the size";
    // The box is still as wide as the text was at size 20. At 40 the text needs twice that and
    // wraps, until wrapping is turned off and it runs over the edge in one line.
    EXPECT_GT(layout.LineCount(), 1);
    style.Wrap = false;
    layout.SetStyle(style);
    EXPECT_EQ(layout.LineCount(), 1);
}

// The text of a layout with "|" where a new line begins.
std::string LinesOf(const TextLayout& layout) {
    // Recognizes a new line by the caret, which stands lower than for the letter before. A line
    // break in the text still belongs to the line that it ends, so the bar comes behind it.
    std::string lines;
    const std::string& plain = layout.PlainText();
    float top = layout.CaretAt(0).Y;
    for (int at = 0; at < static_cast<int>(plain.size()); ++at) {
        // In UTF-8 the further bytes of a letter begin with the bits 10. They keep the height of
        // their letter, so that the caret is only asked for where a letter begins.
        const bool beginsLetter = (plain[at] & 0xC0) != 0x80; // letters have several bytes
        const float now = beginsLetter ? layout.CaretAt(at).Y : top;
        if (now > top) lines += '|';
        top = now;
        lines += plain[at];
    }
    return lines;
}

// The width of a line is given in letters.
TEST(TextLayout, BreaksBetweenWords) {
    using enum TextAnchor;
    const std::tuple<const char*, int, const char*, TextAnchor> cases[] = {
        {"능력치를 초기화하시겠습니까", 9, "능력치를 |초기화하시겠습니까", UpperLeft},
        {"한 번에 돌려받을 수 있습니다", 8, "한 번에 돌려받을 |수 있습니다", UpperLeft},
        {"가 나다라마바사아자차카타 파", 5, "가 나다라마|바사아자차|카타 파", UpperLeft}, // too long for any line
        {"토끼를 잡는다 ( 1 / 5 )", 8, "토끼를 |잡는다 ( 1 / 5 )", UpperLeft},            // a count is one word
        {"첫째\n둘째 줄이다", 4, "첫째\n|둘째 |줄이다", UpperLeft},
        {"가나 다라 마바 사아 자차", 9, "가나 다라 마바 |사아 자차", UpperLeft}, // no word alone
        {"가나 다라 마바 사아 자차", 9, "가나 다라 마바 |사아 자차", UpperCenter},
        {"가나다라마바사아\n가나 다라 마바 사아 자차", 9, "가나다라마바사아\n|가나 다라 마바 |사아 자차", UpperCenter},
    };
    for (auto& [text, letters, expected, anchor] : cases) {
        TextLayout layout;
        layout.SetStyle({.Anchor = anchor});
        layout.SetText("가나다라마바사아자차");
        // Ten letters are measured, and the width is set to the wanted number and a half: 9
        // letters give 9.5 / 10 of it. The half keeps rounding from pushing the last letter into
        // the next line.
        const float width = layout.PreferredWidth() * (static_cast<float>(letters) + 0.5f) / 10;
        layout.SetText(text);
        layout.SetBox({width, 200});
        EXPECT_EQ(LinesOf(layout), expected);
        // The height is computed for a width here and for the box there. Both must break the lines
        // in the same way, or a box made to measure would be too low.
        EXPECT_NEAR(layout.PreferredHeight(width), layout.Bounds().Height, 0.01f);
    }
}

TEST(TextLayout, CountsTheBlankBetweenTheLastWords) {
    TextLayout layout;
    layout.SetText("가나다라마바사아자");
    const float words = layout.PreferredWidth();
    layout.SetText("가나다라마바 사아자");
    // The middle between the widths without and with the blank is wider than the letters alone and
    // narrower than the whole text.
    layout.SetBox({(words + layout.PreferredWidth()) / 2, 200}); // there is room for both words, but not for the blank
    EXPECT_EQ(LinesOf(layout), "가나다라마바 |사아자");
}

TEST(TextLayout, StandsWhereItsAnchorSays) {
    TextLayout layout;
    layout.SetText("가운데");
    layout.SetBox({300, 200});
    float width = layout.PreferredWidth(), height = layout.PreferredHeight(-1);
    // The anchors are numbered row by row, three to a row. 5 gives 5 % 3 = 2, the right side, and
    // 5 / 3 = 1, the middle of the height. The free room is multiplied by 0, 1 or 2 halves
    // accordingly.
    for (int anchor = 0; anchor < 9; ++anchor) {
        TextStyle style;
        style.Anchor = static_cast<TextAnchor>(anchor);
        layout.SetStyle(style);
        Rect bounds = layout.Bounds();
        EXPECT_NEAR(bounds.X, (300 - width) * static_cast<float>(anchor % 3) / 2, 1) << anchor;
        EXPECT_NEAR(bounds.Y, (200 - height) * static_cast<float>(anchor / 3) / 2, 1) << anchor;
    }
}

TEST(TextLayout, FitsItsBox) {
    TextLayout layout;
    // One word has a size of its own in the markup. It has to fit into the box as well, not only
    // the words in the size of the style.
    layout.SetText("아주 긴 이름의 전설적인 보물 상자 열쇠 꾸러미 <size=40>크게</size>");
    layout.SetBox({120, 50});
    TextStyle style;
    // The size may shrink down to 8 until the lines fit into the height of 50. The text still
    // wraps, rather than becoming small enough for one line.
    style.BestFit = true;
    style.SmallestSize = 8;
    layout.SetStyle(style);
    EXPECT_GT(layout.LineCount(), 1);
    EXPECT_LE(layout.Bounds().Height, 50.5f);
}

// Layouts are made for Korean words.
TEST(TextLayout, ShortWordsOfOtherLanguagesAreDrawnSmallerAndKeepOffTheEdgesOfAButton) {
    struct Case {
        float Room, Size; // how much wider the box is than the words, and the size of the letters
        TextAnchor Anchor;
        float LeastFree; // beside the words as they are drawn
        bool IsSmaller;
    };
    // Too narrow a box shrinks the words with either anchor. With 4 to spare, only centred words
    // shrink, to keep 7 free in total. Those that fit exactly, or that have a size of only 18,
    // stay as they are.
    constexpr Case cases[] = {{-20, 25, TextAnchor::MiddleCenter, 7, true}, {4, 25, TextAnchor::MiddleCenter, 7, true},
                              {-20, 25, TextAnchor::MiddleLeft, 0, true},   {4, 25, TextAnchor::MiddleLeft, 4, false},
                              {0, 25, TextAnchor::MiddleCenter, 0, false},  // a box that was made for them
                              {4, 18, TextAnchor::MiddleCenter, 4, false}}; // they couldn't be read any more
    // The language holds for the whole program, so it is set back at the end. Otherwise later
    // tests would break their lines by the Japanese rules.
    TextLanguage::Use("ja");
    for (const auto& [room, size, anchor, leastFree, isSmaller] : cases) {
        TextLayout text;
        text.SetStyle({.Size = size, .Anchor = anchor});
        text.SetText("イベントダンジョン");
        // The width is measured before there is a box, so it is that of the words in their full
        // size.
        const float width = text.PreferredWidth() + room;
        text.SetBox({width, 60});
        EXPECT_GE(width - text.Bounds().Width, leastFree - 0.5f) << room << " " << size;
        EXPECT_EQ(text.ShownSize() < size - 0.3f, isSmaller) << room << " " << size;
        EXPECT_EQ(text.LineCount(), 1);
    }
    TextLanguage::Use("ko");
}

TEST(TextLayout, NoJapaneseLineConsistsOfTheLastLetters) {
    TextLanguage::Use("ja");
    TextLayout text;
    text.SetStyle({.Size = 20});
    text.SetText("材料を入れるとポイントがたまり、良いアイテムが出ます。");
    const float width = text.PreferredWidth() - 30; // too narrow for the last two letters
    text.SetBox({width, 80});
    ASSERT_EQ(text.LineCount(), 2);
    // The caret behind the last letter stands more than five letters of 20 from the left. So the
    // last line has taken over more than the two letters that found no room.
    EXPECT_GT(text.CaretAt(static_cast<int>(text.PlainText().size())).X, 5 * 20);
    text.SetStyle({.Size = 20, .Anchor = TextAnchor::UpperCenter});
    ASSERT_EQ(text.LineCount(), 2);
    // Filled up, the first line would take nearly the whole width. Shared out evenly, each line
    // needs little more than half of it.
    EXPECT_LT(text.Bounds().Width, width * 0.75f) << "centred lines are about equally long";
    TextLanguage::Use("ko");
}

TEST(TextLayout, FindsTheLinkUnderAPress) {
    TextLayout layout;
    layout.SetText("여기 <link=item:7>[보검]</link> 팝니다");
    layout.SetBox({400, 40});
    // The first word has two letters of 3 bytes and a blank, which makes 7. The link has two such
    // letters and two brackets, which makes 8.
    constexpr int Start = 7, End = Start + 8; // of the link's words, in bytes
    const float inLink = (layout.CaretAt(Start).X + layout.CaretAt(End).X) / 2;
    // LinkAt returns null where there is no link, so this is asserted before the result is read.
    ASSERT_NE(layout.LinkAt({inLink, 10}), nullptr);
    EXPECT_EQ(*layout.LinkAt({inLink, 10}), "item:7");
    EXPECT_EQ(layout.LinkAt({2, 10}), nullptr) << "before it";
    EXPECT_EQ(layout.LinkAt({inLink, 39}), nullptr) << "below it";
}

TEST(TextLayout, FindsThePlaceOfTheCaretInWhatIsTyped) {
    TextLayout layout;
    layout.SetBox({400, 40});
    TextStyle typed;
    // What is typed isn't markup: the tag stays in the text and counts for the positions. 3 bytes
    // for it and 9 for the three letters make 12 in total.
    typed.Rich = false;
    layout.SetStyle(typed);
    layout.SetText("<b>가나다");
    EXPECT_EQ(layout.PlainText(), "<b>가나다");
    // These are the bytes at which letters begin. Half a pixel to the right of each caret, the
    // nearest position must be that caret again.
    for (int index : {0, 1, 2, 3, 6, 9}) {
        Rect caret = layout.CaretAt(index);
        EXPECT_EQ(layout.IndexAt({caret.X + 0.5f, caret.Y + 5}), index);
    }
    EXPECT_EQ(layout.IndexAt({5000, 5}), 12);
    // A selection has one rectangle for each line that it touches. Its width is the distance
    // between the carets at its ends.
    EXPECT_EQ(layout.Selection(3, 9).size(), 1u);
    EXPECT_NEAR(layout.Selection(3, 9)[0].Width, layout.CaretAt(9).X - layout.CaretAt(3).X, 0.1f);
    layout.SetText("abc def");
    // Five less than the text needs sends the second word to the next line. A press far to the
    // right of the first line must give 3, before the blank, because the caret for 4 already
    // stands in the second line.
    layout.SetBox({layout.PreferredWidth() - 5, 100});
    EXPECT_EQ(layout.IndexAt({5000, 5}), 3) << "behind the blank the next line begins";
    // An empty text still has a place for the caret, with the height of a line, so that it can be
    // shown in an empty field.
    layout.SetText("");
    EXPECT_EQ(layout.IndexAt({10, 10}), 0);
    EXPECT_GT(layout.CaretAt(0).Height, 10);
}

} // namespace
