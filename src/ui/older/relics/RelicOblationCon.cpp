/*
 * Lets the player move tributes from a list into a few offering places and exchange them, with
 * coins, for relic energy. ListSetting rebuilds the list and empties the places; SetRegist moves
 * pieces in, and OlblationListItemClick takes them back one by one. After each such change
 * OblationResultSetting recounts cost and energy from the places, and MostOf relies on these
 * totals to limit the next addition. The rows and places hold a pointer to the panel, which must
 * be set before they are clicked. The request goes to the server after the payment dialog.
 */
#include "ui/older/relics/RelicOblationCon.h"

#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/rules/HeldPieces.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/items/GradeGlow.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderRewardDialogs.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/relics/RelicUIContainer.h"

COMPONENT(RelicTributeIcon, Component, FIELDS(Image_Tribute, Image_Class), ACTIONS())
COMPONENT(ListItem_RelicTribute, Component, FIELDS(TributeIcon, Text_Cnt, Image_Selected, Image_Badge),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_RelicOblation, Component, FIELDS(TributeIcon, Text_Cnt, CoverAni), ACTIONS(ClickListItem))
COMPONENT(RelicOblationCon, Component,
          FIELDS(InnerTabButtons, TributeList, OblationList, TributeDetailInfoCon, TributeEffectlInfoCon,
                 TributeNameText, TributeInfoText, OblationInfoText, OblationCostText, OblationResultText, TributeIcon,
                 OblationButton, Image_Badge_Relic_GradeTab),
          ACTIONS(SelectInnerTab, AutoResistClick, OblationButtonClick))

namespace {
// MostOf keeps the price of one offering, and the player's energy after it, within these limits.
constexpr int64_t MostCoins = 1'999'999'999, MostEnergy = 1'999'999'999;

const _TextData_RelicTributeInfo* TributeOf(int id) {
    return TextDataHolder::GetTextData_RelicTributeInfo().m_dicTextData_RelicTributeInfo.Get(id);
}
// Gives null if either the tribute or its item has no row; callers use that to skip the entry.
const _TextData_ItemInfo_New* ItemOf(int id) {
    const auto* tribute = TributeOf(id);
    return tribute ? TextDataHolder::GetTextData_ItemInfo().Find(tribute->iItem_Index) : nullptr;
}
} // namespace

// --- Icons and rows

void RelicTributeIcon::SetIcon(int id) {
    const auto* item = ItemOf(id);
    ShowPart(Image_Tribute, item != nullptr);
    // Rank 0 is shown without a background.
    ShowPart(Image_Class, item && item->iItem_ItemRank != 0);
    if (!item) return;
    Image_Class->SetSprite(GradeBack(item->iItem_ItemRank));
    Image_Tribute->SetSprite(UIManager::instance->GetSprite(*item));
}

void ListItem_RelicTribute::SetTribute(int _Id, int _Cnt) {
    // Kept even when the row is about to hide: OlblationListItemClick finds the row by this ID and
    // shows it again when a piece comes back.
    ID = _Id;
    Object().SetActive(_Cnt > 0);
    if (_Cnt <= 0) return;
    const Ref<BadgeManager> badges = OlderBadges();
    ShowPart(Image_Badge, badges && badges->list_Badge_RelicTributeID.Contains(_Id));
    TributeIcon->SetIcon(_Id);
    Text_Cnt->SetText(CountInCorner(_Cnt, CornerOf::Piece));
}
void ListItem_RelicTribute::ClickListItem() {
    Panel->SetSelectTribute(this);
}

// _Cnt is the new total in this place, not an addition. The flash plays at each change, also when
// Minus leaves some pieces.
void ListItem_RelicOblation::SetTribute(int _Id, int _Cnt) {
    ID = _Id;
    OblationCnt = _Cnt;
    TributeIcon->SetIcon(_Id);
    Text_Cnt->SetText(CountInCorner(_Cnt, CornerOf::Piece));
    CoverAni->Play("ItemFlash");
}
// Taking the last piece empties the place, so a count of 0 never stays beside a tribute's ID.
void ListItem_RelicOblation::Minus() {
    if (OblationCnt > 1) return SetTribute(ID, OblationCnt - 1);
    Clear();
    CoverAni->Play("ItemNoFlash");
}
void ListItem_RelicOblation::Clear() {
    // ID 0 marks an empty place; SlotFor searches for it.
    ID = OblationCnt = 0;
    TributeIcon->SetIcon(0);
    Text_Cnt->SetText("");
}
void ListItem_RelicOblation::ClickListItem() {
    Panel->OlblationListItemClick(this);
}

