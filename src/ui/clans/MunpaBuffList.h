// The two lists of buffs whose levels the clan's master buys: one for normal buffs, one for raid buffs. Beside each
// list stand the stats that all buffs give together.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;
enum class enum_CostType : int32_t;

class MunpaBuffList : public UICon {
public:
    virtual void SetList(); // shows all buffs of its kind
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BuffUpgrade(int id); // asks whether the clan shall pay for the next level
    // The level of the clan's buff, at most MaxLevel; 0: the clan doesn't have it.
    static int HeldLevel(int id);
    // Why the clan can't buy, rent or raise a buff that needs this level of the clan and costs so much; empty if it
    // can.
    static std::string WhyNot(int neededLevel, int64_t price, enum_CostType currency);
    // Keys of the words for raising a buff's level and for buying its first one, on buttons and in front of the price.
    static constexpr const char *RaiseWord = "ListItem_Munpa_Buff.SetNormalBuff.55.29",
                                *BuyWord = "ListItem_Munpa_Buff.SetNormalBuff.93.29";

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> Text_BuffList, Text_BuffValList; // the stats that all buffs give together, and their amounts

protected:
    explicit MunpaBuffList(int listed) : tab(listed) {}

    List<int> _List_BuffIndex;

private:
    void ShowSum();

    const int tab; // which buffs are listed: a value of _TextData_MunpaSpecialBuffInfo::Tab
};

class MunpaNormalBuffList : public MunpaBuffList {
public:
    MunpaNormalBuffList();
};

class MunpaRaidBuffList : public MunpaBuffList {
public:
    MunpaRaidBuffList();
    void SetList() override;
    void SetRemainTime(int index); // shows how long that buff lasts; nothing if the clan doesn't have it
    static std::string TimeStamp_Return(int64_t seconds); // how long that is; "-" for 0

    Ref<Text> _BuffTimeText, Text_RaidBuffWanning, Text_RemainTime;

private:
    void SetTime(int64_t left); // left: the seconds until the last of the list's buffs ends

    CountDown untilEnd;
};
