// The base of the panels that work a stone into an item: into its sockets, its forging, a ring or its element. The
// player chooses both in the window's list, or the stone from the picker, and may go on with the same two afterwards.
//
// An answer changes the records at once; the panel stays busy while it shows the attempt.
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
    bool ClickEquipItem(uint64_t unique) override;    // the chosen one again gives it back
    bool ClickMaterialItem(uint64_t unique) override; // likewise
    void MiniInvenOpen() override;
    void SetListItemCash(List<uint64_t>& uniques) override; // the stones, before what has no rank and takes one
    bool ListsMaterials() const override { return true; }
    std::string MaterialNames() const override;
    void SetListItem(int listArr, const Ref<ListItem_Upgrade>& row, bool bData) override;
    const char* WhyGrey(const ItemLiveData_New& item) const override;
    void ShowSelecedListItem() override;
    const std::shared_ptr<ItemLiveData_New>& Equipment() const; // null while none is chosen
    const std::shared_ptr<ItemLiveData_New>& Stone() const;

    void ClickFuntion() override;
    void ClickFuntionProcess() override;
    void UpdateUi() override;

    static bool TakesEngraving(const ItemLiveData_New& equipment); // armour and weapons with sockets

    Ref<ItemIcon_New> _itemIcon_Equip;
    Ref<Text> _Text_EquipName;
    Ref<SceneObject> _Rect_UpgradeEffect_From, _Rect_UpgradeEffect_To; // the attempt, and its success
    int NeedMateiralValue = 0;                                         // how many stones it takes at least
    bool b_BeingUpgrade = false;                                       // an attempt is under way

protected:
    // Its request, and the keys of what the panel says.
    struct Phrases {
        uint16_t Request;
        const char *Button, *Success;
        const char *Incomplete, *NoMoney, *Busy, *Gone; // refusals
    };
    explicit UpgradeCon_Stone(const Phrases& words) : words(words) {}

    virtual bool IsStone(const ItemRow& row) const = 0;
    virtual bool CanWork(const ItemLiveData_New& equipment) const = 0; // else it is grey in the list
    virtual const char* Refusal() const { return words.Gone; }         // of an item that can't be worked on
    virtual bool Fits(const ItemLiveData_New& /*equipment*/, const ItemLiveData_New& /*stone*/) const { return true; }
    virtual bool IsReady() const { return Equipment() && Stone() && CanWork(*Equipment()); }
    virtual void SetEquipText() = 0;    // tells of the item; empties the texts without one
    virtual void SetMaterialText() = 0; // tells of the stone and the cost
    virtual void Send(uint64_t equipment, uint64_t stone) = 0;
    void ReportUse(const char* condition) const; // to the server's log

    void SetButtonImage();
    static std::string NameOf(const Item& item); // in the colour of its rank
    static std::string OptionName(int option);
    static std::string OptionValue(int option, int value);                       // "+ 5%"
    static std::string OptionRange(int option, int least, int most);             // "+ 2% ~ 5%"
    static const _TextData_FiveElement* Engraving(uint32_t index);               // none of the five elements: null
    static std::string EngravedOption(const ItemLiveData_New& item, int socket); // empty for a free one

    // --- The answer
    // Takes over the item as the server has it now. False when there is nothing to show: it was refused, and the reason
    // is told, or the player has the item no more.
    bool Renew(int result, const ItemInfo_New& item);
    void ShowRefusal(int result);
    void ShowSuccess(SoundType tries, SoundType succeeds); // step by step
    void FinishSuccess();                                  // tells of it
    virtual void ChooseAgain();                            // the same things, as far as they are still there
    void EndAttempt();

    const Phrases words;
    Item tried, triedStone; // in the attempt under way, also when the panel has closed

private:
    Routine PlaySuccess(SoundType tries, SoundType succeeds);
};
