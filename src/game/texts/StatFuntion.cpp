#include "game/texts/StatFuntion.h"

#include "engine/TextTools.h"
#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"

namespace {
std::string Coloured(enum_TextColor color, std::string text) {
    return color == enum_TextColor::Null ? text : TextColours::RichTextColor(color, text);
}

enum_TextColor BySign(int value, enum_TextColor down, enum_TextColor zero, enum_TextColor up) {
    return value < 0 ? down : value > 0 ? up : zero;
}

const char* TemplateOf(enum_GetStr_Diff_Type type) {
    switch (type) {
    case enum_GetStr_Diff_Type::Basic_Info:
    case enum_GetStr_Diff_Type::SimpleAlram_Stat: return "@Key@ @Value@ @%@";
    case enum_GetStr_Diff_Type::Basic_Info_Explain: return "@Key@ : @Value@ @%@";
    case enum_GetStr_Diff_Type::Basic_Info_FrontPlus: return "@Key@ + @Value@ @%@";
    case enum_GetStr_Diff_Type::Diffrent_Stat: return "(@Value@ @%@)";
    default: return "@Key@ @Value@";
    }
}

std::string FillPercent(const std::string& line, bool needPer) {
    return ReplaceAll(ReplaceAll(line, " @%@", "@%@"), "@%@", needPer ? "%" : "");
}

std::string FillNumberSign(const std::string& key) {
    return ReplaceAll(key, Contains(key, " #") ? " #" : "#", "+");
}

List<StatInfo> ValuesOf(const StatFuntion::Stats& stats) {
    List<StatInfo> values;
    for (const auto& [key, stat] : stats) values.Add(StatInfo(key, stat.GetValue()));
    return values;
}
} // namespace

std::string Item_GetStr_Diff::GetKey_Str(bool IsNeed_RemoveETC, bool IsNeed_RemovePer) const {
    std::string key = GameNames::StatPattern(_StatKey);
    if (IsNeed_RemoveETC) key = ReplaceAll(key, "#", "");
    if (IsNeed_RemovePer) key = ReplaceAll(IsNeed_RemoveETC ? ReplaceAll(key, " %", "%") : key, "%", "");
    if (IsNeed_RemoveETC) key = Trim(key);
    if (_StatKey != 0 && !IsNeed_RemoveETC) key += "+";
    if (_StatKey != 0 && IsNeed_RemoveETC && !HasOwnSign()) key += " +";
    bool overridden = _KeyOverrideColor != enum_TextColor::Null;
    return Coloured(overridden ? _KeyOverrideColor : BySign(GetValue(), _KeyDownColor, _KeyZeroColor, _KeyUpColor),
                    key);
}

bool Item_GetStr_Diff::HasOwnSign() const {
    const int value = GetValue();
    return value < 0 || (value > 0 && _NeedPositiveSign) || (value == 0 && _ZeroValueToChar);
}

bool Item_GetStr_Diff::IsNeedPerkey() const {
    return Contains(GetKey_Str(true, false), "%");
}

std::string Item_GetStr_Diff::BasicGetValue_Str(bool Basic) const {
    int value = Basic && !_AddValueToNomalValue ? BasicValue : GetValue();
    std::string text = ToText(std::abs(static_cast<int64_t>(value)));
    if (value < 0)
        text = (_UseArrow ? "▼" : "-") + text;
    else if (value != 0 && _NeedPositiveSign)
        text = (_UseArrow ? "▲" : "+") + text;
    else if (_ZeroValueToChar)
        text = "-";
    bool overridden = _ValueOverrideColor != enum_TextColor::Null;
    return Coloured(overridden ? _ValueOverrideColor : BySign(value, _ValueDownColor, _ValueZeroColor, _ValueUpColor),
                    text);
}

std::string Item_GetStr_Diff::GetValue_Str() const {
    if (_AddValue == 0 || _AddValueToNomalValue) return BasicGetValue_Str(false);
    const std::string amount = ToText(std::abs(int64_t{_AddValue})); // without separators, like the number before it
    const std::string added =
        TextColours::RichTextColor(enum_TextColor::Item_Reinforcement, (_AddValue < 0 ? " - " : " + ") + amount);
    return BasicGetValue_Str(true) + "<size=20>" + added + "</size>";
}

StatString& StatString::Clear() {
    return *this = StatString();
}
StatString& StatString::SetNeedPer(bool IsNeed) {
    _NeedPer = IsNeed;
    return *this;
}
StatString& StatString::Set_enum_TextColor(enum_TextColor color) {
    _enum_TextColor = color;
    return *this;
}
StatString& StatString::Set_FormatType(enum_GetStr_Diff_Type type) {
    _FormatType = type;
    return *this;
}

std::string StatString::GetStr_Diff(std::string Key, const std::string& Value, enum_TextColor color, bool NeedPer,
                                    enum_GetStr_Diff_Type FormatType) {
    std::string line = ReplaceAll(TemplateOf(FormatType), "@Key@", FillNumberSign(Key));
    return Coloured(color, FillPercent(ReplaceAll(line, "@Value@", Value), NeedPer));
}

