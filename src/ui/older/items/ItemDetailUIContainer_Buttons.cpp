// The buttons of the older details of an item.
#include "ui/older/items/ItemDetailUIContainer.h"

#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/QuestRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ItemRights.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/ItemKinds.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemEnchantInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/enhancement/UpgradeAttempt.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Launch.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemUpgradeTry.h"
#include "ui/older/items/OlderItems.h"

static ItemDetailType KindOf(const OlderItems::Row& row) {
    return static_cast<ItemDetailType>(row.iItem_DetailType);
}

// --- Which buttons can be pressed

static void Allow(const Ref<Image>& button, const Ref<SceneObject>& cover, bool on) {
    SetUsable(button, on);
    ShowPart(cover, !on);
}

static void AllowUnless(const Ref<Image>& button, const Ref<SceneObject>& cover, const char* whyNot) {
    SetUsableUnless(button, whyNot);
    ShowPart(cover, whyNot);
}

// Why an item can't be enhanced any more, or can't lose a step by a curse. The key of a text; null when it can.
static const char* WhyNoUpgrade(const ItemLiveData_New& item, const OlderItems::Row& row) {
    if (!OlderItems::CanBeEnhanced(row)) return "UI.PC.ERROR.MSG.3";
    const bool isOfShop = OlderItems::GradeOf(row) == OlderItems::OfCashShop;
    const int most = isOfShop ? Game().cashEnchantMax() : Game().itemEnchantMax();
    return item.reinforcement < most ? nullptr : "UI.UpgradeCon.Impossible_MaxEnchant";
}
static const char* WhyNoDowngrade(const ItemLiveData_New& item, const OlderItems::Row& row) {
    constexpr const char* Never = "ItemDetailUIContainer.WhyNoCurse.Never";
    if (!OlderItems::CanBeEnhanced(row)) return Never;
    if (item.reinforcement == 0) return "ItemDetailUIContainer.WhyNoCurse.NotEnhanced";
    return OlderItems::GradeOf(row) == OlderItems::OfCashShop ? Never : nullptr;
}

// The numbers of the equipment sets that the item belongs to.
static std::string SetOf(uint64_t unique) {
    List<std::string> sets;
    for (const auto& [number, worn] : Game().equipedSet_New)
        if (worn.Contains(unique)) sets.Add(PresetText(number));
    return sets.Empty() ? "" : ReplaceAll(Words("ItemDetailUIContainer.SetOf.1.1"), "<SET>", ListText(sets));
}

// What the large button does, which calls EquipClick. Make: leads to where things are made of this material.
enum class ItemUse { Wear, Consume, Make, None };
static ItemUse UseOf(const OlderItems::Row& row) {
    if (row.IsEquipment()) return ItemUse::Wear;
    if (!OlderItems::IsMaterial(row) || KindOf(row) == ItemDetailType::Skill_Book) return ItemUse::Consume;
    return KindOf(row) == ItemDetailType::Material_Item ? ItemUse::Make : ItemUse::None;
}
static const char* LabelOf(ItemUse use, bool isWorn) { // the key of a text
    if (use == ItemUse::Make) return "ItemDetailUIContainer.ItemDetailOpen.265.35";
    if (use != ItemUse::Wear) return "ItemDetailUIContainer.ItemDetailOpen.317.31";
    return isWorn ? "ItemDetailUIContainer.ItemDetailOpen.199.35" : "ItemDetailUIContainer.ItemDetailOpen.217.35";
}

void ItemDetailUIContainer::SetButtons(const ItemLiveData_New& item, const Row& row) {
    const bool isLocked = item.IsLocked();
    Text_Lock->SetText(isLocked ? Words("ItemDetailUIContainer.ItemDetailOpen.180.30")
                                : Words("ItemDetailUIContainer.ItemDetailOpen.185.30"));
    ItemIcon_New::DrawLock(Button_Lock, isLocked);

    const ItemUse use = UseOf(row);
    Text_Equip->SetText(Words(LabelOf(use, OlderItems::IsWorn(item.unique))));
    Text_Set->SetText(SetOf(item.unique));
    Allow(Button_Equip, Image_Equip_InActive, use != ItemUse::None);

    const bool isWorn = row.IsEquipment() && OlderItems::IsInAnySet(item.unique);
    const char* whyKept = isWorn ? "UI.PC.ERROR.MSG.9" : item.WhyKept(); // he is told this first
    AllowUnless(Button_Exchange, Image_Exchange_InActive,
                MayDeal(item.AsDealt(), ItemDeal::Trade) ? whyKept : "UI.EXCHANGE.ERROR.MSG.5");
    AllowUnless(Button_Delete, Image_Delete_InActive, whyKept);
    AllowUnless(Button_Upgrade, Image_Upgrade_InActive, WhyNoUpgrade(item, row));
    AllowUnless(Button_Downgrade, Image_Downgrade_InActive, WhyNoDowngrade(item, row));
    ShowPart(Button_Type1_MultiUpgrade, KindOf(row) == ItemDetailType::EnchantStorn_Whepone);
    const bool canGo = MayDeal(item.AsDealt(), ItemDeal::Delete);
    ShowPart(Button_Type1_Delete, canGo);
    ShowPart(Text_NotDelete, !canGo);
}

