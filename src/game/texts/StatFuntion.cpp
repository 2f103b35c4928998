/*
 * Writes stats in three layers. Item_GetStr_Diff writes its own name, sign and number; StatString
 * joins these into a line with its brackets and colour; StatFuntion makes such lines for whole
 * sets. A comparison first merges both sides into one ComparedStat per stat, which then decides on
 * the group and the look of its line. Looks have to be set before GetStr_Diff is called, as it
 * writes the text at once.
 */
#include "game/texts/StatFuntion.h"

#include "game/texts/GameNames.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"

// --- One stat

namespace {
// Gives the size without the sign, which callers write themselves. It is widened first because the
// lowest int has no positive counterpart in an int.
std::string Digits(int value) {
    return StatNumber(std::abs(int64_t{value}), StatDigits::Plain);
}
std::string Small(const std::string& text) {
    return "<size=20>" + text + "</size>";
}
// "(▲3%)": what is gained is green, what is lost is red.
std::string ChangeText(int stat, int change) {
    StatString text;
    text.Set_FormatType(enum_GetStr_Diff_Type::Diffrent_Stat);
    text.Set_enum_TextColor(TextColours::OfChange(change));
    // The setters return a reference to the temporary stat, which lives until this whole
    // expression ends. With a second part of 0, the change is a single number.
    return Small(text.GetStr_Diff(Item_GetStr_Diff(stat, change, 0).SetPositiveSign(true).SetArrowSign(true)));
}
} // namespace

// Null adds no tag at all, so the text keeps the colour of whatever surrounds it.
std::string Item_GetStr_Diff::Colours::Paint(int value, const std::string& text) const {
    const enum_TextColor colour = value < 0 ? Down : value > 0 ? Up : Zero;
    return colour == enum_TextColor::Null ? text : TextColours::RichTextColor(colour, text);
}
bool Item_GetStr_Diff::IsNeedPerkey() const {
    return GameNames::StatUnit(_StatKey) == "%";
}
// The name is coloured by the sum of both parts, but the value by its first part alone: with -1
// and 3 the name counts as up and the value as down.
std::string Item_GetStr_Diff::GetKey_Str() const {
    return keyColours.Paint(GetValue(), GameNames::StatName(_StatKey));
}
// Moves the second part into the first, so 5 and 2 become 7 and 0. The total stays the same and a
// second call changes nothing; false doesn't undo it.
Item_GetStr_Diff& Item_GetStr_Diff::SetAddValueTo_Nomal(bool _AddValueToNomalValue) {
    if (_AddValueToNomalValue) BasicValue += std::exchange(_AddValue, 0);
    return *this;
}
// Looks at the first part only. A negative value has its sign or arrow in any case, since Digits
// drops the minus; a positive one has it only on request.
std::string Item_GetStr_Diff::Sign() const {
    if (BasicValue < 0) return _UseArrow ? ChangeArrow(BasicValue) : "-";
    if (BasicValue == 0 || !_NeedPositiveSign) return "";
    return _UseArrow ? ChangeArrow(BasicValue) : "+";
}
std::string Item_GetStr_Diff::BasicGetValue_Str() const {
    const bool isDash = BasicValue == 0 && _ZeroValueToChar;
    return valueColours.Paint(BasicValue, isDash ? NoneText : Sign() + Digits(BasicValue));
}
std::string Item_GetStr_Diff::GetValue_Str(bool hasUnit) const {
    // The second part keeps its own sign and colour, whatever valueColours say. One unit at the
    // end serves both: 3 and 2 give "3 +2%".
    std::string text = BasicGetValue_Str();
    if (_AddValue != 0)
        text += Small(TextColours::RichTextColor(enum_TextColor::Item_Reinforcement,
                                                 " " + StatSign(_AddValue) + Digits(_AddValue)));
    return hasUnit && IsNeedPerkey() ? text + "%" : text;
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
    // The format for changes leaves out the name even if bUse_Key is set. In the last branch, a
    // value that writes its own sign gets no further one in front.
    if (_FormatType == enum_GetStr_Diff_Type::Diffrent_Stat)
        line = "(" + line + ")";
    else if (bUse_Key && _FormatType == enum_GetStr_Diff_Type::Basic_Info_Explain)
        line = stat.GetKey_Str() + " : " + line;
    else if (bUse_Key)
        line = StatLine(stat.GetKey_Str(), (stat.Sign().empty() ? StatSign() : "") + line);
    return _enum_TextColor == enum_TextColor::Null ? line : TextColours::RichTextColor(_enum_TextColor, line);
}

// --- Lists

List<StatInfo> StatFuntion::GetStatDiff(const List<StatInfo>& Before, const List<StatInfo>& After) {
    // Before is subtracted and After added, so 5 and 8 give -5 + 8 = 3. A stat listed twice on one
    // side is summed up.
    Dictionary<int, int> differences;
    for (const StatInfo& stat : Before) differences.Ensure(stat._StatKey) -= stat.GetValue();
    for (const StatInfo& stat : After) differences.Ensure(stat._StatKey) += stat.GetValue();
    List<StatInfo> result;
    // Differences of 0 stay in the result: AllOf relies on this to find stats that are equal on
    // both sides.
    for (const auto& [key, difference] : differences) result.Add(StatInfo(key, difference));
    return result;
}

