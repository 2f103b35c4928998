// The two lists of buffs whose levels the clan's master buys: one for normal buffs, one for raid buffs. Beside each
// list stand the stats that all buffs give together.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class MunpaBuffList : public UICon {
public:
    struct Kind {
        int Tab;                               // a value of _TextData_MunpaSpecialBuffInfo::Tab
        const char *Raise, *Buy, *NeededLevel; // keys of the list's texts
        const char *LevelTooLow, *TooFewGold, *TooFewCoins;
        const char *AskRaise, *RaiseTitle, *AskBuy, *BuyTitle;
    };
    const Kind& Its;

    virtual void SetList(); // shows all buffs of its kind
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BuffUpgrade(int id); // asks whether the clan shall pay for the next level
    // The level of the clan's buff, at most MaxLevel; 0: the clan doesn't have it.
    static int HeldLevel(int id);
    // Asks whether the clan shall pay. The window shows the price and the money that the clan has.
    static void AskPrice(const std::string& what, int64_t cost, enum_CostType currency, const std::string& question,
                         Delegate_ConfirmReceive_Cost answer);

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> Text_BuffList, Text_BuffValList; // the stats that all buffs give together, and their amounts

protected:
    explicit MunpaBuffList(const Kind& kind) : Its(kind) {}

    List<int> _List_BuffIndex;

private:
    void ShowSum();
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
