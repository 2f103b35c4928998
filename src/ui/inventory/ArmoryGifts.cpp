/*
 * Takes items from the inventory to the clan's armory, in steps that must follow each other.
 * OpenForArmory opens the inventory and sets bIsGuildArmoryOpen, on which the other steps depend,
 * and OpenGuildArmoryAddInvenUI sets up the list of chosen items. GuildArmoryConfirm copies the
 * choice to Dic_GuildArmoryTemp and asks the player. If he agrees, the cost is checked and
 * confirmed, and a routine sends the copied items. LeaveArmory puts the clan window and the shared
 * list back as they were. Windows can close between the steps, so most steps look for them again.
 */
#include "ui/inventory/ArmoryGifts.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "requests/NetworkMain.h"
#include "ui/clans/Armories.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/inventory/GuildArmoryAddConfirm.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;
using Use = enum_TradeListOpenType;

namespace {
// Over the clan window the list of chosen items is smaller and further left than beside the inventory.
void PlaceBulk(UICon_Confirm_TradeList& bulk, bool isOverClan) {
    RectTransform& area = *bulk.Object().Rectangle();
    area.SetAnchors({0, 0}, {1, 1});
    // The anchors span the whole parent, so these offsets count from its edges: over the clan
    // window the left edge lies 820 units outside and the top 10 units inside. The right edge
    // keeps the offset it has.
    area.SetOffsetMin(isOverClan ? Vector2{-820, -40} : Vector2{0, 0});
    area.SetOffsetMax(isOverClan ? Vector2{area.OffsetMax().X, -10} : Vector2{0, 0});
    bulk.Object().SetLocalScale(Vector3::One * (isOverClan ? 0.9f : 1.f));
    area.RebuildNow();
}
// The clan's page of armories; null unless it is shown. Only then can anything be given.
Ref<GuildArmoryCon> ShownArmory() {
    const Ref<GuildArmoryCon> armory = LoadedClanArmory();
    return IsShown(armory) ? armory : nullptr;
}
} // namespace

// --- Opening

void ArmoryGifts::OpenForArmory() {
    if (const auto bag = Opened<UICon_Inven>(Kind::UICon_Inven)) bag->Close(); // it opens again to give items
    UIManager::instance->UIOpen(Kind::UICon_Inven, [](Kind kind) {
        const auto bag = Opened<UICon_Inven>(kind);
        if (!bag) return;
        bag->bIsGuildArmoryOpen = UIManager::instance->CheckUIActive(Kind::UICon_Munpa);
        // The clan's page darkens the screen itself, except for the progress bar.
        if (bag->bIsGuildArmoryOpen) ShowPart(bag->Shade, false);
        bag->SetRectTransform(enum_UICon_Item_DetailOpenType::Inventory);
    });
}
void ArmoryGifts::OpenGuildArmoryAddInvenUI() {
    UICon_Inven& bag = Bag();
    const auto fill = [this, &bag](UICon_Confirm_TradeList& bulk) {
        bag.SetUpBulk(bulk, Use::GuildArmory, enum_Inven_BotButton::GuildArmory, &UICon_Inven::GuildArmoryConfirm);
        // The list serves other actions as well, so their buttons are hidden while items are
        // given.
        for (const auto other : {enum_Inven_BotButton::Scrap, enum_Inven_BotButton::Delete})
            ShowPart(bag.Dic_enum_Button.Get(other), false);
        PlaceBulk(bulk, bIsGuildArmoryOpen);
    };
    UICon_Confirm_TradeList::OpenFor(Use::GuildArmory, {&bag, fill});
    const auto clan = UIManager::instance->Find<UICon_Munpa>(Kind::UICon_Munpa);
    if (!bIsGuildArmoryOpen || !clan) return;
    // LeaveArmory selects the main tab again, so the two calls belong together.
    clan->SetMainTabSelected(false);
    if (clan->GuildArmoryCon) clan->GuildArmoryCon->CoGuildArmoryAddInvenBGUI_Open();
}

void ArmoryGifts::LeaveArmory() {
    if (!bIsGuildArmoryOpen) return;
    // The flag falls before the windows change, so a further call ends at once.
    bIsGuildArmoryOpen = false;
    if (const auto clan = UIManager::instance->Find<UICon_Munpa>(Kind::UICon_Munpa)) {
        clan->SetMainTabSelected(true);
        if (clan->GuildArmoryCon) clan->GuildArmoryCon->GuildArmoryAddInvenBGUI_Close();
    }
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!bulk) return;
    ShowPart(bulk->Obj_GuildArmoryAddConfirmUI, false);
    ShowPart(bulk, false);
    // Other actions use the same window, and without this it would keep the smaller size and the
    // place over the clan window.
    PlaceBulk(*bulk, false);
}

// --- Choosing. The armory's progress bar shows at once what each chosen item adds.

