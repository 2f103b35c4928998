/*
 * Joins stones in threes. Each click adds the id of an inventory stack to Staged, so one id may
 * stand there several times, and Left subtracts these entries from the owned count.
 * ClickFuntionProcess turns the complete triples into counts per stack and keeps them in joining;
 * NetworkResult later works from that record and not from Staged, which may have been emptied.
 * While the answer is awaited, clicks on the list and the icons change nothing.
 */
#include "ui/enhancement/UpgradeCon_GemCombine.h"

#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/Structures.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_Gem.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/enhancement/ListItem_Upgrade.h"
#include "ui/enhancement/UICon_Upgrade.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UpgradeCon_GemCombine, UpgradeCon_Base, FIELDS(Arr_ItemIcon, Top_ItemIcon),
          ACTIONS(ClickArr_ItemIcon, ClickWantSequence, CombineEnd))
OPTIONAL(UpgradeCon_GemCombine, CombineEnd) // for layouts

static bool IsGem(const _TextData_ItemInfo_New& row) {
    return row.iItem_DetailType == ToInt(ItemDetailType::FiveGem);
}
static constexpr int highestJoined = 4; // the highest rank of stones that can be joined
// Whether stones of that rank can be joined: only if there are stones of the next rank.
static bool CanBeJoined(int rank) {
    // Ranks outside 1 to 4 fail without a search. Rank 4 passes only if the table has a gem of
    // rank 5.
    if (rank < 1 || rank > highestJoined) return false;
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New)
        if (IsGem(*row) && row->iItem_ItemRank == rank + 1) return true;
    return false;
}

// --- Opening and closing

void UpgradeCon_GemCombine::Open() {
    UICon_Upgrade& window = *_parent;
    joining.NetworkReady = false;
    Staged.Clear();
    WriteText(window._Text_FuntionButton, Words("UI.UpgradeCon.GemCombine.Compose"));
    window.SetExplainText("");
    Object().SetActive(true);
    Show();
}
void UpgradeCon_GemCombine::Close() {
    Staged.Clear();
    // joining.Stones is kept on purpose, as a late answer must still take these stones from the
    // inventory. With OnStack at 0 that answer removes nothing from a stack built after the panel
    // was opened again.
    joining.OnStack = 0;
    joining.NetworkReady = false;
    SetButtonImage();
    Object().SetActive(false);
}

void UpgradeCon_GemCombine::ClickChgButton() {
    if (!IsJoining()) _parent->ClickMainTap(UICon_Upgrade_MainTab::FiveGemUpgrade);
}

// --- The list

void UpgradeCon_GemCombine::SetListItemCash(List<uint64_t>& uniques) {
    uniques.Clear();
    ListOwned(uniques, [](const Item&, const ItemRow& row) { return IsGem(row); });
}
void UpgradeCon_GemCombine::SetListItem(int, const Ref<ListItem_Upgrade>& row, bool) {
    const Item& item = row->ItemIcon->LiveData;
    const ItemRow* info = RowOf(item);
    row->ActiveCheck(false);
    // A stack that lies wholly on Staged is blurred like a thing that isn't a gem. With 5 stones
    // owned and 3 staged, the row shows 2.
    row->Blur(info && (!IsGem(*info) || Left(*item) == 0));
    if (info && IsGem(*info)) row->ItemIcon->SetText_UpCount_Custum(Left(*item));
}
int UpgradeCon_GemCombine::Left(const ItemLiveData_New& stone) const {
    // The count may have dropped below the number of staged entries, so the difference is kept
    // from going below 0.
    return std::max<int>(stone.qtx - static_cast<int>(std::count(Staged.begin(), Staged.end(), stone.unique)), 0);
}

// --- The stack of chosen stones

