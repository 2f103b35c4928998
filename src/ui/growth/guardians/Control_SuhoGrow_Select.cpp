/*
 * Lets the player decide which guardians stand in the main slots and in the others, and shows the
 * stats they give together. The panel works on a copy: Open and SlotsChanged read the server's
 * state into saved, the player's changes go into chosen, and the difference between the two
 * decides whether there is something to save. The first place in chosen is the summoned guardian,
 * which SaveData sends apart from the rest. UpdateUI carries chosen into the slots, from which the
 * effects and buttons are then worked out. _E_State keeps saving and automatic filling from
 * overlapping.
 */
#include "ui/growth/guardians/Control_SuhoGrow_Select.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_AwakeningInfo.h"
#include "tables/growth/TextData_EngraveTransform.h"
#include "tables/growth/TextData_SinSuInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/guardians/SpiritIcon.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/growth/guardians/UICon_Suho.h"

COMPONENT(ListItem_Control_SuhoGrow_Select, Component,
          FIELDS(_SuhoIcon, _Image_OFF, _Text_Level, _Obj_ON, UI_EFF_Suho_Slot_Outline, Ground_wave3, Side_Fire_Add,
                 Side_Fire_Alp, late_Side_Fire_Alp),
          ACTIONS(ClickSlot))
COMPONENT(Control_SuhoGrow_Select, SuhoGrowth,
          FIELDS(listItem_Control_SuhoGrow_Selects_Main, listItem_Control_SuhoGrow_Selects_Sub, _Image_DeleteSolo,
                 _Image_RemoveAll, _Image_Save, _Text_Effect),
          ACTIONS(ClickDelete, Click_RemoveAll, Click_Auto, OnClickSave))

static constexpr SinsuType Kinds[]{SinsuType::ShowType, SinsuType::NoneShowType}; // the main slots, and the others

// --- A slot

bool ListItem_Control_SuhoGrow_Select::IsMain() const {
    return _sinsuType == SinsuType::ShowType;
}
int ListItem_Control_SuhoGrow_Select::Place() const {
    // Numbers the slots of both kinds in one row, main ones first. If Limits::MainGuardians is 3,
    // the second of the other slots has _i32DataArr 1 and place 4. Place 0 is the summoned
    // guardian's.
    return IsMain() ? _i32DataArr : Limits::MainGuardians + _i32DataArr;
}

void ListItem_Control_SuhoGrow_Select::Set(int i32SuhoId) {
    const auto guardian = Spirits::Guardians().Find(i32SuhoId);
    // An unknown guardian is stored as 0, so SumEffects and ShowButtons treat the slot as empty.
    _i32SuhoId = guardian ? i32SuhoId : 0;
    if (!guardian) {
        _SuhoIcon->SetIcon_Null();
        return ShowPart(_SuhoIcon, false); // this also hides the frame of the last guardian
    }
    _SuhoIcon->SetIcon(i32SuhoId);
    MakeSelectEffColor(guardian->Grade);
}

void ListItem_Control_SuhoGrow_Select::ClickSlot() {
    // The slot must stand below the panel in the scene, since it finds the panel through its
    // parents.
    Object().GetComponentInParent<Control_SuhoGrow_Select>()->ClickListChange_New(this);
}

void ListItem_Control_SuhoGrow_Select::OnRegistSuho() {
    // Drops the timers of an earlier call first. If a slot is filled at 0 seconds and again at 3,
    // the old timer would hide the outline at 4.1; without it the outline stays until 7.1.
    OnClose_RegistEffectOff();
    constexpr float Begins = 0.1f, Length = 4;
    After("ShowOutline", Begins, [this] { ShowPart(UI_EFF_Suho_Slot_Outline, true); });
    After("HideOutline", Begins + Length, [this] { ShowPart(UI_EFF_Suho_Slot_Outline, false); });
}
void ListItem_Control_SuhoGrow_Select::OnClose_RegistEffectOff() {
    // Cancelled before hiding, or a ShowOutline still waiting in its first 0.1 seconds would light
    // the outline again afterwards.
    CancelAllDelayed();
    ShowPart(UI_EFF_Suho_Slot_Outline, false);
}

