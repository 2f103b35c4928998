// Exchanges the options of an item, and lets the player compare what was drawn with what was there before anything is
// changed. Windows that need no second thought use UICon_Confirm_OptionTrade.
#pragma once

#include "ui/enhancement/OptionTrade.h"
#include "ui/enhancement/UpgradeCon_Base.h"

class Image;
class ItemIcon_New;
class ListItem_OptionSave;
class ListItem_Trade;
class Text;

class UpgradeCon_OptionTrade : public UpgradeCon_Base {
public:
    void Open() override;
    void Close() override;

    // --- Choosing
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override; // asks first while a draw is open
    bool ClickEquipItem(uint64_t unique) override;                              // the chosen one again gives it back
    bool ClickMaterialItem(uint64_t unique) override;
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItemCash(List<uint64_t>& uniques) override; // the stones
    bool ListsMaterials() const override { return true; }
    bool HasTwoButtons() const override { return true; }
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void ShowSelecedListItem() override;
    void OptionSave(int line); // locks it, or unlocks it

    // --- Asking the server
    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void ChangeRequest_Array();                       // as many draws as there are stones, ten at most
    void ConfirmOpen();                               // shows them side by side
    void ConfirmationRequest(int type);               // OptionChoice; of several draws the player picks
    void ConfirmmationRequest_Array(int arrangement); // takes one of several, or OptionTrade_ArrayCon::OldLines

    // --- Its answers
    void ChangeReceive(int result, uint64_t equipment, uint64_t material, std::span<const uint32_t> words);
    void ConfirmationReceive(int result, uint64_t equipment, uint64_t material);

    void ShowCost() override;
    void UpdateUi() override;

    OptionTrade Trade;
    bool _bOptionChange = false; // a draw is open: the player has to choose
    Ref<ItemIcon_New> _itemIcon_Equip;
    List<Ref<ListItem_Trade>> Listitem_Normal;           // the lines of the item, and against them what was drawn
    List<Ref<ListItem_OptionSave>> _ListItem_OptionSave; // the lines as they would be, with their locks
    Ref<Text> Text_EquipName, Text_ButtonName, Text_Several, Text_LockCost;
    Ref<Image> Button_Several;  // as many draws as there are stones, and what they cost
    Ref<SceneObject> Obj_Drawn; // which options are the old ones, and which are drawn
    Ref<SceneObject> _OptionTradeBgEff, _ItemEquipEff;

private:
    using State = UpgradeCon_OptionTrade_TradeCon_State;

    void ClickListItemProcess(const std::shared_ptr<ItemLiveData_New>& item);
    bool CanAsk() const; // tells why not
    int Draws() const;   // that can be asked for at once
    void Ask(int type);
    void SetEquipIconNull();
    void SetMaterialIconNull();
    void RenewLocking(int group); // whether the stones of an OptionStone group keep lines
    void SettingStat_ListItem();
    void ShowLines(const ItemLiveData_New& item);
    void ShowLine(int line, int key); // of an option; 0 for none
    void ShowDrawnLine(int line, int key);
    void ShowButtons(); // exchange, or take and keep
    void SetButtonImage();
    void ResumeDraw(uint64_t equipment, uint64_t material, std::span<const uint32_t> words);
    Routine AnimDelay(uint64_t equipment, uint64_t material);
    void ShowDraw(uint64_t equipment, uint64_t material);

    // By the stone: Type5 is the plain one for heroic items, Type6 the one that keeps their lines, Type7 fits any item.
    State CurTradeState = State::TypeDefault;
    bool canLock = false;        // the player may choose lines that stay
    bool b_BeingUpgrade = false; // an attempt is under way
    int iChoiceType = 0;         // of the choice that waits for its answer
};
