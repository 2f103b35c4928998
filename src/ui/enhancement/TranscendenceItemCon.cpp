/*
 * Lets the player fill the slots of a recipe, runs a delay that can be cancelled, asks the server
 * and shows how it ended. Choosing a recipe or an item, and Refresh, all lead to
 * TranscendenceCheck, which repaints the price, the button, the new item and the slots from the
 * bag. ReasonAgainst decides whether the player may start, and Make asks it again after the delay.
 * Make leaves the recipe and the text of the losses in tried and losses, because the answer comes
 * later, when the shown recipe and the items may have changed.
 */
#include "ui/enhancement/TranscendenceItemCon.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Items.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_TranscendenceItemInfo.h"
#include "ui/enhancement/Transcendence.h"
#include "ui/enhancement/UICon_TranscendenceItem.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/OutcomeLook.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"

COMPONENT(TranscendenceMaterialCon, Component,
          FIELDS(_TranscendenceMaterialIcon, _TranscendenceMaterialName, _TranscendenceMaterialCount),
          ACTIONS(SetEmpty))
OPTIONAL(TranscendenceMaterialCon, SetEmpty) // for layouts
COMPONENT(TranscendenceMaterialItemCon, Component,
          FIELDS(_TranscendenceMaterialIcon, _TranscendenceMaterialName, _TranscendenceMaterialCount, _ButtonImage),
          ACTIONS(SelectItem, SetEmpty))
OPTIONAL(TranscendenceMaterialItemCon, SetEmpty) // for layouts
COMPONENT(TranscendenceItemCon, Component,
          FIELDS(_TranscendenceItemIcon, _TranscendenceItemName, _SuccessRateText, _CostText, _TranscendenceMaterialCon,
                 _TranscendenceMaterialItemCon, _TranscendenceButton, _MakeDelayLock, _MakeDelayCon, _MakeProgressBar,
                 _MakeReadyEff, _MakeReadyEnergyEff, _MakeSuccessEff, _MakeFailEff),
          ACTIONS(ClickTranscendenceButton, ClickTranscendenceCancel))

using Item = std::shared_ptr<ItemLiveData_New>;

static constexpr int MainSlot = 0; // the slot of the main item; the others are for the items that are used up

static Ref<UICon_TranscendenceItem> TranscendenceWindow() {
    return UIManager::instance->Find<UICon_TranscendenceItem>(enum_UICon::UICon_TranscendenceItem);
}

// --- The material and the slots

void TranscendenceMaterialCon::SetMaterialInfo(int MaterialIndex, int MaterialCount) {
    const int held = Game().GetInvenItemCountLock(MaterialIndex);
    _TranscendenceMaterialIcon->SetItemIcon(MaterialIndex);
    _TranscendenceMaterialName->SetText(GameNames::RankedItem(MaterialIndex));
    // The call writes the count and also tells whether it suffices, which ReasonAgainst later asks
    // for through IsPossible. The value is as old as the last call, so Refresh has to come here
    // again when the bag changes.
    _IsPossible = PriceLook::ShowItemsNeeded(_TranscendenceMaterialCount, MaterialCount, MaterialIndex, held);
}

void TranscendenceMaterialCon::SetEmpty() {
    _TranscendenceMaterialIcon->SetItemIcon(nullptr);
    _TranscendenceMaterialName->SetText("");
    _TranscendenceMaterialCount->SetText("");
}

