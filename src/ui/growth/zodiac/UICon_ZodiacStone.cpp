/*
 * Runs the window of zodiac stones: it decides which panels are on for the current main tab, and
 * fills one shared list with the stones that fit this tab and the grade chosen below it.
 * ClickMainTab sets currentCondition first, and the other methods read it to choose columns, rows
 * and what a press means. Presses are kept in one record, pressed, from which Show redraws the
 * details and the frames. Equipping is only requested here; the display follows when
 * RefreshEquipTab, RefreshList or SetEquipEffect is called after an answer.
 */
#include "ui/growth/zodiac/UICon_ZodiacStone.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/Notices.h"
#include "game/player/PlayData.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/EffectKinds.h"
#include "game/state/NewPieces.h"
#include "game/state/Waiting.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Login.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "ui/draws/ConfirmCon.h"
#include "ui/draws/RedrawPanel.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"
#include "ui/growth/zodiac/ZodiacEffectCon.h"
#include "ui/growth/zodiac/ZodiacSettingCon.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStoneSlotCon.h"
#include "ui/growth/zodiac/ZodiacStones.h"
#include "ui/growth/zodiac/ZodiacSynthesisCon.h"
#include "ui/hud/MenuDot.h"

COMPONENT(UICon_ZodiacStone, UICon,
          FIELDS(EffectCon, SettingCon, SynthesisCon, SlotCon, RedrawCon, ConfirmCon, Text_MainTab, Text_SubTab,
                 Obj_MainTabSelected, Obj_SubTabSelected, Obj_SubTab, Obj_SynthesisPart, Obj_NoneList,
                 Obj_ActivityEffect, Obj_ChangeBadge, Obj_ConfirmBadge, Rect_List, infinitScroll, Text_Power,
                 Text_StoneCost),
          ACTIONS(ClickMainTab, ClickSubTab, DequipAll, CloseEachZodiacStoneInfo))

static const MenuDot zodiacDot{{.Places = {&BadgeManager_New::_obj_Badge_ZodiacStone},
                                .Window = enum_UICon::UICon_ZodiacStone,
                                .IsLit = [] { return NewPieces::AnyWaits(enum_UICon::UICon_ZodiacStone); }}};
// Set up while the program starts, so the notice can light the dot even if the window has never
// been opened.
static const int zodiacCanBeRedrawn =
    Notices::Of(BadgeNews::ZodiacStoneRedraw).Add([] { Waiting::Set(enum_UICon::UICon_ZodiacStone, true); });
static const bool zodiacHasDots =
    WindowKinds::RefreshesWith<UICon_ZodiacStone>(Refresh::Badges, enum_UICon::UICon_ZodiacStone,
                                                  [](UICon_ZodiacStone& window) { window.UpdateZodiactStone_Badge(); });
static const bool zodiacShowsCoins =
    WindowKinds::RefreshesWith<UICon_ZodiacStone>(Refresh::Coins, enum_UICon::UICon_ZodiacStone, [](auto& window) {
        window.SetStoneCostText();
        window.SlotCon->ShowMeans();
    });

void UICon_ZodiacStone::Created() {
    Rect_List->SetAnchors({0, 0}, {0, 1});
}
// Asks for the stones that can be drawn again before the tabs are built. currentCondition goes
// back to None because ClickMainTab ignores the tab that is already current: without this, a
// window closed on the first tab would open again with nothing refreshed.
void UICon_ZodiacStone::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_ZodiacStone)) return;
    SetStoneCostText();
    Game().networkMain->SendRedrawList(ToInt(ConfirmType::ZodiacStone));
    currentCondition = Enum_Zodiac::None;
    UICon::Open();
    ShowOwnGround();
    UpdateContentsPower();
    Game().networkMain->AskForFailures(RewardType::ZodiacStone);
    ClickMainTab(0);
    After("ShowActivity", 0.5f, [this] { ShowPart(Obj_ActivityEffect, true); });
}
// Only the content that comes with the program has this picture.
void UICon_ZodiacStone::ShowOwnGround() {
    if (Client().EditorDataType != enum_EditorDataType::스트리밍폴더에서_번들) return;
    if (const Ref<SceneObject> ground = Object().FindBelow("MainBG"))
        ground->GetComponent<Image>()->SetSprite(UISprites::Background("Zodiac_Bg"));
}
// Refuses to close while the automatic equipping runs, since that routine still changes the slots.
// The marked stones are reported as seen before the marks are cleared; the other way round an
// empty list would be reported.
void UICon_ZodiacStone::Close() {
    if (EffectCon->TellIfEquipping()) return;
    UICon::Close();
    SlotCon->CloseEnchant();
    NewPieces::Seen(enum_UICon::UICon_ZodiacStone, _dic_Check_ZodiacStoneIndex);
    _dic_Check_ZodiacStoneIndex.Clear();
    ShowPart(EffectCon->SelectGahoCon, false);
    // Open starts this effect half a second late. If the window is closed sooner, the delayed call
    // would still switch the effect on.
    CancelDelayed("ShowActivity");
    ShowPart(Obj_ActivityEffect, false);
    Game().AllBuffCheck();
    SlotCon->control_ZodiacStoneEnforce_Multy->Close();
}

