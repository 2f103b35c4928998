/*
 * Lets the player roll new stat lines for a guardian with a stone, then choose between the old
 * lines and the new. Open clears the stone, shows the lines and fills the list of stones; a press
 * on a row sets BuyeoItemUnique, from which the price and the button follow. The roll is paid for
 * in a dialog and sent to the server, and its result is read back from Game()._SinsungSaveData.
 * While such a result waits, bSinSungState blocks another roll and enables the two buttons of the
 * decision. Ask sends that decision, and SinSungBuyeoApplyResult draws the outcome.
 */
#include "ui/older/guardians/SinSungContainer.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Tween.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/TimeOff.h"
#include "ui/growth/guardians/DivineNature.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/guardians/SinSuUIContainer.h"

COMPONENT(SinSung_Stat, Component, FIELDS(Text_Stat, Text_Var, eff, Cover, bEff, fDelay), ACTIONS(activeEff))
COMPONENT(ListItem_BuyeoItem, Component, FIELDS(ItemIcon), ACTIONS(ClickItem))
COMPONENT(SinSungContainer, Component,
          FIELDS(Text_Title, Text_BuyeoItemName, Text_Max, Text_My, Text_Cost, SinSuIcon, BuyeoItemIcon,
                 SinSung_Stat_Before, SinSung_Stat_After, Image_EffAlpha_Before, Image_EffAlpha_After,
                 Button_Type1_SinSungBuyeo, Button_Type1_Cancel, Button_Type1_Confirm, ListItem_BuyeoItem,
                 Image_Selected, Image_NotRegist_Item, TestContainer, Chosen),
          ACTIONS(ClickClose, ClickBuyeoItemIcon, ClickSinSungBuyeo, ClickCancel, ClickConfirm, SinSungBuyeoTest,
                  SinSungBuyeoApplyTest))

namespace {
using Item = std::shared_ptr<ItemLiveData_New>;

// Packs a stat and its value into one number, the form that SinSung_Stat::Show takes apart again
// with In.
constexpr uint32_t LineOf(Item_Option stat, int value) {
    return NatureDetail::Stat.Of(ToInt(stat)) | NatureDetail::Value.Of(value);
}
constexpr uint32_t TestLines[]{LineOf(Item_Option::ITO_HP_RECOVERY_PERSENT, 17),
                               LineOf(Item_Option::ITO_ADD_FINAL_DAMAGE_IGNORE, 29), LineOf(Item_Option::ITO_ADD_HP, 5),
                               LineOf(Item_Option::ITO_ADD_FINAL_DAMAGE, 24)};

// 0 means that no stone is chosen, so it isn't looked up in the bag.
Item Owned(uint64_t unique) {
    return unique == 0 ? nullptr : Game().inventoryItems_New.Get(unique);
}

// How much a stone gives at most, which its explanation has in brackets. A test compares that with the table.
std::string MostIn(const std::string& text) {
    // In "Atk (30%) up" the brackets are at 4 and 8, so the three characters from 5 on are taken:
    // "30%". A text without both brackets, or with ")" before "(", gives NoneText.
    const size_t from = text.find('('), to = text.find(')');
    const bool isThere = from != std::string::npos && to != std::string::npos && from < to;
    return isThere ? text.substr(from + 1, to - from - 1) : NoneText;
}
// Rows beyond the given lines get 0 and are hidden: with four rows and two lines, rows 2 and 3
// disappear. No lines at all therefore empty the whole column.
void ShowLines(const List<Ref<SinSung_Stat>>& rows, std::span<const uint32_t> lines) {
    for (int i = 0; i < rows.Count(); ++i)
        rows[i]->Show(i < static_cast<int>(lines.size()) ? lines[static_cast<size_t>(i)] : 0);
}
} // namespace

// --- A line of divine nature

void SinSung_Stat::Show(uint32_t line) {
    Object().SetActive(false); // so that Enabled covers and uncovers it anew
    Object().SetActive(line != 0);
    if (line == 0) return;
    const int stat = NatureDetail::Stat.In(line), value = NatureDetail::Value.In(line);
    Text_Stat->SetText(GameNames::StatName(stat));
    Text_Var->SetText(StatInColumn(value, GameNames::StatUnit(stat)));
}