void TranscendenceMaterialItemCon::SetItem(int Index, int step) {
    // Must come before ShowCount, which would otherwise still count the former item as chosen.
    _ItemUnique = 0;
    _TranscendenceMaterialIcon->SetItemIcon(Index, false, step);
    _TranscendenceMaterialName->SetText(GameNames::RankedItem(Index, step));
    ShowCount();
}
void TranscendenceMaterialItemCon::SelectItemUnique(const Item& item) {
    _ItemUnique = item->unique;
    _TranscendenceMaterialIcon->SetItemIcon(item);
    _TranscendenceMaterialName->SetText(GameNames::RankedItem(item->index, item->reinforcement, item->boundType));
    ShowCount();
    // A choice in one slot affects the others: this item is no longer on offer for them, and the
    // button may now be usable. So the whole panel is checked again and not just this slot.
    if (const auto window = TranscendenceWindow(); IsShown(window)) window->_TranscendenceItemCon->TranscendenceCheck();
}
void TranscendenceMaterialItemCon::SetButton(Offer offer) {
    SetUsable(_ButtonImage, offer != Offer::Nothing);
    // A filled slot keeps its count and can still be pressed if the bag has another item for it.
    // An empty slot invites the player to choose when there is something to offer, and otherwise
    // shows that 0 of 1 is there.
    if (_ItemUnique != 0) return;
    if (offer == Offer::Nothing)
        ShowCount();
    else
        PriceLook::ShowPrice(
            _TranscendenceMaterialCount,
            Words(offer == Offer::Alternative ? "UI.TRANSCENDENCE.SELECT_ALTERNATIVE" : "UI.TRANSCENDENCE.CHOOSE"),
            true);
}
void TranscendenceMaterialItemCon::ShowCount() {
    // The item's index is read from the icon, so the icon has to be set before this is called.
    PriceLook::ShowItemsNeeded(_TranscendenceMaterialCount, 1, _TranscendenceMaterialIcon->index,
                               _ItemUnique != 0 ? 1 : 0);
}
void TranscendenceMaterialItemCon::SetEmpty() {
    _ItemUnique = 0;
    _TranscendenceMaterialIcon->SetItemIcon(nullptr);
    _TranscendenceMaterialName->SetText("");
    _TranscendenceMaterialCount->SetText("");
    SetUsable(_ButtonImage, false);
}
void TranscendenceMaterialItemCon::SelectItem() {
    if (const auto window = TranscendenceWindow(); IsShown(window))
        window->_TranscendenceItemCon->ClickItemSelect(this);
}

// --- Choosing

void TranscendenceItemCon::SetTranscendenceItem(const Recipe& recipe) {
    // Only the address is kept, so the recipe must outlive its use here. It is set first because
    // ClearSlots and TranscendenceCheck both read it.
    _TranscendenceItemInfo = &recipe;
    _TranscendenceItemName->SetText(GameNames::RankedItem(recipe.iSuccessIndex));
    _TranscendenceMaterialCon->SetMaterialInfo(recipe.MaterialIndex, recipe.MaterialCount);
    // Empties the slots before the check, so that items chosen for the former recipe don't count
    // for this one.
    ClearSlots(true);
    TranscendenceCheck();
    std::string terms =
        Words("TranscendenceItemCon.SetTranscendenceItem.70.37") + ChanceText(recipe.Chance(), {.All = true});
    const auto* made = TextDataHolder::GetTextData_ItemInfo().Find(recipe.iSuccessIndex);
    if (made && made->IsAboveOwnLevel()) // the player's level is too low to wear the new item
        terms += BetweenLongFacts +
                 PriceLook::PriceText(GameMain::GetTranslationFile("UI.ITEM.LEVEL.ERROR.MSG.1", "<LEVEL>",
                                                                   NeededLevelText(made->iItem_UseLimitLevel)),
                                      false);
    _SuccessRateText->SetText(terms);
}
// With alsoMain false the main item stays chosen, which is used when an attempt didn't succeed:
// the player then only has to fill the other slots again. The main slot shows its example at step
// 0, the others at the step that the recipe demands.
void TranscendenceItemCon::ClearSlots(bool alsoMain) {
    const Recipe& recipe = *_TranscendenceItemInfo;
    if (alsoMain) _TranscendenceMaterialItemCon[MainSlot]->SetItem(recipe.iMainItemIndex, 0);
    for (int i = MainSlot + 1; i < _TranscendenceMaterialItemCon.Count(); ++i)
        _TranscendenceMaterialItemCon[i]->SetItem(recipe.iMainItemIndex, recipe.SubItemValue);
}

