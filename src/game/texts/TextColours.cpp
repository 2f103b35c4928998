// The named text colours, colour tags, and the marks in table texts that stand for colours.
#include "game/texts/TextColours.h"

#include "art/RankLooks.h"
#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "tables/items/OptionGrades.h"
#include "tables/items/TextData_ItemInfo.h"

// The number of a rank's colour. Null stands behind the first ranks, so others follow it.
static constexpr enum_TextColor ColourOfRank(int rank) {
    // Up to Null, the rank is simply added to Rank_0; from there on, one more is added. If Null
    // were Rank_0 + 3, ranks 0 to 2 would keep their sums and rank 3 would become Rank_0 + 4, so
    // no rank ends up on Null itself.
    const int number = ToInt(enum_TextColor::Rank_0) + rank;
    return static_cast<enum_TextColor>(number < ToInt(enum_TextColor::Null) ? number : number + 1);
}
std::string TextColours::Get_enum_TextColor(enum_TextColor color) {
    // Ranks are searched first because their colours come from LookOfRank and have no row in the
    // palette below.
    for (int rank = 0; rank <= bestRank; ++rank)
        if (ColourOfRank(rank) == color) return LookOfRank(rank).Text;
    using enum enum_TextColor;
    static constexpr std::pair<enum_TextColor, const char*> palette[]{
        {White, "#FFFFFF"},
        {Red, "#FF0000"},
        {Yellow, "#F1C77E"},
        {Green, "#5AFF32"},
        {Gray, "#989898"},
        {Jeongpa, "#85e2ff"},
        {SaPa, "#FF46B4"},
        {Blur, "#8C8C8C"},
        {Item_Reinforcement, "#00FBFF"},
        {CanNotUseItem, "#FF0000"},
        {SpecialQuest, "#BE3CFF"},
        {MainQuest, "#FCCB48"},
        {SubQuest, "#5EB4E5"},
        {PKNickname, "#7641FF"},
        {PK_GRADE_SPECIAL_UHYUP, "#000080"},
        {PK_GRADE_FIRST_UHYUP, "#1e90ff"},
        {PK_GRADE_SECOND_UHYUP, "#00bfff"},
        {PK_GRADE_NONE, "#FFFFFF"},
        {PK_GRADE_SECOND_HYULGAEK, "#ff1493"},
        {PK_GRADE_FIRST_HYULGAEK, "#dc143c"},
        {PK_GRADE_SPECIAL_HYULGAEK, "#8b0000"},
        {PK_GRADE_KWANGSAL, "#8b0000"},
        {Self_Defence, "#FF9425"},
        {Myoungho, "#F7F120"},
        {GyeongMaek, "#79DEFF"},
        {HyperLink_Blue, "#3951D4"},
        {Level, "#FFF019"},
        {Him, "#FF3C37"},
        {Min, "#1E73FF"},
        {Con, "#DC6400"},
        {Sword, "#7A55FF"},
        {Knife, "#7A55FF"},
        {Spear, "#7A55FF"},
        {Claw, "#7A55FF"},
    };
    // The palette is read by position, so row i has to hold the enum value i. A row that is
    // missing in the middle or out of order makes the static_assert below stop the build.
    constexpr bool isInOrder = [] {
        for (size_t i = 0; i < std::size(palette); i++)
            if (palette[i].first != static_cast<enum_TextColor>(i)) return false;
        return true;
    }();
    static_assert(isInOrder);
    // The cast to unsigned turns a negative value into a huge index, so one comparison catches
    // both ends. Null has no row either and comes out as white; whoever wants the colour of the
    // surrounding text has to test for Null first, as InColourOfRank does.
    const size_t index = static_cast<uint32_t>(color);
    return palette[index < std::size(palette) ? index : 0].second; // unknown colours are white
}

enum_TextColor TextColours::Get_enum_TextColor_Rank(int Rank) {
    // The check comes first because ColourOfRank adds without limits and would turn a wrong rank
    // into some unrelated colour.
    return Rank < 0 || Rank > bestRank ? enum_TextColor::Null : ColourOfRank(Rank);
}

std::string TextColours::OfQuest(QuestType_New kind) {
    // Region and Munpa have colours of their own outside the palette. Kinds without a case share
    // the colour of SubQuest.
    switch (kind) {
    case QuestType_New::Main: return Get_enum_TextColor(enum_TextColor::MainQuest);
    case QuestType_New::Special: return Get_enum_TextColor(enum_TextColor::SpecialQuest);
    case QuestType_New::Region: return "#28FF29";
    case QuestType_New::Munpa: return "#f47e83";
    default: return Get_enum_TextColor(enum_TextColor::SubQuest);
    }
}

Color TextColours::GetColorByHexadecimal(const std::string& hexadecimalColor) {
    // A text that can't be parsed gives Clear, so a mistyped colour code makes a label vanish
    // instead of stopping the game.
    return Color::Parse(hexadecimalColor).value_or(Color::Clear);
}