void UpgradeCon_GemCombine::ClickListItem(const Item& item) {
    const ItemRow* row = RowOf(item);
    if (row && !IsJoining() && IsGem(*row)) ClickMaterialItem(item->unique);
}
bool UpgradeCon_GemCombine::ClickMaterialItem(uint64_t unique) {
    const Item stone = Game().inventoryItems_New.Get(unique);
    // AddMaterial dereferences the row without a check, so RowOf has to be tested first.
    const bool isAdded = RowOf(stone) && AddMaterial(stone);
    if (isAdded) _parent->UpdateUi();
    return isAdded;
}

bool UpgradeCon_GemCombine::AddMaterial(const Item& stone) {
    const int rank = RowOf(stone)->iItem_ItemRank;
    if (Left(*stone) == 0) return false;
    if (RefusesLocked(*stone)) return false;
    if (!CanBeJoined(rank)) {
        GameScreen::Toast(GameMain::GetTranslationFile("UI.UpgradeCon.GemCombine.Impossible", "<GRADE>",
                                                       TextData_ItemInfo::GetRankText(rank)));
        return false;
    }
    // A kind here is an inventory stack, not a sort of stone. Once five stacks are in use, only
    // more stones from these five are accepted, which keeps the request within MostKinds.
    const std::set<uint64_t> kinds(Staged.begin(), Staged.end());
    const bool isOtherKind = kinds.size() == MostKinds && !kinds.contains(stone->unique);
    // Only complete triples count towards the limit: with 98 stones there are 32 triples, so the
    // 99th is still taken, and the 100th is refused.
    if (Triples() >= MostTriples || isOtherKind) {
        ToastWords(isOtherKind ? "UI.UpgradeCon.GemCombine.Able.Kinds" : "UI.UpgradeCon.GemCombine.Able.Max");
        return false;
    }
    // Comparing with the first stone is enough, since each later one had to match it and TriplesOf
    // collects a single rank.
    const ItemRow* first = Staged.Empty() ? nullptr : RowOf(Game().inventoryItems_New.Get(Staged.First()));
    if (first && first->iItem_ItemRank != rank) {
        ToastWords("UI.UpgradeCon.GemCombine.Compose.Able");
        return false;
    }
    Staged.Add(stone->unique);
    return true;
}

void UpgradeCon_GemCombine::ClickArr_ItemIcon(int i) {
    // The icons start at FirstShown: with 7 stones on the stack, icon 0 stands for place 6.
    const int place = FirstShown() + i;
    if (IsJoining() || !Staged.Has(place)) return;
    // The stones behind the removed one move up, so the triple stays without a gap.
    Staged.RemoveAt(place);
    _parent->UpdateUi();
}

void UpgradeCon_GemCombine::ClickWantSequence() {
    if (IsJoining()) return;
    Staged.Clear();
    // TriplesOf gives an empty list for a rank with fewer than three usable stones, and the loop
    // moves on. It ends at the first rank that can't be joined, at the latest at 5.
    for (int rank = 1; Staged.Empty() && CanBeJoined(rank); ++rank) Staged = TriplesOf(rank);
    _parent->UpdateUi();
    if (Staged.Empty()) ToastWords("UI.UpgradeCon.GemCombine.Material.Lack");
}

void UpgradeCon_GemCombine::CombineEnd() {
    if (IsJoining()) return;
    // With 7 stones the first 6 go and one stays. With 6 stones FirstShown is 3, so the last
    // complete triple stays.
    Staged.RemoveRange(0, FirstShown());
    _parent->UpdateUi();
}

List<uint64_t> UpgradeCon_GemCombine::TriplesOf(int rank) {
    List<uint64_t> kinds, stones;
    ListOwned(kinds, [&](const Item& stone, const ItemRow& row) {
        // Stones that may not be spent are left out, as StillThere would drop them at the next
        // UpdateUi.
        return IsGem(row) && row.iItem_ItemRank == rank && stone->MayBeSpent();
    });
    if (kinds.Count() > MostKinds) kinds.Resize(MostKinds);
    // Takes the stacks one after the other, stone by stone, up to the limit of the request. If
    // they hold 20 stones, the last step cuts the list to 18.
    for (uint64_t unique : kinds)
        for (int left = Game().inventoryItems_New[unique]->qtx; left > 0 && stones.Count() < MostTriples * Triple;
             --left)
            stones.Add(unique);
    stones.Resize(static_cast<size_t>(stones.Count() / Triple * Triple)); // without an incomplete triple
    return stones;
}

