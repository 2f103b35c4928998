/*
 * Chooses things from the inventory and turns the wish to use them into single presses on the
 * screen. The choosing functions read the inventory and the item table, and touch nothing.
 * PressNext and PutOnButton try the button that finishes the job, and fall back to Press, which
 * opens the bag, presses the thing or scrolls to it. Nothing is remembered between calls: each one
 * judges by what the screen shows now, so a caller repeats it until the job is done.
 */
#include "tools/play/Bag.h"

#include "engine/Driver.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/StatFuntion.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tools/play/Finger.h"
#include "tools/play/Onlooker.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ShowFuntion.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// All stats together. Ten points of life or energy count as much as one of another stat.
int StrengthOf(const ItemLiveData_New& item) {
    int strength = 0;
    for (const auto& [stat, line] : TextDataHolder::GetTextData_ItemInfo().GetItem_StatDiff_New(item, false)) {
        const bool isPlenty = stat == ToInt(Item_Option::ITO_ADD_HP) || stat == ToInt(Item_Option::ITO_ADD_MP);
        // An item with 200 life and 15 of another stat comes to 200 + 150 = 350.
        strength += line.GetValue() * (isPlenty ? 1 : 10);
    }
    return strength;
}
// The things of the bag that can be pressed, with their kinds.
List<std::pair<int, Vector2>> ThingsInView(const SceneObject& bag) {
    List<std::pair<int, Vector2>> things;
    for (const Ref<ItemIcon_New>& icon : bag.GetComponentsInChildren<ItemIcon_New>()) {
        const Ref<SceneObject> object = &icon->Object();
        const Vector2 point = object->Rectangle()->ScreenBox().Center();
        // Leaves out icons without an item, and those for which WhyMissed gives a reason why a tap
        // wouldn't reach them.
        if (icon->itemInfo && Driver::WhyMissed(point, object).empty())
            things.Add({icon->itemInfo->iItem_Index, point});
    }
    return things;
}
} // namespace

// Compares each thing with what is worn in the same place, and keeps the largest gain, not the
// strongest thing: 350 against a worn 300 gains 50 and beats 400 against a worn 380. An empty
// place counts as 0.
std::shared_ptr<ItemLiveData_New> Bag::Stronger() {
    std::shared_ptr<ItemLiveData_New> best;
    int gain = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (!row || !row->IsEquipment() || row->WhyNotWear()) continue;
        const uint64_t place = Game().WornAt(ItemEquipPos_New{row->iItem_EquipLoc});
        if (place == unique) continue;
        const auto worn = Game().inventoryItems_New.Get(place);
        const int more = StrengthOf(*item) - (worn ? StrengthOf(*worn) : 0);
        // As gain begins at 0, a thing that is just as strong as the worn one is no improvement.
        // Of equal gains the first stays.
        if (more <= gain) continue;
        best = item;
        gain = more;
    }
    return best;
}
std::shared_ptr<ItemLiveData_New> Bag::Held(int kind) {
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == kind) return item;
    return nullptr;
}

std::shared_ptr<ItemLiveData_New> Bag::OtherPotion(int chosen, ItemDetailType kind) {
    if (Game().GetInvenItemCount(chosen) > 0) return nullptr;
    const TextData_ItemInfo& rows = TextDataHolder::GetTextData_ItemInfo();
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = rows.Find(item->index);
        if (row && row->iItem_DetailType == ToInt(kind) && row->iItem_RegistLimitLevel <= OwnCharacter()->level &&
            rows.IsCanCastlePotion(item->index))
            return item;
    }
    return nullptr;
}
void Bag::PutOnButton(const ItemLiveData_New& potion, const std::string& button) {
    const Ref<BaseScreenUI> screen = MainScreen();
    // The button is tried only while the screen holds this potion as iTempPotionID. Otherwise, or
    // if the button can't be pressed, the potion is pressed in the bag.
    if (screen->iTempPotionID != potion.index || !Finger::PressSeen(button, "the button of a potion")) Press(potion);
}

void Bag::PressNext(const ItemLiveData_New& thing) {
    const Ref<SceneObject> details = SceneObject::Find("UICon_Item_Detail");
    const std::string deed = UseInWords(thing);
    if (details && details->ActiveInHierarchy() && Finger::PressSeen(deed + " of UICon_Item_Detail", deed)) return;
    Press(thing);
}
void Bag::Press(const ItemLiveData_New& thing) {
    const Ref<SceneObject> bag = SceneObject::Find("UICon_Inven");
    if (!bag || !bag->ActiveInHierarchy()) {
        // If the button of the bag can't be pressed, the window in front is left, and a later call
        // tries again.
        if (!Finger::PressSeen("Rect_Inven", "the bag")) Finger::LeaveWindow();
        return;
    }
    const List<std::pair<int, Vector2>> things = ThingsInView(*bag);
    for (const auto& [kind, point] : things)
        if (kind == thing.index) return Finger::Press(point, "a thing in the bag");
    // Without a visible thing there is no point to scroll at, and First would have nothing to
    // return.
    if (things.Empty()) return;
    Onlooker::Get().Note("look further down in the bag");
    Input::Scroll({0, -3}, things.First().second);
}
