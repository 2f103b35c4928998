/*
 * Lets the player collect spare copies of guardians and has the server take them apart. The picks
 * live in _Dic_SuhoId_ScrapCount, which the list, the rows and AutoAdd change and from which
 * UpdateUI redraws the panel. The expected yield, the question to the player and the request are
 * worked out from the same picks. After the player agrees, ClickRestar waits in WaitServerRespone
 * until ClickRestartResult shows what was gained and clears the picks, or the request ends without
 * a result.
 */
#include "ui/growth/guardians/Control_SuhoGrow_Restart.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/KnownNumbers.h"
#include "protocol/ScrapYield.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/SinSuTables.h"
#include "ui/dungeons/Control_DropItem.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/guardians/SpiritRows.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"
#include "ui/growth/synthesis/SynthesisFailReward.h"

COMPONENT(Control_SuhoGrow_Restart, SuhoGrowth, FIELDS(ListItem_Suhos, _Obj_None, _Image_Scrap),
          ACTIONS(Click_RestartList, AutoAdd, ClickRewardList, ClickShowRestartRewardExpect))

Control_SuhoGrow_Restart::Control_SuhoGrow_Restart() : _e_State(State::Close) {}

void Control_SuhoGrow_Restart::Open() {
    // Has to be asked before SetActive below, after which the panel would count as shown. A panel
    // that is already open keeps its picks, which ClickRestartResult relies on after a refusal.
    if (!IsShown(Ref<SceneObject>(&Object()))) ReSetData();
    UpdateUI();
    Object().SetActive(true);
    _e_State = State::Ready;
    ShowPart(Window().Synthesis().Control_SynthesisBouns, false);
}
void Control_SuhoGrow_Restart::Close() {
    ReSetData();
    Object().SetActive(false);
    _e_State = State::Close;
}

void Control_SuhoGrow_Restart::ReSetData() {
    _Dic_SuhoId_ScrapCount.Clear();
}

int Control_SuhoGrow_Restart::Sum() const {
    int sum = 0;
    for (const auto& [guardian, count] : _Dic_SuhoId_ScrapCount) sum += count;
    return sum;
}

void Control_SuhoGrow_Restart::UpdateUI() {
    const List<int> picked = _Dic_SuhoId_ScrapCount.Keys();
    // Row i shows the guardian that was picked as number i. With 2 copies of guardian 7 and then 1
    // of guardian 9, row 0 shows 7 with 2, row 1 shows 9 with 1, and the other rows are hidden.
    for (int i = 0; i < ListItem_Suhos.Count(); ++i) {
        ListItem_Suho& row = *ListItem_Suhos[i];
        if (picked.Has(i)) {
            row.ShowPicked(picked[i], _Dic_SuhoId_ScrapCount[picked[i]]);
        } else {
            // Clears the key as well, so that the hidden row doesn't go on standing for the
            // guardian it showed last.
            row.DataKey = 0;
            row.Object().SetActive(false);
        }
    }
    ShowPart(_Obj_None, picked.Empty());
    SetUsable(_Image_Scrap, Sum() > 0);
    Info().UpdateList();
}

// --- Picking

void Control_SuhoGrow_Restart::Picked(const Ref<ListItem_Suho>& row) {
    ClickSuhoIcon(row->DataKey);
}
void Control_SuhoGrow_Restart::ClickSuhoIcon(int SuhoId) {
    if (IsFull()) return ToastWords("UI.SUHO.RESTART.MSG.1");
    AddList(SuhoId, 1);
    UpdateUI();
}
void Control_SuhoGrow_Restart::Click_RestartList(int place) {
    // The row's number leads to the guardian through DataKey, which UpdateUI has set, so this
    // removes what the player sees in that row.
    MinusList(ListItem_Suhos[place]->DataKey);
}

void Control_SuhoGrow_Restart::AddList(int SuhoId, int i32Count) {
    const auto held = Spirits::Guardians().Held(SuhoId);
    // It is the whole count or nothing. If Spare() is 3 and 2 copies are picked, 1 more makes 3
    // and is taken, but 2 more would make 4 and nothing is added.
    if (!held || IsFull() || i32Count + GetCurRegistCount(SuhoId) > held->Spare()) return;
    // Ensure makes the entry at the first copy. It stands after the checks, so a refused pick
    // leaves no entry with a count of 0, which IsFull would count as a guardian.
    _Dic_SuhoId_ScrapCount.Ensure(SuhoId) += i32Count;
}
void Control_SuhoGrow_Restart::MinusList(int SuhoId) {
    if (!Spirits::Guardians().Held(SuhoId)) return;
    if (int* count = _Dic_SuhoId_ScrapCount.Find(SuhoId)) {
        --*count;
        // An entry must not stay with a count of 0: it would take up a row and count towards Most.
        if (*count <= 0) _Dic_SuhoId_ScrapCount.Remove(SuhoId);
    }
    UpdateUI();
}

void Control_SuhoGrow_Restart::AutoAdd() {
    // Has to start from nothing, because AddList is given the full spare count. With 1 of 3 spare
    // copies still picked, 1 + 3 would exceed 3 and the guardian would be passed over. Once Most
    // guardians are in, AddList ignores the rest.
    ReSetData();
    for (int guardian : Spirits::Guardians().AllHeld()) {
        const auto row = Spirits::Guardians().Find(guardian);
        const int spare = Spirits::Guardians().Held(guardian)->Spare();
        if (row && spare > 0 && Info().ListsGrade(row->Grade)) AddList(row->Index, spare);
    }
    if (Sum() == 0) ToastWords("UI.SUHO.RESTART.NONE");
    UpdateUI();
}