void ListItem_Control_SuhoGrow_Select::MakeSelectEffColor(int i32Grade) {
    struct Look {
        Color Wave, Add, Alp, Late;
        float Main, Sub; // size of the two outlines
    };
    constexpr auto bytes = [](int r, int g, int b, int a = 255) { return Color::Bytes(r, g, b, a); };
    static const Look plain{bytes(128, 128, 128, 150),
                            bytes(137, 137, 137, 100),
                            bytes(123, 123, 123, 255),
                            bytes(130, 130, 130, 40),
                            0.8f,
                            0.55f};
    // Grades 2 to 5 have a look of their own, any other grade gets the plain one. The outline is
    // smaller in the other slots: grade 3 has size 0.9 in a main slot and 0.63 elsewhere.
    static const std::map<int, Look> better{
        {2, {bytes(25, 166, 0, 150), bytes(0, 255, 30, 125), bytes(0, 173, 40), bytes(24, 164, 0, 40), 0.85f, 0.58f}},
        {3, {bytes(0, 36, 166), bytes(0, 74, 255), bytes(0, 99, 173), bytes(0, 93, 164, 60), 0.9f, 0.63f}},
        {4, {bytes(188, 41, 0, 150), bytes(255, 35, 0, 35), bytes(164, 0, 0), bytes(171, 0, 0, 40), 1, 0.7f}},
        {5, {bytes(226, 198, 0, 150), bytes(255, 201, 35), bytes(164, 88, 0), bytes(171, 146, 0, 40), 1, 0.7f}}};
    const auto found = better.find(i32Grade);
    const Look& look = found == better.end() ? plain : found->second;
    const float size = IsMain() ? look.Main : look.Sub;
    if (UI_EFF_Suho_Slot_Outline) UI_EFF_Suho_Slot_Outline->SetLocalScale(Vector3::One * size);
    Ground_wave3->SetColor(look.Wave);
    Side_Fire_Add->SetColor(look.Add);
    Side_Fire_Alp->SetColor(look.Alp);
    late_Side_Fire_Alp->SetColor(look.Late);
}

// --- The panel

Control_SuhoGrow_Select::Control_SuhoGrow_Select() : _E_State(State::_Close) {}

// Visits the main slots first, then the others, both in the order of their lists. It is const but
// hands out slots that can be changed, so const methods must take care what their call does.
template <typename F>
void Control_SuhoGrow_Select::ForSlots(F call) const {
    for (SinsuType kind : Kinds)
        for (const Ref<Slot>& slot : SlotsOf(kind)) call(*slot);
}

void Control_SuhoGrow_Select::Created() {
    for (SinsuType kind : Kinds)
        for (int i = 0; i < SlotsOf(kind).Count(); ++i) {
            // The number starts again at 0 for the second kind, so it identifies a slot only
            // together with _sinsuType. Place, ChosenFor and CheckListChangeAble depend on both
            // being set here.
            SlotsOf(kind)[i]->_i32DataArr = i;
            SlotsOf(kind)[i]->_sinsuType = kind;
        }
}

void Control_SuhoGrow_Select::Open() {
    // A second Open leaves a panel that is already shown alone; reading the slots again would
    // throw away an unsaved choice.
    if (IsShown(Ref<SceneObject>(&Object()))) return;
    Object().SetActive(true);
    // Both start equal, so there is nothing to save until the player changes something.
    chosen = saved = Placed();
    UpdateUI();
    _E_State = State::_Idle;
}
void Control_SuhoGrow_Select::Close() {
    // From here on SlotsChanged and SaveDataResult ignore late news. Unsaved choices are lost, as
    // the next Open reads the slots anew.
    _E_State = State::_Close;
    ForSlots([](Slot& slot) { slot.OnClose_RegistEffectOff(); });
    Object().SetActive(false);
}

// --- What stands in the slots

int& Control_SuhoGrow_Select::ChosenFor(const Slot& slot) {
    // Returns a reference, so callers can change the choice through it. _i32DataArr must lie
    // within the slots of its own kind.
    return (slot.IsMain() ? UserSelectSuhoId_Main : UserSelectSuhoId_Sub)[static_cast<size_t>(slot._i32DataArr)];
}
const List<Ref<Control_SuhoGrow_Select::Slot>>& Control_SuhoGrow_Select::SlotsOf(SinsuType kind) const {
    return kind == SinsuType::ShowType ? listItem_Control_SuhoGrow_Selects_Main : listItem_Control_SuhoGrow_Selects_Sub;
}
// The server tells the summoned guardian apart from the others. Among these, one that was summoned later still has its
// old slot, which is empty now.
Control_SuhoGrow_Select::Guardians Control_SuhoGrow_Select::Placed() {
    const int summoned = Spirits::Guardians().InUse();
    const List<int>& others = Game().listSinSu_Soket;
    Guardians all{summoned};
    // The summoned guardian takes the first place and the others move up by one. With 7 summoned
    // and the server's list 5, 7, 9 the result is 7, 5, 0, 9. Places beyond the list stay 0, and
    // at throws if the list is longer than there are slots.
    for (int i = 0; i < others.Count(); ++i) all.at(static_cast<size_t>(i) + 1) = others[i] == summoned ? 0 : others[i];
    return all;
}
bool Control_SuhoGrow_Select::CheckAnyChange() const {
    // A guardian that the tables don't know counts as an empty slot.
    const auto known = [](int guardian) { return Spirits::Guardians().Find(guardian) ? guardian : 0; };
    return !std::ranges::equal(saved, chosen, {}, known, known);
}