// Goes by the bag and not by the slots alone, so an item that has left the bag since it was chosen
// no longer counts. Gaps are closed: if only the second and third slots are filled, their items
// stand at places 0 and 1. Places match slots only when the list is as long as the slots, which
// ReasonAgainst makes sure of before Make uses it.
List<uint64_t> TranscendenceItemCon::Chosen() const {
    List<uint64_t> chosen;
    for (const Ref<TranscendenceMaterialItemCon>& slot : _TranscendenceMaterialItemCon)
        if (Game().inventoryItems_New.Contains(slot->_ItemUnique)) chosen.Add(slot->_ItemUnique);
    return chosen;
}
// Gives the first obstacle only, in the order recipe, material, money, slots. With enough
// material, 500 coins and a price of 800, the player reads about the coins even if the slots are
// empty too. The test for the recipe has to stay first, as the later ones read it.
std::string TranscendenceItemCon::ReasonAgainst() const {
    constexpr const char* lacks = "UI.UpgradeCon.Element.Material.Lack";
    if (!_TranscendenceItemInfo) return Words(lacks);
    if (!_TranscendenceMaterialCon->IsPossible()) return LackText(_TranscendenceItemInfo->MaterialIndex, lacks);
    if (const int price = _TranscendenceItemInfo->iMoney; Game().money < price)
        return ShortageText(enum_CostType::Coin, price);
    const bool areChosen = Chosen().Count() == _TranscendenceMaterialItemCon.Count();
    return areChosen ? "" : Words("UI.UpgradeCon.OptionTrade.Confirm");
}

void TranscendenceItemCon::TranscendenceCheck() {
    // A recipe must have been set before this is called, as it is read without a test; Refresh
    // returns early for that reason.
    const Recipe& recipe = *_TranscendenceItemInfo;
    PriceLook::ShowPrice(_CostText, recipe.iMoney, enum_CostType::Coin);
    SetUsableUnlessText(_TranscendenceButton, ReasonAgainst());
    // The new item is previewed with the step of the main item: a main item at step 7 shows it at
    // step 7, an empty main slot at step 0.
    const Item main = Game().inventoryItems_New.Get(_TranscendenceMaterialItemCon[MainSlot]->_ItemUnique);
    _TranscendenceItemIcon->SetItemIcon(recipe.iSuccessIndex, false, main ? main->reinforcement : 0);
    _TranscendenceItemIcon->_ItemMarks->HideWearMarks();
    const List<uint64_t> chosen = Chosen();
    for (int i = 0; i < _TranscendenceMaterialItemCon.Count(); ++i)
        _TranscendenceMaterialItemCon[i]->SetButton(OfferFor(i, chosen));
}
// The best item that the player could put into that slot. An alternative is another item of the same rank.
TranscendenceMaterialItemCon::Offer TranscendenceItemCon::OfferFor(int slot, const List<uint64_t>& chosen) const {
    using enum TranscendenceMaterialItemCon::Offer;
    const int named = _TranscendenceItemInfo->iMainItemIndex;
    auto best = Nothing;
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        const bool fits = slot == MainSlot
                              ? Transcendence::CanBeMain(*item, named)
                              : Transcendence::CanBeGiven(*item, named, _TranscendenceItemInfo->SubItemValue);
        // Chosen items are passed over, whichever slot holds them, so that one item isn't offered
        // twice.
        if (!fits || chosen.Contains(unique)) continue;
        // Nothing beats the item that the recipe names, so the search can end here. An alternative
        // only stands until a named item turns up: a bag with an alternative first and a named
        // item after it gives NamedItem. For the main slot the result is never Alternative,
        // because CanBeMain accepts the named index alone.
        if (item->index == named) return NamedItem;
        best = Alternative;
    }
    return best;
}
// The slots need no cleaning here: Chosen leaves out items that are gone, so the check that
// follows blocks the button by itself.
void TranscendenceItemCon::Refresh() {
    if (!_TranscendenceItemInfo) return;
    _TranscendenceMaterialCon->SetMaterialInfo(_TranscendenceItemInfo->MaterialIndex,
                                               _TranscendenceItemInfo->MaterialCount);
    TranscendenceCheck();
}

