/*
 * Writes one page of stats as two texts, names and values, whose lines stand side by side. Open
 * sets the page and hands over to UpdateStat, which can also be called alone when only the points
 * have changed. UpdateStat stores the points in gains and builds both columns from Lines, which
 * takes its rows from the table of stats and has GetStat write the values.
 */
#include "ui/character/UICon_StatInfo.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/StatParts.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_CharacterStatInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

COMPONENT(UICon_StatInfo, Component, FIELDS(Text_2_DetailStat, Text_2_DetailStat_value, _Scroll), ACTIONS())

using Parts16 = BALANCE_POWER_PARTS16;
using Parts32 = BALANCE_POWER_PARTS32;
using Row = _TextData_CharacterStatInfo;

namespace {
// Zero is written out here as "+0" instead of going through StatInColumn.
std::string Signed(int64_t value) {
    return value == 0 ? "+0" : StatInColumn(value);
}
std::string WithColour(int change) {
    // Stats that the assigned points don't change get no brackets at all.
    if (change == 0) return "";
    const char* colour = change > 0 ? TextColours::Gained : TextColours::Fallen;
    return "(" + TextColours::RichTextColor(colour, StatInColumn(change)) + ")";
}
} // namespace

void UICon_StatInfo::Open(int Type, const Points& OriginStats, const Points& AddStats) {
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_Mugong_New)) // the window for skills would cover this one
        UIManager::instance->dic_UICon[enum_UICon::UICon_Mugong_New]->Close();
    // Type 2 becomes page 3, for example, which is the page with life and energy.
    const int page = Type + 1; // the table of the stats counts pages from 1
    // The comparison needs the old _Type, so it comes before the assignment. Opening the same page
    // again leaves the player's scroll position alone.
    if (_Type != page && _Scroll) _Scroll->SetVerticalPosition(1);
    _Type = page;
    UpdateStat(OriginStats, AddStats);
}

void UICon_StatInfo::UpdateStat(const Points& OriginStats, const Points& AddStats) {
    // Lines and GetStat read gains, so it has to be set before the loop.
    gains = {OriginStats, AddStats};
    std::string names, values;
    for (const auto& [name, value] : Lines()) {
        names += (names.empty() ? "" : "\n") + name;
        values += (values.empty() ? "" : "\n") + value;
    }
    constexpr float LineSpacing = 1.6f, Foot = 10; // Foot: below the last line
    // Both columns need the same spacing, or names and values would drift apart further down.
    for (const Ref<Text>& column : {Text_2_DetailStat, Text_2_DetailStat_value}) {
        TextStyle style = column->Style();
        style.LineSpacing = LineSpacing;
        column->SetStyle(style);
    }
    Text_2_DetailStat->SetText(names);
    Text_2_DetailStat_value->SetText(values);
    // The preferred height depends on the text and its spacing, so it is read after both are set.
    if (_Scroll && _Scroll->Content) _Scroll->Content->SetHeight(Text_2_DetailStat->PreferredHeight() + Foot);
}
auto UICon_StatInfo::Lines() const -> List<Line> {
    constexpr int LifePage = 3; // this page begins with life and energy
    List<Line> lines;
    // These two are 64-bit stats, which GetStat doesn't handle, so they are added here before the
    // rows of the table.
    if (_Type == LifePage) {
        const auto most = [&](BALANCE_POWER_PARTS64 stat) {
            return Signed(Game()._PlayData->_Stat.GetStat64(stat)) + WithColour(gains.Of(stat));
        };
        lines.Add({Words("UI.CHARINFO.HP"), most(BALANCE_POWER_PARTS64::HP)});
        lines.Add({Words("UI.CHARINFO.MP"), most(BALANCE_POWER_PARTS64::MP)});
    }
    const auto* rows = TextDataHolder::GetTextData_CharacterStatInfo().m_dicStatMapping.Find(_Type);
    // A page without rows in the table shows just what was added so far: life and energy on page
    // 3, nothing on the others.
    if (!rows) return lines;
    for (const Row* row : *rows) {
        // A row can hold two stats, which then share one line as "first / second". A missing first
        // value is shown as "+0", a missing second one is left out.
        std::string value = row->_iType1 == Row::NoValue ? "+0" : GetStat(row->_iType1, row->_iValue1);
        if (row->_iType2 != Row::NoValue) value += " / " + GetStat(row->_iType2, row->_iValue2);
        lines.Add({Words(row->_strName), value});
    }
    return lines;
}

std::string UICon_StatInfo::GetStat(int numbering, int stat) const {
    const Stat& own = Game()._PlayData->_Stat;
    // Any numbering other than Parts32 is read as Parts16, so the caller has to sort out NoValue
    // beforehand, as Lines does.
    if (numbering == Row::Parts32) return Signed(own.GetStat32(Parts32{stat})) + WithColour(gains.Of(Parts32{stat}));
    const Parts16 kind{stat};
    const int16_t value = own.GetStat16(kind);
    if (!StatParts::IsInPercent(kind)) return Signed(value) + WithColour(gains.Of(kind));
    return (value >= 0 ? "+" : "") + PercentText(value, "N2"); // points for the base stats change none of these
}