// --- What the panel shows

int UpgradeCon_GemCombine::FirstShown() const {
    // The -1 keeps a triple in view when its third stone is added: 6 stones give place 3, and only
    // the 7th moves the icons on to place 6.
    return Staged.Empty() ? 0 : (Staged.Count() - 1) / Triple * Triple;
}
// Removes stones from the stack that the player has used up or locked meanwhile.
static List<uint64_t> StillThere(const List<uint64_t>& staged) {
    List<uint64_t> there;
    for (uint64_t unique : staged) {
        const auto stone = Game().inventoryItems_New.Get(unique);
        const auto laid = std::count(there.begin(), there.end(), unique);
        // laid counts the entries already kept. If a stack has shrunk to 2 stones but stands on
        // the stack 3 times, the third entry is dropped.
        if (stone && stone->MayBeSpent() && laid < stone->qtx) there.Add(unique);
    }
    return there;
}
void UpgradeCon_GemCombine::UpdateUi() {
    // While a request is open the stack must stay as it is, because OnStack counts entries from
    // its beginning.
    if (!IsJoining()) Staged = StillThere(Staged);
    Show();
}
void UpgradeCon_GemCombine::Show() {
    for (int i = 0; i < Arr_ItemIcon.Count(); ++i) {
        const int place = FirstShown() + i;
        const Item stone = Staged.Has(place) ? Game().inventoryItems_New.Get(Staged[place]) : nullptr;
        if (stone)
            Arr_ItemIcon[i]->SetItemIcon(stone->index, stone->boundType);
        else
            Arr_ItemIcon[i]->SetItemIcon(nullptr);
    }
    constexpr const char* elementPicture = "2-3";
    if (Top_ItemIcon) Top_ItemIcon->SetDirectly(elementPicture, Triples(), AtlasType::BundleUIAtlas);
    // Takes the first stone of the last complete triple: with 7 stones there are 2 triples, so it
    // is the one at place 3. A lone seventh stone has no influence on the price.
    const ItemRow* top =
        Triples() > 0 ? RowOf(Game().inventoryItems_New.Get(Staged[(Triples() - 1) * Triple])) : nullptr;
    const auto* stone = top ? TextDataHolder::GetTextData_FiveElement().m_dicTextData_FiveElement.Get(
                                  static_cast<uint32_t>(top->iSpecialIndex))
                            : nullptr;
    // Widened before multiplying, so that the product can't overflow an int.
    Set_Text_Coin(stone ? int64_t{stone->_iPayment} * Triples() : 0);
    SetButtonImage();
}
void UpgradeCon_GemCombine::SetButtonImage() {
    ShowButton(IsJoining(), Triples() > 0);
}

// --- Joining the stones

