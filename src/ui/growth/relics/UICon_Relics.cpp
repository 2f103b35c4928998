/*
 * Runs the window for relics as a chain of choices: opening it picks the first main tab, that
 * picks its first sub tab, and that the first relic there. ClickInnerTab then shows the relic's
 * board, or a lock if the player's level is too low, and ShowNextPart chooses a part on the board
 * and fills the panel beside it. iMainTab, iSubTab, currentInnerTab and SelectRelic hold where the
 * player is, and the tabs don't react while bisRestoring() is true. Boards are made once per relic
 * and then only hidden. Close undoes the state so that the next opening starts afresh.
 */
#include "ui/growth/relics/UICon_Relics.h"

#include "engine/Assets.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/RelicTables.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/growth/relics/RelicCollectionCon.h"
#include "ui/growth/relics/RelicDetailCon.h"
#include "ui/growth/relics/RelicEffects.h"
#include "ui/growth/relics/RelicInnerTabButton.h"
#include "ui/growth/relics/RelicPartsInfoCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Relics, UICon,
          FIELDS(completeMaterial, List_MainTab, Image_MainTabSelected, Text_MainTab, Image_MainTabDropDown,
                 List_SubTab, Image_SubTabSelected, Text_SubTab, CollectionCon, PartsInfoCon, OpenEffConfirm,
                 text_power, Text_NeedLevel, _Text_TimeLimit, Obj_Block, Eff_InActivate, Eff_Activate,
                 Eff_ClimaxActivate, Eff_Success, _SuccessEffect, _FailEffect, _SelectEff4, _SelectEff8, _NextEff,
                 Obj_SkipCheckMark, LockObjectRectTr, RelicContentsRectTr, _EffectTr, _NextRelicEffTr, Btn_Close),
          ACTIONS(ClickMainTab, ClickSubTab, ClickRestoreBtn, ClickAutoBtn, ClickSkipBtn, ClickCollectionEffCon,
                  ClickRelicEffect, ClickExitCollectionEffCon, ClickPartEffect))

namespace {
constexpr float OpeningTime = 0.5f; // seconds until the window has opened and stands still
constexpr int FirstRelic = 1;       // among the children of a sub tab; the one before it is the heading

void ShowAll(const List<Ref<SceneObject>>& objects, bool on) {
    for (const Ref<SceneObject>& object : objects) ShowPart(object, on);
}
const TextData_RelicInfo& Relics() {
    return TextDataHolder::GetTextData_RelicInfo();
}
void ShowGoods(enum_CostType right) {
    if (const Ref<BaseScreenUI> screen = UIManager::instance->BaseScreenUI_)
        screen->SetShowCoin(right, enum_CostType::TotalDia);
}
} // namespace

Ref<UICon_Relics> RelicWindow() {
    return UIManager::instance->Find<UICon_Relics>(enum_UICon::UICon_Relics);
}

// The initialiser does the work: it registers the callback, so that a change of items or coins
// reaches ShowMeans.
static const bool relicsFollowMeans =
    WindowKinds::RefreshesWith<UICon_Relics>({Refresh::Items, Refresh::Coins}, enum_UICon::UICon_Relics,
                                             [](UICon_Relics& window) { window.PartsInfoCon->ShowMeans(); });
static const bool relicsOpenWithLevels = WindowKinds::RefreshesWith<UICon_Relics>(
    Refresh::Level, enum_UICon::UICon_Relics, [](UICon_Relics& window) { window.OpenWithLevel(); });

// --- Opening and closing

void UICon_Relics::Open() {
    UICon::Open();
    if (Btn_Close) Btn_Close->SetInteractable(true);
    for (const Ref<SceneObject>& effect : {Eff_Success, _SuccessEffect, _FailEffect, _NextEff}) ShowPart(effect, false);
    ShowGoods(enum_CostType::RelicEnergy);
    // There may be more buttons than entries in the table: with 5 buttons and 3 entries, the last
    // two are hidden and their texts left alone.
    for (int i = 0; i < List_MainTab.Count(); ++i) {
        const bool isThere = i < Relics().m_dicTextData_RelicTabInfo.Count();
        List_MainTab[i]->SetActive(isThere);
        if (isThere) Text_MainTab[i]->SetText(Words(fmt::format("UI.Relics.MainTab.{}", i)));
    }
    UpdateContentsPower();
    // ClickMainTab below runs before this timer fires, but its call of ShowNextPart returns at
    // once while the window is still opening. The part is therefore chosen here, half a second
    // later, and isFirst has to be cleared before that.
    if (IsStillOpening())
        After("Opened", OpeningTime, [this] {
            isFirst = false;
            ShowNextPart();
        });
    ClickMainTab(0);
}

