// Wherever the player presses an item, it is used, put on or taken off by these functions.
#include "ui/hud/screen/ItemActions.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Toggle.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/rules/UsedAtOnce.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/ServiceCoupons.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/character/UICon_JobChange.h"
#include "ui/character/UICon_NameChange.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/npc/NpcQuests.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "world/control/PlayerControl.h"

namespace {
using Owned = std::shared_ptr<ItemLiveData_New>;
using Row = _TextData_ItemInfo_New;

const Row* FindRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
Owned FindItem(uint64_t unique) {
    return Game().inventoryItems_New.Get(unique);
}

// The number that the server has for each coupon of the customer service. Other items have none.
std::optional<int> CouponType(ItemDetailType kind) {
    for (int number = 0; const ItemDetailType each : ServiceCoupon::Items) {
        if (each == kind) return number;
        ++number;
    }
    return std::nullopt;
}

void AskHowMany(uint64_t unique, const Owned& item, const char* titleKey, Dele_Return_Unique_Value answer) {
    const std::string title = GameMain::GetAutoTranslate(titleKey);
    const int offered = UsesOfferedFirst(UsesInNewerBag(*item));
    auto strategy = std::make_shared<StragyClass_SingleUse_FromInven>(std::move(answer), unique);
    Launch<UICon_Confirm_ItemQtx>(enum_UICon::UICon_Confirm_ItemQtx, [=](UICon_Confirm_ItemQtx& window) {
        window.Open(strategy, item, {.Title = title, .StartValue = offered});
    });
}
void CloseHowMany() {
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(enum_UICon::UICon_Confirm_ItemQtx)) windows.UIClose(enum_UICon::UICon_Confirm_ItemQtx);
}

bool IsForbiddenToday() {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    if (!defines.Has("CantJobChangeDOW")) return false;
    const int today = Game().LocalNow().DayOfWeek();
    for (const std::string& day : Split(defines.Value("CantJobChangeDOW"), "/"))
        if (ParseNumber<int>(day) == today) return true;
    return false;
}

// Takes off all gear in all presets: one item with each request, and then again from the start. At last it changes back
// to the preset `usual` and calls `then`.
void TakeAllOff(int usual, std::function<void()> then) {
    NetworkMain& network = *Game().networkMain;
    const auto goOn = [usual, then](RequestEnd how) {
        if (how == RequestEnd::Answered) TakeAllOff(usual, then);
    };
    const auto changeTo = [&](int preset) {
        Requests::Ask(
            network, [&] { network.SendEquipSetChange(preset); }, goOn);
    };
    for (const auto& [preset, worn] : Game().equipedSet_New)
        for (const auto& [unique, place] : worn) {
            const Owned item = FindItem(unique);
            if (!item) continue;
            if (preset != Game().applyingItemSet) return changeTo(preset);
            return Requests::Ask(
                network, [&] { network.SendDequip_New(item->index, unique); }, goOn);
        }
    if (usual != Game().applyingItemSet) return changeTo(usual);
    then();
}

// The class can't be changed while the character wears anything, whichever preset it is in.
bool IsAnythingWorn() {
    bool isAny = false;
    for (const auto& [preset, worn] : Game().equipedSet_New) isAny |= !worn.Empty();
    return isAny;
}

// True when the class may be changed now. Otherwise a message says why not.
bool MayChangeClass() {
    if (IsOnCastleMap())
        ToastWords("BaseScreenUI.UseItem.2048.81");
    else if (IsForbiddenToday())
        ToastWords("BaseScreenUI.UseItem.2194.76");
    else if (Game().IsWorldServer())
        ToastWords("BaseScreenUI.UseItem.2201.68");
    else if (IsHuntingAlone())
        ToastWords("BaseScreenUI.UseItem.2206.68");
    else if (Game().playerControl->AttackButtonStatus())
        ToastWords("BaseScreenUI.UseItem.2211.68");
    else if (!IsInVillage())
        ToastWords("BaseScreenUI.UseItem.2216.68");
    else
        return true;
    return false;
}

template <typename Window>
void OpenFor(enum_UICon kind, uint64_t ticket) {
    UIManager::instance->UIOpen(kind, [ticket](enum_UICon opened) {
        if (const Ref<Window> window = UIManager::instance->Find<Window>(opened)) window->Open(ticket);
    });
}