// --- Presses

void ItemDetailUIContainer::EquipClick() {
    const auto item = OlderItems::Find(ItemUnique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    if (!row) return;
    switch (UseOf(*row)) {
    case ItemUse::Wear: return OlderItems::WearOrTakeOff(*item, "ItemDetailUIContainer.EquipClick.432.81");
    case ItemUse::Consume: OlderItems::Use(*item, "ItemDetailUIContainer.EquipClick.456.77"); break;
    case ItemUse::Make:
        return OlderQuestion(Words("ItemDetailUIContainer.EquipClick.484.78"), [](bool bConfirm) {
            if (bConfirm) Game().PlayUIManager_->ItemMakeClick();
        });
    case ItemUse::None: break;
    }
}

void ItemDetailUIContainer::LockClick() {
    Game().networkMain->ItemLock(ItemUnique);
}
void ItemDetailUIContainer::ExchangeClick() {
    const auto* row = OlderItems::RowOf(ItemIndex);
    PlayUIManager& windows = *Game().PlayUIManager_;
    if (row && windows.LevelLimitUICheck(LevelLimitUI::ExchangeUI)) windows.ExchangeUIOpen(row->strItem_Name);
}
void ItemDetailUIContainer::RegistClick() {
    Game().networkMain->MainPotionRegist(ItemIndex);
}

static bool MayChange(const char* key) { // key: the text that is shown while it is still too early in the game
    const bool isPast = IsPastTheIsland();
    if (!isPast) OlderToast(key);
    return isPast;
}

void ItemDetailUIContainer::DeleteClick() {
    const auto item = OlderItems::Find(ItemUnique);
    if (!item || item->WhyKept() || !MayChange("ItemDetailUIContainer.DeleteClick.625.73")) return;
    OlderQuestion(OlderItems::ListOf({{OlderItems::NameInText(*item), std::max(item->qtx, 1)}}) + "\n\n" +
                      Words("ItemDetailUIContainer.DeleteClick.638.74"),
                  [unique = ItemUnique](bool bConfirm) {
                      Log::Info("Delete_ConfirmRecive : {}", bConfirm ? "True" : "False");
                      const auto gone = OlderItems::Find(unique);
                      if (bConfirm && gone)
                          Game().networkMain->SendItemDelete(ItemPlace::Bag, gone->index, unique, gone->qtx);
                  });
}

// A stone enhances an item by one step, unless it fails. A curse always takes one step away.
struct ItemDetailUIContainer::StepChange {
    ItemDetailType Stone;
    const char *Question, *Price; // keys of texts
    bool CanFail;
};

static bool TellIfEnhancingIsClosed() {
    return PlayUIManager::ServerControl_Under_Maintenance(ServerControl::ItemUpgrade);
}
static bool MayTry(uint64_t unique, decltype(WhyNoUpgrade)& whyNot, const char* tooEarlyKey) {
    const auto item = OlderItems::Find(unique);
    const auto* row = item ? OlderItems::RowOf(item->index) : nullptr;
    return row && !TellIfEnhancingIsClosed() && !whyNot(*item, *row) && MayChange(tooEarlyKey);
}
void ItemDetailUIContainer::UpgradeClick() {
    if (MayTry(ItemUnique, WhyNoUpgrade, "ItemDetailUIContainer.UpgradeClick.549.73"))
        TryUpgrade({.Stone = ItemDetailType::EnchantStorn_Whepone,
                    .Question = "ItemDetailUIContainer.TryUpgrade.1.1",
                    .Price = "ItemDetailUIContainer.TryUpgrade.1.3",
                    .CanFail = true});
}
void ItemDetailUIContainer::DowngradeClick() {
    if (MayTry(ItemUnique, WhyNoDowngrade, "ItemDetailUIContainer.DowngradeClick.578.73"))
        TryUpgrade({.Stone = ItemDetailType::EquipDegrade,
                    .Question = "ItemDetailUIContainer.TryUpgrade.1.4",
                    .Price = "ItemDetailUIContainer.TryUpgrade.1.5",
                    .CanFail = false});
}

void ItemDetailUIContainer::MultiUpgradeClick() {
    if (TellIfEnhancingIsClosed() || !MayChange("ItemDetailUIContainer.UpgradeClick.549.73")) return;
    Game().PlayUIManager_->AllUIOff();
    Launch<UICon_Upgrade>(enum_UICon::UICon_Upgrade, [unique = ItemUnique](UICon_Upgrade& window) {
        window.Open();
        window.ClickMainTap(UICon_Upgrade::MainTab::MultyUpgrade);
        if (const auto stone = OlderItems::Find(unique)) window.ClickListItem(stone);
    });
}

static const _TextData_ItemEnchantInfo_New* StepWith(const ItemLiveData_New& stone, const ItemLiveData_New& target) {
    return TextDataHolder::GetTextData_ItemEnchantInfo().GetTextData(
        stone.index, OlderItems::RowOf(target.index)->iItem_ItemRank, target.reinforcement + 1);
}

// The first stone in the bag that works on the item; null when there is none.
static std::shared_ptr<ItemLiveData_New> StoneFor(const ItemLiveData_New& target, ItemDetailType wanted) {
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const auto* row = OlderItems::RowOf(item->index);
        if (row && KindOf(*row) == wanted && !item->IsLocked() && StepWith(*item, target)) return item;
    }
    return nullptr;
}
bool ItemDetailUIContainer::HasStoneFor(uint64_t unique) {
    const auto item = OlderItems::Find(unique);
    return item && StoneFor(*item, ItemDetailType::EnchantStorn_Whepone);
}
// Asks whether charms shall protect the item, if the attempt takes some and the player has enough. charms: 0 for none.
static void OfferCharms(int needed, const std::function<void(uint64_t charms)>& go) {
    const int charm = TextDataHolder::GetTextData_ItemInfo()._iEnchantLuckyItemIndex;
    const int held = Game().CountToSpend(charm);
    if (needed == 0 || held < needed) return go(0);
    OlderQuestion(Words("UI.UpgradeCon.ConfirmUseProtectedItem") + "\n" +
                      GameMain::GetTranslationFile("UI.UpgradeCon.ProtectionTerms", {"<NEED>", "<HAVE>"},
                                                   {PiecesInText(needed), PiecesInText(held)}),
                  [go, charms = Game().CheckInvenItemUniuqe(charm)](bool protects) { go(protects ? charms : 0); });
}
// How likely a success is, and what a failure does to the item.
static std::string RiskOf(const EnhancingChances& chances) {
    constexpr int Always = EnhancingChances::Certain;
    std::string text = "\n" + Words("UI.UICon_Make.Probability") + ChanceText(1.0 * chances.Success() / Always);
    if (chances.Success() >= Always) return text;
    if (chances.Broken > 0) return text + Words("ItemDetailUIContainer.TryUpgrade.1.2");
    return text + "\n" +
           Words(chances.Damaged > 0   ? "UI.UICon.Upgrade.Fail.Warn.3"
                 : chances.CanWorsen() ? "UI.UICon.Upgrade.Fail.Warn.2"
                                       : "UI.UICon.Upgrade.Fail.Keep");
}

