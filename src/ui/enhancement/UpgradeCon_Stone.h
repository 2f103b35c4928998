// The base of the panels that work a stone into an item: engravings, elements, reforging and rings. The player chooses
// the item and the stone in the window's list, or the stone in a small window. After an attempt both stay chosen.
//
// The server's answer changes the item at once; the panel stays locked while it shows the attempt. If the full screen
// shows an attempt of elements or reforging, the item changes when the animation there has come to it.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class ItemIcon_New;
class Text;
class _TextData_FiveElement;
enum class SoundType : int32_t;
struct ItemInfo_New;

class UpgradeCon_Stone : public UpgradeCon_Base {
public:
    void Open() override;
    void Close() override;

    void ClickListItem(const std::shared_ptr<ItemLiveData_New>& item) override;
    bool ClickEquipItem(uint64_t unique) override;    // a second press on the chosen item removes it
    bool ClickMaterialItem(uint64_t unique) override; // a second press on the chosen stone removes it
    void MiniInvenOpen() override;
    // Lists the stones, then the items without a rank on which the panel can work.
    void SetListItemCash(List<uint64_t>& uniques) override;
    bool ListsMaterials() const override { return true; }
    std::string MaterialNames() const override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    const char* WhyGrey(const ItemLiveData_New& item) const override;
    void ShowSelecedListItem() override;
    const std::shared_ptr<ItemLiveData_New>& Equipment() const; // null while no item is chosen
    const std::shared_ptr<ItemLiveData_New>& Stone() const;

    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    OutcomeWords CLickFuntionNetworkPrecess() override;
    void UpdateUi() override;

    static bool TakesEngraving(const ItemLiveData_New& equipment); // true for armour and weapons with sockets
    static bool HasFreeSocket(const ItemLiveData_New& equipment);

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Text> _Text_EquipName;
    // The effect of an attempt, and the effect of its success.
    Ref<SceneObject> _Rect_UpgradeEffect_From, _Rect_UpgradeEffect_To;
    int NeedMateiralValue = 1;   // how many stones an attempt needs
    bool b_BeingUpgrade = false; // an attempt is running

protected:
    // The request that the panel sends, and the keys of its texts.
    struct Phrases {
        uint16_t Request;
        const char *Button, *Success;
        const char *Incomplete, *NoMoney, *Busy, *Gone; // refusals
    };
    explicit UpgradeCon_Stone(const Phrases& words) : words(words) {}

    virtual bool IsStone(const ItemRow& row) const = 0;
    virtual bool CanWork(const ItemLiveData_New& equipment) const = 0; // false: the item is grey in the list
    // The key of the text for an item on which the panel can't work.
    virtual const char* Refusal(const ItemLiveData_New& /*equipment*/) const { return words.Gone; }
    // The same for an item without a socket for stones.
    static const char* WhyNoSocket(const ItemLiveData_New& equipment);
    // Explains what a stone does in the socket of an item, by the key of that text. An item with stones takes no
    // emblems any more, so the player reads that instead before the first one.
    void ExplainSocket(const char* key) const;
    virtual bool Fits(const ItemLiveData_New& /*equipment*/, const ItemLiveData_New& /*stone*/) const { return true; }
    virtual bool IsReady() const { return Equipment() && Stone() && CanWork(*Equipment()); }
    virtual void SetEquipText() = 0;    // shows the item, or empties the texts if none is chosen
    virtual void SetMaterialText() = 0; // shows the stone and the price
    virtual void Send(uint64_t equipment, uint64_t stone) = 0;
    void ReportUse(const char* condition) const; // writes to the server's log that the panel was used

    void SetButtonImage();
    static std::string NameOf(const Item& item); // the item's name in the colour of its rank
    static std::string OptionName(int option);
    static std::string OptionValue(int option, int value);           // "+ 5%"
    static std::string OptionRange(int option, int least, int most); // "+ 2% ~ 5%"
    // Null if the table of the five elements has no such index.
    static const _TextData_FiveElement* Engraving(uint32_t index);
    // The option in that socket; empty if the socket is free.
    static std::string EngravedOption(const ItemLiveData_New& item, int socket);

    // --- The server's answer
    // Replaces the item by the one in the answer. False if the server refused, or if the player no longer has the item;
    // the player is told why.
    bool Renew(int result, const ItemInfo_New& item);
    // Lets the full screen play the answer, if it shows the attempt. change: changes the item; false if the player no
    // longer has it. Returns false if the panel itself has to show the answer, as it does with refusals.
    bool PlayOnStage(int result, std::function<bool()> change);
    void ShowRefusal(int result);
    void ShowSuccess(SoundType tries, SoundType succeeds); // plays the attempt, then its success
    virtual void FinishSuccess();                          // shows the item and the stone as they are now
    void EndAttempt();

    const Phrases words;
    Item tried, triedStone; // of the running attempt; kept when the panel closes

private:
    void Put(Item equipment, Item stone); // puts them into the panel; null: leaves that place empty
    bool GoTogether(const Item& equipment, const Item& stone) const; // also true while one of them is missing
    void ChooseAgain(); // shows the same item and stone as they are now, if the player still has them
    Routine PlaySuccess(SoundType tries, SoundType succeeds);

    std::function<bool()> staged; // changes the item when the full screen has come to it
};