bool Control_SuhoGrow_Select::CheckListChangeAble(int iDataArr, SinsuType sinsuType) const {
    const auto& slots = Game().dicSinSu_SoketHoldData;
    // Until the server has told which slots are open, only the first main slot is.
    if (slots.Empty()) return iDataArr == 0 && sinsuType == SinsuType::ShowType;
    const List<bool>* open = slots.Find(sinsuType);
    // A kind that the server hasn't named, or a number beyond its list, counts as closed.
    return open && open->Has(iDataArr) && (*open)[iDataArr];
}

bool Control_SuhoGrow_Select::RemoveHoldData(int i32Datakey) {
    // 0 marks an empty slot, so without this check it would be found wherever a slot is free, and
    // ClickDelete would take that for a removal.
    if (i32Datakey == 0 || std::ranges::find(chosen, i32Datakey) == chosen.end()) return false;
    std::ranges::replace(chosen, i32Datakey, 0);
    return true;
}

// --- What it shows

void Control_SuhoGrow_Select::ShowSlots() {
    ForSlots([this](Slot& slot) {
        const int guardian = ChosenFor(slot);
        // A chosen guardian that the player no longer holds is shown as an empty slot, while
        // chosen itself stays as it is.
        slot.Set(Spirits::Guardians().Held(guardian) ? guardian : 0);
    });
    // Must follow the loop, since SumEffects reads the _i32SuhoId that Set has just stored.
    ShowEffect();
}

// Guardians in main slots give all their stats, those in other slots a part. Only the summoned guardian also gives
// those of its divine nature, its awakening and its engraving.
Dictionary<int, int> Control_SuhoGrow_Select::SumEffects() const {
    // Divides by a float, because in whole numbers a percentage below 100 would become 0. For
    // example 30 gives 0.3.
    constexpr float PartInOthers = Limits::PercentOfOtherGuardians / 100.f;
    const TextData_SinSuInfo& table = TextDataHolder::GetTextData_SinSuInfo();
    Dictionary<int, int> sums;
    ForSlots([&](const Slot& slot) {
        // Equal stats from different slots are added into one entry: 40 from a main slot and 12
        // from another make 52.
        for (const class_SinSuEff& effect : table.GetRealSinSuEff(slot._i32SuhoId, slot.IsMain() ? 1 : PartInOthers))
            sums.Ensure(effect.iStat) += effect.iVer;
    });
    // The first place is the summoned guardian. If it is empty or the guardian isn't held, the
    // sums from the slots are already complete.
    const int summoned = chosen.front();
    const auto held = Spirits::Guardians().Held(summoned);
    if (!held) return sums;
    for (const auto& own : {held->Nature, TextDataHolder::GetTextData_AwakeningInfo().GetAwakenStat(
                                              ToInt(enum_AwakenType::Sinsu), summoned, held->Step)})
        for (const auto& [stat, value] : own) sums.Ensure(stat) += value;
    const auto& engravings = TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EngraveTransformInfo;
    // A guardian without a known engraving finds no row here and adds nothing.
    if (const auto* engraved = engravings.Get(held->Engraved))
        sums.Ensure(engraved->_i32ItemDetailOption) += engraved->_i32Value_ItemOption;
    return sums;
}
void Control_SuhoGrow_Select::ShowEffect() {
    std::vector<List<std::string>> columns(static_cast<size_t>(_Text_Effect.Count()));
    size_t next = 0;
    // Deals the stats out to the labels in turn. With two labels and five stats, the first label
    // gets numbers 1, 3 and 5, the second 2 and 4. A label that gets none is set to an empty text,
    // which removes its old one.
    for (const auto& [stat, value] : SumEffects())
        columns[next++ % columns.size()].Add(TextData_ItemInfo::GetStatData(stat, value));
    for (int i = 0; i < _Text_Effect.Count(); ++i)
        _Text_Effect[i]->SetText(Join(columns[static_cast<size_t>(i)], "\n"));
}

