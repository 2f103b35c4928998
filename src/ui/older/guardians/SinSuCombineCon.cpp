/*
 * Joins spare guardians of a grade in groups, for coins. Clicks and automatic registration change
 * materials, from which ShowMaterials and ShowTotals redraw slots, price and buttons. Combine
 * moves a batch out of materials into SinSu_Info and sends it. With the answer, TakeJoined lowers
 * the counts by that batch, adds what was made and shows the cards. After the cards,
 * Recive_RandomResult sends the next batch or begins anew, so a large registration goes through in
 * several rounds.
 */
#include "ui/older/guardians/SinSuCombineCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/guardians/SinSuUIContainer.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

COMPONENT(ListItem_SinSuCombine, Component, FIELDS(Button_SinSu, Image_SinSuBg, SinSuIcon, Text_Cnt, CoverAni),
          ACTIONS(ClickListItem))
COMPONENT(SinSuCombineCon, Component,
          FIELDS(Button_CombineTry, Button_Type1_ProspectResult, Text_ResultCnt, Text_Cost, ListItem_SinSuCombine),
          ACTIONS(ClickAutoRegist, ClickCombine, ClickCombineProspectResult))

namespace {
constexpr int Group = DEFINE_COST::Joined;

// Goes by Spare, not by Count, so copies that Spare leaves out aren't offered for joining.
int JoinableOf(int guardian) {
    const auto held = Spirits::Guardians().Held(guardian);
    return held ? held->Spare() : 0;
}
// The guardian must be known to Spirits, since the result of Find is used untested. AddCombineList
// therefore tests it first.
int GradeOf(int guardian) {
    return Spirits::Guardians().Find(guardian)->Grade;
}
List<int> TakenByThemselves() { // those of events are only joined if the player lays them
    List<int> guardians = Spirits::Guardians().All();
    guardians.RemoveAll([](int guardian) { return GradeOf(guardian) == Spirit::EventGrade; });
    return guardians;
}
} // namespace

// --- A slot

void ListItem_SinSuCombine::Show(int guardian, const SinSuCombineData& registered) {
    ID = guardian;
    CombineCnt = registered.iCnt;
    ShowPart(Image_SinSuBg, false);
    ShowPart(Button_SinSu, true);
    ShowPart(SinSuIcon, true);
    SinSuIcon->SetIcon(guardian);
    Text_Cnt->SetText(CountInCorner(CombineCnt, CornerOf::Piece));
}
void ListItem_SinSuCombine::ShowEmpty() {
    // ID 0 marks an empty slot, which ClickListItem ignores.
    ID = CombineCnt = 0;
    Text_Cnt->SetText("");
    ShowPart(Image_SinSuBg, true);
    ShowPart(SinSuIcon, false);
    ShowPart(Button_SinSu, false);
    if (CoverAni) CoverAni->Play("ItemNoFlash");
}
void ListItem_SinSuCombine::Flash() {
    if (CoverAni) CoverAni->Play("ItemFlash");
}
void ListItem_SinSuCombine::ClickListItem() {
    if (ID != 0 && Spirits::Guardians().Held(ID) && IsShown(Button_SinSu) && CombineCnt > 0)
        Object().GetComponentInParent<SinSuCombineCon>()->CombineListItemClick(*this);
}

// --- Guardians that are registered to be joined

SinSuCombineCon::SinSuCombineCon()
    : Component(Steps::None),
      materials(PiecesToJoin::Source{.All = TakenByThemselves, .Free = JoinableOf, .GradeOf = GradeOf}) {}

void SinSuCombineCon::CombineListInit() {
    materials.dicCombineMaterials.Clear();
    ShowMaterials();
    ShowTotals();
}

// cnt is the number of results, not of guardians laid: one price is due for each group.
int SinSuCombineCon::GetCombineCost(int cnt) const {
    return DEFINE_COST::OfSinSu(materials.CombineGrade()) * cnt;
}