std::string StatString::GetStr_Diff(const I_GetStr_Diff& stat, enum_GetStr_Diff_Type FormatType, bool bUse_Key) const {
    return GetStr_Diff(bUse_Key ? stat.GetKey_Str() : "", stat.GetValue_Str(), _enum_TextColor, _NeedPer, FormatType);
}
std::string StatString::GetStr_Diff(const I_GetStr_Diff& stat, bool bUse_Key) const {
    return GetStr_Diff(stat, _FormatType, bUse_Key);
}

List<StatInfo> StatFuntion::GetStatDiff(const List<::StatInfo>& Before, const List<::StatInfo>& After) {
    Dictionary<int, int> differences;
    for (const ::StatInfo& stat : Before) differences.Ensure(stat._StatKey) -= stat.GetValue();
    for (const ::StatInfo& stat : After) differences.Ensure(stat._StatKey) += stat.GetValue();
    List<::StatInfo> result;
    for (const auto& [key, difference] : differences) result.Add(::StatInfo(key, difference));
    return result;
}

std::string StatFuntion::PlainPart(const ::Item_GetStr_Diff& stat, enum_TextColor color, bool withKey) {
    statString.Clear().SetNeedPer(stat.IsNeedPerkey()).Set_enum_TextColor(color);
    return statString.GetStr_Diff(stat, enum_GetStr_Diff_Type::Basic_Info, withKey);
}

std::string StatFuntion::ChangePart(const ::Item_GetStr_Diff& change) {
    enum_TextColor color = BySign(change.GetValue(), enum_TextColor::Red, enum_TextColor::Gray, enum_TextColor::Green);
    statString.Clear().SetNeedPer(change.IsNeedPerkey()).Set_enum_TextColor(color);
    return "<size=20>" + statString.GetStr_Diff(change, enum_GetStr_Diff_Type::Diffrent_Stat, false) + "</size>";
}

std::string StatFuntion::SingleLine(LineType Type, ::Item_GetStr_Diff& stat, bool withKey) {
    std::string line = PlainPart(stat, enum_TextColor::Null, withKey);
    if (Type == Plain) return line;
    stat.SetPositiveSign(true).SetArrowSign(true).SetAddValueTo_Nomal(true).SetZeroToChar(true);
    stat.SetColor_ValueDown(enum_TextColor::Red).SetColor_ValueUp(enum_TextColor::Green);
    stat.SetColor_ValueZero(enum_TextColor::Gray);
    stat.SetColor_UpKey(enum_TextColor::Green).SetColor_DownKey(enum_TextColor::Red);
    return line + " " + ChangePart(stat);
}

List<std::string> StatFuntion::MakeStr_Item_Info_Single(LineType Type, Stats& item_GetStr_Diff) {
    List<std::string> lines;
    for (auto& [key, stat] : item_GetStr_Diff)
        if (stat.GetValue() != 0) lines.Add(SingleLine(Type, stat, true));
    return lines;
}

Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Single_Dic(Stats& item_GetStr_Diff) {
    Dictionary<int, std::string> lines;
    for (auto& [key, stat] : item_GetStr_Diff) lines.Add(key, SingleLine(Plain, stat, false));
    return lines;
}

namespace {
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
} // namespace

std::string StatFuntion::ComparedLine(const ::StatInfo& difference, const Stats& after, enum_TextColor color,
                                      bool withKey) {
    const int stat = difference._StatKey;
    const ::Item_GetStr_Diff* now = after.Find(stat);
    const std::string line = PlainPart(now ? now->WithoutSettings() : ::Item_GetStr_Diff(stat, 0, 0), color, withKey);
    if (difference.GetValue() == 0) return line;
    ::Item_GetStr_Diff change(difference);
    change.SetPositiveSign(true).SetArrowSign(true);
    return line + " " + ChangePart(change);
}

Dictionary<int, std::string> StatFuntion::Compare(const Stats& before, const Stats& after, bool goesByStat) {
    const List<::StatInfo> differences = GetStatDiff(ValuesOf(before), ValuesOf(after));
    Dictionary<int, std::string> lines;
    for (const Group group : {Group::Changed, Group::NewOrEqual, Group::Lost})
        for (const ::StatInfo& difference : differences) {
            const int stat = difference._StatKey;
            if (GroupOf(stat, before, after, goesByStat) != group) continue;
            const enum_TextColor color = group == Group::Lost ? enum_TextColor::Gray : enum_TextColor::White;
            lines.Add(stat, ComparedLine(difference, after, color, !goesByStat));
        }
    return lines;
}

List<std::string> StatFuntion::MakeStr_Item_Info_Compare(const Stats& Dic_Before_StatKeyValue,
                                                         const Stats& Dic_After_StatKeyValue) {
    return Compare(Dic_Before_StatKeyValue, Dic_After_StatKeyValue, false).Values();
}
Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Compare_Dic(const Stats& Dic_Before_StatKeyValue,
                                                                        const Stats& Dic_After_StatKeyValue) {
    return Compare(Dic_Before_StatKeyValue, Dic_After_StatKeyValue, true);
}
