#include "ui/older/guardians/SinSuCombineCon.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animator.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/SpiritSynthesis.h"
#include "ui/growth/guardians/Spirits.h"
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
constexpr int Group = DEFINE_COST::Joined, MostInBatch = DEFINE_COST::MostAtATime;

bool IsOfEvent(int guardian) {
    const auto spirit = Spirits::Guardians().Find(guardian);
    return spirit && spirit->Grade == Spirit::EventGrade;
}
int JoinableOf(int guardian) { // those of events can't be joined
    const auto held = Spirits::Guardians().Held(guardian);
    return held && !IsOfEvent(guardian) ? held->Spare() : 0;
}
SinSuClass ClassOf(int guardian) {
    return SinSuUIContainer::ClassOf(Spirits::Guardians().Find(guardian)->Grade);
}
} // namespace

// --- A slot

void ListItem_SinSuCombine::Show(int guardian, int count) {
    ID = guardian;
    CombineCnt = count;
    ShowPart(Image_SinSuBg, false);
    ShowPart(Button_SinSu, true);
    ShowPart(SinSuIcon, true);
    SinSuIcon->SetIcon(guardian);
    Text_Cnt->SetText(ToText(count));
}
void ListItem_SinSuCombine::ShowEmpty() {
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

void SinSuCombineCon::CombineListInit() {
    SetGrade({});
    dicCombineMaterials.Clear();
    for (const auto& slot : ListItem_SinSuCombine) slot->ShowEmpty();
    ShowTotals();
}

void SinSuCombineCon::SetGrade(std::optional<SinSuClass> grade) {
    CombineGrade = grade;
    SetOlderButton(Button_Type1_ProspectResult, grade.has_value(), "Button_05");
}

int SinSuCombineCon::Registered(int guardian) const {
    const SinSuCombineData* data = dicCombineMaterials.Find(guardian);
    return data ? data->iCnt : 0;
}
int SinSuCombineCon::GetRemainMaterialCnt() const {
    int sum = 0;
    for (const auto& [guardian, data] : dicCombineMaterials) sum += data.iCnt;
    return sum;
}

int SinSuCombineCon::GetCombineCost(int cnt) const {
    return CombineGrade ? DEFINE_COST::OfSinSu(ToInt(*CombineGrade)) * cnt : 0;
}

void SinSuCombineCon::ShowTotals() {
    const int sum = GetRemainMaterialCnt(), results = sum / Group, cost = GetCombineCost(results);
    std::string told = ToText(results) + GameMain::GetTranslationFile("SYSTEM.BASIC.TYPE.CNT.2");
    if (sum % Group != 0) told += ReplaceAll(Words("UI.SINSU.COMBINE.MORE"), "<COUNT>", ToText(Group - sum % Group));
    Text_ResultCnt->SetText(told);
    PriceLook::ShowPrice(Text_Cost, cost, enum_CostType::Coin);
    SetOlderButton(Button_CombineTry, sum > 0 && sum % Group == 0, "Button_01");
}

void SinSuCombineCon::Register(int guardian, int slot, int count) {
    dicCombineMaterials.Set(guardian, {slot, count});
    ListItem_SinSuCombine[slot]->Show(guardian, count);
    ListItem_SinSuCombine[slot]->Flash();
}

void SinSuCombineCon::AddCombineList(int guardian) {
    if (IsOfEvent(guardian)) return SpiritSynthesis::TellNoEvents();
    if (!Spirits::Guardians().Find(guardian) || JoinableOf(guardian) < 1) return;
    const SinSuClass grade = ClassOf(guardian);
    if (!CombineGrade) SetGrade(grade);
    if (CombineGrade != grade) return ToastWords("UI.SINSU.COMBINE_REGIST.RANK_ERROR");
    if (const SinSuCombineData* data = dicCombineMaterials.Find(guardian)) {
        if (data->iCnt >= JoinableOf(guardian)) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
        Register(guardian, data->iArr, data->iCnt + 1);
    } else {
        int free = 0;
        while (ListItem_SinSuCombine.Has(free) && ListItem_SinSuCombine[free]->ID != 0) ++free;
        if (!ListItem_SinSuCombine.Has(free)) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
        Register(guardian, free, 1);
    }
    ShowTotals();
    Object().GetComponentInParent<SinSuUIContainer>()->SetSinSuList(0);
}

void SinSuCombineCon::CombineListItemClick(::ListItem_SinSuCombine& slot) {
    const int guardian = slot.ID;
    SinSuCombineData* data = dicCombineMaterials.Find(guardian);
    if (!data) return;
    if (--data->iCnt > 0) {
        slot.Show(guardian, data->iCnt);
    } else {
        dicCombineMaterials.Remove(guardian);
        slot.ShowEmpty();
    }
    if (dicCombineMaterials.Empty()) SetGrade({});
    ShowTotals();
    Object().GetComponentInParent<SinSuUIContainer>()->SetSinSuList(0);
}

// Each kind needs a slot of its own.
int SinSuCombineCon::SparesOf(SinSuClass grade) const {
    int spares = 0, kinds = 0;
    for (int guardian : Spirits::Guardians().All())
        if (JoinableOf(guardian) > 0 && ClassOf(guardian) == grade && kinds < ListItem_SinSuCombine.Count()) {
            ++kinds;
            spares += JoinableOf(guardian);
        }
    return spares;
}
SinSuClass SinSuCombineCon::GradeToJoin(SinSuClass shown) const {
    using enum SinSuClass;
    if (shown != All) return shown;
    for (const SinSuClass grade : {Normal, Middle, High, Rare, Hero})
        if (SparesOf(grade) >= Group) return grade;
    return Legend;
}
void SinSuCombineCon::ClickAutoRegist() {
    SinSuUIContainer& window = *Object().GetComponentInParent<SinSuUIContainer>();
    const SinSuClass grade = GradeToJoin(window.CurSinSuClass);
    const int spares = SparesOf(grade);
    if (spares < Group) return ToastWords("UI.SINSU.COMBINE.TOO_FEW");

    CombineListInit();
    SetGrade(grade);
    int left = spares - spares % Group, slot = 0;
    for (int guardian : Spirits::Guardians().All()) {
        if (left < 1 || !ListItem_SinSuCombine.Has(slot)) break;
        if (JoinableOf(guardian) < 1 || ClassOf(guardian) != grade) continue;
        const int count = std::min(JoinableOf(guardian), left);
        Register(guardian, slot++, count);
        left -= count;
    }
    ShowTotals();
    window.SetSinSuList(0);
}

void SinSuCombineCon::ClickCombineProspectResult() {
    const auto& info = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    if (!info || !CombineGrade) return;
    ShowPart(info, true);
    info->SinSuAcquireOpen(SinSuUIContainer::GradeOf(*CombineGrade));
}

// --- Joining

void SinSuCombineCon::TestCombine() {
    ShowResults({101, 102, 201, 202, 301}, 0);
}

void SinSuCombineCon::ClickCombine() {
    if (!MustWaitFor(CP_SinSu_Combine::ProtocolId))
        Dialogs::Pay(GetCombineCost(GetRemainMaterialCnt() / Group), enum_CostType::Coin,
                     {this, &SinSuCombineCon::Combine});
}
void SinSuCombineCon::Combine() {
    const int sum = GetRemainMaterialCnt();
    if (sum < Group || sum % Group != 0) return;
    if (Game().money < GetCombineCost(sum / Group))
        return OlderNotice(GameMain::GetTranslationFile("SYSTEM.ERROR.Coin.Use.1"));
    SetOlderButton(Button_CombineTry, false);
    const List<int> joined = TakeBatch();
    Asked.Ask(
        *this, CP_SinSu_Combine::ProtocolId,
        [&joined] { Game().networkMain->SinSu_Combine(joined, SpiritKind::Guardian); },
        [this](RequestEnd how) {
            if (how == RequestEnd::Answered) return;
            // The request failed, or its result is unknown. The player has to register guardians anew.
            CombineListInit();
            if (const auto window = Object().GetComponentInParent<SinSuUIContainer>();
                IsShown(window) && IsShown(Ref(this)))
                window->CombineUpdate();
        });
}

List<int> SinSuCombineCon::TakeBatch() {
    SinSu_Info.Clear();
    List<int> joined;
    for (int guardian : dicCombineMaterials.Keys()) {
        const int count = std::min(Registered(guardian), MostInBatch - joined.Count());
        if (count < 1) break;
        SinSu_Info.Add(guardian, count);
        for (int i = 0; i < count; ++i) joined.Add(guardian);
        dicCombineMaterials[guardian].iCnt -= count;
        if (Registered(guardian) == 0) dicCombineMaterials.Remove(guardian);
    }
    while (joined.Count() < MostInBatch) joined.Add(0); // the request always has so many places
    return joined;
}

void SinSuCombineCon::CombineNetworkResult(std::span<const int> Id) {
    if (Object().ActiveInHierarchy()) ShowResults(List<int>(Id.begin(), Id.end()), GetRemainMaterialCnt());
}
void SinSuCombineCon::ShowResults(const List<int>& guardians, int left) {
    const auto& results = Game().PlayUIManager_->RandomResultUIContainer_;
    if (!results) return Recive_RandomResult();
    Ref<SinSuCombineCon> self = this;
    ShowPart(results, true);
    results->ResultStart(
        RandomResultUIContainer::Guardians, guardians,
        [self] {
            if (self) self->Recive_RandomResult();
        },
        left);
}
void SinSuCombineCon::Recive_RandomResult() {
    if (GetRemainMaterialCnt() >= Group)
        Combine();
    else
        CombineListInit();
}
