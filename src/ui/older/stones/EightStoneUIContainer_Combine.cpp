// Joining eight stones: four of a grade become another stone. One request joins at most ten times; the other materials
// follow in the next one.
#include "ui/older/stones/EightStoneUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Growth.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

namespace {
// MostAtATime has to stay a multiple of Group. With 52 stones a batch takes 40 and leaves 12,
// enough for three more joinings; a batch of 42 would leave 10, and Combine() would stop there
// because 10 can't be divided by four.
constexpr int Group = DEFINE_COST::Joined, MostAtATime = DEFINE_COST::MostAtATime;
constexpr int Kinds = 4; // how many kinds of stones can be joined together
constexpr const auto& Offerings = KnownItem::StoneOfferings;
} // namespace

// Starts the page afresh: all grades, no materials, no ticks. An offering without a row in the
// table of items has its whole part hidden.
void EightStoneUIContainer::CombineTab() {
    SetEightStoneList(AllGrades);
    for (int i = 0; i < JemulCheckMark.Count(); ++i) {
        const int iJemulCnt = OfferingCount(i);
        ShowPart(JemulCheckMark[i]->Parent(), OlderItems::RowOf(Offerings[i]) != nullptr);
        TickOffering(i, false);
        Text_JemulNeedCnt[i]->SetText(Words("EightStoneUIContainer.CombineTab.179.41"));
        ShowPart(Image_JemulInActive[i], iJemulCnt == 0);
        Text_JemulCnt[i]->SetText(iJemulCnt == 0 ? "" : std::to_string(iJemulCnt));
        ShowPart(Text_JemulCnt[i], iJemulCnt != 0); // with the word beside it
    }
}

// The first material speaks for all of them, because AddCombineList() refuses a stone of another
// grade and the automatic choice takes just one grade. Without materials it is NoGrade.
int EightStoneUIContainer::CombineGrade() const {
    return dicCombineMaterials.Empty() ? NoGrade : RowOf(dicCombineMaterials.begin()->Key)->iES_Grade;
}
void EightStoneUIContainer::CombineListInit() {
    ClickedID = 0;
    Mark(nullptr);
    MarkPlace(nullptr);
    dicCombineMaterials.Clear();
    ShowTotals();
    ShowMaterials();
}
int EightStoneUIContainer::GetRemainMaterialCnt() const {
    int count = 0;
    for (const auto& [stone, material] : dicCombineMaterials) count += material.iCnt;
    return count;
}

// A material keeps its place in iArr, so taking one out leaves a gap instead of moving the others.
// An empty place gets ID 0, for which CombineListItemClick() finds no material.
void EightStoneUIContainer::ShowMaterials() {
    for (int i = 0; i < ListItem_ESCombine.Count(); ++i) {
        ::ListItem_ESCombine& row = *ListItem_ESCombine[i];
        row.ID = row.CombineCnt = 0;
        for (const auto& [stone, material] : dicCombineMaterials)
            if (material.iArr == i) {
                row.ID = stone;
                row.CombineCnt = material.iCnt;
            }
        ShowPart(row.Button_ES, row.ID != 0);
        row.Text_Cnt->SetText(row.ID != 0 ? std::to_string(row.CombineCnt) : "");
        if (row.ID != 0) row.EightStoneIcon->SetIcon(row.ID);
    }
}
void EightStoneUIContainer::ShowTotals() {
    // The division drops a remainder. Nine stones show two results and the price of two, but the
    // button stays dead, since 9 % 4 is 1; it comes alive at 4, 8, 12 and so on.
    const int count = GetRemainMaterialCnt(), results = count / Group, grade = CombineGrade();
    const int cost = GetCombineCost(grade, results);
    Text_ResultCnt->SetText(std::to_string(results) + Words("EightStoneUIContainer.AddCombineList.707.58"));
    PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    SetOlderButton(Button_CombineTry, results > 0 && count % Group == 0);
    SetOlderButton(Button_Type1_ProspectResult, grade != NoGrade, "Button_05");
}

int EightStoneUIContainer::GetCombineCost(int grade, int cnt) {
    return DEFINE_COST::OfEightStones(grade) * cnt;
}

// --- Materials

