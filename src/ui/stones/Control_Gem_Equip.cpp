/*
 * Runs the page where gems are mounted in slots by colour, on one of several gem pages. The filter
 * made in Open decides which gems are listed; curSelectGem and curEquipPageIndex hold the choice,
 * and the refresh methods draw the slots, the list and the details from them. Presses on a row, a
 * slot or the details end in EquipGem, which sends a request and changes no gem itself. The
 * buttons for taking off or mounting everything run routines that go through the slots one request
 * at a time.
 */
#include "ui/stones/Control_Gem_Equip.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Growth.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_Gem.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/growth/IconBurst.h"
#include "ui/stones/UICon_Gem.h"

COMPONENT(Control_Gem_Equip, Control_UI,
          FIELDS(EquipSlots, GemPageButtons, gemCompareCon, Obj_StatInfo, Obj_SelectEffect, Text_EquipStat,
                 Text_SetStat, Button_TakeAll, NoStat, NoSet, autoEquipInterval),
          ACTIONS(OnClickAllDequip, OnClickAutoEquip, OnClickAllSet))

UICon_Gem& Control_Gem_Equip::Window() const {
    // The cast of a reference throws std::bad_cast for another kind of window, so this page works
    // inside UICon_Gem alone, and owner must be set.
    return dynamic_cast<UICon_Gem&>(*owner);
}
const List<int64_t>& Control_Gem_Equip::Page() const {
    // Stands in for a page that the game data doesn't hold. It is static so that the returned
    // reference stays valid, and callers simply see a page without slots.
    static const List<int64_t> none;
    return Game().GemPageUniques.Has(curEquipPageIndex) ? Game().GemPageUniques[curEquipPageIndex] : none;
}
// 0 means an empty slot as well as one that the page doesn't have.
int64_t Control_Gem_Equip::MountedAt(int slot) const {
    return Page().Has(slot) ? Page()[slot] : 0;
}
static int SlotFor(const GemData& gem) { // the place for the gem's colour
    // Colours count from 1 and slots from 0, so colour 3 goes to slot 2. The table row isn't
    // tested here; callers have to do that first.
    return gem.textData->iType - 1;
}
GemRef Control_Gem_Equip::Selected() const {
    return Game().dic_gemData.Get(curSelectGem);
}

void Control_Gem_Equip::Init() {
    for (int i = 0; i < GemPageButtons.Count(); ++i) {
        GemPageButtons[i]->Init(this, i);
        GemPageButtons[i]->SetSelect(curEquipPageIndex);
    }
}
void Control_Gem_Equip::Open(const Ref<UIConBase_Tab>& window) {
    Control_UI::Open(window);
    // Must exist before the badges and the tabs below read it. Making a new one also drops the tab
    // and the ticked stats of the last visit.
    filter.emplace(); // lists all gems at first
    curSelectGem = NoGem;
    UIManager::instance->Select_ListItem(nullptr);
    RefreshSubtabDataBadge(false);
    window->SetSubTab([this](int tab) { OnClickSubTab(tab); }, filter->subtabDatas, filter->dropdowns);
    RefreshUI();
}
void Control_Gem_Equip::Close() {
    // Only a page in view counts as seen, and that is tested before the base class closes it.
    if (IsShown(Ref<SceneObject>(&Object()))) LeaveSubTab();
    Control_UI::Close();
    gemCompareCon->Close();
}

// --- The list

// Takes the dots off the listed gems, since the player has seen them. On the tab of all gems they stay, and so they do
// when he has ticked stats there.
void Control_Gem_Equip::LeaveSubTab() {
    // The filter doesn't exist until the page has been opened once, and Close can come before
    // that.
    if (!filter || filter->curSubtabNum == GemFilter::AllTab) return;
    for (const GemRef& gem : gemDatas) gem->ClearBadge();
    RefreshSubtabDataBadge(true);
}
void Control_Gem_Equip::OnClickSubTab(int subTabNum) {
    // Comes before Choose, as it needs the tab and the gems that are being left. Another press on
    // the current tab doesn't count as leaving it.
    if (subTabNum != filter->curSubtabNum) LeaveSubTab();
    filter->Choose(subTabNum, &Window(), "Control_Gem_Equip.OnClickSubTab.61.15", [this] { RefreshList(); });
}
// Open passes false because it hands the tabs to the window just afterwards; later callers pass
// true to have the dots redrawn at once.
void Control_Gem_Equip::RefreshSubtabDataBadge(bool applyImmediate) {
    Window().SetMaintabBadge(UICon_Gem::Mounting, filter->MarkNew());
    if (applyImmediate) owner->RefreshSubtabBadge();
}
void Control_Gem_Equip::RefreshList() {
    gemDatas = filter->Gems(Window(), true);
    Window().SetScroll(UICon_Gem::MaxGems);
}
void Control_Gem_Equip::SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) {
    Control_UI::SetListItem(listArr, listItem, bData, type);
    const auto row = listItem.As<ListItem_Gem>();
    const GemRef gem = gemDatas.Has(listArr) ? gemDatas[listArr] : nullptr;
    const bool isSelected = gem && gem->lUnique == curSelectGem;
    UIManager::instance->FrameListItem(&row->Object(), isSelected);
    std::string next;
    // The label names what the next press on this row does, and has to agree with the choice made
    // in ClickListItem.
    if (isSelected) next = Words(gem->IsEquipped() ? "UI.INVEN.ItemUnequip" : "UI.INVEN.ItemEquip");
    row->Init(gem, &Window(), {.ShowsNew = true, .Next = next});
}
void Control_Gem_Equip::ClickListItem(const Ref<ListItem>& listItem) {
    const GemRef gem = gemDatas.Has(listItem->ListArr) ? gemDatas[listItem->ListArr] : nullptr;
    if (!gem) return Select(NoGem);
    // The dot goes with the first press, even if the gem is merely looked at, and the dots on the
    // tabs are worked out again.
    if (gem->ActiveBadge()) {
        gem->ClearBadge();
        RefreshSubtabDataBadge(true);
    }
    // The first press chooses a gem; a second one on the same gem mounts it or takes it off.
    if (gem->lUnique == curSelectGem)
        EquipGem(!gem->IsEquipped(), gem->lUnique);
    else
        Select(gem->lUnique);
}