void TextColours::SetTextColor(enum_TextColor textColor, const Ref<Text>& label) {
    label->SetColor(GetColorByHexadecimal(Get_enum_TextColor(textColor)));
}

void TextColours::PaintNeed(const Ref<Text>& label, bool isMet) {
    PaintNeed(label, isMet, enum_TextColor::White);
}
void TextColours::PaintNeed(const Ref<Text>& label, bool isMet, enum_TextColor met) {
    // met counts only while the need is met; the red for a lack is the same for all callers.
    SetTextColor(isMet ? met : enum_TextColor::Red, label);
}
std::string TextColours::NeedText(const std::string& text, bool isMet) {
    // A need that is met gets no tag at all, so the text keeps the colour of whatever it is put
    // into.
    return isMet ? text : RichTextColor(enum_TextColor::Red, text);
}
enum_TextColor TextColours::OfChange(int64_t change) {
    return change < 0 ? enum_TextColor::Red : enum_TextColor::Green;
}

Color TextColours::OfState(bool isWell) {
    // This takes the tag colours Gained and Fallen, so its green is #00FF00, while OfChange gives
    // the palette's Green, #5AFF32.
    return GetColorByHexadecimal(isWell ? Gained : Fallen);
}
std::string TextColours::WarningText(const std::string& text) {
    return RichTextColor(Fallen, text);
}

std::string TextColours::OfReached(bool isReached, EffectsOf what) {
    const std::string white = Get_enum_TextColor(enum_TextColor::White),
                      grey = Get_enum_TextColor(enum_TextColor::Gray);
    // Each case pairs the colour for reached with the one for not reached. PaintReached uses both,
    // but ReachedText takes only the second, so a change to a first colour doesn't show in longer
    // texts.
    switch (what) {
    case EffectsOf::Sets: return isReached ? Bright : Dim;
    case EffectsOf::OlderSets: return isReached ? Gained : "#969696";
    case EffectsOf::EightStones:
    case EffectsOf::Awakenings:
    case EffectsOf::Meridians: return isReached ? Get_enum_TextColor(enum_TextColor::Yellow) : grey;
    case EffectsOf::Meditation:
    case EffectsOf::Gems:
    case EffectsOf::Fortunes: return isReached ? white : "#808080";
    case EffectsOf::SoulFires: return isReached ? white : "#777777";
    case EffectsOf::Tablets: return isReached ? "#EAB833" : "#808080";
    case EffectsOf::Mounts: return isReached ? "#9EE08A" : "#999185";
    case EffectsOf::RelicParts: return isReached ? "#FDD398" : "#A09684";
    case EffectsOf::ItemBook: return isReached ? Gained : "#808080";
    // Relics, ZodiacSlots and Enhancement have no case and end here, as would a newly added value.
    default: return isReached ? white : grey;
    }
}
void TextColours::PaintReached(const Ref<Text>& label, bool isReached, EffectsOf what) {
    label->SetColor(GetColorByHexadecimal(OfReached(isReached, what)));
}
std::string TextColours::ReachedText(const std::string& text, bool isReached, EffectsOf what) {
    // OfReached is asked with false because a reached text has already been returned without a
    // tag.
    return isReached ? text : RichTextColor(OfReached(false, what), text);
}

enum_TextColor TextColours::OfOption(std::string_view glow, OptionsIn place) {
    // The grade matters for Chances only: 0 is white, and others take the colour of the rank with
    // the same number, or Null if there is no such rank. Rows are yellow whatever the grade, and
    // Details leave the colour to the text around them.
    const int grade = GradeOfOption(glow);
    switch (place) {
    case OptionsIn::Rows: return enum_TextColor::Yellow;
    case OptionsIn::Chances: return grade == 0 ? enum_TextColor::White : Get_enum_TextColor_Rank(grade);
    default: return enum_TextColor::Null;
    }
}

std::string TextColours::RichTextColor(const std::string& ColorHexCode, const std::string& text) {
    return "<color=" + ColorHexCode + ">" + text + "</color>";
}
std::string TextColours::RichTextColor(enum_TextColor color, const std::string& text) {
    return RichTextColor(Get_enum_TextColor(color), text);
}
std::string TextColours::RichTextColor(const Color& color, const std::string& text) {
    // Each part becomes two hex digits: 0.2 gives 51, written 33. Without the clamp, 2.0 would
    // give 510 and the three digits 1FE, which breaks the code. The alpha of the colour is
    // dropped.
    const auto part = [](float value) { return RoundToInt(Clamp01(value) * 255); };
    return RichTextColor(fmt::format("#{:02X}{:02X}{:02X}", part(color.R), part(color.G), part(color.B)), text);
}
std::string TextColours::InColourOfRank(int rank, const std::string& name) {
    const enum_TextColor colour = Get_enum_TextColor_Rank(rank);
    // A rank outside the range leaves the name untagged. Without this test, Null would be looked
    // up in the palette and paint the name white.
    return colour == enum_TextColor::Null ? name : RichTextColor(colour, name);
}