// --- Tabs

void UICon_ZodiacStone::AllOff() {
    // Goes first, because closing the details also switches the view of effects on again within
    // EffectCon, whose panel may be hidden by the next step.
    CloseEachZodiacStoneInfo();
    // Reads the new tab, so currentCondition has to be set before AllOff is called. On the way to
    // the Change tab the panel stays as it is and OpenList shows it.
    if (!IsTab(Enum_Zodiac::Change)) ShowPart(EffectCon, false);
    ShowPart(Rect_List, false);
    ShowPart(Obj_SynthesisPart, false);
    ShowPart(SynthesisCon, false);
    ShowPart(SlotCon, false);
    RedrawCon->Close();
    ShowPart(Obj_SubTab, false);
}
// Changes the page in a fixed order: the refusals come first, then the new tab is stored, then
// everything is hidden, and last the parts of the new page are shown. A press on the current tab
// does nothing, and neither running work, equipping or enchanting, can be left by changing the
// tab.
void UICon_ZodiacStone::ClickMainTab(int tab) {
    const auto wanted = static_cast<Enum_Zodiac>(tab);
    if (wanted == Enum_Zodiac::None || IsTab(wanted) || EffectCon->TellIfEquipping()) return;
    if (SlotCon->IsBusy()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    currentCondition = wanted;
    PaintTabs(Text_MainTab, Obj_MainTabSelected, tab);
    AllOff();
    switch (wanted) {
    case Enum_Zodiac::Enforce:
        ShowPart(SlotCon, true);
        SlotCon->ClearSlotCon();
        SlotCon->UpdateTotalAbility();
        SlotCon->SetBasicList();
        return;
    case Enum_Zodiac::Confirm: RedrawCon->Open(); return;
    default: return OpenList();
    }
}
// Serves both pages with a list, Synthesis and Change. Synthesis gets a wider area with four
// columns instead of three. Size and column count are set before ClickSubTab fills the list, so
// that the rows are laid out for the right page.
void UICon_ZodiacStone::OpenList() {
    const bool isSynthesis = IsTab(Enum_Zodiac::Synthesis);
    ShowPart(ConfirmCon->NoneList, false);
    ShowPart(Obj_SubTab, true);
    ShowPart(Rect_List, true);
    Rect_List->SetOffsetMin({230, 0});
    Rect_List->SetOffsetMax({isSynthesis ? 790.f : 695.f, -60});
    infinitScroll->ColumnCnt = isSynthesis ? 4 : 3;
    // Each page starts with all grades, whatever grade was chosen on the page before.
    ClickSubTab(0);
    if (isSynthesis) {
        Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::ZodiacStone));
        ShowPart(Obj_SynthesisPart, true);
        ShowPart(SynthesisCon, true);
        SynthesisFullstackUpdate(RewardType::ZodiacStone);
    } else {
        ShowPart(EffectCon, true);
        EffectCon->SetInfo();
    }
}

void UICon_ZodiacStone::ClickSubTab(int tab) {
    PaintTabs(Text_SubTab, Obj_SubTabSelected, tab);
    currentSubTab = tab;
    FillList(true);
}
void UICon_ZodiacStone::RefreshList() {
    FillList(false);
}
// The tabs run from the best grade down while grades count up, hence the subtraction: tab 1 gives
// BestGrade, tab 2 gives BestGrade - 1.
int UICon_ZodiacStone::ChosenGrade() const {
    return currentSubTab == 0 ? 0 : Zodiac::BestGrade + 1 - currentSubTab;
}
// Builds List_Zodiac anew and hands its size to the scroll list, which asks SetListItem for the
// rows. With all grades chosen the loops run from BestGrade down to 1; with one grade chosen, best
// and least are equal and each loop runs once.
void UICon_ZodiacStone::FillList(bool fromTop) {
    infinitScroll->RefreshListItem(true);
    List_Zodiac.Clear();
    // The page for confirming has its own list in RedrawCon, so an answer that refreshes this one
    // must not fill it there.
    if (IsTab(Enum_Zodiac::Confirm)) return;
    const int chosen = ChosenGrade();
    const int best = chosen != 0 ? chosen : Zodiac::BestGrade, least = chosen != 0 ? chosen : 1;
    for (int grade = best; grade >= least; --grade) ListHeld(grade);
    // A second loop, not a second call in the first one: all held stones come before all missing
    // ones, even if a missing stone has a better grade.
    if (IsTab(Enum_Zodiac::Change)) {
        for (int grade = best; grade >= least; --grade) ListMissing(grade);
        CloseEachZodiacStoneInfo();
    }
    ShowPart(Obj_NoneList, List_Zodiac.Empty());
    // A new tab starts at the top; a refresh after an answer must not move the list under the
    // player's finger.
    if (fromTop)
        infinitScroll->ScrollListSet(List_Zodiac.Count());
    else
        infinitScroll->RefillInPlace(List_Zodiac.Count());
    // The rows that were just filled have marked the new stones among them (SetListItem).
    NewPieces::Seen(enum_UICon::UICon_ZodiacStone, _dic_Check_ZodiacStoneIndex);
    UpdateZodiactStone_Badge();
}