// --- The panel

RelicOblationCon::RelicOblationCon() : Component(Steps::None), CurRelicClass(RelicClass::All) {}

void RelicOblationCon::Enabled() {
    for (const Ref<ListItem_RelicOblation>& slot : OblationList) slot->Panel = this;
    SelectInnerTab(ToInt(RelicClass::All));
}
// Registered once for the whole program, so the window is looked up at each call and nothing
// happens while the panel is hidden. The badges are checked first because ListSetting reads them.
// The chosen grade tab stays, but offered pieces return to the list.
static const bool offeringsFollow = News::Hears(Refresh::Tributes, [] {
    const auto window = OpenedOlder(&PlayUIManager::RelicUIContainer_);
    if (!window || !IsShown(window->OblationCon)) return;
    if (const auto badges = OlderBadges()) badges->CheckTributes(); // the rows have dots
    window->OblationCon->ListSetting();
});

// A tab's index is also the item rank it stands for, except for All, which gets a dot if any
// listed tribute has a known item.
void RelicOblationCon::SetBadge() {
    List<int> grades;
    if (const auto badges = OlderBadges())
        for (int id : badges->list_Badge_RelicTributeID)
            if (const auto* item = ItemOf(id)) grades.Add(item->iItem_ItemRank);
    for (int tab = 0; tab < Image_Badge_Relic_GradeTab.Count(); ++tab)
        ShowPart(Image_Badge_Relic_GradeTab[tab],
                 tab == ToInt(RelicClass::All) ? !grades.Empty() : grades.Contains(tab));
}

// Changing the tab also takes back everything offered, since ListSetting empties the places.
void RelicOblationCon::SelectInnerTab(int _Select) {
    CurRelicClass = static_cast<RelicClass>(_Select);
    PaintTabs(InnerTabButtons, _Select);
    ListSetting();
}

// Lists the best tributes first. All offered tributes go back to the list.
void RelicOblationCon::ListSetting() {
    SetBadge();
    ClearSelectTribute(); // its row may show another tribute now
    // The rows below are filled with the full held counts, so pieces left in the places would be
    // counted twice.
    for (const Ref<ListItem_RelicOblation>& slot : OblationList) slot->Clear();
    List<int> shown;
    for (const auto& [id, held] : Game().dicRelicTribute_HoldData) {
        const auto* item = ItemOf(id);
        // Tributes without an item are left out here, which lets the sorting below dereference
        // ItemOf.
        if (item && (CurRelicClass == RelicClass::All || item->iItem_ItemRank == ToInt(CurRelicClass))) shown.Add(id);
    }
    // Higher ranks come first, then lower IDs: ID 4 of rank 1 and IDs 9 and 2 of rank 3 become 2,
    // 9, 4. AutoResistClick depends on this order.
    std::stable_sort(shown.begin(), shown.end(), [](int a, int b) {
        const int rankA = ItemOf(a)->iItem_ItemRank, rankB = ItemOf(b)->iItem_ItemRank;
        return rankA != rankB ? rankA > rankB : a < b;
    });
    UIManager::CheckAndCreateTab(TributeList, shown.Count() - 1);
    // There may be more rows than tributes; the surplus rows get a count of 0 and hide.
    for (int i = 0; i < TributeList.Count(); ++i) {
        TributeList[i]->Panel = this;
        TributeList[i]->SetTribute(shown.Has(i) ? shown[i] : 0, shown.Has(i) ? HeldTributes(shown[i]) : 0);
    }
    // Runs after the places are emptied, so cost and energy return to zero.
    OblationResultSetting();
}

void RelicOblationCon::ClearSelectTribute() {
    if (SelectTribute) ShowPart(SelectTribute->Image_Selected, false);
    SelectTribute = nullptr;
    ShowPart(TributeDetailInfoCon, false);
    ShowPart(TributeEffectlInfoCon, true);
}

