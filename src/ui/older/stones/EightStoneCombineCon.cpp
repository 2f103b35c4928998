/*
 * Joins stones of one grade into new ones, batch after batch. The player's choice lives in
 * materials, and the ticked offerings limit how many joinings it may hold; after a change the
 * rows, totals and offerings are drawn anew from these. JoinBatch moves one batch into
 * eightStone_Info and sends it, CombineNetworkResult books the stones and shows the result as
 * cards, and the end of the cards leads to Recive_RandomResult, which starts the next batch or
 * empties the tab.
 */
#include "ui/older/stones/EightStoneCombineCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/HeldPieces.h"
#include "game/rules/PlacedStones.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/older/stones/EightStoneUIContainer.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(ListItem_ESCombine, Component, FIELDS(Button_ES, EightStoneIcon, Text_Cnt), ACTIONS(ClickListItem))
COMPONENT(EightStoneCombineCon, Component,
          FIELDS(ListItem_ESCombine, Button_CombineTry, Button_Type1_ProspectResult, Text_ResultCnt, Text_Cost,
                 Text_JemulCnt, Text_JemulNeedCnt, JemulCheckMark, Image_JemulInActive),
          ACTIONS(CombineMaterialAutoRegist, ClickJemulItemCheckBox, Combine, GoShop, ClickCombineProspectResult))

namespace {
// How many stones go into one joining.
constexpr int Group = DEFINE_COST::Joined;
constexpr const auto& Offerings = KnownItem::StoneOfferings;
} // namespace

void ListItem_ESCombine::ClickListItem() {
    // The row doesn't act itself: it finds the tab among its parents, so it has to lie below one.
    Object().GetComponentInParent<EightStoneCombineCon>()->CombineListItemClick(this);
}

// materials knows nothing of stones by itself. These three functions tell it which stones exist,
// how many are free and which grade each has.
EightStoneCombineCon::EightStoneCombineCon()
    : Component(Steps::None),
      materials(PiecesToJoin::Source{
          .All = [] { return TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Keys(); },
          .Free = PlacedStones::Free,
          .GradeOf = [](int stone) { return EightStoneRow(stone)->iES_Grade; }}) {}

EightStoneUIContainer& EightStoneCombineCon::Window() const {
    // The result isn't tested, so this tab only works inside an EightStoneUIContainer.
    return *Object().GetComponentInParent<EightStoneUIContainer>();
}
void EightStoneCombineCon::SetErrorMsg(const std::string& strMsg) {
    GameScreen::Toast(strMsg);
}

void EightStoneCombineCon::CombineTab() {
    // The ticks go first, because CombineListInit draws the offerings from them.
    tickedOfferings.clear();
    CombineListInit();
    Window().ListStones(EightStoneUIContainer::AllGrades);
}

void EightStoneCombineCon::CombineListInit() {
    // Emptied before the drawing below, which reads the materials for rows, price and offerings
    // alike.
    materials.dicCombineMaterials.Clear();
    ShowTotals();
    ShowMaterials();
    UpdateCombineJemulItem();
}

void EightStoneCombineCon::ShowMaterials() {
    for (int i = 0; i < ListItem_ESCombine.Count(); ++i) {
        ::ListItem_ESCombine& row = *ListItem_ESCombine[i];
        // ID 0 marks an empty place. Resetting it on each pass also clears the place of a material
        // that was taken out.
        row.ID = row.CombineCnt = 0;
        // The dictionary is keyed by stone, so each place searches for the material whose iArr is
        // its own index.
        for (const auto& [stone, material] : materials.dicCombineMaterials)
            if (material.iArr == i) {
                row.ID = stone;
                row.CombineCnt = material.iCnt;
            }
        ShowPart(row.Button_ES, row.ID != 0);
        row.Text_Cnt->SetText(row.ID != 0 ? CountInCorner(row.CombineCnt, CornerOf::Piece) : "");
        if (row.ID != 0) row.EightStoneIcon->SetIcon(row.ID);
    }
}
void EightStoneCombineCon::ShowTotals() {
    const int count = GetRemainMaterialCnt(), results = Joinings(), grade = materials.CombineGrade();
    const int cost = GetCombineCost(grade, results);
    Text_ResultCnt->SetText(PiecesText(results));
    PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    // Only whole groups can be joined. If a group were 3 stones, 7 would show 2 results but leave
    // the button off because of the one left over; 6 would turn it on.
    SetUsable(Button_CombineTry, results > 0 && count % Group == 0);
    // The outcomes depend on the grade alone, so an incomplete group is enough to look at them.
    SetUsable(Button_Type1_ProspectResult, grade != PiecesToJoin::NoGrade);
}