// With bEff the cover starts full and activeEff removes it after fDelay; rows with growing delays
// so appear in turn. Without bEff the line can be read at once.
void SinSung_Stat::Enabled() {
    ShowPart(eff, false);
    Cover->SetFillAmount(bEff ? 1 : 0);
    if (!bEff) return;
    // A row that is shown again before its delay is over would otherwise be uncovered too early by
    // the call that still waits.
    CancelDelayed("activeEff");
    After("activeEff", fDelay);
}
void SinSung_Stat::activeEff() {
    constexpr float Uncovering = 0.25f;
    ShowPart(eff, true);
    Tween::FillTo(Cover, 0, Uncovering);
}

// --- Opening and closing

void SinSungContainer::Open(int sinsuID, uint64_t itemUnique) {
    const auto spirit = Spirits::Guardians().Find(sinsuID);
    const auto held = Spirits::Guardians().Held(sinsuID);
    // This comes before OpenSinSuID changes, so an unknown guardian, or one that the player
    // doesn't hold, makes Close go back to the page of the earlier one.
    if (!spirit || !held) return Close();
    OpenSinSuID = sinsuID;
    Text_Title->SetText(SinSuUIContainer::NameOf(*spirit) + " " + Words("UI.SINSU.SINSUNG_OPEN"));
    SinSuIcon->SetIcon(OpenSinSuID);
    // The old stone has to go before ShowOwnLines, which works out the price and the button from
    // BuyeoItemUnique.
    SetBuyeoItem(0);
    ShowPart(TestContainer, Game().gameOption->OnViewDebug);
    ShowPart(Image_EffAlpha_Before, false);
    ShowPart(Image_EffAlpha_After, false);
    ShowOwnLines();
    // This comes last because it may press the row of the wanted stone, and the button that this
    // refreshes depends on bSinSungState, which ShowOwnLines has just set.
    SetBuyeoItemList(itemUnique);
}

// If an earlier result still waits for a decision, it is shown beside the guardian's lines.
void SinSungContainer::ShowOwnLines() {
    const SinsungSaveData& waiting = *Game()._SinsungSaveData;
    if (DivineNature::IsWaiting(enum_SinsungType::Sinsu, OpenSinSuID))
        return ShowResult(waiting.dwBefore, waiting.dwSinsungInfo);
    SetDecision(false);
    ShowLines(SinSung_Stat_Before, DivineNature::LinesOf(enum_SinsungType::Sinsu, OpenSinSuID));
    ShowLines(SinSung_Stat_After, {});
}

void SinSungContainer::Close() {
    // Has to be read before the object is switched off, as it would be false afterwards. A
    // container that wasn't seen closes without opening the guardian's page.
    const bool isSeen = Object().ActiveInHierarchy();
    Object().SetActive(false);
    const auto window = Object().GetComponentInParent<SinSuUIContainer>();
    if (isSeen && window) window->Open(OpenSinSuID);
}
void SinSungContainer::ClickClose() {
    if (bSinSungState)
        Ask("UI.SINSUNG.ENCHANT_SINSU_CLOSE", RollAnswer::Leave);
    else
        Close();
}

// --- Stones

void SinSungContainer::SetBuyeoItem(uint64_t unique) {
    const Item item = Owned(unique);
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    // An item without a row in the table changes nothing here, so the stone chosen before stays in
    // BuyeoItemUnique.
    if (item && !row) return;
    BuyeoItemUnique = item ? unique : 0;
    ShowPart(BuyeoItemIcon, item != nullptr);
    ShowPart(Chosen, item != nullptr);
    Text_Max->SetText(row ? MostIn(row->strItem_Explain) : NoneText);
    Text_BuyeoItemName->SetText(row ? row->GetName() : NoneText);
    // With a stone the work ends here, since ClickBuyeoItem has already moved the mark to its row.
    // Without one the mark is taken away and the picture for the empty place comes back.
    if (item) return BuyeoItemIcon->SetItemIcon(item);
    MoveMark(Image_Selected, nullptr, &Object());
    ShowPart(Image_NotRegist_Item, true);
}