void ChangeClassWith(const ItemLiveData_New& ticket) {
    if (ticket.TellIfLocked()) return;
    if (!MayChangeClass()) return;
    const auto open = [unique = ticket.unique] { OpenFor<UICon_JobChange>(enum_UICon::UICon_JobChange, unique); };
    if (!IsAnythingWorn()) return open();
    GameScreen::Ask(Words("UI.JOBCHANGE.TAKE_OFF"), {&Game(), [open] { TakeAllOff(Game().applyingItemSet, open); }});
}
} // namespace

void ItemActions::EquipAndUse(uint64_t unique) {
    using enum ItemDetailType;
    const Owned item = FindItem(unique);
    const Row* row = item ? FindRow(item->index) : nullptr;
    if (!row) return;
    switch (static_cast<ItemDetailType>(row->iItem_DetailType)) {
    case EnchantStorn_Whepone:
    case ReforgeStone:
    case EnchantStorn_Lucky:
    case EnchantStorn_Element:
    case EnchantStorn_Ring: return UIManager::instance->UIOpen_Upgrade(unique);
    case TransForm_Charm: return Screen().UIOpen(enum_UICon::UICon_Transform);
    case Sinsu_Charm: return Screen().UIOpen(enum_UICon::UICon_Suho);
    default: break;
    }
    if (!row->IsForOwnClass()) return ToastWords("BaseScreenUI.EquipAndUse.1787.60");
    if (row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable))
        UseItem(item->index, unique);
    else if (row->IsEquipment() && IsEquiped(unique, false))
        DequipItem(item->index, unique);
    else if (row->IsEquipment())
        EquipItem(item->index, unique);
}

// --- Wearing

bool ItemActions::IsEquiped(uint64_t unique, bool bAllPreset) {
    if (Game().equipedItem.Contains(unique)) return true;
    bool bHasCurruntEquip = false;
    const bool isInAny = Game().CheckEquipItem(unique, bHasCurruntEquip);
    return bAllPreset ? isInAny : bHasCurruntEquip;
}

uint64_t ItemActions::IsAlreadyEquipedLoc(int id) {
    const Row* wanted = FindRow(id);
    if (!wanted || !wanted->IsEquipment()) return 0;
    const uint64_t worn = Game().WornAt(ItemEquipPos_New{wanted->iItem_EquipLoc});
    return FindItem(worn) ? worn : 0;
}

void ItemActions::EquipItem(int id, uint64_t unique) {
    // The client checks the level itself: the server would refuse only after the present gear has been taken off.
    if (const Row* row = FindRow(id); row && row->IsAboveOwnLevel())
        return GameScreen::Toast(
            GameMain::GetTranslationFile("SYSTEM.NEED_LEVEL", "<LEVEL>", ToText(row->iItem_UseLimitLevel)));
    NetworkMain& server = *Game().networkMain;
    const uint64_t other = IsAlreadyEquipedLoc(id);
    if (other != 0 && !IsEquiped(unique, false)) {
        RefuseGear(other);
        server.SendDequip_New(FindItem(other)->index, other);
        Game().isChangeEquipment = true;
    }
    server.SendEquip(id, unique);
}

void ItemActions::DequipItem(int id, uint64_t unique) {
    RefuseGear(unique);
    Game().networkMain->SendDequip_New(id, unique);
}

// --- Using

