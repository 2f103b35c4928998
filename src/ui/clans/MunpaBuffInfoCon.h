// The page of the clan's window with its buffs: one tab for those that hold everywhere, one for those of raids.
#pragma once

#include "engine/Containers.h"
#include "ui/clans/MunpaBuffList.h"

class Button;
class Control_BangpaBuff_Use;
class Image;
class Text;
class _TextData_MunpaSpecialBuffInfo;

class MunpaBuffInfoCon : public Component {
public:
    void Open();
    void Close();
    enum BuffTab { Everywhere, OfRaids };
    void ClickTab(int i32Tab); // a BuffTab
    void ClickRentBuff();      // the chosen buff
    void ClickBuyDays(int index);
    void ClickAuction();

    void UpdateMunpaMoney();
    void UpdateContentsPower();
    void Choose(int index); // a buff of raids: what it gives, how long, what renting it costs
    bool IsChosen(int index) const { return index == iSelectedId; }
    void UpdateCurrentBuffInfo(); // of the chosen buff, and how long those of raids last
    void Raised(const _TextData_MunpaSpecialBuffInfo& buff); // it has one level more; a row of any level names it
    void NormalBuffUpgrade(); // the same, of the buff that its list names
    void RaidBuffUpgrade();

    Ref<Text> _Text_MunpaDia, _Text_MunpaCoin;
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> _TabCheckObject;
    Ref<MunpaNormalBuffList> _NomalBuffList;
    Ref<MunpaRaidBuffList> _RaidBuffList;
    Ref<Control_BangpaBuff_Use> control_Buy;
    Ref<Button> Btn_Buy;
    Ref<Image> Image_Btn_Buy;
    List<Ref<Text>> Text_DaysLeft; // of the buffs that are bought for days
    Ref<Text> Text_Btn_Buy, Text_StatEffTitle, Text_Power, Text_StatEfflist, Text_StatEffValuelist;

    MunpaBuffInfoCon() : Component(Steps::None) {}

private:
    void ShowTab();
    void ShowRent(int index); // what renting that buff costs
    void ShowDaysLeft();

    int iSelectedId = 0; // the chosen buff; 0 none
    int _i32CurrentTab = Everywhere;
};
