// Moves the slots of an item, with their emblems, to another item that is worn in the same place.
#pragma once

#include "protocol/Forward.h"
#include "ui/framework/HeldRow.h"
#include "ui/stones/EmblemItemPage.h"
#include "ui/stones/ListItem_Emblem_Equip.h"

class Button;
class Image;

class Control_Emblem_Succession : public EmblemItemPage {
public:
    void Open(const Ref<UIConBase_Tab>& window) override;
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<ListItem>& row) override;
    void RefreshUI() override;
    void SuccessionResult(const SP_EMBLEM_SUCCESSION& answer);

    enum Slot { Target, Material };
    void ClickSelectSlot(Slot slot); // takes the item out again
    void ClickSelectItemReset();
    void ClickSuccession();
    void ClickReusltClose();

    // The row whose details open in this frame, since the player has held it down long enough; otherwise null.
    Ref<ListItem_Emblem_Equip> ListItem_SelectItem;
    Ref<EmblemItemCon> targetCon, materialCon, resultCon;
    // The target and the material. Holding one down shows its details, a tap takes it out again.
    List<Ref<ListItem_Emblem_Equip>> ChosenRows;
    Ref<SceneObject> _ResultCon, _SuccessionEffectCon, _Obj_Block;
    Ref<ItemIcon_New> matSuccessionItemIcon;
    Ref<Button> Button_Reset;
    Ref<Image> Button_Succession;
    Ref<Text> Text_matSuccessionItemName, Text_matSuccessionItemCount;

    Control_Emblem_Succession() : EmblemItemPage(Steps::EveryFrame) {}

protected:
    void Step() override;
    void Disabled() override;

private:
    struct Price {
        int Held = 0, Needed = 0;
        int Item = 0;         // the one that is shown: the bound kind if the player has some
        bool IsBound = false; // it is the bound kind
    };
    static std::optional<Price> PriceFor(const Item& target); // by its rank; none if the table has no price for that
    std::optional<Slot> SlotOf(const Item& item) const;       // none if the item isn't chosen
    // The end of the key for the text that says why; null if it can be chosen.
    const char* WhyNotChoose(const Item& item) const;
    bool IsForOtherPlace(const Item& item) const;
    bool FitsRank(const Item& item) const; // the target must not have a lower rank than the material
    void ShowPrice();
    void ShowSending(bool on);
    Routine SuccessionEffectCo();

    std::array<uint64_t, 2> chosen{}; // the ids of the chosen items, by Slot; 0 for none
    HeldRow<ListItem_Emblem_Equip> held;
    RunningRoutine sending;
};