void ItemActions::UseItem(int id, uint64_t unique, AsksHowMany older) {
    const Owned item = FindItem(unique);
    const Row* row = FindRow(id);
    if (!item || item->qtx < 1 || !row) return;
    const auto kind = static_cast<ItemDetailType>(row->iItem_DetailType);
    if (kind == ItemDetailType::Special_Charm) return ToastWords("BaseScreenUI.UseItem.1922.64");
    if (kind == ItemDetailType::Quest_Item && row->iSpecialIndex != 0)
        return NpcQuests::QuestStartByItem(row->iSpecialIndex);

    const auto useSome = [&](auto how, const char* title) {
        if (item->qtx < 2) return (this->*how)(true, unique, 1);
        AskHowMany(unique, item, title, {&Screen(), std::bind_front(how, this)});
    };
    // game/rules/UsedAtOnce.h tells how many can be used.
    if (row->IsUsedSeveralAtATime() && item->qtx >= 2 && row->iItem_BaseType == ToInt(ItemBaseType::Consumable)) {
        if (!older) return useSome(&ItemActions::ClickConfirm, "BaseScreenUI.UseItem.1967.236");
        if (!older(*item)) ClickConfirm(true, unique, 1);
        return;
    }
    switch (kind) {
    case ItemDetailType::SelectBox:
        return useSome(&ItemActions::ClickConfirm_SelectBox, "BaseScreenUI.UseItem.1982.250");
    case ItemDetailType::SummonBox: return useSome(&ItemActions::ClickConfirmGacha, "BaseScreenUI.UseItem.2035.237");
    case ItemDetailType::CSCoupon: return UIManager::instance->UIOpen(enum_UICon::UICon_CS_GyeongMaek);
    case ItemDetailType::NameChanger:
        if (IsOnCastleMap()) return ToastWords("BaseScreenUI.UseItem.2048.81");
        return OpenFor<UICon_NameChange>(enum_UICon::UICon_NameChange, unique);
    case ItemDetailType::JobChanger: return ChangeClassWith(*item);
    default: break;
    }
    if (const std::optional<int> coupon = CouponType(kind)) return Game().networkMain->UseItem_CSCoupon(*coupon);
    Game().networkMain->SendItemUse_New(id, unique, item->boundType);
}

void ItemActions::ClickConfirm(bool bConfirm, uint64_t unique, int count) {
    const Owned item = FindItem(unique);
    if (!bConfirm || !item) return;
    Game().networkMain->SendItemUse_New(item->index, unique, item->boundType, count);
    CloseHowMany();
}

void ItemActions::ClickConfirm_SelectBox(bool bConfirm, uint64_t unique, int count) {
    if (bConfirm)
        UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_SelectItemBox, [=](enum_UICon opened) {
            const Owned item = FindItem(unique);
            const Row* row = item ? FindRow(item->index) : nullptr;
            const auto window = UIManager::instance->Find<UICon_ConfirmWin_SelectItemBox>(opened);
            if (row && window) window->Set(unique, row->iSpecialIndex, count);
        });
    CloseHowMany();
}

// Asks for the first draw. The window that shows its result asks for the others.
void ItemActions::ClickConfirmGacha(bool bConfirm, uint64_t unique, int count) {
    const Owned item = FindItem(unique);
    if (!bConfirm || !item) return;
    auto draw = [item, unique, count] {
        UIManager::instance->BeginDraws(count, unique);
        Requests::Ask(
            *Game().networkMain, [&] { Game().networkMain->SendItemUse_New(item->index, unique, item->boundType); },
            [](RequestEnd how) {
                if (how != RequestEnd::Answered) UIManager::instance->EndDraws();
            });
        CloseHowMany();
    };
    const Row* row = FindRow(item->index);
    const auto* draws = row && row->iSpecialIndex != 0
                            ? TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(row->iSpecialIndex)
                            : nullptr;
    if (draws && !draws->Empty() && draws->First()->Kind() == GachaRateType::GEM)
        ConfirmAutoGemSynthesis(draw);
    else
        draw();
}

void ItemActions::ConfirmAutoGemSynthesis(std::function<void()> action) {
    using Synthesis = UICon_Confirm_AutoGemSynthesis;
    if (!Synthesis::GetOptionActive() || UIManager::instance->IsConfirmSkipCheck(Synthesis::AutoConfirm))
        return action();
    auto text = [](const char* key) { return GameMain::GetAutoTranslate(key); };
    const std::string prices = Synthesis::PricesText();
    const auto answer = [action = std::move(action)](bool confirm, bool isChecked) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(Synthesis::AutoConfirm, isChecked);
        action();
    };
    UIManager::instance->ConfirmWin_Check(
        {&Screen(), answer}, text("BaseScreenUI.ConfirmAutoGemSynthesis.2359.13"),
        text("BaseScreenUI.ConfirmAutoGemSynthesis.2360.13") + (prices.empty() ? "" : "\n" + prices),
        text("BaseScreenUI.ConfirmAutoGemSynthesis.2361.13"), GameMain::GetTranslationFile("UI.ConFirm.Check"));
}
