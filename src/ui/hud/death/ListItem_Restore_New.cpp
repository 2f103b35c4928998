/*
 * Shows one loss in a row and counts down the time left to buy it back. SetListItem finds the loss
 * by its key, ShowItem or ShowExp fills in its name, price and uLimitTime, and SetTime then reads
 * these once a second. When the time is over, the row hides itself and the loss is removed from
 * the game's state. A click goes to the open UICon_Restore, which does the buying.
 */
#include "ui/hud/death/ListItem_Restore_New.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/StatType_2914_Manager.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/hud/death/UICon_Restore.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Restore_New, ListItem,
          FIELDS(ItemIcon, Text_TypeName, Text_Name, Image_CostIcon, Text_Cost, Text_Time),
          ACTIONS(ClickRestoreItem, SetTime))

std::string NameOfLost(const RestoreExpData& lost, bool inQuestion) {
    const StatType2914K kind{lost.iLossExpType};
    const bool isOfWeapon = kind > StatType2914K::Con; // the types behind Con are those of the weapons, one for each
    // All weapon types share the key of Whepone, so the label doesn't tell one weapon's experience
    // from another's.
    return StatType_2914_Manager::GetStatKey(isOfWeapon ? StatType2914K::Whepone : kind, inQuestion);
}

std::string ReturningExp(const RestoreExpData& lost, bool isWhole) {
    const int64_t exp = isWhole ? lost.iLossExp : CP_Restore::ForCoins(lost.iLossExp);
    const TextData_ExpInfo& levels = TextDataHolder::GetTextData_ExpInfo();
    const bool isOfLevel = lost.iLossExpType == ToInt(StatType2914K::Level);
    // Only experience of the level is a part of a level, reckoned at the character's present one;
    // for the other stats the part stays 0.
    const double part = isOfLevel ? levels.PartOfLevel(OwnCharacter()->level, static_cast<double>(exp)) : 0;
    return UICon_Death::LostExp(exp, part);
}

void ListItem_Restore_New::TakeTouches(bool on) {
    if (Ref<Image> image = GetComponent<Image>()) image->TakesTouches = on;
}

void ListItem_Restore_New::SetListItem(RestoreType_New tab, uint64_t key, bool bRuby) {
    // Rows are used again for other losses, so the countdown of the former one has to end first.
    CancelDelayed("SetTime");
    uUnique = key;
    _Tab = tab;
    TakeTouches(true);
    const bool isItem = tab == RestoreType_New::ITEM;
    const bool isKnown = isItem ? ShowItem(key, bRuby) : ShowExp(static_cast<uint32_t>(key), bRuby);
    if (!isKnown) return NoneListItem();
    // The loss can't be forgotten right here. ForgetLoss removes it from the dictionary that Fill
    // in UICon_Restore is walking through during this call, so the removal is left to a delayed
    // SetTime.
    if (CountDown::IsOver(uLimitTime)) {
        NoneListItem();
        return After("SetTime", 0); // once the list is complete
    }
    // Writes time and price at once; without it the row would show the old ones until the first
    // repeat.
    SetTime();
    Repeat("SetTime", 1, 1);
}

void ListItem_Restore_New::NotePrice(bool inDiamonds, int price) {
    currency = inDiamonds ? enum_CostType::TotalDia : enum_CostType::Coin;
    Image_CostIcon->SetSprite(UIManager::instance->GetSprite_Goods(currency));
    iBasicCost = price;
}

bool ListItem_Restore_New::ShowItem(uint64_t key, bool inDiamonds) {
    const auto lost = Game().dicRestoreItem.Get(key);
    // A lost item without a row in the item table is treated as if there were no such loss.
    const auto* row = lost ? TextDataHolder::GetTextData_ItemInfo().Find(lost->LiveData->index) : nullptr;
    if (!row) return false;
    ShowPart(ItemIcon->Image_ItemIcon, true);
    ShowPart(Image_CostIcon, true);
    ItemIcon->SetItemIcon(lost->LiveData);
    Text_TypeName->SetText(Words("SYSTEM.BASIC.Equipment"));
    Text_Name->SetText(row->GetName());
    PaintInGrade(Text_Name, row->iItem_ItemRank);
    NotePrice(inDiamonds, inDiamonds ? lost->iCashCost : lost->iCoinCost);
    // An item that itself expires is counted down to dwItemLimitSecond, not to iLimitTime.
    uLimitTime = row->Expires() ? lost->dwItemLimitSecond : lost->iLimitTime;
    return true;
}

bool ListItem_Restore_New::ShowExp(uint32_t key, bool inDiamonds) {
    const auto lost = Game().dicRestoreExp.Get(key);
    if (!lost || lost->iLossExp < 0) return false;
    const bool isFree = HasFreeRestore();
    ShowPart(ItemIcon->Image_ItemIcon, true);
    ShowPart(Image_CostIcon, !isFree);
    ItemIcon->Text_Up->SetText("");
    ItemIcon->Image_ItemIcon->SetSprite(UIManager::instance->GetSprite("Icon_ExpRestore", AtlasType::BundleUIAtlas));
    const int price = inDiamonds ? lost->iCashCost : lost->iCoinCost;
    // While a free restore is left, the price is 0 and the currency's icon is hidden; SetTime
    // writes words in its place.
    NotePrice(inDiamonds, isFree ? 0 : price);
    // Free or for diamonds, the whole loss comes back; for coins, what CP_Restore::ForCoins makes
    // of it.
    Text_Name->SetText(ReturningExp(*lost, isFree || inDiamonds));
    Text_TypeName->SetText(NameOfLost(*lost, false));
    uLimitTime = lost->iLimitTime;
    return true;
}

void ListItem_Restore_New::SetTime() {
    const int64_t left = CountDown::SecondsUntil(uLimitTime);
    if (left == 0) {
        // The row is cleared before the loss is forgotten. ForgetLoss sends out news on which the
        // open window fills its rows anew, perhaps this one with another loss, and clearing
        // afterwards would wipe that.
        NoneListItem();
        return ForgetLoss(_Tab, uUnique);
    }
    CountDown::Write(Text_Time, left, TimeLeftText(left, TimeForm::InWordsLeft));
    const bool isFree = _Tab == RestoreType_New::EXP && HasFreeRestore();
    // With 3 losses and 3 free restores the label says that this one is free; with 4 losses and 3
    // free, just that it can be.
    const bool isForAll = Game().dicRestoreExp.Count() <= FreeRestores();
    Text_Cost->SetText(isFree ? Words(isForAll ? "UI.RESTORE.FreeRestore.MSG_2" : "UI.RESTORE.FREE_POSSIBLE")
                              : GetCost());
    TextColours::SetTextColor(isFree ? enum_TextColor::Yellow : enum_TextColor::White, Text_Cost);
}
std::string ListItem_Restore_New::GetCost() const {
    return PriceLook::CostText(iBasicCost, currency);
}

void ListItem_Restore_New::NoneListItem() {
    // Also stops the countdown, which would otherwise write into the emptied row a second later.
    // The row stays hidden until its list shows it again.
    CancelDelayed("SetTime");
    TakeTouches(false);
    ItemIcon->Init();
    for (const Ref<Text>& label : {Text_Name, Text_Time, Text_TypeName}) label->SetText("");
    Object().SetActive(false);
}

void ListItem_Restore_New::ClickRestoreItem() {
    constexpr enum_UICon kind = enum_UICon::UICon_Restore;
    if (UIManager::instance->CheckUIActive(kind)) UIManager::instance->Find<UICon_Restore>(kind)->ListItemClick(this);
}
