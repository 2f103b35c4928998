// The panel that exchanges the options of an item. The player compares the drawn options with the old ones before he
// decides. UICon_Confirm_OptionTrade exchanges them without that choice.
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
    // Asks first if drawn options wait for a decision.
    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override; // a second press on the chosen item removes it
    bool ClickMaterialItem(uint64_t unique) override;
    void MiniInvenOpen() override;
    void SetListItemEquip(List<uint64_t>& uniques) override;
    void SetListItemCash(List<uint64_t>& uniques) override; // lists the stones
    bool ListsMaterials() const override { return true; }
    Parts UsedParts() const override { return {.Material = false, .Button = false}; } // it has a slot of its own
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    void ShowSelecedListItem() override;
    void OptionSave(int line); // locks or unlocks a line

    // --- Requests to the server
    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void ChangeRequest_Array(); // draws once for each stone, ten times at most
    void ConfirmOpen();         // shows several drawn sets side by side
    // type: a value of OptionChoice; if there are several sets, lets the player choose one.
    void ConfirmationRequest(int type);
    // Takes one of several sets. arrangement: its place in Trade.Drawn, or OptionTrade::OldLines.
    void ConfirmmationRequest_Array(int arrangement);

    // --- The server's answers. words: the drawn options, see OptionTrade::Unpack
    void ChangeReceive(int result, uint64_t equipment, uint64_t material, std::span<const uint32_t> words);
    void ConfirmationReceive(int result, uint64_t equipment, uint64_t material);

    void ShowCost() override;
    void UpdateUi() override;

    OptionTrade Trade;
    bool _bOptionChange() const { return phase >= Phase::Showing; } // drawn options wait for the player's decision
    Ref<ItemIcon_New> _itemIcon_Equip;
    List<Ref<ListItem_Trade>> Listitem_Normal;           // the item's present options
    List<Ref<ListItem_OptionSave>> _ListItem_OptionSave; // the options after the exchange, with their locks
    Ref<Text> Text_EquipName, Text_ButtonName, Text_Several, Text_LockCost;
    Ref<Image> Button_Several;  // draws several times at once; Text_Several shows the price
    Ref<SceneObject> Obj_Drawn; // headings over the old and the drawn options
    Ref<SceneObject> _OptionTradeBgEff, _ItemEquipEff;

private:
    using State = UpgradeCon_OptionTrade_TradeCon_State;
    enum class Phase { // how far a draw has come; what it has brought is in Trade.Drawn
        Choosing,      // the item, the stone and the lines that stay
        Asking,        // the server for a draw
        Showing,       // it has drawn, and the options come into view
        Deciding       // between them and the old ones
    };

    void ClickListItemProcess(const std::shared_ptr<ItemLiveData_New>& item);
    bool CanAsk() const; // if not, tells the player why
    int Draws() const;   // how many draws the player can request at once
    // What so many draws cost with the stone in the slot; 0 without one, and while drawn options wait.
    int PriceOf(int draws) const;
    void Ask(int type);        // type: a value of OptionDraw
    void Choose(int type);     // type: a value of OptionChoice
    bool PutIn(uint64_t item); // into the slot, also if it is there already; false if the player doesn't have it
    void TakeOut();            // the item and the stone
    void SetEquipIconNull();
    void SetMaterialIconNull();
    bool CanLock() const;             // whether the player can lock lines with his stone
    void SettingStat_ListItem();      // shows the options of the item, and the drawn ones beside them
    void ShowLine(int line, int key); // key: the option; 0 for none
    void ShowDrawnLine(int line, int key);
    void ShowButtons(); // shows the button for a draw, or those for the decision
    void SetButtonImage();
    void ResumeDraw(uint64_t equipment, uint64_t material, std::span<const uint32_t> words);
    Routine AnimDelay(uint64_t equipment, uint64_t material);
    void LetChoose(uint64_t equipment, uint64_t material); // between the options of this item and the drawn ones

    State CurTradeState() const; // which draws the stone in the slot is for
    Phase phase = Phase::Choosing;
    bool b_BeingUpgrade() const { return phase == Phase::Asking || phase == Phase::Showing; }
    int iChoiceType = 0; // the OptionChoice that was sent to the server and not answered yet; 0: none
};