int EightStoneCombineCon::Joinings() const {
    return GetRemainMaterialCnt() / Group;
}
int EightStoneCombineCon::GetCombineCost(int grade, int cnt) {
    // While nothing is chosen, this is called with NoGrade and a count of 0, so the price comes to
    // 0.
    return DEFINE_COST::OfEightStones(grade) * cnt;
}

// --- Materials

void EightStoneCombineCon::AddCombineList(const Ref<::ListItem_ESHold>& row) {
    const int stone = row->ID;
    // Rows without a known stone, or with none to spare, are passed over without a message.
    if (!EightStoneRow(stone) || PlacedStones::Free(stone) < 1) return;
    if (!materials.TakesGradeOf(stone)) return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.615.29"));
    // Tested before adding, so it stops the first stone beyond the last joining that the offerings
    // cover. With groups of 3 and two pieces of a ticked offering, six stones fit and the seventh
    // is refused.
    if (Joinings() >= GetCombinelimitCntByJemulItem())
        return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.629.29"));
    switch (materials.Add(stone)) {
    case PiecesToJoin::Added::NoneLeft: return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.638.29"));
    case PiecesToJoin::Added::NoPlace: return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.647.29"));
    case PiecesToJoin::Added::Yes: return ShowAnew(stone);
    }
}
void EightStoneCombineCon::CombineListItemClick(const Ref<::ListItem_ESCombine>& row) {
    const int stone = row->ID;
    if (CountOf(stone) == 0) return;
    materials.TakeOut(stone);
    ShowAnew(stone);
}
void EightStoneCombineCon::ShowAnew(int stone) {
    ShowMaterials();
    ShowTotals();
    // One stone has changed, so only its count is refreshed, not the whole list.
    Window().ShowLeft(stone);
    UpdateCombineJemulItem();
}

void EightStoneCombineCon::CombineMaterialAutoRegist() {
    const int shown = Window().CurGradeTab;
    // While all grades are listed, materials picks the grade; otherwise the open tab decides.
    const int grade = shown == EightStoneUIContainer::AllGrades ? materials.GradeToJoin() : shown;
    const int groups = materials.SparesOf(grade) / Group;
    if (groups < 1) return SetErrorMsg(Words("UI.EIGHTSTONE.COMBINE.TOO_FEW"));
    // The smaller number is taken before multiplying: without a ticked offering the limit is the
    // largest int, and multiplying that would overflow. With groups of 3, 14 spare stones make 4
    // groups; an offering owned twice lowers that to 2, so 6 stones are filled in.
    materials.Fill(grade, Group * std::min(GetCombinelimitCntByJemulItem(), groups));
    ShowMaterials();
    ShowTotals();
    Window().ListStones(shown);
    UpdateCombineJemulItem();
}

// --- Offerings. Each joining uses up one of every kind that is ticked