// --- The chosen gem

void Control_Gem_Equip::Select(int64_t unique) {
    // The list is drawn again too, since the frame and the label move from the old row to the new
    // one.
    curSelectGem = unique;
    RefreshList();
    RefreshSelectUI();
}
// Used for the details and for the comparison alike. The answers read curSelectGem when they are
// pressed, not when they are made.
GemAnswers Control_Gem_Equip::Answers() {
    return {.Equip = [this](bool isEquip) { EquipGem(isEquip, curSelectGem); },
            .Lock = [this](bool isLock) { LockGem(isLock); },
            .Close = [this] { Select(NoGem); }};
}
void Control_Gem_Equip::RefreshSelectUI() {
    if (curSelectGem == NoGem) {
        Window().gemInfoCon->Close();
        gemCompareCon->Close();
        ShowPart(Obj_StatInfo, true);
        return ShowPart(Obj_SelectEffect, false);
    }
    const GemRef gem = Selected();
    if (!gem || !gem->textData) return;
    MarkSlotOf(*gem);
    // The rival is the gem in the slot of this colour on the current page. The two are compared
    // only if the chosen gem is free and that slot is taken; otherwise the plain details are
    // shown.
    const GemRef rival = Game().dic_gemData.Get(MountedAt(SlotFor(*gem)));
    ShowPart(Obj_StatInfo, false);
    if (gem->IsEquipped() || !rival) {
        gemCompareCon->Close();
        return Window().gemInfoCon->Init(gem, Answers());
    }
    Window().gemInfoCon->Close();
    gemCompareCon->Init(rival, gem, Answers());
}
void Control_Gem_Equip::MarkSlotOf(const GemData& gem) {
    const int slot = SlotFor(gem);
    // A gem mounted on another page gets no mark, as its slot isn't in view: one on page 2 stays
    // unmarked while page 0 is open. A free gem marks the slot it would go to.
    const bool isHere = !Page().Empty() && (!gem.IsEquipped() || gem.GetEquippedPage() == curEquipPageIndex);
    ShowPart(Obj_SelectEffect, isHere && EquipSlots.Has(slot));
    // The mark is shown only if the slot exists, so this test also guards the index.
    if (IsShown(Obj_SelectEffect)) Obj_SelectEffect->SetPosition(EquipSlots[slot]->Object().Position());
}
void Control_Gem_Equip::EquipGem(bool isEquip, int64_t unique) {
    const GemRef gem = Game().dic_gemData.Get(unique);
    if (!gem || !gem->textData) return;
    const int slot = SlotFor(*gem);
    if (isEquip && EquipSlots.Has(slot)) {
        BurstAround(EquipSlots[slot]->gemIcon->Object(), IconEffect::Zodiac);
        Game().SoundEffect("Sound_Twelve_Equip");
    }
    // A mounted gem is sent with the page it is on, so it can be taken off while another page is
    // open. A free gem goes to the page in view.
    Game().networkMain->RequestGemEquip(isEquip, gem->IsEquipped() ? gem->GetEquippedPage() : curEquipPageIndex,
                                        static_cast<UICon_Gem_Color>(gem->textData->iType), unique);
}
void Control_Gem_Equip::LockGem(bool isLock) {
    if (const GemRef gem = Selected()) Game().networkMain->RequestGemLock(isLock, gem->lUnique);
}

// --- The page

