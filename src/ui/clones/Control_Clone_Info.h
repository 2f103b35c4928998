// The page of a clone: how it is doing, and what all have gathered.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class PresetUI;
class Text;

// One of the roles that a clone can have. They stand in the order of CloneRole.
class PositionButton : public Component {
public:
    void SetPosition(int iPos, bool bSelect); // its place in the row, from 0
    // Marks a CloneRole in the row; the first one for a clone that has none yet.
    static void ModeTypeImageSet(const List<Ref<PositionButton>>& row, int role);

    Ref<Image> _Image_Select, _Image_Position;
    Ref<Text> _Text_Position;

    PositionButton() : Component(Steps::None) {}
};

class Control_Clone_Info : public UICon {
public:
    static constexpr int Places = Limits::CloneThings;

    using UICon::Open;
    void Open(int iSlotIndex);
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Showing anew
    void CloneInfoUpdate();
    void CloneNameSetting();
    void CloneHPMPUpdata();
    void SetCloneInventory();
    void CloneInvenItemInsert();
    void SetCloneExpCoin();
    void SetMainPotion();

    // --- Requests
    void SetCloneController();              // asks for the list anew; the answer shows it
    void ClickCheckInventory(int i32Index); // asks for what that clone has gathered; no button does
    void ClickSummonBtn();
    void ClickCancelBtn();
    void ClickAllGetBtn();
    void ClickNameChange();
    void ConfirmNameChange(const std::string& input);

    Ref<Text> _Text_CloneName, _Text_SummonCoolTime, _Text_SummonTime, _Text_HP, _Text_MP;
    Ref<Image> _Image_HP, _Image_MP, _Image_HPPotion, _Image_MPPotion;
    Ref<SceneObject> _HPPotinEmpty, _MPPotinEmpty; // behind them; hidden when the chosen potions have run out
    Ref<Text> _Text_HPPotionCnt, _Text_MPPotionCnt, _Text_InvenCnt, _Text_Exp, _Text_Coin;
    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> _Button_Summon, _Button_Cancel, _Button_AllGet;
    int _iSlotIndex = 0; // the shown clone, from 0, as in the other windows' tabs
    RunningRoutine _SummonTimeCo;

private:
    Routine SummonTime(uint32_t until);
    void ShowTaken(); // how much they have gathered
};