// --- Taking apart

static GuardianYield YieldOf(int guardian) {
    const int grade = Spirits::Guardians().Find(guardian)->Grade;
    const auto* back = TextDataHolder::GetTextData_SinSuPayBackInfo().m_dicTextData_SinSuPayBackInfo.Get(grade);
    return YieldOfGuardian(grade, back ? back->_i32RewardExp : 0);
}
int64_t Control_SuhoGrow_Restart::ExpectedExp() const {
    int64_t experience = 0;
    // Widened before multiplying, not after: 100,000 experience times 30,000 copies is
    // 3,000,000,000, more than an int holds.
    for (const auto& [guardian, count] : _Dic_SuhoId_ScrapCount) experience += int64_t{YieldOf(guardian).Exp} * count;
    return experience;
}
int Control_SuhoGrow_Restart::ExpectedStones() const {
    int stones = 0;
    for (const auto& [guardian, count] : _Dic_SuhoId_ScrapCount) stones += YieldOf(guardian).Stones * count;
    return stones;
}
void Control_SuhoGrow_Restart::ClickRewardList() {
    if (Sum() == 0) return ToastWords("UI.SUHO.RESTART.NONE");
    // Both totals are worked out now and copied into the function, so the window shows the picks
    // as they were at the press.
    Inform<Control_DropItem>(enum_UICon::UICon_Confirm_DropItem,
                             [exp = ExpectedExp(), stones = ExpectedStones()](Control_DropItem& window) {
                                 window.Open(List<int>{KnownItem::EnhancingStone}, enum_CostType::PetEXP, exp, stones);
                             });
}
void Control_SuhoGrow_Restart::ClickShowRestartRewardExpect() {
    if (Sum() == 0) return;
    const int64_t experience = ExpectedExp();
    // Adds up the copies by grade, in rising order of grade. Two copies of one guardian of grade
    // 1, one of another of grade 1 and three of grade 4 give 3 for grade 1 and 3 for grade 4.
    std::map<int, int> byGrade;
    for (const auto& [guardian, count] : _Dic_SuhoId_ScrapCount)
        byGrade[Spirits::Guardians().Find(guardian)->Grade] += count;
    List<std::string> grades;
    for (const auto& [grade, count] : byGrade) {
        const bool isOfEvents = grade == Spirit::EventGrade;
        const std::string name = isOfEvents ? Words("UI.Suho.Grade.Event") : GameNames::GetGradeName(grade);
        grades.Add(name + " " + ReplaceAll(Words("UI.SUHO.DECOMPOSE.COUNT"), "#", PiecesInText(count)));
    }
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes([this] { ClickRestar(); })},
        GameMain::GetTranslationFile("UI.SUHO.DECOMPOSE.CONFIRM", "<COUNT>", PiecesInText(Sum())) + "\n(" +
            ListText(grades) + ")\n" +
            GameMain::GetTranslationFile("UI.SUHO.DECOMPOSE.EXPECT", {"<EXP>", "<STONES>"},
                                         {ExpText(experience), PiecesInText(ExpectedStones())}));
}

void Control_SuhoGrow_Restart::ClickRestar() {
    if (_e_State != State::Ready) return;
    // Keeps a second confirmation from sending the same copies again while the first request is
    // under way.
    _e_State = State::WaitServerRespone;
    // The two lists belong together by position: counts[i] is the number of copies of
    // guardians[i].
    List<int> guardians, counts;
    for (const auto& [guardian, count] : _Dic_SuhoId_ScrapCount) {
        guardians.Add(guardian);
        counts.Add(count);
    }
    Requests::Ask(
        *this, [&] { Game().networkMain->SuhoScrap(guardians, counts); },
        [this](RequestEnd) {
            if (_e_State == State::WaitServerRespone) _e_State = State::Ready; // the request has ended without a result
        });
}

void Control_SuhoGrow_Restart::ClickRestartResult(int i32Result, const List<int>& i32Arr_ResultItemIndex,
                                                  const List<bool>& bArr_ResultItemBoundType,
                                                  const List<int>& i32Arr_ResultItem_Count, int i32RewardExp) {
    // After a refusal the panel, if still shown, keeps the picks and becomes Ready again, so the
    // player can try once more.
    if (i32Result != 0) return Open();
    _e_State = State::Ready;
    RewardThings things;
    // The three lists run in parallel, and the length of the first one decides; the other two must
    // be at least as long.
    for (int i = 0; i < i32Arr_ResultItemIndex.Count(); ++i)
        things.Add(i32Arr_ResultItemIndex[i], i32Arr_ResultItem_Count[i], bArr_ResultItemBoundType[i]);
    Dictionary<enum_CostType, uint32_t> experience;
    // The check also keeps a negative number from turning into a huge one in the cast to unsigned.
    if (i32RewardExp > 0) experience.Add(enum_CostType::PetEXP, static_cast<uint32_t>(i32RewardExp));
    UIManager::instance->UIOpen_UICon_Confirm_Result(
        things, GameMain::GetAutoTranslate("Control_SuhoGrow_Restart.ClickRestartResult.368.46"), experience);
    // The picked copies are gone now. Were they kept, the panel would offer them a second time.
    ReSetData();
    UpdateUI();
}
void Control_SuhoGrow_Restart::Test_ClickRestar() {
    constexpr int Stone = KnownItem::EnhancingStone, BetterStone = Stone + 1;
    // Goes through the same path as a real answer, so it also clears the current picks.
    _e_State = State::WaitServerRespone;
    ClickRestartResult(0, {Stone, BetterStone}, {false, false}, {1, 1}, 50);
}
