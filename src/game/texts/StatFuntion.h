// Writes stats as text: "체력 + 10", or with a change: "체력 + 13 (▲3)". A stat's number is a value of Item_Option.
// It's a percentage if its name in the texts has a percent sign.
//
//     for (const std::string& line : StatFuntion::MakeStr_Item_Info_Compare(before, after))
//
// Only for the main thread, because all lines share one formatter (StatFuntion::statString).
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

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

// What StatString needs: a name and a value.
class I_GetStr_Diff {
public:
    virtual ~I_GetStr_Diff() = default;
    virtual std::string GetKey_Str() const = 0;
    virtual std::string GetValue_Str() const = 0;
};

// A stat and how it is shown. The Set functions return the stat itself, so that calls can be chained.
class Item_GetStr_Diff : public StatInfo, public I_GetStr_Diff {
public:
    Item_GetStr_Diff() = default;
    Item_GetStr_Diff(int type, int basicValue, int addValue) : StatInfo(type, basicValue), _AddValue(addValue) {}
    explicit Item_GetStr_Diff(const StatInfo& stat) : StatInfo(stat._StatKey, stat.GetValue()) {}
    // The same stat with the default look.
    Item_GetStr_Diff WithoutSettings() const { return {_StatKey, BasicValue, _AddValue}; }

    int GetValue() const override { return BasicValue + _AddValue; }
    int AddValue() const { return _AddValue; }
    bool IsNeedPerkey() const; // whether the value is a percentage
    bool HasOwnSign() const;   // whether the value begins with a sign or an arrow; the name then needs no "+" behind it
    std::string GetKey_Str() const override { return GetKey_Str(true, true); }
    // The name of the stat. ETC: the "#" that stands for the value. Per: the percent sign. The name ends with a "+" for
    // the value behind it; without ETC it doesn't if the value has a sign of its own.
    std::string GetKey_Str(bool IsNeed_RemoveETC, bool IsNeed_RemovePer) const;
    std::string BasicGetValue_Str(bool Basic) const; // Basic: without the added part, unless both are merged
    std::string GetValue_Str() const override;       // the value, followed by the added part

    Item_GetStr_Diff& SetPositiveSign(bool on) { return Set(_NeedPositiveSign, on); }
    Item_GetStr_Diff& SetArrowSign(bool on) { return Set(_UseArrow, on); }
    Item_GetStr_Diff& SetAddValueTo_Nomal(bool on) { return Set(_AddValueToNomalValue, on); }
    Item_GetStr_Diff& SetZeroToChar(bool on) { return Set(_ZeroValueToChar, on); }
    Item_GetStr_Diff& SetColor_ValueDown(enum_TextColor color) { return Set(_ValueDownColor, color); }
    Item_GetStr_Diff& SetColor_ValueUp(enum_TextColor color) { return Set(_ValueUpColor, color); }
    Item_GetStr_Diff& SetColor_ValueZero(enum_TextColor color) { return Set(_ValueZeroColor, color); }
    Item_GetStr_Diff& SetColor_UpKey(enum_TextColor color) { return Set(_KeyUpColor, color); }
    Item_GetStr_Diff& SetColor_DownKey(enum_TextColor color) { return Set(_KeyDownColor, color); }
    Item_GetStr_Diff& SetColor_ZeroKey(enum_TextColor color) { return Set(_KeyZeroColor, color); }

    int _AddValue = 0;                  // the part that enhancement adds; it's shown separately unless merged
    bool _NeedPositiveSign = false;     // "+" before positive values
    bool _UseArrow = false;             // "▲" and "▼" instead of "+" and "-"
    bool _AddValueToNomalValue = false; // merges the added part with the value
    bool _ZeroValueToChar = false;      // writes "-" for 0
    // Colours by the sign of the value; Null: none. An override colour is used for every sign.
    enum_TextColor _ValueDownColor = enum_TextColor::Null, _ValueUpColor = enum_TextColor::Null,
                   _ValueZeroColor = enum_TextColor::Null, _ValueOverrideColor = enum_TextColor::Null,
                   _KeyOverrideColor = enum_TextColor::Null, _KeyUpColor = enum_TextColor::Null,
                   _KeyDownColor = enum_TextColor::Null, _KeyZeroColor = enum_TextColor::Null;

private:
    template <typename T>
    Item_GetStr_Diff& Set(T& setting, T to) {
        setting = to;
        return *this;
    }
};

// Puts a stat's name and value into one line. Call Clear before each use.
class StatString {
public:
    StatString& Clear();
    StatString& SetNeedPer(bool IsNeed);
    StatString& Set_enum_TextColor(enum_TextColor color); // the colour of the whole line
    StatString& Set_FormatType(enum_GetStr_Diff_Type type);

    static std::string GetStr_Diff(std::string Key, const std::string& Value, enum_TextColor color, bool NeedPer,
                                   enum_GetStr_Diff_Type FormatType);
    std::string GetStr_Diff(const I_GetStr_Diff& stat, enum_GetStr_Diff_Type FormatType, bool bUse_Key) const;
    std::string GetStr_Diff(const I_GetStr_Diff& stat, bool bUse_Key) const;

private:
    bool _NeedPer = true;
    enum_TextColor _enum_TextColor = enum_TextColor::Null;
    enum_GetStr_Diff_Type _FormatType = enum_GetStr_Diff_Type::Basic_Info;
};

class StatFuntion {
public:
    using StatInfo = ::StatInfo;
    using I_GetStr_Diff = ::I_GetStr_Diff;
    using Item_GetStr_Diff = ::Item_GetStr_Diff;
    using StatString = ::StatString;
    using Stats = Dictionary<int, Item_GetStr_Diff>; // by the stat's number

    static inline ::StatString statString;

    // The difference of every stat that is on one of the sides.
    static List<::StatInfo> GetStatDiff(const List<::StatInfo>& Before, const List<::StatInfo>& After);

    // A line for each stat that something gives. AsChange also writes the value as a change, with arrows and colours,
    // and changes the look of the records in this way.
    enum LineType { Plain, AsChange };
    static List<std::string> MakeStr_Item_Info_Single(LineType Type, Stats& item_GetStr_Diff);
    static Dictionary<int, std::string> MakeStr_Item_Info_Single_Dic(Stats& item_GetStr_Diff);
    // A line for each stat that changes: first stats of both sides, then new and equal ones, then lost ones. The _Dic
    // functions return the lines by stat, without its name.
    static List<std::string> MakeStr_Item_Info_Compare(const Stats& Dic_Before_StatKeyValue,
                                                       const Stats& Dic_After_StatKeyValue);
    static Dictionary<int, std::string> MakeStr_Item_Info_Compare_Dic(const Stats& Dic_Before_StatKeyValue,
                                                                      const Stats& Dic_After_StatKeyValue);

private:
    static std::string PlainPart(const ::Item_GetStr_Diff& stat, enum_TextColor color, bool withKey);
    static std::string ChangePart(const ::Item_GetStr_Diff& change);
    static std::string SingleLine(LineType Type, ::Item_GetStr_Diff& stat, bool withKey);
    static std::string ComparedLine(const ::StatInfo& difference, const Stats& after, enum_TextColor color,
                                    bool withKey);
    static Dictionary<int, std::string> Compare(const Stats& before, const Stats& after, bool goesByStat);
};
