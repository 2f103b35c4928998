#include "game/texts/StatFuntion.h"

#include "engine/Numbers.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"

// --- One stat

namespace {
std::string Digits(int value) { // without a sign and without separators
    return ToText(std::abs(int64_t{value}));
}
std::string Small(const std::string& text) {
    return "<size=20>" + text + "</size>";
}
// "(▲3%)": what is gained is green, what is lost is red.
std::string ChangeText(int stat, int change) {
    StatString text;
    text.Set_FormatType(enum_GetStr_Diff_Type::Diffrent_Stat);
    text.Set_enum_TextColor(change < 0 ? enum_TextColor::Red : enum_TextColor::Green);
    return Small(text.GetStr_Diff(Item_GetStr_Diff(stat, change, 0).SetPositiveSign(true).SetArrowSign(true)));
}
} // namespace

std::string Item_GetStr_Diff::Colours::Paint(int value, const std::string& text) const {
    const enum_TextColor colour = value < 0 ? Down : value > 0 ? Up : Zero;
    return colour == enum_TextColor::Null ? text : TextColours::RichTextColor(colour, text);
}
bool Item_GetStr_Diff::IsNeedPerkey() const {
    return GameNames::StatUnit(_StatKey) == std::string("%");
}
std::string Item_GetStr_Diff::GetKey_Str() const {
    return keyColours.Paint(GetValue(), GameNames::StatName(_StatKey));
}
std::string Item_GetStr_Diff::SignOf(int value) const {
    if (value < 0) return _UseArrow ? "▼" : "-";
    if (value == 0 || !_NeedPositiveSign) return "";
    return _UseArrow ? "▲" : "+";
}
std::string Item_GetStr_Diff::Sign() const {
    return SignOf(_AddValueToNomalValue ? GetValue() : BasicValue);
}
std::string Item_GetStr_Diff::BasicGetValue_Str(bool Basic) const {
    const int value = Basic && !_AddValueToNomalValue ? BasicValue : GetValue();
    const bool isDash = value == 0 && _ZeroValueToChar;
    return valueColours.Paint(value, isDash ? "-" : SignOf(value) + Digits(value));
}
std::string Item_GetStr_Diff::GetValue_Str(bool hasUnit) const {
    std::string text = BasicGetValue_Str(true);
    if (_AddValue != 0 && !_AddValueToNomalValue)
        text += Small(TextColours::RichTextColor(enum_TextColor::Item_Reinforcement,
                                                 (_AddValue < 0 ? " - " : " + ") + Digits(_AddValue)));
    return hasUnit ? text + GameNames::StatUnit(_StatKey) : text;
}

StatString& StatString::Set_FormatType(enum_GetStr_Diff_Type type) {
    _FormatType = type;
    return *this;
}
StatString& StatString::Set_enum_TextColor(enum_TextColor color) {
    _enum_TextColor = color;
    return *this;
}
StatString& StatString::SetNeedPer(bool IsNeed) {
    _NeedPer = IsNeed;
    return *this;
}
std::string StatString::GetStr_Diff(const I_GetStr_Diff& stat, bool bUse_Key) const {
    std::string line = stat.GetValue_Str(_NeedPer);
    if (_FormatType == enum_GetStr_Diff_Type::Diffrent_Stat)
        line = "(" + line + ")";
    else if (bUse_Key && _FormatType == enum_GetStr_Diff_Type::Basic_Info_Explain)
        line = stat.GetKey_Str() + " : " + line;
    else if (bUse_Key)
        line = stat.GetKey_Str() + (stat.Sign().empty() ? " + " : " ") + line;
    return _enum_TextColor == enum_TextColor::Null ? line : TextColours::RichTextColor(_enum_TextColor, line);
}

// --- Lists

List<StatInfo> StatFuntion::GetStatDiff(const List<StatInfo>& Before, const List<StatInfo>& After) {
    Dictionary<int, int> differences;
    for (const StatInfo& stat : Before) differences.Ensure(stat._StatKey) -= stat.GetValue();
    for (const StatInfo& stat : After) differences.Ensure(stat._StatKey) += stat.GetValue();
    List<StatInfo> result;
    for (const auto& [key, difference] : differences) result.Add(StatInfo(key, difference));
    return result;
}

List<std::string> StatFuntion::MakeStr_Item_Info_Single(LineType Type, const Stats& item_GetStr_Diff) {
    List<std::string> lines;
    for (const auto& [key, stat] : item_GetStr_Diff) {
        if (stat.GetValue() == 0) continue;
        lines.Add(StatString().GetStr_Diff(stat) + (Type == AsChange ? " " + ChangeText(key, stat.GetValue()) : ""));
    }
    return lines;
}
Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Single_Dic(const Stats& item_GetStr_Diff) {
    Dictionary<int, std::string> lines;
    for (const auto& [key, stat] : item_GetStr_Diff) lines.Add(key, StatString().GetStr_Diff(stat, false));
    return lines;
}

namespace {
List<StatInfo> ValuesOf(const StatFuntion::Stats& stats) {
    List<StatInfo> values;
    for (const auto& [key, stat] : stats) values.Add(StatInfo(key, stat.GetValue()));
    return values;
}
int ValueIn(const StatFuntion::Stats& stats, int stat) {
    const Item_GetStr_Diff* found = stats.Find(stat);
    return found ? found->GetValue() : 0;
}

// The lines of a comparison, in this order.
enum class Group { Changed, NewOrEqual, Lost, LeftOut };

// goesByStat: stats that are equal on both sides count as Changed, and none is left out.
Group GroupOf(int stat, const StatFuntion::Stats& before, const StatFuntion::Stats& after, bool goesByStat) {
    const int was = ValueIn(before, stat), now = ValueIn(after, stat);
    const bool isOnBothSides = before.Contains(stat) && after.Contains(stat);
    if (isOnBothSides && (goesByStat || now != was)) return Group::Changed;
    if (now != 0) return Group::NewOrEqual;
    return goesByStat || was != 0 ? Group::Lost : Group::LeftOut;
}

Dictionary<int, std::string> Compare(const StatFuntion::Stats& before, const StatFuntion::Stats& after,
                                     bool goesByStat) {
    const List<StatInfo> differences = StatFuntion::GetStatDiff(ValuesOf(before), ValuesOf(after));
    Dictionary<int, std::string> lines;
    for (const Group group : {Group::Changed, Group::NewOrEqual, Group::Lost})
        for (const StatInfo& difference : differences) {
            const int stat = difference._StatKey, change = difference.GetValue();
            if (GroupOf(stat, before, after, goesByStat) != group) continue;
            StatString statString;
            statString.Set_enum_TextColor(group == Group::Lost ? enum_TextColor::Gray : enum_TextColor::White);
            const Item_GetStr_Diff* now = after.Find(stat);
            lines.Add(stat, statString.GetStr_Diff(now ? *now : Item_GetStr_Diff(stat, 0, 0), !goesByStat) +
                                (change != 0 ? " " + ChangeText(stat, change) : ""));
        }
    return lines;
}
} // namespace

List<std::string> StatFuntion::MakeStr_Item_Info_Compare(const Stats& Dic_Before_StatKeyValue,
                                                         const Stats& Dic_After_StatKeyValue) {
    return Compare(Dic_Before_StatKeyValue, Dic_After_StatKeyValue, false).Values();
}
Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Compare_Dic(const Stats& Dic_Before_StatKeyValue,
                                                                        const Stats& Dic_After_StatKeyValue) {
    return Compare(Dic_Before_StatKeyValue, Dic_After_StatKeyValue, true);
}