void UICon_Relics::Close() {
    if (IsRunning()) StopRun();
    isFirst = true;
    ShowGoods(enum_CostType::Coin);
    // If the flag stayed raised, ClickMainTab would return at once at the next opening and the
    // window would show no relic.
    SetRestoring(false);
    ShowPart(LockObjectRectTr, false);
    // Drops the timer of Open as well, which would otherwise choose a part in a window that is
    // already closed.
    CancelAllDelayed();
    UICon::Close();
    // No tab has the number -1, so none is painted as selected.
    PaintTabs(Text_SubTab, Image_SubTabSelected, -1);
    PartsInfoCon->Close();
    CollectionCon->Object().SetActive(false);
    if (currentInnerTab) currentInnerTab->ShowSelected(false);
    currentInnerTab = nullptr;
    HideBoard();
}

// Hides the board but keeps SelectRelic pointing at it. Code that needs a visible board therefore
// asks IsShown(SelectRelic), not just whether the pointer is set.
void UICon_Relics::HideBoard() {
    ShowPart(OpenEffConfirm, false);
    ShowPart(SelectRelic, false);
    ShowPart(_SelectEff4, false);
    ShowPart(_SelectEff8, false);
    // Goes through pointers so that the lists aren't copied.
    for (const auto* glow : {&Eff_InActivate, &Eff_Activate, &Eff_ClimaxActivate}) ShowAll(*glow, false);
}

void UICon_Relics::UpdateContentsPower() {
    ShowContentsPower(text_power, PowerOf::Relics);
}

// --- Tabs

void UICon_Relics::ClickMainTab(int maintab) {
    const List<int>* maps = Relics().m_dicTextData_RelicTabInfo.Find(maintab);
    if (bisRestoring() || !maps) return;
    HideBoard();
    if (currentInnerTab) currentInnerTab->ShowSelected(false);
    currentInnerTab = nullptr;
    // Has to come before ClickSubTab(0). If sub tab 0 was open in the former main tab, that call
    // would take itself for a second press and fold the tab.
    iSubTab = -1;
    // ClickDropDown, reached through ClickSubTab below, finds the relics by iMainTab, so it must
    // be set by then.
    iMainTab = maintab;
    for (int i = 0; i < List_SubTab.Count(); ++i) {
        const bool isThere = i < maps->Count();
        List_SubTab[i]->SetActive(isThere);
        CloseDropDown(i);
        if (isThere) Text_SubTab[i]->SetText(RelicRegion::NameOf(GetTabIdx(maintab, i)));
    }
    PaintTabs(Text_MainTab, Image_MainTabSelected, maintab);
    PartsInfoCon->Close();
    ClickSubTab(0);
}

void UICon_Relics::ClickSubTab(int Subtab) {
    if (bisRestoring()) return;
    if (iSubTab >= 0) CloseDropDown(iSubTab);
    // A second press on the open tab folds it: with 2 open, pressing 2 gives -1, while pressing 1
    // closes 2 and opens 1. After folding, the relic shown so far stays.
    iSubTab = Subtab == iSubTab ? -1 : Subtab;
    PaintTabs(Text_SubTab, Image_SubTabSelected, iSubTab);
    if (iSubTab < 0) return;
    // Gives the rows their relics, so it must come before the first row is clicked below.
    ClickDropDown(Subtab);
    const SceneObject& group = *List_SubTab[Subtab];
    if (group.ChildCount() <= FirstRelic) return;
    if (const auto first = group.Child(FirstRelic)->GetComponent<RelicInnerTabButton>()) first->ClickTab();
}

int UICon_Relics::GetTabIdx(int mainTab, int subTab) const {
    return RelicRegion{mainTab, subTab}.Number();
}
void UICon_Relics::ClickDropDown(int tabIndex) {
    TurnFoldArrow(&Image_MainTabDropDown[tabIndex]->Object(), true);
    const auto* relics = Relics().m_dicRelicMapping.Find(GetTabIdx(iMainTab, tabIndex));
    // CloseDropDown switches the rows off, so inactive ones have to be found as well.
    auto rows = List_SubTab[tabIndex]->GetComponentsInChildren<RelicInnerTabButton>(true);
    // A region without an entry counts as 0 relics, so there is no row for which the callback
    // would read the null pointer.
    ShowRows(rows, relics ? relics->Count() : 0,
             [&](int i, RelicInnerTabButton& row) { row.SetRelicInfo((*relics)[i]); });
}
void UICon_Relics::CloseDropDown(int tabIndex) {
    TurnFoldArrow(&Image_MainTabDropDown[tabIndex]->Object(), false);
    const Ref<SceneObject>& tab = List_SubTab[tabIndex];
    for (int i = FirstRelic; i < tab->ChildCount(); ++i) tab->Child(i)->SetActive(false);
}