void Control_Gem_Equip::RefreshUI() {
    RefreshEquipUI();
    // A gem can be gone after an answer. The choice is dropped before the list and the details are
    // drawn, so that the details close and don't keep showing it.
    if (!Selected()) curSelectGem = NoGem;
    RefreshList();
    RefreshSelectUI();
}
void Control_Gem_Equip::RefreshEquipUI() {
    for (int slot = 0; slot < EquipSlots.Count(); ++slot)
        EquipSlots[slot]->Init(Game().GetEquipGemData(curEquipPageIndex, slot), this, slot);
    SetUsable(Button_TakeAll, std::ranges::any_of(Page(), [](int64_t gem) { return gem != 0; }));
    Text_EquipStat->SetText(UICon_Gem::GetEquipStatStr(true, false));
    Text_SetStat->SetText(UICon_Gem::GetEquipStatStr(false, true));
    ShowPart(NoStat, Text_EquipStat->GetText().empty());
    ShowPart(NoSet, Text_SetStat->GetText().empty());
}
void Control_Gem_Equip::OnClickEquipSlot(int slotIdx) {
    const int64_t unique = MountedAt(slotIdx);
    if (unique == 0) {
        Select(NoGem);
        return owner->OnSubTabClick(GemFilter::ColorTab(slotIdx)); // lists the gems that fit there
    }
    // As in the list, the second press on the chosen gem acts, and here that means taking it off.
    if (unique == curSelectGem) return EquipGem(false, unique);
    Select(unique);
}
void Control_Gem_Equip::OnClickEquipPageButton(int pageIdx) {
    curEquipPageIndex = pageIdx;
    for (const Ref<GemPageButton>& button : GemPageButtons) button->SetSelect(pageIdx);
    RefreshEquipUI();
    // The rival and the mark depend on the page, so the details have to follow a change of page.
    RefreshSelectUI();
}
void Control_Gem_Equip::OnClickAllSet() {
    UIManager::instance->ConfirmWin_GemAllSet(curEquipPageIndex);
}

// --- All at once. The input stays locked meanwhile. Each request waits for the answer to the one before, which tells
// which gems are free by now. If it doesn't come, the remaining ones aren't sent.

static bool IsGemAnswerMissing() {
    // The routines ask this after the gem lock has gone. If the answer is still awaited by then,
    // it didn't come, and their loops end.
    return Requests::IsAwaited(PROTOCOL::CM_GEM_EQUIP);
}
void Control_Gem_Equip::OnClickAllDequip() {
    if (!MustWaitFor(PROTOCOL::CM_GEM_EQUIP)) Start(CoAutoDequip());
}
void Control_Gem_Equip::OnClickAutoEquip() {
    if (!MustWaitFor(PROTOCOL::CM_GEM_EQUIP)) Start(CoAutoEquip());
}
Routine Control_Gem_Equip::EquipAndWait(bool isEquip, int64_t unique) {
    // If the gem has gone in the meantime, nothing is sent and the routine just passes through the
    // waits. The interval is the shortest gap between two requests; the lock can make it longer.
    EquipGem(isEquip, unique);
    co_await Seconds(autoEquipInterval);
    co_await Until([] { return !Requests::IsLocked(UILock::Gem); });
}
Routine Control_Gem_Equip::TakeOff() {
    // The slot is read when its turn comes, after the wait for the one before, so a slot emptied
    // in the meantime is passed over.
    for (int slot = 0; slot < EquipSlots.Count() && !IsGemAnswerMissing(); ++slot)
        if (const int64_t unique = MountedAt(slot); unique != 0) co_await EquipAndWait(false, unique);
}
Routine Control_Gem_Equip::CoAutoDequip() {
    // A local of the routine, so the input is released at its end, whether all slots were done or
    // an answer was missing.
    InputLock working(UILock::GemAutoEquip, *this);
    co_await TakeOff();
}
static GemRef BestFreeGem(int slot) {
    // The higher rank wins, then the lower index, which is negated for that: rank 5 with index 10
    // gives (5, -10) and beats (5, -14). Among equal gems the first one found stays.
    const auto merit = [](const GemRef& gem) { return std::pair(gem->textData->iRank, -gem->textData->iIndex); };
    GemRef best;
    for (const auto& [unique, gem] : Game().dic_gemData) {
        const bool fits = gem->textData && SlotFor(*gem) == slot && !gem->IsEquipped();
        if (fits && (!best || merit(gem) > merit(best))) best = gem;
    }
    return best;
}
Routine Control_Gem_Equip::CoAutoEquip() {
    InputLock working(UILock::GemAutoEquip, *this);
    // Emptying the page first lets its own gems compete again for their slots. Gems on other pages
    // stay mounted and are passed over. If an answer is missing here, the loop below doesn't start
    // either.
    co_await TakeOff();
    for (int slot = 0; slot < EquipSlots.Count() && !IsGemAnswerMissing(); ++slot)
        if (const GemRef best = BestFreeGem(slot)) co_await EquipAndWait(true, best->lUnique);
}