// The first click on a row selects it and shows its details; another click on the same row offers
// one piece.
void RelicOblationCon::SetSelectTribute(const Ref<ListItem_RelicTribute>& _SelectTribute) {
    if (_SelectTribute == SelectTribute) {
        SetRegist(_SelectTribute, 1);
        return;
    }
    ClearSelectTribute();
    const auto* item = ItemOf(_SelectTribute->ID);
    if (!item) return;
    SelectTribute = _SelectTribute;
    ShowPart(SelectTribute->Image_Selected, true);
    TributeNameText->SetText(GameNames::RankedItem(item->iItem_Index));
    TributeInfoText->SetText(fmt::format(
        "{}\n\n{}\n\n{}", ReplaceAll(item->strItem_Explain, "|", "\n"),
        NamedText(Words("UI.RELIC.GET_MATERIAL_POINT"),
                  MoneyText(TributeOf(SelectTribute->ID)->iRelicTribute_Energy, enum_CostType::RelicEnergy)),
        Words("UI.RELIC.TRIBUTE.OF_DAY")));
    TributeIcon->SetIcon(SelectTribute->ID);
    ShowPart(TributeDetailInfoCon, true);
    ShowPart(TributeEffectlInfoCon, false);
}

// --- Offering

int RelicOblationCon::OfferedOf(int id) const {
    // SlotFor keeps a tribute in a single place, so the first match holds its whole count.
    for (const Ref<ListItem_RelicOblation>& slot : OblationList)
        if (slot->ID == id) return slot->OblationCnt;
    return 0;
}
// The place where this tribute is offered already, otherwise an empty one.
Ref<ListItem_RelicOblation> RelicOblationCon::SlotFor(int id) const {
    constexpr int Empty = 0;
    // The tribute's own place must be looked for first; otherwise an earlier empty one would split
    // it over two places.
    for (const int wanted : {id, Empty})
        for (const Ref<ListItem_RelicOblation>& slot : OblationList)
            if (slot->ID == wanted) return slot;
    return nullptr;
}
// How many more pieces fit: the smallest of what is left, what the price limit allows and what the
// energy limit allows. With 10 held, 2 offered and a cost of 500,000,000 each, 8 are left, but
// 999,999,999 / 500,000,000 allows 1. The player's own coins are checked later, in
// OblationButtonClick. The totals must be up to date, so OblationResultSetting has to follow each
// change of a place.
int RelicOblationCon::MostOf(int id) const {
    const auto* tribute = TributeOf(id);
    if (!tribute) return 0;
    int64_t most = HeldTributes(id) - OfferedOf(id);
    // A cost or energy of 0 sets no limit and must not be divided by.
    if (tribute->iRelicTribute_Cost > 0)
        most = std::min(most, (MostCoins - OblationCost) / tribute->iRelicTribute_Cost);
    const int64_t room = MostEnergy - Game().relicEnergy - OblationResult;
    if (tribute->iRelicTribute_Energy > 0) most = std::min(most, room / tribute->iRelicTribute_Energy);
    return static_cast<int>(most);
}

// Adds _RegistCount pieces to what is already offered. Returns false, with a message and the
// places unchanged, if no place is free, too few pieces are held or a limit would be passed.
bool RelicOblationCon::SetRegist(const Ref<ListItem_RelicTribute>& _Target, int _RegistCount) {
    const int id = _Target->ID, offered = OfferedOf(id);
    const Ref<ListItem_RelicOblation> slot = SlotFor(id);
    if (!slot) {
        OlderToast("UI.RELIC.TRIBUTE_COST.COUNT_ERROR");
        return false;
    }
    // Tested before MostOf, which also counts the pieces left; otherwise a lack of pieces would be
    // reported as a passed limit.
    if (HeldTributes(id) < offered + _RegistCount) {
        OlderToast("UI.RELIC.NULL_ERROR");
        ClearSelectTribute();
        return false;
    }
    if (_RegistCount > MostOf(id)) {
        OlderToast("UI.RELIC.TRIBUTE_COST.OVER_ERROR");
        return false;
    }
    slot->SetTribute(id, offered + _RegistCount);
    const int left = HeldTributes(id) - slot->OblationCnt;
    // The row hides when nothing is left, so its selection and details must go too. With 3 held
    // and 2 offered, one more click leads here.
    if (left <= 0 && _Target == SelectTribute) ClearSelectTribute();
    _Target->SetTribute(id, left);
    OblationResultSetting();
    return true;
}