// --- A relic

void UICon_Relics::ClickInnerTab(const Ref<RelicInnerTabButton>& tab) {
    if (bisRestoring() || !tab || tab == currentInnerTab) return;
    if (currentInnerTab) currentInnerTab->ShowSelected(false);
    const _TextData_RelicInfo* relic = tab->GetRelicInfo();
    RelicContentsRectTr->Object().SetActive(true);
    PartsInfoCon->CloseButton->SetActive(false);
    CollectionCon->Object().SetActive(false);
    // Set before the level is checked, because IsLevelTooLow reads it. A locked relic stays the
    // current one, so that OpenWithLevel can open it later.
    currentInnerTab = tab;
    ShowPart(LockObjectRectTr, false);
    if (!relic) return ToastWords("UI.RELIC.NULL_ERROR");
    if (IsLevelTooLow()) return ShowLevelLock(relic->iNeedLevel);
    tab->ShowSelected(true);
    ShowBoard(*relic);
    // The drop-down gets its entries before ShowNextPart switches to one of its views.
    PartsInfoCon->SetDropBoxList(RelicEffects::HasClimax(relic->iRelic_Index) ? enum_RelicClimaxDropBox::All
                                                                              : enum_RelicClimaxDropBox::NoneClimax);
    ShowNextPart();
}

// Reaching the needed level is enough: level 30 opens a relic that needs 30. Without a current
// relic nothing counts as locked.
bool UICon_Relics::IsLevelTooLow() const {
    const auto* relic = currentInnerTab ? currentInnerTab->GetRelicInfo() : nullptr;
    return relic && OwnCharacter()->level < relic->iNeedLevel;
}
void UICon_Relics::OpenWithLevel() {
    // The exchange empties currentInnerTab before the call; otherwise ClickInnerTab would see the
    // same tab and return without opening the relic.
    if (IsShown(LockObjectRectTr) && !IsLevelTooLow()) ClickInnerTab(std::exchange(currentInnerTab, nullptr));
}
void UICon_Relics::ShowLevelLock(int level) {
    ShowPart(LockObjectRectTr, true);
    PartsInfoCon->Close();
    HideBoard();
    // HideBoard doesn't touch this effect, so it needs a line of its own.
    ShowPart(_NextEff, false);
    Text_NeedLevel->SetText(OpensAtText(level, LockOn::Relics));
    ShowPart(_Text_TimeLimit, false);
}

// Gives null if no board can be made. Such a failure isn't kept in DicRelicDetail, so the next
// call tries again.
Ref<RelicDetailCon> UICon_Relics::EnsureBoard(const _TextData_RelicInfo& relic) {
    if (const auto* made = DicRelicDetail.Find(relic.iRelic_Index)) return *made;
    const std::string name = "RelicPrefab_" + std::to_string(relic.iPrefab_Index);
    // The layout from the bundle is stored under the name before Make asks for that name. Without
    // a bundle, or without this template in it, Make works with what is already known under the
    // name.
    if (const auto& pack = DataHolder::Instance().AssetBundle_Prefabs)
        if (auto found = pack->Load<ObjectTemplate>(name)) Templates::SetLayout(name, found->Layout);
    const Ref<SceneObject> made = Templates::Make(name, &RelicContentsRectTr->Object());
    const auto board = made ? made->GetComponent<RelicDetailCon>() : nullptr;
    if (!board) return nullptr;
    board->Serve(relic.iRelic_Index);
    DicRelicDetail.Add(relic.iRelic_Index, board);
    return board;
}

void UICon_Relics::ShowBoard(const _TextData_RelicInfo& relic) {
    // Has to come before SelectRelic changes, since it hides the board to which that still points.
    // If the new one can't be made, no board is left on show.
    HideBoard();
    SelectRelic = EnsureBoard(relic);
    if (!SelectRelic) return;
    SelectRelic->Object().SetActive(true);
    const bool ends = relic.iTimeOnOff != 0;
    ShowPart(_Text_TimeLimit, ends);
    if (ends) _Text_TimeLimit->SetText(FormatText(Words("UI.Relics.TimeLimit"), DateTimeText(relic.iTimeValue)));
    SelectRelic->Open();
}