// Without a stone, or for one that the table of rolls doesn't have, the cost is 0.
static int CostWith(const Item& stone) {
    const OptionRoll* roll =
        stone ? TextDataHolder::GetTextData_SinSeongInfo().m_dicTextData_SinSeongInfo.Get(stone->index) : nullptr;
    return roll ? roll->iCost : 0;
}
void SinSungContainer::SetBuyeoBtn() {
    const Item item = Owned(BuyeoItemUnique);
    // ShowPrice writes the price and also tells whether the player can pay it. It runs before the
    // reasons are looked at, so the price is shown even while the button is blocked.
    const bool isAffordable = PriceLook::ShowPrice(Text_Cost, CostWith(item), enum_CostType::Coin);
    PriceLook::ShowHeld(Text_My, enum_CostType::Coin);
    // The first reason that applies wins: a result that waits, then a missing stone, then too few
    // coins. With a price of 500 and 300 coins held, the shortage is named only if a stone is
    // chosen and nothing waits.
    const std::string whyNot = bSinSungState ? Words("UI.SINSUNG.ENCHANT_SINSU_ERROR")
                               : !item       ? Words("UI.SINSUNG.CHOOSE_STONE")
                               : !isAffordable
                                   ? ShortageText(enum_CostType::Coin, CostWith(item), "SYSTEM.ERROR.Coin.Use.1")
                                   : "";
    SetUsableUnlessText(Button_Type1_SinSungBuyeo, whyNot);
}

// The rows are a fixed supply: all are hidden, then filled from the first one on. place moves on
// only for stones, so other items leave no gaps, and with three rows and five stones the last two
// aren't listed.
void SinSungContainer::SetBuyeoItemList(uint64_t chosen) {
    for (const auto& row : ListItem_BuyeoItem) ShowPart(row, false);
    int place = 0;
    for (const auto& [key, item] : Game().inventoryItems_New) {
        const auto* info = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
        if (!info || info->iItem_DetailType != ToInt(ItemDetailType::Sinsu_EngraveMaterial)) continue;
        if (!ListItem_BuyeoItem.Has(place)) break;
        ::ListItem_BuyeoItem& row = *ListItem_BuyeoItem[place++];
        row.Object().SetActive(true);
        row.ItemUnique = item->unique;
        row.ItemIcon->SetItemIcon(item);
        // Chooses the stone again in the rebuilt list, by the same way as a press of the player.
        // That way doesn't call SetBuyeoItemList, so it can't run in a circle.
        if (chosen != 0 && chosen == item->unique) row.ClickItem();
    }
}

void ListItem_BuyeoItem::ClickItem() {
    Object().GetComponentInParent<SinSungContainer>()->ClickBuyeoItem(*this);
}
void SinSungContainer::ClickBuyeoItem(::ListItem_BuyeoItem& row) {
    ShowPart(Image_NotRegist_Item, false);
    MoveMark(Image_Selected, &row.Object(), &Object());
    SetBuyeoItem(row.ItemUnique);
    SetBuyeoBtn();
}
// Taking the stone out opens the window anew without one. While a result waits this is refused
// with a message.
void SinSungContainer::ClickBuyeoItemIcon() {
    if (!IsShown(BuyeoItemIcon)) return;
    if (bSinSungState)
        ToastWords("UI.SINSUNG.ENCHANT_SINSU_ERROR");
    else
        Open(OpenSinSuID, 0);
}
void SinSungContainer::ItemUpdate() {
    // A stone that is used up is forgotten first, so that the list below is filled without a
    // choice and the button asks for a new stone.
    if (!Owned(BuyeoItemUnique)) SetBuyeoItem(0);
    SetBuyeoItemList(BuyeoItemUnique);
    SetBuyeoBtn();
}

