// The two lists of the clan's growing buffs. The clan's master buys them and raises their levels. Beside each list
// stands what all buffs give together.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/Delegates.h"
#include "ui/framework/UICon.h"

class InfinitScroll;
class Text;

class MunpaBuffList : public UICon {
public:
    struct Kind {
        int HiddenTab;                         // of the table: its buffs are only in the other list
        int HighestLevel;                      // that counts as held, and can be asked for
        int LastRaised;                        // the highest level to which an answer of the server adds one more
        const char *Raise, *Buy, *NeededLevel; // the keys of its texts
        const char *LevelTooLow, *TooFewGold, *TooFewCoins;
        const char *AskRaise, *RaiseTitle, *AskBuy, *BuyTitle;
    };
    const Kind& Its;

    virtual void Show();
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void BuffUpgrade(int id); // asks whether to pay for the next level
    void UpgradeResult();     // the server has raised it
    int HeldLevel(int id) const;
    // Asks whether the clan shall pay, with the price beside what it has.
    static void AskPrice(const std::string& what, int64_t cost, enum_CostType currency, const std::string& question,
                         Delegate_ConfirmReceive_Cost answer);

    int _i32UpgradeID = 0; // the buff whose level is being raised

    Ref<InfinitScroll> _InfinitScroll;
    Ref<Text> Text_BuffList, Text_BuffValList; // what all give: stats and amounts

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
    void SetTab(int i32Tab);                      // once it is shown: how long its buffs last
    void SetRemainTime(int index);                // how long a buff is still held
    void RentalButtonUpdate(bool IsRentalButton); // the page's button for renting; leaders alone can press it
    static std::string TimeStamp_Return(uint32_t ui32_BuffTime);

    Ref<Text> _BuffTimeText, Text_RaidBuffWanning, Text_RemainTime;

protected:
    void SetList() override;
    void Step() override;

private:
    void SetTime();

    int _i32Tab = 0;                    // of the page: each has its own words
    uint32_t _ui32RemaindTimeStamp = 0; // when the last of them ends
    uint32_t _i32PreviusTime = 0;       // seconds that it shows
};
