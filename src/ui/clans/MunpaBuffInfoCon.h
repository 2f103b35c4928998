// The page of the clan's window with its buffs: one tab for buffs that work everywhere, one for those that work in
// raids.
#pragma once

#include "engine/Containers.h"
#include "ui/clans/MunpaBuffList.h"
#include "ui/framework/ListItem.h"

class _TextData_BangpaBuffInfo;
class Button;
class Control_BangpaBuff_Use;
class Image;
class Text;

// A buff that the clan buys for some days, with how long it still lasts.
class ListItem_BuffOfDays : public ListItem {
public:
    void Set(const _TextData_BangpaBuffInfo& row);
    void ClickBuy();

    Ref<Text> Text_Name, Text_DaysLeft;
};

class MunpaBuffInfoCon : public Component {
public:
    void Open();
    void Close();
    enum BuffTab { Everywhere, OfRaids };
    void ClickTab(int i32Tab);    // i32Tab: a value of BuffTab
    void ClickRentBuff();         // rents the chosen buff for longer, at one press: the button tells the price
    void ClickBuyDays(int index); // offers days of that buff, which has no levels
    void ClickAuction();

    void UpdateMunpaMoney();
    void Choose(int index); // index: the buff; selects a raid buff and shows its stats, how long it lasts, and its rent
    bool IsChosen(int index) const { return index == iSelectedId; }
    void UpdateCurrentBuffInfo();                         // the clan's buffs have changed
    void NormalBuffUpgrade() { UpdateCurrentBuffInfo(); } // a buff that works everywhere has a higher level
    void RaidBuffUpgrade(int _i32UpgradeID);              // that raid buff has a higher level: chooses it

    Ref<Text> _Text_MunpaDia, _Text_MunpaCoin;
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> _TabCheckObject;
    Ref<MunpaNormalBuffList> _NomalBuffList;
    Ref<MunpaRaidBuffList> _RaidBuffList;
    Ref<Control_BangpaBuff_Use> control_Buy;
    Ref<Button> Btn_Buy;
    Ref<Image> Image_Btn_Buy;
    List<Ref<ListItem_BuffOfDays>> List_BuffOfDays;
    Ref<Text> Text_Btn_Buy, Text_StatEffTitle, Text_Power, Text_StatEfflist, Text_StatEffValuelist;

    MunpaBuffInfoCon() : Component(Steps::None) {}

private:
    void ShowTab();
    void ShowChosen();
    void RentalButtonUpdate(bool IsRentalButton); // only leaders of the clan can press it
    void ShowDaysLeft();

    int iSelectedId = 0; // the chosen buff; 0 while none is chosen
    int _i32CurrentTab = Everywhere;
};