void UpgradeCon_GemCombine::ClickFuntion() {
    // Close and Open reset NetworkReady, so IsJoining alone can't tell that an earlier request is
    // still open; that is why IsAwaited is asked below too.
    if (IsJoining()) return;
    if (Triples() == 0) return ToastWords("UI.UpgradeCon.GemCombine.Material.Lack");
    // The server's answer doesn't name the stones, so only one request may be open.
    if (Requests::IsAwaited(PROTOCOL::CM_FIVE_ELEMENTAL_COMBINE)) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    Dialogs::Pay(NeedMoney, enum_CostType::Coin, {this, &UpgradeCon_GemCombine::ClickFuntionProcess});
}
void UpgradeCon_GemCombine::ClickFuntionProcess() {
    // Counts the entries per stack: a triple of two stones from one stack and one from another
    // becomes 2 and 1. Stones of an incomplete triple aren't sent.
    joining.Stones.Clear();
    // The request names the stones of the last triple first.
    for (int triple = Triples() - 1; triple >= 0; --triple)
        for (int i = 0; i < Triple; ++i) joining.Stones.Ensure(Staged[triple * Triple + i])++;
    joining.OnStack = Triples() * Triple;
    List<uint64_t> uniques = joining.Stones.Keys();
    List<int> counts = joining.Stones.Values();
    // Both lists get exactly MostKinds entries, and a count belongs to the id at the same place.
    // No stack is cut off, as AddMaterial and TriplesOf admit at most five.
    uniques.Resize(MostKinds);
    counts.Resize(MostKinds);
    // Set before the request is made, so that the callback can't be overruled if it runs at once.
    joining.NetworkReady = true;
    SetButtonImage();
    Requests::Ask(
        *this, [&] { Game().networkMain->FiveGem_Combine(uniques, counts); },
        [this](RequestEnd how) {
            joining.NetworkReady = false;
            // OnStack must survive here, as NetworkResult needs it to clear the stack.
            if (how == RequestEnd::Answered) return;
            joining.OnStack = 0; // if the answer still comes, other stones may lie on the stack
            SetButtonImage();
        });
}

// Adds one joined stone to the inventory: a stack with this id grows by 1, otherwise a new record
// with count 1 is entered. Several stones with the same id therefore add up call by call.
static void ReceiveStone(uint64_t unique, int index) {
    auto& items = Game().inventoryItems_New;
    const auto held = items.Get(unique);
    if (held && Game().SetItemCount(unique, held->qtx + 1, false)) return;
    ItemInfo_New record;
    record.iIndex = index;
    record._ui32Count = 1;
    record.i64unique = unique;
    items.Add(unique, std::make_shared<ItemLiveData_New>(record));
}

void UpgradeCon_GemCombine::NetworkResult(int result, const List<int>& indexes, const List<int64_t>& uniques) {
    joining.NetworkReady = false;
    // A refusal leaves Staged and the inventory as they are, so the player can try again with the
    // same stones.
    if (result != 0) {
        SetButtonImage();
        return TellRefusal(result);
    }
    Staged.RemoveRange(0, joining.OnStack); // an incomplete triple stays on the stack
    joining.OnStack = 0;
    // A stack that has left the inventory meanwhile is skipped.
    for (const auto& [unique, count] : joining.Stones)
        if (const Item stone = Game().inventoryItems_New.Get(unique))
            Game().SetItemCount(unique, stone->qtx - count, false);

    Dictionary<int, int> made;
    int place = 0; // among the indexes; entries without a stone have none
    // place moves on only for ids other than 0: the ids 7, 0, 9 with the indexes 101, 102 pair 7
    // with 101 and 9 with 102.
    for (int64_t unique : uniques) {
        if (unique == 0 || !indexes.Has(place)) continue;
        const int index = indexes[place++];
        // Equal stones are counted together, so the dialog gets one entry with a number for each
        // sort.
        made.Ensure(index)++;
        ReceiveStone(static_cast<uint64_t>(unique), index);
    }
    RewardThings things;
    for (const auto& [stone, count] : made) things.Add(stone, count);
    // With the dialog's standard title. If the answer names no stones, they come by mail instead.
    if (!made.Empty()) UIManager::instance->UIOpen_UICon_Confirm_Result(things, UsualWords);
    Game().UpdateItem();
}

void UpgradeCon_GemCombine::Test() const {
    Dictionary<uint64_t, int> counts;
    for (uint64_t unique : Staged) counts.Set(unique, counts.Get(unique) + 1);
    Log::Info("{} triples of {} stones, {} in the making", Triples(), Staged.Count(), Staged.Count() % Triple);
    for (const auto& [unique, count] : counts) {
        const Item stone = Game().inventoryItems_New.Get(unique);
        Log::Info("  {} x {} of {}", unique, count, stone ? stone->index : 0);
    }
}