int EightStoneCombineCon::OfferingCount(int place) {
    const uint64_t JemulItemUid = Game().GetItemUnique(Offerings[place]);
    const OlderItems::Owned item = OlderItems::Find(JemulItemUid);
    // An offering that the player doesn't own isn't found and counts as 0.
    return item ? item->qtx : 0;
}
int EightStoneCombineCon::GetCombinelimitCntByJemulItem() const {
    // The scarcest ticked offering decides: 5 of one and 3 of another allow 3 joinings. With none
    // ticked there is no limit.
    int most = std::numeric_limits<int>::max();
    for (const int place : tickedOfferings) most = std::min(most, OfferingCount(place));
    return most;
}
bool EightStoneCombineCon::CanOffer(int place) const {
    const int count = OfferingCount(place);
    // The first test matters while there are no joinings, as 0 >= 0 would let the player tick an
    // offering he doesn't have.
    return count > 0 && count >= Joinings();
}
// How many of an offering are needed, in red if the player has too few.
static std::string NeedText(int owned, int joinings) {
    if (owned == 0) return Words("EightStoneUIContainer.UpdateCombineJemulItem.776.45");
    if (owned >= joinings)
        return Words("EightStoneUIContainer.UpdateCombineJemulItem.790.49") + std::to_string(joinings);
    // This text has to open the colour that the next line closes.
    const std::string inRed = Words("EightStoneUIContainer.UpdateCombineJemulItem.784.49");
    return inRed + std::to_string(joinings) + "</color>";
}
void EightStoneCombineCon::UpdateCombineJemulItem() {
    for (int i = 0; i < JemulCheckMark.Count(); ++i) {
        const int iJemulCnt = OfferingCount(i);
        // Drops a tick that no longer covers the joinings, before the mark is drawn. Two pieces
        // owned with stones for three joinings lose their tick, and the offering then stops
        // limiting the materials.
        if (!CanOffer(i)) tickedOfferings.erase(i);
        // An offering without a row in the item table is hidden with its whole box, the parent of
        // its mark.
        ShowPart(JemulCheckMark[i]->Parent(), OlderItems::RowOf(Offerings[i]) != nullptr);
        ShowPart(JemulCheckMark[i], tickedOfferings.contains(i));
        ShowPart(Image_JemulInActive[i], !CanOffer(i));
        Text_JemulCnt[i]->SetText(iJemulCnt == 0 ? "" : CountInCorner(iJemulCnt, CornerOf::Piece));
        ShowPart(Text_JemulCnt[i], iJemulCnt != 0); // with the word beside it
        Text_JemulNeedCnt[i]->SetText(NeedText(iJemulCnt, Joinings()));
    }
}
void EightStoneCombineCon::ClickJemulItemCheckBox(int iArr) {
    if (!JemulCheckMark.Has(iArr)) return;
    if (!CanOffer(iArr)) return SetErrorMsg(Words("EightStoneUIContainer.AddCombineList.629.29"));
    // Works as a switch: erase returns 0 if the place wasn't ticked, and only then is it added.
    if (tickedOfferings.erase(iArr) == 0) tickedOfferings.insert(iArr);
    UpdateCombineJemulItem();
}

// --- Joining

void EightStoneCombineCon::TestCombine() {
    List<int> stones = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Keys();
    stones.Resize(std::min(stones.Count(), 5)); // any stones will do
    // Plays the cards alone; no request is sent and no stone is counted.
    ShowCards(stones, 0);
}