void Control_SuhoGrow_Select::ShowMarks() {
    // WhyNotUse gives null when nothing speaks against the guardian, so the mark for placing
    // appears on open slots just when the picked one could really go there.
    const bool isPicked = !Spirits::Guardians().WhyNotUse(Info().ClickedListItemKey());
    ForSlots([&](Slot& slot) {
        const bool isOpen = CheckListChangeAble(slot._i32DataArr, slot._sinsuType);
        ShowPart(slot._Image_OFF, !isOpen);
        const List<int>& levels = Game().listSinSu_SoketLevel;
        // The levels are one list for both kinds of slots, hence Place and not _i32DataArr.
        slot._Text_Level->SetText(levels.Has(slot.Place()) ? OpensAtText(levels[slot.Place()]) : "");
        ShowPart(slot._Obj_ON, isOpen && isPicked);
    });
}

void Control_SuhoGrow_Select::UpdateUI() {
    // Comes first, because ShowButtons compares the picked guardian with the ids that ShowSlots
    // puts into the slots.
    ShowSlots();
    ShowMarks();
    ShowButtons();
}
void Control_SuhoGrow_Select::Picked(const Ref<ListItem_Suho>&) {
    // A pick in the list doesn't alter what stands in the slots, so the slots and the effects
    // aren't drawn again.
    ShowMarks();
    ShowButtons();
    Log::Info("OnCombineListItemClick - {}", Info().ClickedListItemKey());
}

void Control_SuhoGrow_Select::ShowButtons() {
    const int picked = Info().ClickedListItemKey();
    bool stands = false;
    // Without the check for 0, having nothing picked would match an empty slot and make the delete
    // button usable.
    ForSlots([&](const Slot& slot) { stands |= picked != 0 && slot._i32SuhoId == picked; });
    SetUsable(_Image_DeleteSolo, stands);
    SetUsable(_Image_Save, CheckAnyChange());
    SetUsable(_Image_RemoveAll, std::ranges::any_of(chosen, [](int guardian) { return guardian != 0; }));
}

// --- What the player presses

void Control_SuhoGrow_Select::ClickListChange_New(const Ref<Slot>& slot) {
    const int picked = Info().ClickedListItemKey();
    if (!CheckListChangeAble(slot->_i32DataArr, slot->_sinsuType)) return ToastWords("UI.SUHO.SLOT.CLOSED");
    if (const char* why = Spirits::Guardians().WhyNotUse(picked)) return ToastWords(why);
    int& guardian = ChosenFor(*slot);
    // Has to be found out before RemoveHoldData, which takes the picked guardian out of its place.
    const bool leaves = slot->Place() == 0 && guardian == picked; // pressing the first slot again empties it
    // Keeps a guardian from standing in two slots: if 7 moves from the third slot to the first,
    // the third becomes empty.
    RemoveHoldData(picked);
    if (!leaves) {
        guardian = picked;
        slot->OnRegistSuho();
    }
    UpdateUI();
    // Sends the choice at once, without the _Save state and without waiting for an answer as
    // OnClickSave does.
    SaveData();
    Info().OnClickClose();
    Window().Close();
}

void Control_SuhoGrow_Select::ClickDelete() {
    // The key is read before OnClickClose ends the selection in the list. This changes chosen
    // alone; the server hears of it when the player saves.
    if (!RemoveHoldData(Info().ClickedListItemKey())) return;
    Info().OnClickClose();
    UpdateUI();
}
void Control_SuhoGrow_Select::Click_RemoveAll() {
    chosen.fill(0);
    UpdateUI();
}