// Every slot is emptied first, since a guardian that was taken out has no entry left that would
// clear its slot. iArr is the slot that materials gave to the guardian.
void SinSuCombineCon::ShowMaterials() {
    for (const auto& slot : ListItem_SinSuCombine) slot->ShowEmpty();
    for (const auto& [guardian, registered] : materials.dicCombineMaterials)
        ListItem_SinSuCombine[registered.iArr]->Show(guardian, registered);
}
// If a group were 4, a sum of 10 would give 10 / 4 = 2 results, and the text would ask for 4 - 10
// % 4 = 2 more.
void SinSuCombineCon::ShowTotals() {
    const int sum = GetRemainMaterialCnt(), results = sum / Group, cost = GetCombineCost(results);
    std::string told = PiecesText(results);
    if (sum % Group != 0)
        told += ReplaceAll(Words("UI.SINSU.COMBINE.MORE"), "<COUNT>", PiecesInText(Group - sum % Group));
    Text_ResultCnt->SetText(told);
    PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    // Joining needs full groups, while the possible results can be looked at as soon as anything
    // is registered.
    SetUsable(Button_CombineTry, sum > 0 && sum % Group == 0);
    SetUsable(Button_Type1_ProspectResult, sum > 0);
}
void SinSuCombineCon::ShowAnew() {
    ShowMaterials();
    ShowTotals();
    Object().GetComponentInParent<SinSuUIContainer>()->SetSinSuList(0);
}

void SinSuCombineCon::AddCombineList(int guardian) {
    // Comes before the test of the grade, which needs a known guardian. These cases end without a
    // message; the next two tell the player why nothing was registered.
    if (!Spirits::Guardians().Find(guardian) || JoinableOf(guardian) < 1) return;
    if (!materials.TakesGradeOf(guardian)) return ToastWords("UI.SINSU.COMBINE_REGIST.RANK_ERROR");
    if (materials.Add(guardian) != PiecesToJoin::Added::Yes) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    ShowAnew();
    // Must follow ShowAnew, because ShowEmpty plays ItemNoFlash on every slot.
    ListItem_SinSuCombine[materials.dicCombineMaterials[guardian].iArr]->Flash();
}

void SinSuCombineCon::CombineListItemClick(const ::ListItem_SinSuCombine& slot) {
    if (Registered(slot.ID) == 0) return;
    // slot is the live row, so its ID has to be read before ShowAnew empties it.
    materials.TakeOut(slot.ID);
    ShowAnew();
}

// Uses the grade of the chosen tab, or in the tab of all grades the one that materials picks. Only
// full groups are laid: if a group were 4, 11 spares would give 2 groups and 8 guardians. With
// less than one group, what is registered stays as it was.
void SinSuCombineCon::ClickAutoRegist() {
    const SinSuClass tab = Object().GetComponentInParent<SinSuUIContainer>()->CurSinSuClass;
    const int grade = tab == SinSuClass::All ? materials.GradeToJoin() : SinSuUIContainer::GradeOf(tab);
    const int groups = materials.SparesOf(grade) / Group;
    if (groups < 1) return ToastWords("UI.SINSU.COMBINE.TOO_FEW");
    materials.Fill(grade, groups * Group);
    ShowAnew();
    for (const auto& [guardian, registered] : materials.dicCombineMaterials)
        ListItem_SinSuCombine[registered.iArr]->Flash();
}

void SinSuCombineCon::ClickCombineProspectResult() {
    const auto& info = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    const int grade = materials.CombineGrade();
    if (!info || grade == PiecesToJoin::NoGrade) return;
    UICon::ComeIntoView(info->Object());
    info->SinSuAcquireOpen(grade);
}

// --- Joining

void SinSuCombineCon::TestCombine() {
    // Shows five fixed cards without a request and without changing any counts. Their end still
    // leads to Recive_RandomResult.
    ShowCards({101, 102, 201, 202, 301}, 0);
}

