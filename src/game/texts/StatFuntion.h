// Stats as text: "체력 + 10", and what changes from one state to the next: "체력 + 13 (▲3)". A stat is named by its
// Item_Option; it is a percentage when its name in the texts has a percent sign.
//
//     for (const std::string& line : StatFuntion::MakeStr_Item_Info_Compare(before, after))
//
// Main thread only: all lines go through the one formatter.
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

    int _StatKey = 0; // Item_Option
    int BasicValue = 0;
};

// What the formatter takes.
class I_GetStr_Diff {
public:
    virtual ~I_GetStr_Diff() = default;
    virtual std::string GetKey_Str() const = 0;
    virtual std::string GetValue_Str() const = 0;
};

// A stat with how it is to be shown. The settings return the record, so that they can be chained.
class Item_GetStr_Diff : public StatInfo, public I_GetStr_Diff {
public:
    Item_GetStr_Diff() = default;
    Item_GetStr_Diff(int type, int basicValue, int addValue) : StatInfo(type, basicValue), _AddValue(addValue) {}
    explicit Item_GetStr_Diff(const StatInfo& stat) : StatInfo(stat._StatKey, stat.GetValue()) {}
    // The same stat with all settings as at the start.
    Item_GetStr_Diff WithoutSettings() const { return {_StatKey, BasicValue, _AddValue}; }

    int GetValue() const override { return BasicValue + _AddValue; }
    int AddValue() const { return _AddValue; }
    bool IsNeedPerkey() const; // it is a percentage
    bool HasOwnSign() const;   // the value begins with a sign or an arrow, so that the name needs no "+" behind it
    std::string GetKey_Str() const override { return GetKey_Str(true, true); }
    // ETC is what stands there for the value: a "#", and a "+" at the end where the value brings its own sign. Per is
    // the percent sign.
    std::string GetKey_Str(bool IsNeed_RemoveETC, bool IsNeed_RemovePer) const;
    std::string BasicGetValue_Str(bool Basic) const; // Basic: without the added part, if that is shown apart
    std::string GetValue_Str() const override;       // with the added part behind it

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

    int _AddValue = 0;                  // an enhancement's part, shown apart unless merged
    bool _NeedPositiveSign = false;     // "+" before positive values
    bool _UseArrow = false;             // "▲" and "▼" for the signs
    bool _AddValueToNomalValue = false; // merges the added part
    bool _ZeroValueToChar = false;      // "-" for 0
    // Null is no colour; an override holds whatever the sign.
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

// Puts a stat's name and value into a line. Clear it before each use.
class StatString {
public:
    StatString& Clear();
    StatString& SetNeedPer(bool IsNeed);
    StatString& Set_enum_TextColor(enum_TextColor color); // of the whole line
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
    using Stats = Dictionary<int, Item_GetStr_Diff>; // by stat

    static inline ::StatString statString;

    // After minus before for every stat of either side, those of before first.
    static List<::StatInfo> GetStatDiff(const List<::StatInfo>& Before, const List<::StatInfo>& After);

    // What something gives. AsChange adds the value once more as a change, and leaves the records set to show signs and
    // colours.
    enum LineType { Plain, AsChange };
    static List<std::string> MakeStr_Item_Info_Single(LineType Type, Stats& item_GetStr_Diff);
    static Dictionary<int, std::string> MakeStr_Item_Info_Single_Dic(Stats& item_GetStr_Diff);
    // What changes: stats of both sides first, then new and equal ones, and lost ones last. Lines that go by stat leave
    // out its name.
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
