// The two lists of buffs whose levels the clan's master buys: one for normal buffs, one for raid buffs. Beside each
// list stand the stats that all buffs give together.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class MunpaBuffList : public UICon {
public:
    struct Kind {
        int HiddenTab;                         // the iTab of the buffs that this list leaves out
        int HighestLevel;                      // the highest level that counts as held and can be asked for
        const char *Raise, *Buy, *NeededLevel; // keys of the list's texts
        const char *LevelTooLow, *TooFewGold, *TooFewCoins;
        const char *AskRaise, *RaiseTitle, *AskBuy, *BuyTitle;
    };
    const Kind& Its;

    virtual void Show();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BuffUpgrade(int id); // asks whether the clan shall pay for the next level
    void UpgradeResult();     // the server has raised the level
    int HeldLevel(int id) const;
    // Asks whether the clan shall pay. The window shows the price and the money that the clan has.
    static void AskPrice(const std::string& what, int64_t cost, enum_CostType currency, const std::string& question,
                         Delegate_ConfirmReceive_Cost answer);

    int _i32UpgradeID = 0; // the buff whose level is being raised

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> Text_BuffList, Text_BuffValList; // the stats that all buffs give together, and their amounts

protected:
    explicit MunpaBuffList(const Kind& kind) : Its(kind) {}
    virtual void SetList();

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
    void Show() override;
    // i32Tab: the page's tab, called once it is shown; also shows how long the list's buffs last.
    void SetTab(int i32Tab);
    void SetRemainTime(int index); // shows how long that buff lasts
    // The page's button for renting a buff; only leaders of the clan can press it.
    void RentalButtonUpdate(bool IsRentalButton);
    static std::string TimeStamp_Return(uint32_t ui32_BuffTime);

    Ref<Text> _BuffTimeText, Text_RaidBuffWanning, Text_RemainTime;

protected:
    void SetList() override;
    void Step() override;

private:
    void SetTime();

    int _i32Tab = 0;                    // the tab of the page, which decides the words before the time
    uint32_t _ui32RemaindTimeStamp = 0; // when the last of the list's buffs ends
    uint32_t _i32PreviusTime = 0;       // the seconds that the label shows
};
