// What can be done with the item of the older details.
#include "ui/older/ItemDetailUIContainer.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "map/older/MiniMapContainer.h"
#include "net/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/Words.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/ItemUpgradeTry.h"
#include "ui/older/OlderItems.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

static constexpr int YesAndNo = 1;
static constexpr uint32_t Traded = 2, Deleted = 8;

static ItemDetailType KindOf(const OlderItems::Row& row) {
    return static_cast<ItemDetailType>(row.iItem_DetailType);
}

// --- Which can be pressed

static void Allow(const Ref<Image>& button, const Ref<SceneObject>& cover, bool on) {
    // The cover is shown exactly when the button takes no touches, so both must be changed
    // together.
    button->TakesTouches = on;
    ShowPart(cover, !on);
}

bool ItemDetailUIContainer::CanUpgrade(const ItemLiveData_New& item, const Row& row) const {
    constexpr int OfCashShop = 6;
    // Grade 6 has a maximum of its own. The maximum itself is excluded: if it were 10, an item at
    // 9 could still be upgraded and one at 10 couldn't.
    const int most = OlderItems::GradeOf(row) == OfCashShop ? Game().cashEnchantMax : Game().itemEnchantMax;
    return OlderItems::CanBeEnhanced(row) && item.reinforcement < most;
}
bool ItemDetailUIContainer::CanDowngrade(const ItemLiveData_New& item, const Row& row) const {
    constexpr int OfCashShop = 6;
    // An item at 0 has nothing to lose, and grade 6 is excluded altogether.
    return OlderItems::CanBeEnhanced(row) && OlderItems::GradeOf(row) != OfCashShop && item.reinforcement != 0;
}

void ItemDetailUIContainer::SetButtons(const ItemLiveData_New& item, const Row& row) {
    const bool isLocked = OlderItems::IsLocked(item);
    Text_Lock->SetText(isLocked ? Words("ItemDetailUIContainer.ItemDetailOpen.180.30", "잠금")
                                : Words("ItemDetailUIContainer.ItemDetailOpen.185.30", "열림"));
    Button_Lock->SetSpriteName(isLocked ? "Icon_Lock1" : "Icon_Lock2");

    const bool isEquipment = OlderItems::IsEquipment(row), isMaterial = OlderItems::IsMaterial(row);
    // Belonging to any set counts as worn, not just to the one in use. Materials and other things
    // are never worn here.
    const bool isWorn = isEquipment && OlderItems::IsInAnySet(item.unique);
    // These two values stay for things that are neither equipment nor material.
    bool isUsable = true;
    std::string use = Words("ItemDetailUIContainer.ItemDetailOpen.317.31", "사용");
    if (isEquipment)
        use = isWorn ? Words("ItemDetailUIContainer.ItemDetailOpen.199.35", "해제")
                     : Words("ItemDetailUIContainer.ItemDetailOpen.217.35", "장착");
    else if (isMaterial && KindOf(row) == ItemDetailType::Skill_Book)
        use = Words("ItemDetailUIContainer.ItemDetailOpen.259.35", "배우러 가기");
    else if (isMaterial && KindOf(row) == ItemDetailType::Material_Item)
        use = Words("ItemDetailUIContainer.ItemDetailOpen.265.35", "제작");
    else if (isMaterial) {
        use = Words("ItemDetailUIContainer.ItemDetailOpen.271.35", "사용");
        isUsable = false;
    }
    Text_Equip->SetText(use);
    Allow(Button_Equip, Image_Equip_InActive, isUsable);
    // Being locked or worn blocks exchange and deletion, but neither upgrading nor downgrading.
    const bool isFree = !isLocked && !isWorn;
    Allow(Button_Exchange, Image_Exchange_InActive, isFree && OlderItems::MayBe(row, Traded));
    Allow(Button_Delete, Image_Delete_InActive, isFree);
    Allow(Button_Upgrade, Image_Upgrade_InActive, CanUpgrade(item, row));
    Allow(Button_Downgrade, Image_Downgrade_InActive, CanDowngrade(item, row));
    // Two rules meet here: a kind that can't be deleted shows a text in place of the button, while
    // a locked or worn item keeps the button with its cover.
    ShowPart(Button_Type1_Delete, OlderItems::MayBe(row, Deleted));
    ShowPart(Text_NotDelete, !OlderItems::MayBe(row, Deleted));
}

// --- Presses