bool ArmoryGifts::MayGiveToArmory(const Gift& item) {
    if (UIManager::instance->CheckUIActive(Kind::UICon_Item_Detail)) return false;
    const Ref<GuildArmoryCon> armory = ShownArmory();
    if (!armory || !IsShown(BulkWindow())) return false;
    // Taking an item back stays possible at 100 percent, since only an increase is refused. At 99
    // percent one more item still passes here, even if it brings more than what is missing.
    const bool bIncrease = !UICon_Inven::IsNeedTradeCon_Check(item); // otherwise the press takes the item back
    if (!bIncrease || armory->fGuildArmoryLogicalPercent() < 100) return true;
    ToastWords("UI.MUNPA.GuildArmory.PrograssMax");
    return false;
}

void ArmoryGifts::UpdateGuildArmoryGetItemPointPrecentBar() {
    const Ref<GuildArmoryCon> armory = bIsGuildArmoryOpen ? LoadedClanArmory() : nullptr;
    if (armory) armory->UpdateGuildArmoryAddInvenPercentBar();
}

// --- Giving

void ArmoryGifts::GuildArmoryConfirm(bool bConfirm, const Gifts& _Dic_Livedata_TradeValue) {
    const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
    if (!bulk) return;
    if (!bConfirm) return bulk->Close();
    // The copy keeps the gifts apart from the list, which closes before they are sent.
    Dic_GuildArmoryTemp = _Dic_Livedata_TradeValue;
    // The question comes only if at least one chosen item is still owned and both windows are
    // still shown.
    if (UICon_Inven::StillOwned(Dic_GuildArmoryTemp).Total > 0 && ShownArmory() && IsShown(bulk))
        bulk->Obj_GuildArmoryAddConfirmUI->SetGuildArmoryAddConifrmUIOpen(Dic_GuildArmoryTemp);
}

void ArmoryGifts::StartSendGuildArmoryAddInvenButtonEvent() {
    const Ref<GuildArmoryCon> armory = ShownArmory();
    if (!armory) return;
    const int cost = armory->iGuildArmoryCosttotal();
    // Exactly the cost is enough: with 500 coins and a cost of 500 the payment dialog opens, with
    // 499 the shortage is shown instead.
    if (Game().money < cost) return ToastShortage(enum_CostType::Coin, cost, "SYSTEM.ERROR.NotEnoughGoods");
    const auto give = [this] {
        // Stopping the earlier routine first means that two presses within its waiting time send
        // the gifts once.
        StopSendGuildArmoryAddInvenButtonEvent(); // he may press twice
        Bag().Start(_CoGuildArmoryAddInven, CoSendGuildArmoryAddInvenButtonEvent());
    };
    Dialogs::Pay(cost, enum_CostType::Coin, {&Bag(), give});
}
Routine ArmoryGifts::CoSendGuildArmoryAddInvenButtonEvent() {
    // Somebody else has given items in the same moment: the player sees the new progress first, and can still decline.
    const Ref<GuildArmoryCon> armory = ShownArmory();
    if (armory && armory->bIsGuildArmoryDataUpdated) co_await Seconds(0.75f);
    // The wait may have outlasted the armory page, so the next method looks for the page again
    // instead of taking it from here.
    OnGuildArmoryAddConfirmButtonClick();
}
void ArmoryGifts::StopSendGuildArmoryAddInvenButtonEvent() {
    // This holds the gifts back only while the routine still waits. Once they are sent, nothing
    // here recalls them.
    Bag().Stop(_CoGuildArmoryAddInven);
}

void ArmoryGifts::OnGuildArmoryAddConfirmButtonClick() {
    const Ref<GuildArmoryCon> armory = ShownArmory();
    if (!armory) return;
    const int group = armory->iGuildArmoryGroupIndex;
    // The level can have risen since the player chose. Then nothing is sent, and the whole
    // inventory closes.
    if (Armories::StateOf(group)._i32Level >= Armories::HighestLevel) {
        ToastWords("UI.MUNPA.GuildArmory.AddInvenCurStepMax");
        return Bag().Close();
    }
    if (const Ref<UICon_Confirm_TradeList> bulk = BulkWindow()) bulk->Close();
    // The items are checked again, because some may have left the bag since the question was
    // asked.
    const std::vector<uint64_t> gifts = UICon_Inven::StillOwned(Dic_GuildArmoryTemp).Uniques;
    Dic_GuildArmoryTemp.Clear();
    // The message type itself tells how many ids fit into one message. If it had room for 10, then
    // 23 gifts would go out as 10, 10 and 3. Without gifts the loop sends nothing.
    const size_t most = CP_GUILD_ARMORY_REGIST()._ui64RegistList.size();
    for (size_t i = 0; i < gifts.size(); i += most)
        Game().networkMain->SendGuildArmoryRegist(static_cast<uint32_t>(group),
                                                  std::span(gifts).subspan(i, std::min(most, gifts.size() - i)));
    Bag().BlurOff();
}

// --- Holding a cell

void ArmoryGifts::FollowHeldCell() {
    if (!bIsGuildArmoryOpen) return;
    // While the details are open, the hold is given up on each call, so it can't open them a
    // second time.
    if (UIManager::instance->IsUIConActive(Kind::UICon_Item_Detail)) return held.Drop();
    constexpr float Longer = HeldPress::Usual + 0.1f; // since a shorter press chooses the item
    if (const Ref<ListItem_Item_S> cell = held.Follow(*Bag().Object().Parent(), Longer)) ShowArmoryDetails(*cell);
}
