// Wherever the player presses an item, it is used, put on or taken off by these functions.
#include "ui/hud/screen/ItemActions.h"

#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/rules/UsedAtOnce.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "net/Requests.h"
#include "protocol/ServiceCoupons.h"
#include "protocol/WearTerms.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/shops/TextData_GachaRateInfo.h"
#include "ui/character/UICon_NameChange.h"
#include "ui/character/jobchange/ClassTicket.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/npc/NpcQuests.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"

namespace {
using Owned = std::shared_ptr<ItemLiveData_New>;
using Row = _TextData_ItemInfo_New;

// Null for an index that the item table doesn't have, so callers check before they read the row.
const Row* FindRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
// Null once the item has left the inventory. Code that answers later looks it up anew by its
// unique number.
Owned FindItem(uint64_t unique) {
    return Game().inventoryItems_New.Get(unique);
}

// The number that the server has for each coupon of the customer service. Other items have none.
std::optional<int> CouponType(ItemDetailType kind) {
    // The number is the place in ServiceCoupon::Items, counted from 0: the third entry gives 2.
    // Reordering that list therefore changes what is sent to the server.
    for (int number = 0; const ItemDetailType each : ServiceCoupon::Items) {
        if (each == kind) return number;
        ++number;
    }
    return std::nullopt;
}

// The strategy carries both the answer and the item's number into the window. The lambda copies
// what it needs, so it doesn't depend on the variables of this function.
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
    // The answers call this even if no window was opened, as for a single item, hence the check.
    if (windows.CheckUIActive(enum_UICon::UICon_Confirm_ItemQtx)) windows.UIClose(enum_UICon::UICon_Confirm_ItemQtx);
}

// Holds references, so it serves only during the call that made it. Whatever runs later must copy
// what it needs, as UseSome and ChangeName do with the unique number.
struct Used {
    BaseScreenUI& Screen;
    const Owned& Item;
    const Row& Info;
};

// --- What only opens the window where it is used, whatever class it is for. The older bag has other ways there.

bool OpenItsWindow(const Used& used) {
    using enum ItemDetailType;
    // True means that the press is dealt with and EquipAndUse stops there. UseItem doesn't come
    // through here.
    switch (ItemDetailType{used.Info.iItem_DetailType}) {
    case EnchantStorn_Whepone:
    case ReforgeStone:
    case EnchantStorn_Lucky:
    case EnchantStorn_Element:
    case EnchantStorn_Ring: UIManager::instance->UIOpen_Upgrade(used.Item->unique); return true;
    case TransForm_Charm: used.Screen.UIOpen(enum_UICon::UICon_Transform); return true;
    case Sinsu_Charm: used.Screen.UIOpen(enum_UICon::UICon_Suho); return true;
    default: return false;
    }
}

// --- What using anything else does, by its kind

void AskServer(const Used& used) {
    // A coupon is sent by its number alone, everything else by index, unique number and binding.
    // Kinds with an entry in FindUse get here only if that entry passes them on, as BeginQuest
    // does.
    if (const std::optional<int> coupon = CouponType(ItemDetailType{used.Info.iItem_DetailType}))
        return Game().networkMain->UseItem_CSCoupon(*coupon);
    Game().networkMain->SendItemUse_New(used.Item->index, used.Item->unique, used.Item->boundType);
}

using AnswerOfCount = void (ItemActions::*)(bool confirm, uint64_t unique, int count);
// A single item skips the question: the answer is called at once, as if he had confirmed a count
// of 1. From 2 on, the window calls the same function later. The screen is the object for both
// calls, since BaseScreenUI derives from ItemActions.
void UseSome(const Used& used, AnswerOfCount how, const char* title) {
    const uint64_t unique = used.Item->unique;
    if (used.Item->qtx < 2) return (used.Screen.*how)(true, unique, 1);
    AskHowMany(unique, used.Item, title, {&used.Screen, std::bind_front(how, &used.Screen)});
}
void UseSeveral(const Used& used) {
    UseSome(used, &ItemActions::ClickConfirm, "BaseScreenUI.UseItem.1967.236");
}
void OpenChoices(const Used& used) {
    UseSome(used, &ItemActions::ClickConfirm_SelectBox, "BaseScreenUI.UseItem.1982.250");
}
void DrawWith(const Used& used) {
    UseSome(used, &ItemActions::ClickConfirmGacha, "BaseScreenUI.UseItem.2035.237");
}