// Does nothing while an earlier request of this kind has to be waited for. The price is that of
// everything registered, even if it takes several batches.
void SinSuCombineCon::ClickCombine() {
    if (!MustWaitFor(CP_SinSu_Combine::ProtocolId))
        Dialogs::Pay(GetCombineCost(GetRemainMaterialCnt() / Group), enum_CostType::Coin,
                     {this, &SinSuCombineCon::Combine});
}
void SinSuCombineCon::Combine() {
    const int sum = GetRemainMaterialCnt();
    // Tested here again, because Combine runs after the dialog and then once more for each further
    // batch. The cost below likewise covers all that is still registered, not just the next batch.
    if (sum < Group || sum % Group != 0) return;
    if (const int64_t cost = GetCombineCost(sum / Group); Game().money < cost)
        return OlderNotice(ShortageText(enum_CostType::Coin, cost, "SYSTEM.ERROR.Coin.Use.1"));
    // Kept until the answer, which names only the guardians made; TakeJoined needs to know which
    // ones were used up.
    SinSu_Info = materials.TakeBatch();
    // The request lists single guardians: two of 101 and one of 201 become 101, 101, 201. A batch
    // must not exceed MostAtATime, or Resize would cut it.
    List<int> joined;
    for (const auto& [guardian, count] : SinSu_Info)
        for (int i = 0; i < count; ++i) joined.Add(guardian);
    joined.Resize(DEFINE_COST::MostAtATime); // the request always has so many places
    ShowMaterials();
    ShowTotals();
    // Must come after ShowTotals, which sets this button by the sum that is left.
    SetUsable(Button_CombineTry, false); // until this batch is answered
    // joined is captured by reference, so the sending function has to run before Combine returns.
    // The other one may run later and uses only the panel. The player's counts aren't touched yet,
    // so a failed request needs no correction of them.
    Asked.Ask(
        *this, CP_SinSu_Combine::ProtocolId,
        [&joined] { Game().networkMain->SinSu_Combine(joined, SpiritKind::Guardian); },
        [this](RequestEnd how) {
            if (how != RequestEnd::Answered) BeginAnew(); // it failed, or its result is unknown
        });
}
void SinSuCombineCon::BeginAnew() {
    CombineListInit();
    const auto window = Object().GetComponentInParent<SinSuUIContainer>();
    // The request may end after the player has left, so the window is updated only while both it
    // and this panel are shown.
    if (IsShown(window) && IsShown(Ref(this))) window->CombineUpdate();
}

// --- The answer

Ref<SinSuCombineCon> SinSuCombineCon::TakeAnswer(int kind) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    const Ref<SinSuCombineCon> panel =
        root && root->SinSuUIContainer_ ? root->SinSuUIContainer_->SinSuCombineCon : nullptr;
    const bool isForGuardians = kind == SpiritKind::Guardian; // the newer window of transforms asks alike
    // The kind is tested before Asked.TakeAnswer, so an answer meant for transforms can't use up
    // this panel's own open request. Null means that the answer isn't for this panel.
    return panel && isForGuardians && panel->Asked.TakeAnswer(CP_SinSu_Combine::ProtocolId) ? panel : nullptr;
}
static void UseUp(int guardian, int count) {
    const auto held = Spirits::Guardians().Held(guardian);
    if (!held) return;
    // A shortage is only logged; the count is lowered all the same.
    if (held->Spare() < count) Log::Error("None is left of guardian {}", guardian);
    Spirits::Guardians().SetCount(guardian, held->Count - count);
}
static void TakeMade(int guardian) {
    const auto made = Spirits::Guardians().Find(guardian);
    if (!made) return;
    const Ref<BadgeManager> dots = OlderBadges();
    if (made->Grade > Limits::BestJoinedAtOnce) { // it waits in SinSuConfirmation until the player keeps it
        if (dots) dots->WaitsForChoice(OlderDot::Beasts, guardian);
        return;
    }
    // Read before SetCount, because a dot is wanted only for a guardian that wasn't held before.
    // Two held become 3 without a dot; none held becomes 1 with one.
    const auto held = Spirits::Guardians().Held(guardian);
    Spirits::Guardians().SetCount(guardian, held ? held->Count + 1 : 1);
    if (!held && dots) dots->GetSinSu(guardian);
}
void SinSuCombineCon::TakeJoined(std::span<const int> made) {
    for (const auto& [guardian, count] : SinSu_Info) UseUp(guardian, count);
    for (int guardian : made) TakeMade(guardian);
    // Has to come last: without a window for the cards it leads straight to the next Combine,
    // which replaces SinSu_Info.
    CombineNetworkResult(made);
}
void SinSuCombineCon::CombineNetworkResult(std::span<const int> Id) {
    // While the panel is out of sight no cards are shown, and so no further batch follows from
    // here.
    if (Object().ActiveInHierarchy()) ShowCards(List<int>(Id.begin(), Id.end()), GetRemainMaterialCnt());
}
void SinSuCombineCon::ShowCards(const List<int>& guardians, int left) {
    const Ref<RandomResultUIContainer>& cards = Game().PlayUIManager_->RandomResultUIContainer_;
    // Without that window the round goes on as if the cards had been seen.
    if (!cards) return Recive_RandomResult();
    UICon::ComeIntoView(cards->Object());
    cards->ResultStart(RandomResultUIContainer::Guardians, guardians, {this, &SinSuCombineCon::Recive_RandomResult},
                       left);
}
void SinSuCombineCon::Recive_RandomResult() {
    // If a group were 4 and a batch 12, 20 registered guardians would leave 8 after the first
    // round, which are sent next; then 0 are left and the panel begins anew.
    if (GetRemainMaterialCnt() >= Group)
        Combine();
    else
        BeginAnew();
}