void Control_SuhoGrow_Select::OnClickSave() {
    if (_E_State != State::_Idle || !CheckAnyChange()) return;
    // A second press, or automatic filling, is refused until the request has ended. If the panel
    // is closed meanwhile, the state stays _Close.
    _E_State = State::_Save;
    Requests::Ask(
        *this, [this] { SaveData(); },
        [this](RequestEnd) {
            if (_E_State == State::_Save) _E_State = State::_Idle;
        });
}
// Whoever is summoned has a request of its own, and the others have one together.
void Control_SuhoGrow_Select::SaveData() {
    Log::Info("서버에 전달");
    // Without the first place, which the request further down covers. From 7, 5, 0, 9 this leaves
    // 5, 0, 9, with the empty slot kept so that the positions stay right.
    const List<int> others(chosen.begin() + 1, chosen.end());
    // The server's own list may still have the summoned one in its old slot, see Placed. Then this differs, too.
    if (others != Game().listSinSu_Soket) Game().networkMain->SuhoPlace(others);
    const int summoned = chosen.front();
    // An unchanged summoned guardian sends nothing. An empty first place, 0, releases the one in
    // use.
    if (summoned != Spirits::Guardians().InUse())
        Game().networkMain->SuhoSelect(summoned != 0 ? SpiritCall::Summon : SpiritCall::Release, summoned);
}
void Control_SuhoGrow_Select::SlotsChanged() {
    if (_E_State == State::_Close) return;
    // This news may only mean that a slot was opened, so the player's unsaved choice stays.
    const bool isChoosing = _E_State == State::_AutoEquip || (_E_State == State::_Idle && CheckAnyChange());
    saved = Placed();
    if (!isChoosing) chosen = saved;
    UpdateUI();
}
// The summoned guardian also leaves by itself, when its time is over.
static const bool followsSummoned =
    WindowKinds::RefreshesWith<UICon_Suho>(Refresh::Guardians, enum_UICon::UICon_Suho, [](UICon_Suho& window) {
        window.Info().UseChanged(); // first, since the slots go by what is chosen in the list
        // The window can exist without this panel being found in it; then there is nothing to
        // renew.
        if (const auto slots = window.Object().GetComponentInChildren<Control_SuhoGrow_Select>()) slots->SlotsChanged();
    });
void Control_SuhoGrow_Select::SoketSetTest() {
    auto& open = Game().dicSinSu_SoketHoldData;
    // Opens three main and two other slots in the local data alone; no request is sent.
    open.Set(SinsuType::ShowType, {true, true, true});
    open.Set(SinsuType::NoneShowType, {true, true});
    if (_E_State != State::_Close) UpdateUI();
}
void Control_SuhoGrow_Select::SaveDataResult(int i32Result) {
    if (_E_State == State::_Close) return;
    // After a refusal the panel closes, and the next Open shows what the server really has.
    if (i32Result != 0) return Close();
    SlotsChanged();
}

// --- Filling the slots automatically: by grade, and within a grade by the step of awakening

void Control_SuhoGrow_Select::Click_Auto() {
    if (_E_State == State::_Idle) Start(FillSlots());
}
Routine Control_SuhoGrow_Select::FillSlots() {
    // Holds back saving and a second filling while the routine waits between its steps, and makes
    // SlotsChanged keep the half-filled choice.
    _E_State = State::_AutoEquip;
    co_await NextFrame();
    Click_RemoveAll();
    co_await RealSeconds(0.2f); // the player sees that they are empty
    const Spirits& all = Spirits::Guardians();
    const auto worth = [&all](int index) {
        const auto guardian = all.Find(index);
        // Pairs compare by grade first and by step only at equal grade, so grade 4 with step 1
        // comes before grade 3 with step 9. Held is read only for a guardian that Find knows.
        return std::pair(guardian ? guardian->Grade : 0, guardian ? all.Held(index)->Step : 0);
    };
    List<int> best = all.AllHeld();
    // Takes out those that ClickListChange_New would refuse as well.
    best.RemoveAll([&all](int guardian) { return all.WhyNotUse(guardian) != nullptr; });
    // A stable sort keeps guardians of equal worth in the order of AllHeld, so repeated filling
    // gives the same result.
    std::stable_sort(best.begin(), best.end(), [&](int a, int b) { return worth(a) > worth(b); });
    int next = 0;
    // The main slots come first, so the best guardian lands in the first open one. Filling ends
    // when the slots or the guardians run out.
    for (SinsuType kind : Kinds)
        for (int i = 0; i < SlotsOf(kind).Count() && best.Has(next); ++i) {
            // A closed slot is passed over without using up a guardian, since next moves on only
            // when one is placed.
            if (!CheckListChangeAble(i, kind)) continue;
            const Ref<Slot> slot = SlotsOf(kind)[i];
            slot->OnRegistSuho();
            ChosenFor(*slot) = best[next++];
            UpdateUI();
            co_await Seconds(0.3f);
        }
    UpdateUI();
    // Nothing has been sent yet. In _Idle the player can look at the result, change it and save
    // it.
    _E_State = State::_Idle;
}
