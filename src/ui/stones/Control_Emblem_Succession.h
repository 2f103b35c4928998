// Moves the slots of an item, with their emblems, to another one for the same place.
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
    void ClickSelectSlot(Slot slot); // gives it free
    void ClickSelectItemReset();
    void ClickSuccession();
    void ClickReusltClose();

    Ref<ListItem_Emblem_Equip> ListItem_SelectItem; // whose details are wanted
    Ref<EmblemItemCon> targetCon, materialCon, resultCon;
    // Target and material: held like those of the list; a tap takes one back.
    List<Ref<ListItem_Emblem_Equip>> ChosenRows;
    Ref<SceneObject> _ResultCon, _SuccessionEffectCon, _Obj_Block;
    Ref<ItemIcon_New> matSuccessionItemIcon;
    List<Ref<Button>> Button_TakeBack; // beside what is chosen
    Ref<Button> Button_Reset;
    Ref<Image> Button_Succession;
    Ref<Text> Text_matSuccessionItemName, Text_matSuccessionItemCount;

    Control_Emblem_Succession() : EmblemItemPage(Steps::EveryFrame) {}

protected:
    void Step() override;
    void Disabled() override;

private:
    struct Price {
        int Held = 0, Needed = 0, Item = 0;
        bool IsBound = false;
    };
    static std::optional<Price> PriceFor(int rank);
    std::optional<Slot> SlotOf(const Item& item) const; // none for who isn't chosen
    const char* WhyNotChoose(const Item& item) const;   // the end of a text's key; null when it can be chosen
    bool IsForOtherPlace(const Item& item) const;
    bool FitsRank(const Item& item) const; // no target is worse than its material
    void ShowPrice();
    void ShowSending(bool on);
    Routine SuccessionEffectCo();

    std::array<uint64_t, 2> chosen{}; // the items, by their slot; 0 none
    HeldRow<ListItem_Emblem_Equip> held;
    RunningRoutine sending;
};