// Returns one piece to the list. The row's count is worked out again from held minus offered,
// which also brings back a hidden row.
void RelicOblationCon::OlblationListItemClick(const Ref<ListItem_RelicOblation>& _OblationListItem) {
    const int id = _OblationListItem->ID;
    if (id == 0) return;
    _OblationListItem->Minus();
    for (const Ref<ListItem_RelicTribute>& row : TributeList)
        if (row->ID == id) row->SetTribute(id, HeldTributes(id) - OfferedOf(id));
    OblationResultSetting();
}

// Begins with the plainest tributes and offers as many of each as possible.
void RelicOblationCon::AutoResistClick() {
    // Starts from empty places and zero totals, so earlier choices don't reduce what fits.
    ListSetting();
    int kinds = 0;
    // The list is sorted best first, so walking it backwards begins with the lowest rank. It ends
    // when as many kinds are offered as there are places.
    for (int i = TributeList.Count() - 1; i >= 0 && kinds < OblationList.Count(); --i) {
        const Ref<ListItem_RelicTribute>& row = TributeList[i];
        const int most = MostOf(row->ID);
        // A tribute that doesn't fit is passed over, as a better one further up may cost less.
        if (most < 1) continue;
        const bool isOffered = SetRegist(row, most);
        if (isOffered) ++kinds;
    }
    if (kinds == 0) OlderToast("UI.RELIC.TRIBUTE_COST.OVER_ERROR");
}

// Recounts from the places instead of adjusting the old totals, so adding, taking back and
// clearing can share it.
void RelicOblationCon::OblationResultSetting() {
    OblationCost = OblationResult = 0;
    std::string text;
    for (const Ref<ListItem_RelicOblation>& slot : OblationList) {
        const auto* tribute = TributeOf(slot->ID);
        const auto* item = ItemOf(slot->ID);
        if (!tribute || !item) continue;
        // Multiplied in 64 bits: 30,000 pieces of 100,000 energy make 3,000,000,000, more than a
        // 32-bit int holds.
        const int64_t energy = int64_t{slot->OblationCnt} * tribute->iRelicTribute_Energy;
        OblationCost += int64_t{slot->OblationCnt} * tribute->iRelicTribute_Cost;
        OblationResult += energy;
        text += "\n" + GameNames::RankedItem(item->iItem_Index) + " +" + MoneyText(energy, enum_CostType::RelicEnergy);
    }
    OblationInfoText->SetText(text);
    PriceLook::ShowPrice(OblationCostText, OblationCost, enum_CostType::Coin);
    OblationResultText->SetText(MoneyText(OblationResult, enum_CostType::RelicEnergy));
    // The text has a line for each valid place, so an empty text means that nothing is offered.
    SetUsable(OblationButton, !text.empty());
}

void RelicOblationCon::OblationButtonClick() {
    if (Game().money < OblationCost)
        return OlderNotice(ShortageText(enum_CostType::Coin, OblationCost, "SYSTEM.ERROR.Coin.Use.1"));
    List<int> ids, counts;
    // Both lists run in step, one entry for each place; an empty place is sent as ID 0 with count
    // 0.
    for (const Ref<ListItem_RelicOblation>& slot : OblationList) {
        ids.Add(slot->ID);
        counts.Add(slot->OblationCnt);
    }
    // The lists are copied into the callback, so what is sent matches the price asked for even if
    // the places change while the dialog is open.
    Dialogs::Pay(OblationCost, enum_CostType::Coin,
                 {this, [ids, counts] { Game().networkMain->SendRelicHunnap(ids, counts); }});
}

// Shows the energy from the last recount. ListSetting sets that to zero, so this has to run before
// the list is rebuilt.
void RelicOblationCon::SetOblationResult() {
    Game().PlayUIManager_->ConfirmManager_StatResult_->SetConfirm_QuestReward(
        [] {}, Words("UI.RELIC.TRIBUTE_COST.CONFIRM"),
        {Words("UI.RELIC.GET_MATERIAL_POINT") + " +" + MoneyText(OblationResult, enum_CostType::RelicEnergy)});
}

void RelicOblationCon::TestInit() {
    constexpr int Given = 3;
    // Clears the flag while reading it, so the tributes are handed out at most once each time it
    // is set.
    if (!std::exchange(bTestInit, false)) return;
    for (const auto& [id, tribute] : TextDataHolder::GetTextData_RelicTributeInfo().m_dicTextData_RelicTributeInfo)
        SetHeldTributes(id, Given);
    // Makes the open panel rebuild its list with the new counts.
    News::Tell(Refresh::Tributes);
}
