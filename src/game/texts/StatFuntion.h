// Writes stats as text. A stat's number is a value of Item_Option; GameNames knows its name and its unit.
//
//     StatGainText(stat, 3)                                     "공격속도 + 3%"
//     StatFuntion::MakeStr_Item_Info_Single(Plain, stats)       such a line for each of several stats
//     StatFuntion::MakeStr_Item_Info_Compare(before, after)     "공격속도 + 3% (▲1%)"
//
// That is all that most windows need. What stands below StatFuntion is for other looks.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

#include <string>
#include <utility>

class Item_GetStr_Diff;
class StatInfo;

// Lines for several stats.
class StatFuntion {
public:
    using Stats = Dictionary<int, Item_GetStr_Diff>; // by the stat's number

    // The difference of every stat that is on one of the sides.
    static List<StatInfo> GetStatDiff(const List<StatInfo>& Before, const List<StatInfo>& After);

    // A line for each stat that something gives. AsChange also writes the whole value as a change, since there was
    // nothing before.
    enum LineType { Plain, AsChange };
    static List<std::string> MakeStr_Item_Info_Single(LineType Type, const Stats& item_GetStr_Diff);
    // A line for each stat that changes: first stats of both sides, then new and equal ones, then lost ones.
    static List<std::string> MakeStr_Item_Info_Compare(const Stats& Dic_Before_StatKeyValue,
                                                       const Stats& Dic_After_StatKeyValue);
    // The same by stat, for places that show the names apart: the lines have no names, and no stat is left out.
    static Dictionary<int, std::string> MakeStr_Item_Info_Single_Dic(const Stats& item_GetStr_Diff);
    static Dictionary<int, std::string> MakeStr_Item_Info_Compare_Dic(const Stats& Dic_Before_StatKeyValue,
                                                                      const Stats& Dic_After_StatKeyValue);
};

// One value of a stat.
class StatInfo {
public:
    StatInfo() = default;
    StatInfo(int type, int basicValue) : _StatKey(type), BasicValue(basicValue) {}
    virtual ~StatInfo() = default;
    virtual int GetValue() const { return BasicValue; }
    void AddStat(int basicValue) { BasicValue += basicValue; }

    int _StatKey = 0; // a value of Item_Option
    int BasicValue = 0;
};

// What StatString needs of a stat.
class I_GetStr_Diff {
public:
    virtual ~I_GetStr_Diff() = default;
    virtual std::string GetKey_Str() const = 0;                      // the name alone: "공격속도"
    virtual std::string GetValue_Str(bool hasUnit = true) const = 0; // the value with its unit: "3%", "-3%"
    virtual std::string Sign() const = 0;                            // what stands before the value; may be empty
};

// A value that may have a second part, which enhancement adds. Texts show this part apart from the first.
class Item_GetStr_Diff : public StatInfo, public I_GetStr_Diff {
public:
    Item_GetStr_Diff() = default;
    Item_GetStr_Diff(int type, int basicValue, int addValue) : StatInfo(type, basicValue), _AddValue(addValue) {}

    int GetValue() const override { return BasicValue + _AddValue; } // both parts together
    bool IsNeedPerkey() const;                                       // the value is a percentage
    std::string GetKey_Str() const override;
    std::string GetValue_Str(bool hasUnit = true) const override;
    std::string BasicGetValue_Str() const; // only the first part, without its unit
    std::string Sign() const override;

    // --- How the text looks. Each returns the stat itself, so that calls can be chained. No window asks for a dash or
    // for a colour of the name at present.
    Item_GetStr_Diff& SetAddValueTo_Nomal(bool _AddValueToNomalValue);                // makes one sum of both parts
    Item_GetStr_Diff& SetPositiveSign(bool on) { return Set(_NeedPositiveSign, on); } // also "+3%"
    Item_GetStr_Diff& SetArrowSign(bool on) { return Set(_UseArrow, on); }            // "▲3%", "▼3%"
    Item_GetStr_Diff& SetZeroToChar(bool on) { return Set(_ZeroValueToChar, on); }    // "-" instead of 0
    // Colours of the value and of the name, by the sign of the value.
    Item_GetStr_Diff& SetColor_ValueDown(enum_TextColor color) { return Set(valueColours.Down, color); }
    Item_GetStr_Diff& SetColor_ValueZero(enum_TextColor color) { return Set(valueColours.Zero, color); }
    Item_GetStr_Diff& SetColor_ValueUp(enum_TextColor color) { return Set(valueColours.Up, color); }
    Item_GetStr_Diff& SetColor_DownKey(enum_TextColor color) { return Set(keyColours.Down, color); }
    Item_GetStr_Diff& SetColor_ZeroKey(enum_TextColor color) { return Set(keyColours.Zero, color); }
    Item_GetStr_Diff& SetColor_UpKey(enum_TextColor color) { return Set(keyColours.Up, color); }

    int _AddValue = 0;

private:
    struct Colours {
        enum_TextColor Down = enum_TextColor::Null, Zero = enum_TextColor::Null, Up = enum_TextColor::Null;
        std::string Paint(int value, const std::string& text) const;
    };
    template <typename T>
    Item_GetStr_Diff& Set(T& setting, T to) {
        setting = to;
        return *this;
    }

    bool _NeedPositiveSign = false, _UseArrow = false, _ZeroValueToChar = false;
    Colours valueColours, keyColours;
};

// Puts the name and the value of a stat into one line: "공격속도 + 3%". Each line has a StatString of its own.
class StatString {
public:
    // Basic_Info_Explain: "공격속도 : 3%"; Diffrent_Stat: "(3%)"; all others: "공격속도 + 3%".
    StatString& Set_FormatType(enum_GetStr_Diff_Type type);
    StatString& Set_enum_TextColor(enum_TextColor color); // the colour of the whole line; Null: none
    StatString& SetNeedPer(bool IsNeed);                  // false: without the unit
    std::string GetStr_Diff(const I_GetStr_Diff& stat, bool bUse_Key = true) const; // bUse_Key: with the name

private:
    enum_GetStr_Diff_Type _FormatType = enum_GetStr_Diff_Type::Basic_Info;
    enum_TextColor _enum_TextColor = enum_TextColor::Null;
    bool _NeedPer = true;
};

// What something adds to a stat, for lists: "체력 + 10", "치명타 확률 + 3%".
std::string StatGainText(int stat, int value); // stat: a value of Item_Option; empty for 0

// The name of a stat and its unit ("공격속도" and "%"), for places that show the name apart from the value. Stats
// without a unit give an empty one.
std::pair<std::string, std::string> NameAndUnit(int stat); // stat: a value of Item_Option; both texts are empty for 0