void EightStoneCombineCon::Combine() {
    // The dialog comes once, for all joinings together. Later batches start from
    // Recive_RandomResult without asking again.
    Dialogs::Pay(GetCombineCost(materials.CombineGrade(), Joinings()), enum_CostType::Coin,
                 {this, &EightStoneCombineCon::JoinBatch});
}
void EightStoneCombineCon::JoinBatch() {
    const int count = GetRemainMaterialCnt();
    // A remainder of 0 alone isn't enough, as an empty list has that too.
    if (count < Group || count % Group != 0) return;
    // the input isn't locked while this request is on its way
    if (Requests::IsAwaited(CP_EightStone_Combine::ProtocolId)) return;
    // The price covers all that is still chosen, not just the next batch. The test comes before
    // TakeBatch, so a shortage leaves the materials in place.
    if (const int64_t cost = GetCombineCost(materials.CombineGrade(), Joinings()); Game().money < cost)
        return OlderNotice(ShortageText(enum_CostType::Coin, cost, "EightStoneUIContainer.Combine.1059.82"));
    // Kept in a member, because the request reads it when it is sent and UseUp needs it once the
    // answer has come.
    eightStone_Info = materials.TakeBatch();
    ShowMaterials();
    ShowTotals();
    // Has to follow ShowTotals, which would turn the button on again if whole groups remain.
    SetUsable(Button_CombineTry, false); // until this batch is answered
    EightStoneUIContainer& window = Window();
    // An answered request needs nothing more here, since its result goes through
    // CombineNetworkResult. The tab is reset only if it is still the one in view.
    window.Asked.Ask(
        window, CP_EightStone_Combine::ProtocolId,
        [this] { Game().networkMain->OlderStoneCombine(eightStone_Info, tickedOfferings); },
        [this](RequestEnd how) {
            // The request failed, or its result is unknown. The player has to choose the materials anew.
            if (how != RequestEnd::Answered && Window().UIType == EightStoneUIType::Combine) CombineTab();
        });
}

void EightStoneCombineCon::CombineNetworkResult(std::span<const int> Id) {
    // The used stones are taken off before the new ones are added, so Receive counts from the
    // stock that is really left.
    UseUp();
    List<int> stones;
    // Numbers without a row in the stone table are left out, as Receive reads the grade from that
    // row.
    for (int stone : Id)
        if (EightStoneRow(stone)) stones.Add(stone);
    for (int stone : stones) Receive(stone);
    // If the window has been closed, the stones are still booked, but without cards the next batch
    // doesn't start either.
    if (Window().Object().ActiveSelf()) ShowCards(stones, GetRemainMaterialCnt());
}
void EightStoneCombineCon::ShowCards(const List<int>& stones, int left) {
    const Ref<RandomResultUIContainer>& cards = Game().PlayUIManager_->RandomResultUIContainer_;
    UICon::ComeIntoView(cards->Object());
    cards->ResultStart(RandomResultUIContainer::EightStones, stones, {this, &EightStoneCombineCon::Recive_RandomResult},
                       left);
}
void EightStoneCombineCon::UseUp() {
    for (const auto& [stone, count] : eightStone_Info) SetHeldEightStones(stone, HeldEightStones(stone) - count);
    // Cleared so that the same batch can't be taken off twice.
    eightStone_Info.Clear();
}
// Good stones go to the third page, where the player keeps or changes them.
void EightStoneCombineCon::Receive(int stone) {
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (EightStoneRow(stone)->iES_Grade > Limits::PlainStones) {
        if (badges) badges->WaitsForChoice(OlderDot::Stones, stone);
        // Such a stone isn't added to the held ones here, because the player has yet to choose.
        return ShowPart(Window().m_ConfirmBadge, true);
    }
    const int held = HeldEightStones(stone);
    SetHeldEightStones(stone, held + 1);
    // Uses the count from before the addition: only a stone of which the player had none is
    // reported as new.
    if (held == 0 && badges) badges->GetEightStone(stone);
}
void EightStoneCombineCon::Recive_RandomResult() {
    // TakeBatch has already removed the finished batch, so this looks at what remains. While a
    // whole group is left the cycle goes on; otherwise the tab starts afresh.
    if (GetRemainMaterialCnt() >= Group)
        JoinBatch();
    else
        CombineTab();
}

void EightStoneCombineCon::GoShop() {
    Game().PlayUIManager_->GetCashShopInfo(OlderShopTab::EightStones);
}
void EightStoneCombineCon::ClickCombineProspectResult() {
    const Ref<ItemMakeAcquireInfo>& outcomes = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    if (!outcomes) return;
    UICon::ComeIntoView(outcomes->Object());
    outcomes->EightStoneAcquireOpen(materials.CombineGrade());
}