void SendElsewhere(const Used&) {
    ToastWords("BaseScreenUI.UseItem.1922.64");
}
void BeginQuest(const Used& used) {
    // A quest item without a special index has no quest to start here, so it is used like an
    // ordinary item.
    if (used.Info.iSpecialIndex == 0) return AskServer(used);
    NpcQuests::QuestStartByItem(used.Info.iSpecialIndex);
}
void ChooseLostThings(const Used&) {
    UIManager::instance->UIOpen(enum_UICon::UICon_CS_GyeongMaek);
}
void ChangeName(const Used& used) {
    if (IsOnCastleMap()) return ToastWords("BaseScreenUI.UseItem.2048.81");
    // The lambda keeps the ticket's number rather than `used`, whose references may be gone when
    // the window has opened.
    UIManager::instance->UIOpen(enum_UICon::UICon_NameChange, [ticket = used.Item->unique](enum_UICon opened) {
        if (const auto window = UIManager::instance->Find<UICon_NameChange>(opened)) window->Open(ticket);
    });
}
void ChangeClass(const Used& used) {
    ChangeClassWith(*used.Item);
}

struct UseOfKind {
    ItemDetailType Kind;
    void (*Use)(const Used& used);
    // Also for a stack of which one request can use several. Without this he is only asked how many then (UseSeveral).
    bool AlsoForStacks = false;
};
// Null for what the server does alone (AskServer).
const UseOfKind* FindUse(const Row& row) {
    using enum ItemDetailType;
    // Only Special_Charm sets the flag, so a stack of five still gets the hint instead of the
    // question how many.
    static constexpr UseOfKind uses[]{
        {Special_Charm, SendElsewhere, true},
        {Quest_Item, BeginQuest},
        {SelectBox, OpenChoices},
        {SummonBox, DrawWith},
        {CSCoupon, ChooseLostThings},
        {NameChanger, ChangeName},
        {JobChanger, ChangeClass},
    };
    const auto* found = std::ranges::find(uses, ItemDetailType{row.iItem_DetailType}, &UseOfKind::Kind);
    return found == std::end(uses) ? nullptr : found;
}
} // namespace

// A press toggles equipment: what is worn comes off, anything else is put on. Items that are
// neither consumables nor equipment do nothing after the checks.
void ItemActions::EquipAndUse(uint64_t unique) {
    const Owned item = FindItem(unique);
    const Row* row = item ? FindRow(item->index) : nullptr;
    if (!row) return;
    // Must stay before the check of the class, or items for other classes would no longer open
    // these windows.
    if (OpenItsWindow({Screen(), item, *row})) return;
    if (!row->IsForOwnClass()) return ToastWords(NotForHisClass);
    if (row->iItem_EquipType == ToInt(enum_Item_EquipType::Consumable))
        UseItem(item->index, unique);
    else if (row->IsEquipment() && IsEquiped(unique, false))
        DequipItem(item->index, unique);
    else if (row->IsEquipment())
        EquipItem(item->index, unique);
}

// --- Wearing

bool ItemActions::IsEquiped(uint64_t unique, bool bAllPreset) {
    // A hit here answers for both values of bAllPreset. Otherwise CheckEquipItem gives two
    // results: its return value serves bAllPreset, and the flag that it fills in serves the other
    // case.
    if (Game().equipedItem.Contains(unique)) return true;
    bool bHasCurruntEquip = false;
    const bool isInAny = Game().CheckEquipItem(unique, bHasCurruntEquip);
    return bAllPreset ? isInAny : bHasCurruntEquip;
}

// Gives the unique number of what is worn at the place where this item would go. 0 stands for no
// equipment, an empty place, or a worn piece that isn't found in the inventory. EquipItem relies
// on the last case when it reads the index of the found piece.
uint64_t ItemActions::IsAlreadyEquipedLoc(int id) {
    const Row* wanted = FindRow(id);
    if (!wanted || !wanted->IsEquipment()) return 0;
    const uint64_t worn = Game().WornAt(ItemEquipPos_New{wanted->iItem_EquipLoc});
    return FindItem(worn) ? worn : 0;
}

void ItemActions::EquipItem(int id, uint64_t unique) {
    // The client checks this itself: the server would refuse only after the present gear has been taken off.
    const Row* row = FindRow(id);
    // The reason is the key of a text, and null means that nothing forbids wearing it.
    if (const char* why = row ? row->WhyNotWear() : nullptr)
        return GameScreen::Toast(
            GameMain::GetTranslationFile(why, "<LEVEL>", NeededLevelText(row->iItem_UseLimitLevel)));
    NetworkMain& server = *Game().networkMain;
    const uint64_t other = IsAlreadyEquipedLoc(id);
    // The old piece must come off before the new one is requested. If that first request fails,
    // the function ends, and the new piece isn't requested either. An item that is worn already
    // skips this step, so it isn't taken off to make room for itself.
    if (other != 0 && !IsEquiped(unique, false)) {
        if (!server.SendDequip_New(FindItem(other)->index, other)) return;
        Game().isChangeEquipment = true;
    }
    server.SendEquip(id, unique);
}

void ItemActions::DequipItem(int id, uint64_t unique) {
    Game().networkMain->SendDequip_New(id, unique);
}

// --- Using