// On the page for synthesis only stones are listed that the player can give away.
void UICon_ZodiacStone::ListHeld(int grade) {
    const bool needsSpare = IsTab(Enum_Zodiac::Synthesis);
    for (const auto* stone : TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacIndexWithRank(grade))
        if (const auto own = Game().Dic_Zodiac_HoldData.Get(stone->iIndex);
            own && (!needsSpare || Limits::SparePieces(own->iZodiacCount) > 0))
            List_Zodiac.Add(own);
}
// Missing stones have no record among the held ones, so each gets a record made for the list with
// a count of 0. SetListItem recognises them by that count and covers them with Img_None.
void UICon_ZodiacStone::ListMissing(int grade) {
    for (const auto* stone : TextDataHolder::GetTextData_ZodiacStoneInfo().GetZodiacIndexWithRank_NoneCollect(grade))
        if (!Game().Dic_Zodiac_HoldData.Contains(stone->iIndex))
            List_Zodiac.Add(std::make_shared<Zodiac_HoldInfo>(Zodiac_HoldInfo{stone->iIndex, 0}));
}

// Copies the whole list of new stones of the grade at the first row that shows one of them. If
// stones 11 and 14 are new, the row of 11 marks both, and the row of 14 finds itself marked and
// adds nothing twice. The dot is read from the marks, not from NewPieces, so it stays after
// FillList has reported the stones as seen.
void UICon_ZodiacStone::MarkNew(const ListItem_ZodiacStone& row, const _TextData_ZodiacStoneInfo& stone) {
    List<int>& marked = _dic_Check_ZodiacStoneIndex.Ensure(stone.iGrade);
    const List<int>* fresh = NewPieces::Of(enum_UICon::UICon_ZodiacStone).Find(stone.iGrade);
    if (fresh && fresh->Contains(stone.iIndex) && !marked.Contains(stone.iIndex)) marked.AddRange(*fresh);
    ShowPart(row._obj_Badge_Parent_ListItem_ZodiacStone, marked.Contains(stone.iIndex));
}

void UICon_ZodiacStone::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_ZodiacStone>();
    if (!row) return;
    const auto* stone = List_Zodiac.Has(listArr) ? Zodiac::FindStone(List_Zodiac[listArr]->iZodiacIndex) : nullptr;
    if (!stone) {
        // A row without a stone drops its key, so that it no longer stands for the stone it showed
        // before.
        row->DataKey = 0;
        return;
    }
    ShowPart(row, true);
    row->ListArr = listArr;
    // Has to be set before FrameRow, which compares iIndex with the pressed stone.
    row->iIndex = row->DataKey = stone->iIndex;
    FrameRow(*row);
    const int count = List_Zodiac[listArr]->iZodiacCount, spare = Limits::SparePieces(count);
    row->SetText(spare);
    ShowPart(row->Text_StoneCount, spare != 0);
    ShowPart(row->Img_None, count == 0);
    row->Icon->SetIcon(*stone);
    row->SetEquip(IsTab(Enum_Zodiac::Change) && Zodiac::IsEquipped(stone->iIndex));
    MarkNew(*row, *stone);
}

// --- Presses

void UICon_ZodiacStone::ClickIcon(const Ref<ZodiacStoneIcon>& icon) {
    const auto* stone = icon ? Zodiac::FindStone(icon->iIndex) : nullptr;
    if (!stone) return;
    if (IsTab(Enum_Zodiac::Synthesis)) return SynthesisCon->AddPageData(stone->iIndex);
    if (!IsTab(Enum_Zodiac::Change)) return;
    // The same stone can be seen in its slot and in the list. A press on one followed by a press
    // on the other counts as two first presses, so nothing is equipped by that.
    const bool isInSlot = EffectCon->List_Zodiac.Contains(icon);
    const bool isSame = stone->iIndex == pressed.prevIndex && isInSlot == pressed.IsInSlot;
    // Makes the presses alternate. For stone 7 in the list: the first press differs from the
    // record and only shows details; the second is the same with IsSecond false, so it sends the
    // request; the third finds IsSecond true and counts as a first one again.
    const bool isSecond = isSame && !pressed.IsSecond;
    Show({.prevIndex = stone->iIndex, .IsInSlot = isInSlot, .IsSecond = isSecond});
    if (isSecond) Zodiac::RequestEquip(*stone);
}
void UICon_ZodiacStone::CloseEachZodiacStoneInfo() {
    Show({});
}