// --- Marks in texts

namespace {
// Seen is looked for in a text, and Becomes takes its place.
struct Mark {
    std::string Seen, Becomes;
};
// The marks around the names of stats are texts, which a language can change.
struct StatMark {
    // Key names the translated text that holds the mark, not the mark itself.
    const char *Key, *Color;
};
// This list and chatMarks need the same number of entries: MarksOf picks one of them with ?:
// inside a range-for, which works only while both arrays have the same type.
constexpr StatMark talkMarks[] = {{"UIManager.StringFormat.7040.22", "#FF3C37"},  // /힘/
                                  {"UIManager.StringFormat.7041.22", "#1E73FF"},  // /민/
                                  {"UIManager.StringFormat.7042.22", "#DC6400"},  // /맷/
                                  {"UIManager.StringFormat.7043.22", "#FFF019"},  // /명/
                                  {"UIManager.StringFormat.7044.22", "#7A55FF"}}; // /숙/
constexpr StatMark chatMarks[] = {{"UIManager.StringFormat.7057.22", "#FF5537"},  // @힘@
                                  {"UIManager.StringFormat.7058.22", "#1E8CFF"},  // @민@
                                  {"UIManager.StringFormat.7059.22", "#FF6400"},  // @맷@
                                  {"UIManager.StringFormat.7060.22", "#FFF019"},  // @명@
                                  {"UIManager.StringFormat.7061.22", "#8C5AFF"}}; // @숙@

List<Mark> MarksOf(int type) {
    const auto tag = [](const std::string& colour) { return "<color=" + colour + ">"; };
    // The caller lets only Talk and Chat through, so whatever isn't Talk counts as Chat here.
    const bool isTalk = type == TextColours::Talk;
    // Colour marks only open a tag, and "^" closes it. The white mark is the sign that also begins
    // the stat marks of the same type, "/" in talks and "@" in chat, so the other one stays plain
    // text.
    List<Mark> marks = {{"|", "\n"},
                        {"^", "</color>"},
                        {"#", tag("#ffff00")},
                        {"$", tag("#00a7c2")},
                        {"&", tag("#da4133")},
                        {"*", tag("#ffff00")},
                        {isTalk ? "/" : "@", tag("#ffffff")}};
    // The marks are looked up anew for each call, so a change of language needs no reset here.
    for (const StatMark& stat : isTalk ? talkMarks : chatMarks)
        marks.Add({GameMain::GetAutoTranslate(stat.Key), tag(stat.Color)});
    return marks;
}
// The longest mark that stands at this place, since "/힘/" begins like "/"; null if there is none.
const Mark* MarkAt(std::string_view rest, const List<Mark>& marks) {
    const Mark* found = nullptr;
    // Empty marks are skipped because any text starts with an empty one, and StringFormat would
    // then move on by 0 characters and loop forever. The result points into marks, so the list has
    // to outlive it.
    for (const Mark& mark : marks)
        if (!mark.Seen.empty() && rest.starts_with(mark.Seen) && (!found || mark.Seen.size() > found->Seen.size()))
            found = &mark;
    return found;
}
} // namespace

std::string TextColours::StringFormat(const std::string& Origin, int Type) {
    if (Type != Talk && Type != Chat) return Origin;
    const List<Mark> marks = MarksOf(Type);
    std::string text;
    // The text is read once from left to right, and what is put in isn't read again. Replacing one
    // mark after another in the whole text would find the "#" inside "<color=#ffff00>" and break
    // the tag. "#A^|" becomes "<color=#ffff00>A</color>" and a line break.
    for (std::string_view rest = Origin; !rest.empty();) {
        const Mark* mark = MarkAt(rest, marks);
        // Without a mark, one byte is copied; the bytes of a longer character follow one another
        // and so stay together.
        text += mark ? mark->Becomes : std::string(rest.substr(0, 1));
        rest.remove_prefix(mark ? mark->Seen.size() : 1);
    }
    return text;
}

std::string InGradeColor(int grade, const std::string& text) {
    // Only the closing tag is added here, so GetItemHexColorCodes has to bring the whole opening
    // tag, unlike the bare codes that RichTextColor takes.
    return TextData_ItemInfo::GetItemHexColorCodes(grade) + text + "</color>";
}
void PaintInGrade(const Ref<Text>& label, int grade) {
    // A missing label is skipped, so windows may pass one that they don't have.
    if (label) label->SetColor(TextData_ItemInfo::GetItemColor(grade));
}
void PaintInGrade(const Ref<Text>& label, const _TextData_ItemInfo_New* item) {
    // Without an item the label is painted as Normal rather than left alone; otherwise a slot that
    // is used again would keep the colour of its last item.
    PaintInGrade(label, item ? item->iItem_ItemRank : ToInt(enum_ItemRank_Harvolen::Normal));
}