List<std::string> StatFuntion::MakeStr_Item_Info_Single(LineType Type, const Stats& item_GetStr_Diff) {
    List<std::string> lines;
    for (const auto& [key, stat] : item_GetStr_Diff) {
        // Tests the sum, so two parts that cancel out, such as 3 and -3, give no line.
        if (stat.GetValue() == 0) continue;
        lines.Add(StatString().GetStr_Diff(stat) + (Type == AsChange ? " " + ChangeText(key, stat.GetValue()) : ""));
    }
    return lines;
}
Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Single_Dic(const Stats& item_GetStr_Diff) {
    Dictionary<int, std::string> lines;
    // Without the name, StatString leaves out the plus in front too, and zeros keep their entry.
    for (const auto& [key, stat] : item_GetStr_Diff) lines.Add(key, StatString().GetStr_Diff(stat, false));
    return lines;
}

namespace {
// Reduces each stat to its total, so a change from 5 and 2 to 7 and 0 counts as no change.
List<StatInfo> ValuesOf(const StatFuntion::Stats& stats) {
    List<StatInfo> values;
    for (const auto& [key, stat] : stats) values.Add(StatInfo(key, stat.GetValue()));
    return values;
}

// A stat that at least one side of a comparison has.
struct ComparedStat {
    // Before and After point into the caller's dictionaries, which must outlive this object. They
    // have to stay declared ahead of Was and Now, because members are initialized in the order of
    // their declaration and these two read them.
    ComparedStat(int stat, const StatFuntion::Stats& before, const StatFuntion::Stats& after)
        : Stat(stat), Before(before.Find(stat)), After(after.Find(stat)), Was(Before ? Before->GetValue() : 0),
          Now(After ? After->GetValue() : 0) {}

    int Stat;
    const Item_GetStr_Diff *Before, *After; // null on a side without this stat
    // 0 also for a missing stat; IsOnBothSides tells that apart from a real 0.
    int Was, Now;
    bool IsOnBothSides() const { return Before && After; }

    // The present value and the change: "공격속도 + 3% (▲1%)". A stat that was lost is grey.
    std::string Line(bool withName) const {
        // A stat that both sides have stays white even if it fell to 0. The colour covers only the
        // present value, as ChangeText brings its own.
        const bool isLost = Now == 0 && !IsOnBothSides();
        StatString statString;
        statString.Set_enum_TextColor(isLost ? enum_TextColor::Gray : enum_TextColor::White);
        return statString.GetStr_Diff(After ? *After : Item_GetStr_Diff(Stat, 0, 0), withName) +
               (Now != Was ? " " + ChangeText(Stat, Now - Was) : "");
    }
};
List<ComparedStat> AllOf(const StatFuntion::Stats& before, const StatFuntion::Stats& after) {
    List<ComparedStat> all;
    // Only the keys of the differences are used, which gives each stat once; the values are read
    // again from both sides.
    for (const StatInfo& difference : StatFuntion::GetStatDiff(ValuesOf(before), ValuesOf(after)))
        all.Add(ComparedStat(difference._StatKey, before, after));
    return all;
}
} // namespace

List<std::string> StatFuntion::MakeStr_Item_Info_Compare(const Stats& Dic_Before_StatKeyValue,
                                                         const Stats& Dic_After_StatKeyValue) {
    List<std::string> changed, newOrEqual, lost;
    for (const ComparedStat& stat : AllOf(Dic_Before_StatKeyValue, Dic_After_StatKeyValue)) {
        // A stat on both sides that goes from 5 to 0 belongs here, not to the lost ones. One that
        // is 0 on its only side, or on both, fits no group and gets no line.
        if (stat.IsOnBothSides() && stat.Now != stat.Was)
            changed.Add(stat.Line(true));
        else if (stat.Now != 0)
            newOrEqual.Add(stat.Line(true));
        else if (stat.Was != 0)
            lost.Add(stat.Line(true));
    }
    changed.AddRange(newOrEqual);
    changed.AddRange(lost);
    return changed;
}
Dictionary<int, std::string> StatFuntion::MakeStr_Item_Info_Compare_Dic(const Stats& Dic_Before_StatKeyValue,
                                                                        const Stats& Dic_After_StatKeyValue) {
    const List<ComparedStat> stats = AllOf(Dic_Before_StatKeyValue, Dic_After_StatKeyValue);
    Dictionary<int, std::string> lines;
    // The two passes divide the stats between them, so no key is added twice.
    for (const bool isOnBothSides : {true, false}) // those of both sides come first
        for (const ComparedStat& stat : stats)
            if (stat.IsOnBothSides() == isOnBothSides) lines.Add(stat.Stat, stat.Line(false));
    return lines;
}

std::string StatGainText(int stat, int value) {
    // Only the stat number 0 gives an empty text; a value of 0 still gets its line.
    return stat == 0 ? "" : StatString().GetStr_Diff(Item_GetStr_Diff(stat, value, 0));
}

std::pair<std::string, std::string> NameAndUnit(int stat) {
    return {GameNames::StatName(stat), GameNames::StatUnit(stat)};
}