void TranscendenceItemCon::ClickItemSelect(const Ref<TranscendenceMaterialItemCon>& slot) {
    // This is handed to UIOpen as a callback, so it tests for the window, the slot and the recipe
    // itself when it runs, and reads the recipe and the chosen items at that moment.
    const auto fill = [this, slot](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker || !slot || !_TranscendenceItemInfo) return;
        const bool isMain = slot == _TranscendenceMaterialItemCon[MainSlot];
        const Recipe& recipe = *_TranscendenceItemInfo;
        picker->Open_For_TranscendenceItemCon(recipe.iMainItemIndex, isMain ? 0 : recipe.SubItemValue, isMain, Chosen(),
                                              [slot](const Item& item) {
                                                  // The picker may hand over no item; the slot then
                                                  // keeps what it had.
                                                  if (slot && item) slot->SelectItemUnique(item);
                                              });
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_MiniInven, {this, fill});
}

// --- Making the item

void TranscendenceItemCon::ClickTranscendenceButton() {
    // A second start is refused while the bar or the effect of the last answer runs. The time
    // between them, when the request is on its way, is covered by IsAwaited below.
    if (!ReasonAgainst().empty() || making.IsRunning() || showing.IsRunning()) return;
    if (Requests::IsAwaited(PROTOCOL::CM_UPGRADE_ITEM)) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    Dialogs::Pay(_TranscendenceItemInfo->iMoney, enum_CostType::Coin, {this, [this] { Start(making, Make()); }});
}

// A text that lists the steps that the two lesser items lose when the attempt fails. items[0] is the main item.
static std::string LossesOf(const List<uint64_t>& items, int steps) {
    // Expects ids that Chosen has just found in the bag, since the items are used without a test.
    // Starts at 1 because the main item loses nothing. With steps at 3, an item at 5 is listed as
    // going from +5 to +2, and one at 2 as going from +2 to +0, as no step falls below 0.
    std::string losses;
    for (int i = 1; i < items.Count(); ++i) {
        const Item item = Game().inventoryItems_New.Get(items[i]);
        const auto plus = [](int step) { return PlusText(step, AtZero::Plus0); };
        losses += fmt::format("\n{} {}{}{}", GameNames::RankedItem(item->index, 0, item->boundType),
                              plus(item->reinforcement), Becomes, plus(std::max(item->reinforcement - steps, 0)));
    }
    return losses;
}