void EightStoneUIContainer::AddCombineList(const Ref<::ListItem_ESHold>& row) {
    // held also counts the stones already among the materials; that is why it is compared with
    // iCnt further down.
    const int stone = row->ID, held = Free(stone);
    const auto* info = RowOf(stone);
    if (!info || held < 1) return;
    if (!dicCombineMaterials.Empty() && info->iES_Grade != CombineGrade())
        return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.615.29"));
    // With ticked offerings for two joinings the eighth stone still goes in (7 / 4 is 1), but the
    // ninth doesn't (8 / 4 is 2). Without a tick the limit is the largest int and stops nothing.
    if (GetRemainMaterialCnt() / Group >= GetCombinelimitCntByJemulItem())
        return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.629.29"));
    if (CombineData* material = dicCombineMaterials.Find(stone)) {
        if (material->iCnt >= held) return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.638.29"));
        ++material->iCnt;
    } else {
        if (dicCombineMaterials.Count() >= Kinds)
            return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.647.29"));
        // Takes the lowest free place: if 0 and 2 are taken, the stone goes to 1. The check above
        // leaves at most three taken, so one of the four is found.
        std::set<int> taken;
        for (const auto& [other, data] : dicCombineMaterials) taken.insert(data.iArr);
        int place = 0;
        while (taken.contains(place)) ++place;
        dicCombineMaterials.Add(stone, {place, 1});
    }
    ShowMaterials();
    SetListItem_Hold(ListItem_ESHold.IndexOf(row), stone, held);
    ShowTotals();
    UpdateCombineJemulItem();
}

void EightStoneUIContainer::CombineListItemClick(const Ref<::ListItem_ESCombine>& row) {
    // Copied because ShowMaterials() sets row.ID anew, to 0 if this was the last stone of its
    // kind, while the loop below still needs the old one.
    const int stone = row->ID;
    CombineData* material = dicCombineMaterials.Find(stone);
    if (!material) return;
    if (--material->iCnt < 1) dicCombineMaterials.Remove(stone);
    ShowMaterials();
    ShowTotals();
    for (int i = 0; i < ListItem_ESHold.Count(); ++i)
        if (ListItem_ESHold[i]->ID == stone) SetListItem_Hold(i, stone, Free(stone));
    UpdateCombineJemulItem();
}

// How many spare stones of a grade can be joined. Each kind takes one of the places.
int EightStoneUIContainer::SparesOf(int grade) const {
    // Five kinds with one spare each give 4, not 5. CombineMaterialAutoRegist() walks the same
    // table in the same order, so the stones counted here are the ones it can take.
    int spares = 0, kinds = 0;
    for (const auto& [stone, info] : TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo)
        if (info->iES_Grade == grade && Free(stone) > 0 && kinds < Kinds) {
            ++kinds;
            spares += Free(stone);
        }
    return spares;
}
int EightStoneUIContainer::GradeToJoin() const {
    constexpr int LastGrade = AllGrades - 1;
    if (CurGradeTab != AllGrades) return CurGradeTab;
    // With all grades on view, the lowest grade with enough for one joining wins. The last grade
    // isn't tested here; the caller checks its count.
    int grade = 0;
    while (grade < LastGrade && SparesOf(grade) < Group) ++grade;
    return grade;
}
void EightStoneUIContainer::CombineMaterialAutoRegist() {
    SetEightStoneList(CurGradeTab); // this also takes all stones out of the materials
    const int grade = GradeToJoin(), count = SparesOf(grade);
    if (count < Group) return SetErrorMsg(Words("UI.EIGHTSTONE.COMBINE.TOO_FEW"));

    // Whole joinings first, then stones: 23 spares and no tick give 5 joinings and 20 stones,
    // while a ticked offering for two gives 8. Taking the minimum before multiplying also keeps
    // the largest int, which stands for no limit, from overflowing.
    int left = Group * std::min(GetCombinelimitCntByJemulItem(), count / Group);
    for (const auto& [stone, info] : TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo) {
        if (left < 1 || dicCombineMaterials.Count() >= Kinds) break;
        // From kinds with 9, 8 and 6 spares, 20 stones are taken as 9, 8 and 3.
        const int used = info->iES_Grade == grade ? std::min(Free(stone), left) : 0;
        if (used < 1) continue;
        dicCombineMaterials.Add(stone, {dicCombineMaterials.Count(), used});
        left -= used;
    }
    ShowMaterials();
    ShowTotals();
    for (int i = 0; i < ListItem_ESHold.Count(); ++i)
        if (dicCombineMaterials.Contains(ListItem_ESHold[i]->ID))
            SetListItem_Hold(i, ListItem_ESHold[i]->ID, Free(ListItem_ESHold[i]->ID));
    UpdateCombineJemulItem();
}

