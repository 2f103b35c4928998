// The page about one clone: its state, its role, and what all clones together have gathered.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class PresetUI;
class Text;

// A button for one of the roles that a clone can have. The buttons stand in the order of CloneRole.
class PositionButton : public Component {
public:
    void SetPosition(int iPos, bool bSelect); // iPos: the button's place in the row, from 0
    // Marks the button of that CloneRole; the first button if the clone has no role yet.
    static void ModeTypeImageSet(const List<Ref<PositionButton>>& row, int role);

    Ref<Image> _Image_Select, _Image_Position;
    Ref<Text> _Text_Position;

    PositionButton() : Component(Steps::None) {}
};

class Control_Clone_Info : public UICon {
public:
    static constexpr int Places = Limits::CloneThings;

    using UICon::Open;
    void Open(int iSlotIndex); // iSlotIndex: the clone, from 0
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    // --- Updating what is shown
    void CloneInfoUpdate(); // everything
    void CloneNameSetting();
    void CloneHPMPUpdata();
    void SetCloneInventory(); // all that the clones have gathered
    void SetMainPotion();     // the potions that the clone drinks

    // --- Requests
    void SetCloneController(); // asks the server for all clones again
    // Asks the server what all clones have gathered. i32Index: the clone that the page is about from now on. No button
    // calls this.
    void ClickCheckInventory(int i32Index);
    void ClickSummonBtn();
    void ClickCancelBtn(); // calls the clone back
    void ClickAllGetBtn(); // takes all that the clones have gathered
    void ClickNameChange();
    void ConfirmNameChange(const std::string& input);

    Ref<Text> _Text_CloneName, _Text_SummonCoolTime, _Text_SummonTime, _Text_HP, _Text_MP;
    Ref<Image> _Image_HP, _Image_MP, _Image_HPPotion, _Image_MPPotion;
    // Behind the potions' icons; hidden when the player has none left of the chosen potion.
    Ref<SceneObject> _HPPotinEmpty, _MPPotinEmpty;
    Ref<Text> _Text_HPPotionCnt, _Text_MPPotionCnt, _Text_InvenCnt, _Text_Exp, _Text_Coin;
    Ref<PresetUI> _PresetUI;
    List<Ref<PositionButton>> _PositionButton;
    Ref<InfinitScroll> _InfinitScroll;
    Ref<Image> _Button_Summon, _Button_Cancel, _Button_AllGet;
    int _iSlotIndex = 0; // the shown clone, from 0
    RunningRoutine _SummonTimeCo;

private:
    Routine SummonTime(uint32_t until);
    void CloneInvenItemInsert(); // shows the items that the clones have gathered
    void SetCloneExpCoin();      // shows their experience and coins
};