bool ItemActions::AsksHowMany(const ItemLiveData_New& stack) {
    const Row* row = FindRow(stack.index);
    const UseOfKind* known = row ? FindUse(*row) : nullptr;
    // Five pieces of a kind that allows several lead to the question, even if the kind has its own
    // entry in FindUse, unless that entry sets AlsoForStacks. A single piece goes straight to its
    // entry or to the server.
    return row && row->IsUsedSeveralAtATime() && stack.qtx >= 2 &&
           row->iItem_BaseType == ToInt(ItemBaseType::Consumable) && !(known && known->AlsoForStacks);
}
void ItemActions::UseItem(int id, uint64_t unique) {
    const Owned item = FindItem(unique);
    const Row* row = FindRow(id);
    // The item comes from `unique` and the row from `id`, so callers must pass the index of that
    // same item. A stack with nothing left is ignored.
    if (!item || item->qtx < 1 || !row) return;
    const Used used{Screen(), item, *row};
    // This comes before the table, because FindUse would also find an entry for stacks that are to
    // be asked about.
    if (AsksHowMany(*item))
        UseSeveral(used);
    else if (const UseOfKind* known = FindUse(*row))
        known->Use(used);
    else
        AskServer(used);
}

void ItemActions::ClickConfirm(bool bConfirm, uint64_t unique, int count) {
    // The item is looked up again, since the stack may have gone while the window was open.
    const Owned item = FindItem(unique);
    if (!bConfirm || !item) return;
    Game().networkMain->SendItemUse_New(item->index, unique, item->boundType, count);
    CloseHowMany();
}

void ItemActions::ClickConfirm_SelectBox(bool bConfirm, uint64_t unique, int count) {
    if (bConfirm)
        UIManager::instance->UIOpen(enum_UICon::UICon_ConfirmWin_SelectItemBox, [=](enum_UICon opened) {
            // Looked up only when the window has opened. If the box is gone by then, the window
            // isn't filled.
            const Owned item = FindItem(unique);
            const Row* row = item ? FindRow(item->index) : nullptr;
            const auto window = UIManager::instance->Find<UICon_ConfirmWin_SelectItemBox>(opened);
            if (row && window) window->Set(unique, row->iSpecialIndex, count);
        });
    // Runs after a refusal, too, so the question about the count closes either way.
    CloseHowMany();
}

// Asks for the first draw. The window that shows its result asks for the others.
void ItemActions::ClickConfirmGacha(bool bConfirm, uint64_t unique, int count) {
    const Owned item = FindItem(unique);
    if (!bConfirm || !item) return;
    // Keeps its own copies, because the question about gems may delay it until he has answered.
    auto draw = [item, unique, count] {
        // The whole count is noted before the first request goes out. For a count of 5, BeginDraws
        // gets 5, while the request below carries no count.
        UIManager::instance->BeginDraws(count, unique);
        Requests::Ask(
            *Game().networkMain, [&] { Game().networkMain->SendItemUse_New(item->index, unique, item->boundType); },
            [](RequestEnd how) {
                // Any end other than an answer calls off the series, which would otherwise stay
                // begun without a result to continue it.
                if (how != RequestEnd::Answered) UIManager::instance->EndDraws();
            });
        CloseHowMany();
    };
    const Row* row = FindRow(item->index);
    const auto* draws = row && row->iSpecialIndex != 0
                            ? TextDataHolder::GetTextData_GachaRateInfo().m_dicMapping.Find(row->iSpecialIndex)
                            : nullptr;
    // The first entry of the list decides for all of it. Without a special index, a list or an
    // entry, the draw starts at once.
    if (draws && !draws->Empty() && draws->First()->Kind() == GachaRateType::GEM)
        ConfirmAutoGemSynthesis(draw);
    else
        draw();
}

// Runs the action at once if the option is off or he has chosen to skip the question. Otherwise it
// waits for his consent, and a refusal drops the action, so nothing is drawn.
void ItemActions::ConfirmAutoGemSynthesis(std::function<void()> action) {
    using Synthesis = UICon_Confirm_AutoGemSynthesis;
    if (!Synthesis::GetOptionActive() || UIManager::instance->IsConfirmSkipCheck(Synthesis::AutoConfirm))
        return action();
    auto text = [](const char* key) { return GameMain::GetAutoTranslate(key); };
    const std::string prices = Synthesis::PricesText();
    const auto answer = [action = std::move(action)](bool confirm, bool isChecked) {
        if (!confirm) return;
        // Stored only with a consent: ticking the box and then refusing doesn't suppress the next
        // question.
        UIManager::instance->SetConfirmSkip(Synthesis::AutoConfirm, isChecked);
        action();
    };
    // The prices get a line of their own, and an empty price text adds no blank line.
    UIManager::instance->ConfirmWin_Check(
        {&Screen(), answer}, text("BaseScreenUI.ConfirmAutoGemSynthesis.2359.13"),
        text("BaseScreenUI.ConfirmAutoGemSynthesis.2360.13") + (prices.empty() ? "" : "\n" + prices),
        text("BaseScreenUI.ConfirmAutoGemSynthesis.2361.13"), Words("UI.ConFirm.Check"));
}