// Asks about charms and the price first. Then the show with the hammer begins.
void ItemDetailUIContainer::TryUpgrade(const StepChange& change) {
    const auto target = OlderItems::Find(ItemUnique);
    const auto stone = StoneFor(*target, change.Stone);
    if (!UpgradeAttempt::MayBegin(*target, stone.get())) return;
    if (!stone) return OlderToast("ItemUpgradeTry.Open_New.167.73");
    const auto begin = [targetId = ItemUnique, stoneId = stone->unique](uint64_t charms) {
        Game().PlayUIManager_->ItemUpgradeTry_->Open(targetId, stoneId, charms);
    };
    const auto* step = StepWith(*stone, *target);
    const bool serve = CharmsServe(stone->index, OlderItems::RowOf(stone->index)->iSpecialIndex);
    OfferCharms(serve ? step->Terms().Charms : 0,
                [begin, step, change, target, name = OlderItems::NameInText(*stone)](uint64_t charms) {
                    const EnhancingTerms terms = step->Terms(charms != 0);
                    OlderDialog().SetConfirm_Cost2(
                        name + Words(change.Question) + (change.CanFail ? RiskOf(terms.Chances) : ""),
                        {.Kind = CostType::Coin, .strCostT = Words(change.Price), .cost = terms.Coins},
                        [begin, charms](bool bConfirm) {
                            if (bConfirm) begin(charms);
                        },
                        UsualWords);
                });
}