// --- Offerings. Each joining uses up one of every kind that is ticked

int EightStoneUIContainer::OfferingCount(int place) {
    const uint64_t JemulItemUid = Game().GetItemUnique(Offerings[place]);
    const OlderItems::Owned item = OlderItems::Find(JemulItemUid);
    return item ? item->qtx : 0;
}
void EightStoneUIContainer::TickOffering(int place, bool isTicked) {
    if (isTicked)
        tickedOfferings.insert(place);
    else
        tickedOfferings.erase(place);
    ShowPart(JemulCheckMark[place], isTicked);
}
int EightStoneUIContainer::GetCombinelimitCntByJemulItem() const {
    // Owning 7 of one ticked offering and 3 of another allows 3 joinings.
    int most = std::numeric_limits<int>::max();
    for (const int place : tickedOfferings) most = std::min(most, OfferingCount(place));
    return most;
}
bool EightStoneUIContainer::CanOffer(int place) const {
    const int count = OfferingCount(place);
    // The first test matters while nothing is laid in: no joining is needed then, and 0 >= 0 alone
    // would let the player tick an offering he doesn't have.
    return count > 0 && count >= GetRemainMaterialCnt() / Group;
}
// How many of an offering are needed, in red if the player has too few.
static std::string NeedText(int owned, int joinings) {
    if (owned == 0) return Words("EightStoneUIContainer.UpdateCombineJemulItem.776.45");
    if (owned >= joinings)
        return Words("EightStoneUIContainer.UpdateCombineJemulItem.790.49") + std::to_string(joinings);
    const std::string inRed = Words("EightStoneUIContainer.UpdateCombineJemulItem.784.49");
    return inRed + std::to_string(joinings) + "</color>";
}
void EightStoneUIContainer::UpdateCombineJemulItem() {
    // Has to run after each change of the materials. An offering owned 5 times goes inactive at 24
    // stones, which need 6, and becomes available again at 23.
    const int results = GetRemainMaterialCnt() / Group;
    for (int i = 0; i < JemulCheckMark.Count(); ++i) {
        ShowPart(Image_JemulInActive[i], !CanOffer(i));
        if (!CanOffer(i)) TickOffering(i, false);
        Text_JemulNeedCnt[i]->SetText(NeedText(OfferingCount(i), results));
    }
}
void EightStoneUIContainer::ClickJemulItemCheckBox(int iArr) {
    if (!JemulCheckMark.Has(iArr)) return;
    if (!CanOffer(iArr)) return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.629.29"));
    TickOffering(iArr, !tickedOfferings.contains(iArr));
}

// --- Joining

static void ShowCards(EightStoneUIContainer& window, const List<int>& stones, int left) {
    const Ref<RandomResultUIContainer>& cards = Game().PlayUIManager_->RandomResultUIContainer_;
    Ref<EightStoneUIContainer> self = &window;
    cards->Object().SetActive(true);
    cards->ResultStart(
        RandomResultUIContainer::EightStones, stones,
        [self] {
            if (self) self->Recive_RandomResult();
        },
        left);
}

// The request lists each kind of stone with its count. By that form the server recognises this window, whose prices
// differ from those of the newer one.
List<int> EightStoneUIContainer::TakeBatch() {
    // The list has a fixed length of 40 fields: pairs of stone and count from the front, offerings
    // from the back, with place 0 in field 39 and place 1 in field 38. Of 30 and 22 stones of two
    // kinds it takes 30 and 10, and leaves 12 of the second.
    List<int> told;
    int left = MostAtATime;
    // Remembers what is sent, so that UseUp() can take it from the held stones once the result is
    // there.
    eightStone_Info.Clear();
    for (int stone : dicCombineMaterials.Keys()) {
        CombineData& material = dicCombineMaterials[stone];
        const int taken = std::min(material.iCnt, left);
        if (taken < 1) break;
        left -= taken;
        eightStone_Info.Add({stone, taken});
        told.Add(stone);
        told.Add(taken);
        material.iCnt -= taken;
        if (material.iCnt < 1) dicCombineMaterials.Remove(stone);
    }
    told.Resize(MostAtATime); // the last fields are for the offerings; the rest stays empty
    for (const int place : tickedOfferings) told[MostAtATime - 1 - place] = Offerings[place];
    return told;
}