// Draws everything that depends on the pressed stone. The record is stored first because FrameRow
// reads it. An empty record finds no stone, so the details close, the view of effects returns and
// all frames go.
void UICon_ZodiacStone::Show(const Pressed& now) {
    pressed = now;
    const auto* stone = Zodiac::FindStone(now.prevIndex);
    ShowPart(SettingCon, stone != nullptr);
    ShowPart(EffectCon->Obj_EffectView, !stone);
    // Types count from 1 and places from 0, so a stone of type 3 is set beside the one registered
    // at place 2.
    if (stone) SettingCon->SetStat(*stone, Zodiac::FindStone(Zodiac::Registered(stone->iType - 1)));

    // Takes the old frame off first, as the row that had it may not be among the active ones
    // visited next.
    UIManager::instance->Select_ListItemT(nullptr);
    for (const Ref<ListItem>& row : infinitScroll->list_ListItem)
        if (stone && row->Object().ActiveSelf()) FrameRow(*row.As<ListItem_ZodiacStone>());
    // Same order for the slots: all frames off, then on for the slot that holds this stone. This
    // happens for a press in the list too, so the player sees where the stone is worn.
    EffectCon->ClickSlotItem(nullptr);
    for (const Ref<ZodiacStoneIcon>& slot : EffectCon->List_Zodiac)
        if (stone && slot->iIndex == stone->iIndex) EffectCon->ClickSlotItem(slot);
}
// Rows are reused while scrolling, so a row can still carry the frame of a stone it no longer
// shows. The frame is removed only if it lies on this very row; otherwise filling some other row
// would take it from the right one.
void UICon_ZodiacStone::FrameRow(const ListItem_ZodiacStone& row) {
    UIManager& windows = *UIManager::instance;
    if (pressed.prevIndex == row.iIndex && !pressed.IsInSlot)
        windows.Select_ListItemT(&row.Object(), FrameLies::Above);
    else if (windows.CheckParent_Select_ListItem(&row.Object()))
        windows.Select_ListItemT(nullptr);
}

// The choice of a slot is locked while an enchantment runs, so that its result still belongs to
// the slot being shown.
void UICon_ZodiacStone::ClickSlotIcon(const Ref<ZodiacStoneIcon>& icon) {
    if (SlotCon->IsBusy()) return ToastUnderWay("UI.UpgradeCon.Reinforcing");
    SlotCon->ClickSelectIndex(icon);
}
// Sends one request for each filled place, with stone 0 to empty it. The loop includes the place
// Crest, so the crest is taken off as well. Empty places cost no request.
void UICon_ZodiacStone::DequipAll() {
    for (int place = 0; place <= Zodiac::Crest; ++place)
        if (Zodiac::Registered(place) != 0) Game().networkMain->RegistZodiacStone(place, 0);
}

// --- After answers

void UICon_ZodiacStone::RedrawListUpdate(std::span<const STRUCT_REDRAWINFO> info) {
    RedrawCon->RedrawListUpdate(info);
}
// The slots are redrawn first, then the list, whose rows show which stones are equipped.
void UICon_ZodiacStone::RefreshEquipTab() {
    EffectCon->SetInfo();
    RefreshList();
}
// The effect hangs on the parent of the icon, not on the icon itself.
void UICon_ZodiacStone::SetEquipEffect(int slot) {
    Game().OutPoolEffect_UI_ItemIcon_Set(IconEffect::Zodiac, EffectCon->List_Zodiac[slot]->Object().Parent());
}
void UICon_ZodiacStone::SetStoneCostText() {
    Text_StoneCost->SetText(PriceLook::HeldText(Game().zodiac_StoneCost, enum_CostType::Null));
}
void UICon_ZodiacStone::UpdateContentsPower() {
    ShowContentsPower(Text_Power, PowerOf::ZodiacStones);
}
// The two dots have separate sources: new stones light the one for changing, stones waiting to be
// drawn again light the one for confirming.
void UICon_ZodiacStone::UpdateZodiactStone_Badge() {
    ShowPart(Obj_ChangeBadge, !NewPieces::Of(enum_UICon::UICon_ZodiacStone).Empty());
    ShowPart(Obj_ConfirmBadge, Waiting::HasAny(enum_UICon::UICon_ZodiacStone));
}
