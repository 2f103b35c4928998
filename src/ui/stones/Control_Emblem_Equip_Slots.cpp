// Giving the item other slots, or emptying those that it has.
#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Emblem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UpgradeCon_Stone.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/IconBurst.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/stones/Control_Emblem_Equip.h"
#include "ui/stones/EmblemIcon.h"
#include "ui/stones/UICon_Confirm_EmblemSlotChange.h"

// Runs the tab that gives the item other slots at a cost, or empties its engraved ones. The
// refresh offers one or the other, depending on whether a slot still holds an engraving. The
// change button checks the cost, may ask, and leads to ChangeSlots, which sends the request and
// lights up the new slots; the button for emptying asks once or twice before it sends. Since
// answers come later, both ways remember the item by its unique id and look it up again.
void Control_Emblem_Equip::RefreshSlotChange(const Item& item) {
    ShowPart(EmblemSlotChangeCon, curTabType == SideTabType::Change);
    if (curTabType != SideTabType::Change) return;
    // A single engraved slot makes this false, and the item then has to be emptied before its
    // slots can be changed.
    bool isClean = true;
    for (int slot = 0; slot < EmblemSlots; ++slot) isClean &= item->_ItemInfo_New.GetEmblemOptionSubIdx(slot) == 0;
    // Null if there is no slot row for the item. Both flags below are false then, which hides both
    // sets of buttons, and the method returns before it reads the cost.
    const _TextData_EmblemSlot* kind = SlotsOf(item);
    const bool canChange = kind && isClean, mustBeEmptied = kind && !isClean;
    const bool hasNone = kind && !item->_ItemInfo_New.AnyEmblemOpened();
    ShowPart(Obj_NoneOpen, hasNone);
    ShowPart(Obj_LosesStones, hasNone && UpgradeCon_Stone::TakesEngraving(*item));
    ShowPart(Obj_Engraved, mustBeEmptied);
    ShowPart(Button_Init, mustBeEmptied);
    for (const Ref<Button>& button : {Button_Change, Button_AutoChange}) ShowPart(button, canChange);
    for (const Ref<Text>& label : {Text_Cost, Text_CostName}) ShowPart(label, canChange);
    // Hidden before the early return, so that no icon of an earlier item stays; an icon is set
    // again just for an item that can be changed.
    ShowPart(costIcon, false);
    if (!kind) return;
    if (isClean) costIcon->SetItemIcon(kind->iItemIndex);
    PriceLook::ShowItemsNeeded(Text_Cost, kind->iItemValue, kind->iItemIndex);
    Text_CostName->SetText(TextDataHolder::GetTextData_ItemInfo().GetItemName(kind->iItemIndex));
    // The look follows the cost, but the press isn't decided here: OnClickChangeButton tests the
    // same condition again.
    for (const Ref<Button>& button : {Button_Change, Button_AutoChange})
        if (const auto image = button->Object().GetComponent<Image>()) SetLit(image, hasChangeCostItem());
}
// Holding exactly the needed count is enough, so 5 of 5 passes. Without a slot row the answer is
// no.
bool Control_Emblem_Equip::hasChangeCostItem() const {
    const _TextData_EmblemSlot* kind = SlotsOf(Selected());
    return kind && Game().CountToSpend(kind->iItemIndex) >= kind->iItemValue;
}
void Control_Emblem_Equip::ChangeSlots() {
    Restart(Eff_ItemOpen);
    Game().SoundEffect("Sound_Twelve_Equip");
    // Kept by value, as another item can be selected before the answer arrives.
    const uint64_t changed = curSelectItemUnique;
    Requests::Ask(
        *this, [changed] { Game().networkMain->RequestEmblemSlotOpen(changed); },
        [this, changed](RequestEnd how) {
            // The glow needs a real answer and the same item still selected; otherwise it would
            // light up slots of an item that wasn't changed.
            const Item item = Selected();
            if (how == RequestEnd::Answered && item && item->unique == changed) GlowNewSlots(item);
        });
}
void Control_Emblem_Equip::OnClickChangeButton() {
    if (!hasChangeCostItem()) return ToastWords(CantPayChange);
    if (UIManager::instance->IsConfirmSkipCheck(skipChangeConfirm)) return ChangeSlots();
    // The tick is stored with a yes alone, as for engraving. The cost has been tested before this
    // point, so turning the question off doesn't leave out that test.
    const auto answer = [this](bool confirm, bool bCheck) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(skipChangeConfirm, bCheck);
        ChangeSlots();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("Control_Emblem_Equip.OnClickChangeButton.418.24"),
                                          Words("Control_Emblem_Equip.OnClickChangeButton.419.26"),
                                          Words("Control_Emblem_Equip.OnClickChangeButton.420.28"),
                                          Words("UI.ConFirm.Check"));
}
void Control_Emblem_Equip::OnClickInitButton() {
    const Item item = Selected();
    if (!item) return;
    // Captures nothing and takes its arguments by value, so it can be copied into the first answer
    // below and ask again from there.
    const auto ask = [](const std::string& text, std::function<void()> yes) {
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn, OnYes(std::move(yes)),
            {.Content = text, .Title = Words("Control_Emblem_Equip.OnClickInitButton.494.88")});
    };
    const uint64_t unique = item->unique;
    // Holds the id and not the item. If the item is gone when the player says yes, Owned finds
    // nothing and no request is sent.
    const auto reset = [unique] {
        if (Owned(unique)) Game().networkMain->RequestEmblemSlotInit(unique);
    };
    // From RARE upwards a second question follows the first; below that, the first yes already
    // sends the request.
    const bool isPrecious = item->_ItemInfo_New.GetMaxRank() >= EMBLEM_RANK::RARE;
    ask(Words("Control_Emblem_Equip.OnClickInitButton.494.108"), [=] {
        if (!isPrecious) return reset();
        ask(Words("Control_Emblem_Equip.CallFinalConfirmInit.573.23"), reset);
    });
}