void EightStoneUIContainer::TestCombine() {
    List<int> stones = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Keys();
    stones.Resize(std::min(stones.Count(), 5)); // any stones will do
    ShowCards(*this, stones, 0);
}

void EightStoneUIContainer::Combine() {
    const int count = GetRemainMaterialCnt();
    if (dicCombineMaterials.Count() > Kinds || count < Group || count % Group != 0) return;
    // the input isn't locked while this request is on its way
    if (Requests::IsAwaited(CP_EightStone_Combine::ProtocolId)) return;
    // The player needs the money for all materials still laid in, not just for the next batch: 52
    // stones count as 13 joinings. This is worked out before TakeBatch(), which may leave no
    // material to read the grade from.
    if (Game().money < GetCombineCost(CombineGrade(), count / Group))
        return OlderNotice(Words("EightStoneUIContainer.Combine.1059.82"));
    const List<int> stones = TakeBatch();
    ShowMaterials();
    ShowTotals();
    // Comes after ShowTotals(), which would turn the button on again for a rest of 4, 8 or more
    // stones.
    SetOlderButton(Button_CombineTry, false); // until this batch is answered
    // The sending function refers to the local list, so it has to run before Combine() returns.
    // After a failure CombineTab() can build the page again from the held stones, because UseUp()
    // reduces them only when a result arrives.
    Asked.Ask(
        *this, CP_EightStone_Combine::ProtocolId, [&stones] { Game().networkMain->EightStoneCombine(stones); },
        [this](RequestEnd how) {
            // The request failed, or its result is unknown. The player has to choose the materials anew.
            if (how != RequestEnd::Answered && UIType == EightStoneUIType::Combine) CombineTab();
        });
}

// The used stones go first, so that a kind whose last stone was joined counts as new if it is
// received again. Ids without a row are dropped, as Receive() reads the row without a test.
void EightStoneUIContainer::CombineNetworkResult(std::span<const int> Id) {
    UseUp();
    List<int> stones;
    for (int stone : Id)
        if (RowOf(stone)) stones.Add(stone);
    for (int stone : stones) Receive(stone);
    if (IsShown(Ref(this))) ShowCards(*this, stones, GetRemainMaterialCnt());
}
// Stones that are no longer held are skipped. Clearing the batch at the end keeps a second result
// from taking the same stones off again.
void EightStoneUIContainer::UseUp() {
    auto& held = Game().dicEightStone_HoldData;
    for (const Batch& batch : eightStone_Info)
        if (const auto stone = held.Get(batch.index)) {
            stone->iESCnt -= batch.cnt;
            if (stone->iESCnt < 1) held.Remove(batch.index);
        }
    eightStone_Info.Clear();
}
// Good stones go to the third page, where the player keeps or changes them.
void EightStoneUIContainer::Receive(int stone) {
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (RowOf(stone)->iES_Grade > Limits::PlainStones) {
        if (badges) {
            badges->list_Badge_EightStoneRedrawID.Add(stone);
            badges->Light(OlderDot::Stones, true);
        }
        return ShowPart(m_ConfirmBadge, true);
    }
    // Asked before Give(), after which the stone would be held in any case.
    const bool isNew = !Game().dicEightStone_HoldData.Contains(stone);
    Give(stone);
    if (isNew && badges) badges->GetEightStone(stone);
}
// Runs when the cards are done. 52 stones go as 40 and then 12; with fewer than four left the page
// starts afresh.
void EightStoneUIContainer::Recive_RandomResult() {
    if (GetRemainMaterialCnt() >= Group)
        Combine();
    else
        CombineTab();
}

void EightStoneUIContainer::GoShop() {
    Game().PlayUIManager_->GetCashShopInfo(OlderShopTab::EightStones);
}
void EightStoneUIContainer::ClickCombineProspectResult() {
    const Ref<ItemMakeAcquireInfo>& outcomes = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    if (!outcomes) return;
    outcomes->Object().SetActive(true);
    outcomes->EightStoneAcquireOpen(CombineGrade());
}