void SinSungContainer::ClickSinSungBuyeo() {
    constexpr int NoLocks = 0;
    if (bSinSungState) return;
    // Only one result can wait at a time, so a new one would replace that of the other guardian.
    const int other = Game()._SinsungSaveData->iIndex;
    // If guardian 3 is open and the waiting result belongs to 5, the window changes to 5, where
    // the player can decide. 5 must still be held, because Open would only close the window
    // otherwise.
    if (other != OpenSinSuID && DivineNature::IsWaiting(enum_SinsungType::Sinsu, other) &&
        Spirits::Guardians().Held(other)) {
        ToastWords("UI.SINSUNG.ENCHANT_SINSU_ERROR");
        return Open(other, 0);
    }
    // The guardian and the stone are copied now, so the roll uses what was chosen when the payment
    // was asked for, even if the window shows something else by then.
    const auto roll = [guardian = OpenSinSuID, stone = BuyeoItemUnique] {
        Game().networkMain->SinSung_Enchant(SpiritKind::Guardian, guardian, stone, NoLocks);
    };
    Dialogs::Pay(CostWith(Owned(BuyeoItemUnique)), enum_CostType::Coin, {this, roll});
}

// --- A result and the decision on it

void SinSungContainer::SetDecision(bool on) {
    // The flag has to be set before SetBuyeoBtn, which reads it to block or free the roll.
    bSinSungState = on;
    SetUsable(Button_Type1_Cancel, on);
    SetUsable(Button_Type1_Confirm, on);
    SetBuyeoBtn();
}
void SinSungContainer::ShowResult(std::span<const uint32_t> before, std::span<const uint32_t> after) {
    SetDecision(true);
    ShowLines(SinSung_Stat_Before, before);
    ShowLines(SinSung_Stat_After, after);
}
void SinSungContainer::SinSungBuyeoResult(int iSinsuIndex) {
    // A result for another guardian isn't drawn here; ShowOwnLines finds it in the saved data when
    // that guardian is opened.
    if (iSinsuIndex != OpenSinSuID) return;
    ItemUpdate(); // fewer stones are left
    Restart(Image_EffAlpha_After);
    // Comes after ItemUpdate, which still judges the button by the state before the result. This
    // call sets the state anew and refreshes the button.
    ShowOwnLines();
}

// Nothing is sent until the player agrees, and whether a result waits is checked at that moment.
// If the request ends without an answer, a decision to keep or take back leaves the window as it
// is, so the player can press again.
void SinSungContainer::Ask(const char* question, int decision) {
    const auto whenAgreed = [this, decision] {
        // a developer's test, of which the server knows nothing
        if (!DivineNature::IsWaiting(enum_SinsungType::Sinsu, OpenSinSuID)) return SinSungBuyeoApplyResult(decision);
        Requests::Ask(
            *this, [&] { Game().networkMain->Apply_SinSung_Buyeo(decision, ToInt(enum_SinsungType::Sinsu)); },
            [this, decision](RequestEnd how) { // without an answer the player can still leave
                if (how != RequestEnd::Answered && decision == RollAnswer::Leave) Close();
            });
    };
    OlderQuestion(Words(question), {this, OnYes(whenAgreed)});
}
void SinSungContainer::ClickCancel() {
    Ask("UI.SINSUNG.ENCHANT_SINSU_CANCEL", RollAnswer::TakeOldBack);
}
void SinSungContainer::ClickConfirm() {
    Ask("UI.SINSUNG.ENCHANT_SINSU_CONFIRM", RollAnswer::Keep);
}
// ShowOwnLines reads the data again. Once nothing waits, it empties the column of new lines,
// disables both buttons of the decision and frees the roll.
void SinSungContainer::SinSungBuyeoApplyResult(int iConfirm) {
    if (iConfirm == RollAnswer::Leave) return Close();
    if (iConfirm == RollAnswer::Keep) Restart(Image_EffAlpha_Before);
    ShowOwnLines();
}

// The lines go straight to the rows and the saved data stays untouched, so Ask finds nothing of
// this test waiting and carries out the decision locally.
void SinSungContainer::SinSungBuyeoTest() {
    Restart(Image_EffAlpha_After);
    ShowResult(DivineNature::LinesOf(enum_SinsungType::Sinsu, OpenSinSuID), TestLines);
}
void SinSungContainer::SinSungBuyeoApplyTest() {
    SinSungBuyeoApplyResult(RollAnswer::Keep);
    // Has to follow the call above, which draws the guardian's real lines and would overwrite
    // these.
    ShowLines(SinSung_Stat_Before, TestLines);
}