void ItemDetailUIContainer::EquipClick() {
    // Looked up anew at each press, as the item may have left the bag since the details were
    // opened. The row is then missing too, and nothing happens.
    const auto item = OlderItems::Find(ItemUnique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    if (!row) return;
    // The first match decides. Wear is called for worn and unworn equipment alike, and a material
    // that IsUsable accepts is used before its kind is looked at.
    if (OlderItems::IsEquipment(*row))
        OlderItems::Wear(*item, "ItemDetailUIContainer.EquipClick.432.81");
    else if (OlderItems::IsUsable(*row))
        OlderItems::Use(*item, "ItemDetailUIContainer.EquipClick.456.77");
    else if (KindOf(*row) == ItemDetailType::Skill_Book)
        GoToTeacher();
    else if (KindOf(*row) == ItemDetailType::Material_Item)
        OlderDialog().SetConfirm(
            YesAndNo, Words("ItemDetailUIContainer.EquipClick.484.78", "제작 화면으로 이동 하시겠습니까?"),
            [](bool bConfirm) {
                if (bConfirm) Game().PlayUIManager_->ItemMakeClick();
            },
            "baseValue", false, "baseValue");
}

void ItemDetailUIContainer::GoToTeacher() {
    constexpr int Price = 1000;
    const auto& map = Game().PlayUIManager_->MiniMapContainer_;
    // Without a map the check is skipped and the question is asked.
    if (map && !map->WarpAbleCheck(false))
        return OlderToast("ItemDetailUIContainer.EquipClick.475.81", "이동기능을 이용할 수 없는 지역입니다.");
    OlderDialog().SetConfirm_Cost(
        YesAndNo, Words("ItemDetailUIContainer.EquipClick.479.83", "이동 비용"), int64_t{Price}, int64_t{Game().money},
        [](bool bConfirm) {
            // The character is fetched when the answer comes and not when the question is asked,
            // because it may have gone or died in between.
            const Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
            if (!bConfirm || !me) return;
            if (me->deadOrAlive != DeadOrAlive::ALIVE)
                return OlderToast("ItemDetailUIContainer.SkillBookMove_ConfirmRecive.499.77",
                                  "죽은상태에서는 워프할수 없습니다.");
            Game().playerControl->ClearAllAction();
        },
        Words("ItemDetailUIContainer.EquipClick.479.152", "땅끝마을 훈장님 앞으로 이동하시겠습니까?"), "baseValue",
        CostType::Coin);
}

void ItemDetailUIContainer::LockClick() {
    // Only passes the request on. The text and icon of the lock stay as they are until SetButtons
    // runs again.
    Game().networkMain->ItemLock(ItemUnique);
}
void ItemDetailUIContainer::ExchangeClick() {
    const auto* row = OlderItems::RowOf(ItemIndex);
    PlayUIManager& windows = *Game().PlayUIManager_;
    // The row is tested first, since the exchange is opened with the item's name. The level check
    // then decides whether it opens at all.
    if (row && windows.LevelLimitUICheck(LevelLimitUI::ExchangeUI)) windows.ExchangeUIOpen(row->strItem_Name);
}
void ItemDetailUIContainer::RegistClick() {
    // Goes by the index of the item's row, not by the unique of this one item.
    Game().networkMain->MainPotionRegist(ItemIndex);
}

static bool IsPastTheIsland(const char* key) {
    constexpr int FirstQuest = 21;
    // Quest 21 itself is enough; 20, or no main quest at all, isn't. The message is shown from
    // here, so callers only have to return.
    if (Game().mainQuest && Game().mainQuest->iQuestIndex >= FirstQuest) return true;
    OlderToast(key, "땅끝마을부터 이용 가능합니다.");
    return false;
}

void ItemDetailUIContainer::DeleteClick() {
    const auto item = OlderItems::Find(ItemUnique);
    // Repeats the checks for worn and locked, as the item may have changed since the buttons were
    // set. IsPastTheIsland stands last because it shows a message, which should appear only if
    // nothing else prevents the deletion.
    if (!item || OlderItems::IsInAnySet(ItemUnique) || OlderItems::IsLocked(*item) ||
        !IsPastTheIsland("ItemDetailUIContainer.DeleteClick.625.73"))
        return;
    OlderDialog().SetConfirm(
        YesAndNo, Words("ItemDetailUIContainer.DeleteClick.638.74", "삭제하시겠습니까?"),
        [unique = ItemUnique](bool bConfirm) {
            constexpr int FromBag = 0;
            Log::Info("Delete_ConfirmRecive : {}", bConfirm ? "True" : "False");
            // The item is looked up again, so one that has left the bag isn't sent, and the amount
            // is the one it has now: a stack that shrank from 5 to 3 is sent with 3.
            const auto gone = OlderItems::Find(unique);
            if (bConfirm && gone) Game().networkProcess->SendItemDelete(FromBag, gone->index, unique, gone->qtx);
        },
        "baseValue", false, "baseValue");
}

void ItemDetailUIContainer::UpgradeClick() {
    const auto item = OlderItems::Find(ItemUnique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    // The row comes first, as CanUpgrade dereferences both item and row. The check of the quest
    // comes last because of its message.
    if (!row || Game().PlayUIManager_->ServerControl_Under_Maintenance(ServerControl::ItemUpgrade) ||
        !CanUpgrade(*item, *row) || !IsPastTheIsland("ItemDetailUIContainer.UpgradeClick.549.73"))
        return;
    TryUpgrade(false);
}
void ItemDetailUIContainer::DowngradeClick() {
    const auto item = OlderItems::Find(ItemUnique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    // Same order as in UpgradeClick: row, maintenance, the item's own limits, and then the quest
    // with its message.
    if (!row || Game().PlayUIManager_->ServerControl_Under_Maintenance(ServerControl::ItemUpgrade) ||
        !CanDowngrade(*item, *row) || !IsPastTheIsland("ItemDetailUIContainer.DowngradeClick.578.73"))
        return;
    TryUpgrade(true);
}
// With the first fitting stone of the bag.
void ItemDetailUIContainer::TryUpgrade(bool isDown) {
    const auto wanted = isDown ? ItemDetailType::EquipDegrade : ItemDetailType::EnchantStorn_Whepone;
    // Stays 0 if the bag has no fitting stone; the window is opened even then.
    uint64_t stone = 0;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = OlderItems::RowOf(item->index);
        // Once a stone is found the condition no longer holds, so later ones don't replace it. An
        // item without a row is passed over.
        if (stone == 0 && row && KindOf(*row) == wanted) stone = unique;
    }
    // Both uniques are set before the window is activated and opened, so that it doesn't start
    // with those of the previous try.
    ItemUpgradeTry->targetUnique = ItemUnique;
    ItemUpgradeTry->materialUnique = stone;
    ItemUpgradeTry->Object().SetActive(true);
    ItemUpgradeTry->Open(false);
}