// Called both by the timer of Open and by ClickInnerTab. Whichever comes once the window stands
// still and a board is visible does the work.
void UICon_Relics::ShowNextPart() {
    if (IsStillOpening() || !IsShown(SelectRelic)) return; // a relic that isn't open yet has no board
    ResetNextSlot();
    delaySelectRelic();
}
void UICon_Relics::delaySelectRelic() {
    RelicDetailCon& board = *SelectRelic;
    board.SelectRelic(board.NextSlot());
    PartsInfoCon->Object().SetActive(true);
    // The view Effects finds the relic through the panel's currentPart, so a part has to be chosen
    // before this.
    PartsInfoCon->SetDropBoxValue(RelicPartsInfoCon::Effects);
}

void UICon_Relics::ResetNextSlot() {
    const Ref<RelicIcon> next = SelectRelic ? SelectRelic->NextSlot() : nullptr;
    ShowPart(_NextEff, next && !next->isMaxLevel);
    if (next) {
        // All boards share this one effect. It moves to the current board first, because the
        // position below is that of a slot on this board.
        _NextRelicEffTr->Object().SetParent(&SelectRelic->Object(), Keep::Local);
        _NextRelicEffTr->SetAnchoredPosition(SelectRelic->GetSlotAnchoredPosition(next));
    }
}

const _TextData_RelicPartsInfo* UICon_Relics::CurrentPart() const {
    return PartsInfoCon->currentPart;
}
void UICon_Relics::SetSelectEff(const Ref<RelicIcon>& relicIcon) {
    ShowPart(OpenEffConfirm, false); // the panel is about the part before
    ShowPart(CollectionCon, false);  // the panel covers the details of this part
    _EffectTr->Object().SetParent(&SelectRelic->Object(), Keep::Local);
    _EffectTr->SetAnchoredPosition(SelectRelic->GetSlotAnchoredPosition(relicIcon));
    ShowPart(_SelectEff4, SelectRelic->HasFourCorners());
    ShowPart(_SelectEff8, !SelectRelic->HasFourCorners());
    // During the opening this is left to ShowNextPart, which places the mark once the window
    // stands still.
    if (!IsStillOpening()) ResetNextSlot();
}

void UICon_Relics::SetCompleteEff(bool isComplete) {
    ShowAll(Eff_InActivate, !isComplete);
    ShowAll(Eff_Activate, isComplete);
}
// The three kinds of glow exclude each other. With false, the other two stay as SetCompleteEff
// left them; with true they go dark. SetCompleteEff therefore has to run first, or it would light
// one of them beside this glow.
void UICon_Relics::SetClimaxCompleteEff(bool isComplete) {
    ShowAll(Eff_ClimaxActivate, isComplete);
    if (!isComplete) return;
    ShowAll(Eff_InActivate, false);
    ShowAll(Eff_Activate, false);
}

bool UICon_Relics::IsRelicClimaxTry() const {
    return SelectRelic && SelectRelic->IsRelicClimaxTry();
}

// --- What they give

void UICon_Relics::ClickCollectionEffCon() {
    if (bisRestoring()) return;
    PartsInfoCon->Object().SetActive(false);
    CollectionCon->Open();
}
void UICon_Relics::ClickRelicEffect() {
    if (const auto* relic = currentInnerTab ? currentInnerTab->GetRelicInfo() : nullptr)
        CollectionCon->SetEachRelicEff(relic->iRelic_Index);
}
void UICon_Relics::ClickExitCollectionEffCon() {
    CollectionCon->Object().SetActive(false);
    // The panel comes back only if there is a part to show in it. Behind a level lock, for
    // instance, the board is hidden and the panel stays away.
    if (!IsShown(SelectRelic) || !SelectRelic->GetCurrentRelic() || !CurrentPart()) return;
    PartsInfoCon->Object().SetActive(true);
    PartsInfoCon->SelectRelicInfo(CurrentPart()->iRelicParts_Index);
}
void UICon_Relics::ClickPartEffect() {
    // A part that was never restored has no record, and the player is told so. Otherwise the
    // outcome already held is shown, without a new try.
    const auto held = CurrentPart() ? Game().dicRelicParts_HoldData.Get(CurrentPart()->iRelicParts_Index) : nullptr;
    if (!held) return ToastWords("UI.RELIC.RESTORE.NONE");
    OpenEffConfirm->OpenResult(held->iRelicParts_Index, held->iRelic_Option);
}