Routine TranscendenceItemCon::Make() {
    constexpr float untilEnergy = 1.8f;
    ShowPart(_MakeDelayLock, true);
    ShowPart(_MakeDelayCon, true);
    ShowPart(_MakeReadyEff, true);
    _MakeProgressBar->SetFillAmount(0);
    Tween::FillTo(_MakeProgressBar, 1, BarSeconds).With(Ease::Linear);
    Game().SoundEffect("Sound_UI_Repair");
    // The two waits add up to BarSeconds, 1.8 and then 3 - 1.8 = 1.2 seconds, so the bar is full
    // when the request goes out. BarSeconds must therefore stay above untilEnergy.
    co_await Seconds(untilEnergy);
    ShowPart(_MakeReadyEnergyEff, true);
    co_await Seconds(BarSeconds - untilEnergy);
    // The money, the material or the items may have changed during the wait. Without this second
    // test Chosen could give fewer than three items, and items[2] below would not exist.
    if (!ReasonAgainst().empty()) {
        HideEffects();
        co_return;
    }
    // Both are noted before the request is sent. Later the player may look at another recipe, and
    // the items may already have their lower steps, from which the old ones can't be told.
    tried = _TranscendenceItemInfo;
    const List<uint64_t> items = Chosen();
    losses = LossesOf(items, tried->FailDecrease);
    Requests::Ask(
        *this,
        [&] {
            Game().networkMain->SendTranscendenceItem(_TranscendenceItemInfo->iIndex, items[0], items[1], items[2]);
        },
        [this](RequestEnd how) {
            // After an answer TranscendenceResultProcess takes over the effects. On any other end
            // nobody else would take away the cover over the window, so it goes here.
            if (how != RequestEnd::Answered) HideEffects();
        });
}
void TranscendenceItemCon::ClickTranscendenceCancel() {
    // Only the delay can be taken back. Once Make has sent the request it has ended, so there is
    // nothing left to stop and the answer is still dealt with.
    Stop(making);
    HideEffects();
}
void TranscendenceItemCon::HideEffects() {
    // The bar is filled by a tween of its own, which doesn't end when Make is stopped.
    Tween::KillOf(_MakeProgressBar);
    for (const Ref<SceneObject>& part :
         {_MakeReadyEff, _MakeReadyEnergyEff, _MakeSuccessEff, _MakeFailEff, _MakeDelayLock, _MakeDelayCon})
        ShowPart(part, false);
}
void TranscendenceItemCon::Close() {
    Stop(making);
    Stop(showing);
    HideEffects();
}

// --- The server's answer. The server sends the changed items in separate messages.

static constexpr int Made = 0, Failed = SP_UPGRADE_ITEM::NoLuck; // other results mean that nothing was tried

void TranscendenceItemCon::TranscendenceResultProcess(const SP_UPGRADE_ITEM& answer) {
    const int result = answer._i32Result;
    // The routine for an earlier answer would hide the effects of this one when its wait ends.
    Stop(showing);
    // Without an attempt from this panel there is nothing to show, and TranscendenceResultCo would
    // read the recipe through a null pointer.
    if (!tried) return;
    ShowPart(_MakeReadyEff, false);
    ShowPart(_MakeReadyEnergyEff, false);
    ShowPart(_MakeSuccessEff, result == Made);
    ShowPart(_MakeFailEff, result == Failed);
    if (result == Made || result == Failed) OutcomeLook::SoundOfMaking(result == Made);
    // The message carries the ids as signed numbers, while the bag uses unsigned ones. The
    // conversion keeps all 64 bits, so an id above the signed range, which arrives as a negative
    // number, still finds its item.
    Start(showing, TranscendenceResultCo(result, static_cast<uint64_t>(int64_t{answer._i64MainItemUnique}),
                                         static_cast<uint64_t>(int64_t{answer._i64ResultItemUnique})));
}
Routine TranscendenceItemCon::TranscendenceResultCo(int result, uint64_t main, uint64_t made) {
    co_await Seconds(EffectSeconds);
    HideEffects();
    const Recipe& recipe = *tried; // the player may have chosen another recipe meanwhile
    // Looked up only after the wait, as the messages with the changed items need not have come
    // together with the answer. The item can still be null, so the chat message tests for it, and
    // the result window accepts null.
    const Item item = Game().inventoryItems_New.Get(result == Made ? made : main);
    if (result == Made && item && recipe.Broadcast)
        Game().networkMain->SendSystemChat(ToInt(enum_SystemMsgType::ItemTranscendence), item->index,
                                           item->reinforcement);
    // Works on the recipe that is shown now, whereas the result window below gets the one that was
    // tried.
    ClearSlots(result == Made);
    Refresh();
    if (const auto window = TranscendenceWindow()) window->UpdateList();
    if (result == Made || result == Failed)
        UIManager::instance->ConfirmWin_TranscendenceResult(item, &recipe, result, losses);
    else
        TellRefusal(result);
}
