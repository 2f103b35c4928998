/*
 * Lists the eight stones of the board on view, filtered by the tab's grade, and shows the stats,
 * the set and the button of the chosen one. On the page of the boards the rows come from the
 * table, on the page for joining from what the player holds. ListAnew fills the rows anew from the
 * first one. A press on a row goes through ClickListItem, either to Choose or to the page for
 * joining. Requests to place or take off a stone go out through Control_EightStone_Result, which
 * calls ListRefresh once they are answered. That control also keeps CheckEightStoneType, the board
 * that both work on.
 */
#include "ui/stones/Control_EightStoneInfo_Combine.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/HeldPieces.h"
#include "game/state/NewPieces.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/SetStats.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/GradeGlow.h"
#include "ui/stones/Control_EightStone_Result.h"
#include "ui/stones/Control_EightStone_Synthesis.h"
#include "ui/stones/EightStoneIcon.h"
#include "ui/stones/UICon_EightStone.h"

COMPONENT(Control_EightStoneInfo_Combine, Component,
          FIELDS(Rows, Text_SubTab, Obj_SubTab, Obj_SubTabSelected, Obj_SubTabBadge, Obj_NoneList, AllOption, Obj_Lock,
                 Text_Lock, Image_Stone, Image_Equip, Obj_GradeEffects, Text_Name, Text_Equip, Text_EightStoneSetEff,
                 Text_EightStoneEffs, Text_SetNum, Text_EightStoneDetailEff, EightStone_Sets, Obj_Mark, Obj_MarkCheck,
                 Button_TakeAll),
          ACTIONS(_ClickSubTab, ClickTick, ClickEightStone, OnClickClose, AutoEquiment, AutoRelease))

namespace {
// The list covers the places of both boards and a free place holds 0, so 0 is ruled out first.
// Otherwise "no stone" would count as placed.
bool IsPlaced(int stone) {
    return stone != 0 && Game().listEightStone_RegistData.Contains(stone);
}
bool HasStone(int stone) { // one on a board counts, even if the server's list of stones lacks it
    return HeldEightStones(stone) > 0 || IsPlaced(stone);
}
// The first tab lists all grades; those after it go from the best grade down.
int GradeOf(int tab) {
    // Legend stands for the best grade and each further tab for one grade less: tab 3 gives
    // BestEightStone - (3 - 1), two below the best. The tab All must not come here, since it would
    // give a grade above the best.
    return Limits::BestEightStone - (tab - ToInt(EightStoneSubUITab::Legend));
}
// How many stones of this kind remain beside the one for the board.
int SpareOf(int stone) {
    return Limits::SparePieces(HeldEightStones(stone));
}
} // namespace

Ref<UICon_EightStone> Control_EightStoneInfo_Combine::Window() const {
    return Object().GetComponentInParent<UICon_EightStone>();
}
bool Control_EightStoneInfo_Combine::IsInfo() const {
    return Window()->Tab == EightStoneUITab::Info;
}
// The window's Tab must be set before this runs, because IsInfo reads it to choose the branch. No
// row is filled here; that is left to the next ListAnew.
void Control_EightStoneInfo_Combine::Open() {
    Object().SetActive(true);
    EightSubUITab = EightStoneSubUITab::All;
    ShowPart(Obj_Mark, IsInfo());
    Control_EightStone_Result& board = *Window()->ResultCon;
    if (IsInfo()) {
        board.OpenResult(); // a moment later its ShowBoard fills this list
        // OpenResult leaves the details as they are and ShowBoard closes them only after its
        // delay, so they are closed here at once.
        board.TypeChange();
    } else { // Control_EightStone_Synthesis, which opens next, lists the stones of this board
        board.CheckEightStoneType = Game().eightStone_SetType;
    }
}
void Control_EightStoneInfo_Combine::Disabled() {
    SetLock(""); // the routine that fills the board has ended, too
}

// --- The list

void Control_EightStoneInfo_Combine::ShowBadges() {
    // The news are kept by grade. The dots of the two boards go by the type of the stones and show
    // on either page, while those of the tabs go by grade and show only on the page of the boards.
    const auto& news = NewPieces::Of(enum_UICon::UICon_EightStone);
    std::set<int> types;
    for (const auto& [grade, stones] : news)
        for (int stone : stones) types.insert(EightStoneRow(stone)->iES_Type);
    ShowPart(Window()->ResultCon->Obj_BlackBadge, types.contains(StoneBoard::Black));
    ShowPart(Window()->ResultCon->Obj_WhiteBadge, types.contains(StoneBoard::White));
    constexpr int All = ToInt(EightStoneSubUITab::All), First = ToInt(EightStoneSubUITab::Legend);
    // The dot of the first tab sums up those of the grades, so it can only be set after the loop.
    bool hasAny = false;
    for (int tab = First; tab < Obj_SubTabBadge.Count(); ++tab) {
        const bool isNew = IsInfo() && news.Contains(GradeOf(tab));
        ShowPart(Obj_SubTabBadge[tab], isNew);
        hasAny |= isNew;
    }
    if (Obj_SubTabBadge.Has(All)) ShowPart(Obj_SubTabBadge[All], hasAny);
}
void Control_EightStoneInfo_Combine::_ClickSubTab(int tab) {
    if (IsLocked()) return;
    CloseDetails();
    ClickSubTab(tab);
}
// None and All both lie below Legend, so either of them lists all grades.
int Control_EightStoneInfo_Combine::iClassList() const {
    return EightSubUITab >= EightStoneSubUITab::Legend ? GradeOf(ToInt(EightSubUITab)) : AllGrades;
}
void Control_EightStoneInfo_Combine::ClickSubTab(int tab) {
    const auto joining = Window()->SynthesisCon;
    // The page for joining is reset only if the tab really changes; a press on the open tab just
    // lists it again.
    if (joining && tab != ToInt(EightSubUITab)) joining->PageReset_Combine();
    EightSubUITab = static_cast<EightStoneSubUITab>(tab);
    ListAnew();
}
// All rows are cleared and Arr returns to 0 before the filling, because NextRow hands out the same
// rows from the start again. Rows beyond the new count stay cleared. Obj_NoneList is hidden here,
// and only ListSpare can show it again.
void Control_EightStoneInfo_Combine::ListAnew() {
    ShowBadges();
    ShowPart(Obj_NoneList, false);
    PaintTabs(Text_SubTab, Obj_SubTabSelected, ToInt(EightSubUITab));
    for (const auto& row : Rows) row->ListItemClear();
    Arr = 0;
    if (IsInfo())
        ListAll();
    else
        ListSpare();
}
// Arr is both the index of the next row and the number of those filled. With 5 rows and Arr at 5,
// the first row is copied under the same parent as the sixth, and later listings reuse it. Rows
// must therefore hold at least one row from the start.
ListItem_EightStone& Control_EightStoneInfo_Combine::NextRow() {
    if (!Rows.Has(Arr)) {
        const Ref<SceneObject> copy = SceneObject::Copy(&Rows[0]->Object(), Rows[0]->Object().Parent());
        copy->SetLocalScale(Vector3::One);
        Rows.Add(copy->GetComponent<ListItem_EightStone>());
    }
    ListItem_EightStone& row = *Rows[Arr];
    row.Object().SetActive(true);
    row.Arr = Arr++;
    return row;
}

void Control_EightStoneInfo_Combine::MarkNew(ListItem_EightStone& row, int grade) {
    const List<int>* fresh = IsInfo() ? NewPieces::Of(enum_UICon::UICon_EightStone).Find(grade) : nullptr;
    // A new stone that the player no longer holds gets no dot, and isn't noted as seen either.
    const bool isNew = fresh && fresh->Contains(row.DataKey) && HeldEightStones(row.DataKey) > 0;
    ShowPart(row._obj_Badge_Parent_ListItem_EightStone, isNew);
    if (isNew) _dic_Check_EightStoneIndex.Ensure(grade).Add(row.DataKey);
}

static void ShowName(const ListItem_EightStone& row, const _TextData_EightStoneInfo& stone) {
    if (row.Image_NameBG) row.Image_NameBG->SetSprite(NameBack(stone.iES_Grade));
    WriteText(row.Text_Name, stone.strES_Name);
    PaintInGrade(row.Text_Name, stone.iES_Grade);
}
// Skips a stone that doesn't fit both the open tab and the board on view, so ListAll and ListSpare
// needn't test for these. DataKey must be set before ShowRow and MarkNew, which read the stone
// from it.
void Control_EightStoneInfo_Combine::ListStone(const _TextData_EightStoneInfo& stone) {
    const bool isOfGrade = iClassList() == AllGrades || iClassList() == stone.iES_Grade;
    if (!isOfGrade || stone.iES_Type != Window()->ResultCon->CheckEightStoneType) return;
    ListItem_EightStone& row = NextRow();
    row.DataKey = stone.iES_Index;
    row.Icon->SetIcon(stone.iES_Index);
    ShowName(row, stone);
    ShowRow(row);
    MarkNew(row, stone.iES_Grade);
}
// A row whose Arr is negative isn't part of the list at present, so a key that it may still have
// doesn't count.
Ref<ListItem_EightStone> Control_EightStoneInfo_Combine::FindListItem_Object(int Index) const {
    for (const auto& row : Rows)
        if (row->DataKey == Index && row->Arr >= 0) return row;
    return nullptr;
}
// Works everything out from the row's DataKey, so it serves both for filling a row and for a later
// change to its stone.
void Control_EightStoneInfo_Combine::ShowRow(ListItem_EightStone& row) {
    WriteText(row.Text_Cnt, SpareText(SpareOf(row.DataKey)));
    row.FilterActive(!HasStone(row.DataKey));
    row.EquipActive(IsInfo() && IsPlaced(row.DataKey));
}
void Control_EightStoneInfo_Combine::ListRefresh(int stone) {
    if (const Ref<ListItem_EightStone> row = FindListItem_Object(stone)) ShowRow(*row);
}

void Control_EightStoneInfo_Combine::ClickListItem(const Ref<ListItem_EightStone>& listItem) {
    if (!IsInfo()) return TakeForJoining(listItem);
    // The same row alone doesn't make a second press, as it may show another stone by now: if 12
    // was chosen here and the row has 15, this press only shows 15. The comparison has to come
    // before both fields are overwritten below.
    const bool bDoubleClick = listItem == ListItem_Clicked && listItem->DataKey == chosen;
    ListItem_Clicked = listItem;
    chosen = listItem->DataKey;
    Choose(chosen, bDoubleClick);
}
void Control_EightStoneInfo_Combine::DoublieClickCheck() {
    ListItem_Clicked = nullptr;
    chosen = 0;
}

// --- Only on the page for joining

void Control_EightStoneInfo_Combine::ListSpare() {
    // The highest index comes first, the reverse of the order in ListAll.
    List<int> stones = Game().dicEightStone_HoldData.Keys();
    stones.Sort([](int a, int b) { return a > b; });
    for (int stone : stones)
        if (const auto* row = EightStoneRow(stone); row && SpareOf(stone) > 0) ListStone(*row);
    // ListStone filters by tab and board as well, so this goes by the rows really filled and not
    // by the stones held.
    ShowPart(Obj_NoneList, Arr == 0);
}
void Control_EightStoneInfo_Combine::TakeForJoining(const Ref<ListItem_EightStone>& listItem) {
    const int stone = listItem->DataKey; // the row can show another one afterwards
    UIManager::instance->Select_ListItemT(nullptr);
    if (Window()->SynthesisCon) Window()->SynthesisCon->AddPageData(listItem);
    Window()->ResultCon->Set_SetEffectText(stone);
}

// --- Only on the page of the boards: all stones, and the details of the chosen one

void Control_EightStoneInfo_Combine::ListAll() {
    // Stones that the player lacks are listed, too; ShowRow puts the filter on their rows.
    List<int> stones = TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo.Keys();
    stones.Sort();
    for (int stone : stones) ListStone(*EightStoneRow(stone));
}
// A placed stone passes HasStone as well, so testing canEquip first can't hide the text for taking
// it off. The text is written even where there is no Image_Equip.
void Control_EightStoneInfo_Combine::ShowEquipButton(int stone) {
    const bool canEquip = HasStone(stone);
    const char* key = !canEquip         ? "UI.INVEN.ItemEquipError.1"
                      : IsPlaced(stone) ? "UI.INVEN.ItemUnEquip.2"
                                        : "UI.INVEN.ItemEquip";
    WriteText(Text_Equip, Words(key));
    if (!Image_Equip) return;
    SetUsable(Image_Equip, canEquip, IsPlaced(stone) ? ButtonPicture::Red : ButtonPicture::Golden);
}
void Control_EightStoneInfo_Combine::ShowDetails(const _TextData_EightStoneInfo& stone) {
    if (Image_Stone)
        Image_Stone->SetSprite(UIManager::instance->GetSprite(stone.strES_Icon, AtlasType::BundleIconAtlas));
    // The list needs one effect for each grade from 2 to 5; with any other length the effects are
    // left alone.
    if (Obj_GradeEffects.Count() == 4) UIManager::instance->GradeEffectOn(stone.iES_Grade, Obj_GradeEffects);
    WriteText(Text_Name, stone.strES_Name);
    PaintInGrade(Text_Name, stone.iES_Grade);
    const List<std::string> lines = SetItemInfo(stone.iES_Index);
    // Labels without a line are emptied and hidden, so that nothing of the previous stone remains.
    // Lines beyond the last label aren't shown.
    for (int i = 0; i < Text_EightStoneEffs.Count(); ++i) {
        Text_EightStoneEffs[i]->SetText(lines.Has(i) ? lines[i] : "");
        ShowPart(Text_EightStoneEffs[i], lines.Has(i));
    }
    FindSetItem(stone.iES_SetNum, stone.iES_Type);
}
// A stone without a table row closes the details. Otherwise the marks on the places are cleared
// first, so that only the place of this stone is lit. ClickEightStone works on the field chosen
// and not on the parameter, so chosen must already be this stone; ClickListItem sees to that.
// After a second press the details stay open until EightStoneResult closes them.
void Control_EightStoneInfo_Combine::Choose(int stone, bool isSecondPress) {
    const auto* row = EightStoneRow(stone);
    if (!row) return CloseDetails();
    Control_EightStone_Result& board = *Window()->ResultCon;
    board.EffectAllOff();
    ShowDetails(*row);
    if (HasStone(stone)) {
        if (isSecondPress) ClickEightStone();
        MarkPlaceOf(*row);
    }
    ShowEquipButton(stone);
    Window()->InnerConActive(true);
    board.Set_SetEffectText(stone);
}
// Shows where on the board the stone belongs.
void Control_EightStoneInfo_Combine::MarkPlaceOf(const _TextData_EightStoneInfo& stone) {
    const Control_EightStone_Result& board = *Window()->ResultCon;
    if (HeldEightStones(stone.iES_Index) == 0) // it only lies on the board, so the list has no frame around it
        UIManager::instance->Select_ListItemT(nullptr);
    board.Slots[TextDataHolder::GetTextData_EightStoneInfo().EquipDir(stone.iES_Index)]->EffOn(
        ListItem_EightStone::EffectOf(ListItem_EightStone::Deed::Chosen,
                                      board.CheckEightStoneType == StoneBoard::Black));
}
void Control_EightStoneInfo_Combine::ClickTick() {
    if (IsLocked()) return;
    const bool isTicked = !IsShown(Obj_MarkCheck);
    ShowPart(Obj_MarkCheck, isTicked);
    // Removing the tick, or setting it on the page for joining, changes nothing but the box.
    if (!isTicked || !IsInfo()) return;
    DoublieClickCheck(); // so that this only shows the stone, even if it was chosen before
    if (Rows[0]->DataKey != 0 && !Game().dicEightStone_HoldData.Empty())
        ClickListItem(Rows[0]);
    else
        CloseDetails();
}
// The stone's stats, compared with those of the stone that is in its place now.
List<std::string> Control_EightStoneInfo_Combine::SetItemInfo(int index) const {
    // iES_EquipLoc counts through the places of both boards, so it is an index into the whole list
    // and needs no FirstPlace. A stone that is already in its place has nothing to be compared
    // with, so its stats stand alone.
    const StatFuntion::Stats mine = TextDataHolder::GetTextData_EightStoneInfo().GetStatInfo(index);
    const int other = Game().listEightStone_RegistData[EightStoneRow(index)->iES_EquipLoc];
    if (other == index) return StatFuntion::MakeStr_Item_Info_Single(StatFuntion::Plain, mine);
    return StatFuntion::MakeStr_Item_Info_Compare(TextDataHolder::GetTextData_EightStoneInfo().GetStatInfo(other),
                                                  mine);
}
void Control_EightStoneInfo_Combine::FindSetItem(int iSetIndex, int iType) {
    const auto* set = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.Get(iSetIndex);
    const bool hasSet = set != nullptr;
    for (const auto& part : EightStone_Sets) ShowPart(part, hasSet);
    ShowPart(Text_EightStoneSetEff, hasSet);
    for (const auto& line : Text_EightStoneDetailEff) ShowPart(line, hasSet);
    if (!hasSet) return;
    const int placed = CountAndMarkPlaces(*set, iType);
    WriteText(Text_EightStoneSetEff,
              set->strSetItem_Name + "( " + GoalCountText(placed, StoneBoard::Places, OutOf::Tight) + ")");
    ShowSetSteps(*set, placed);
}
static void PaintReached(const Ref<Text>& label, bool isReached) {
    TextColours::PaintReached(label, isReached, TextColours::EffectsOf::EightStones);
}
// Each match adds 1, as a bool counts as 0 or 1: three stones of the set give 3. A place without a
// label in Text_SetNum is still counted. The board is that of the stone itself, given by the
// caller.
int Control_EightStoneInfo_Combine::CountAndMarkPlaces(const _TextData_SetItemInfo_New_New& set, int board) {
    int placed = 0;
    for (int i = 0; i < StoneBoard::Places; ++i) {
        const int stone = Game().listEightStone_RegistData[StoneBoard::FirstPlace(board) + i];
        const bool isOfSet = set.List_SetItem.Contains(stone);
        placed += isOfSet;
        if (Text_SetNum.Has(i)) PaintReached(Text_SetNum[i], isOfSet);
    }
    return placed;
}
void Control_EightStoneInfo_Combine::ShowSetSteps(const _TextData_SetItemInfo_New_New& set, int placed) {
    // The line moves on even if a step has no stat, so each step keeps its own label: without a
    // stat for the second step, the second label is hidden and the third step still uses the
    // third. There must be at least as many labels as SetSteps.
    int line = 0;
    for (const int needed : Control_EightStone_Result::SetSteps) {
        const Ref<Text>& label = Text_EightStoneDetailEff[line++];
        const auto* stat = set.AddedBy(needed);
        ShowPart(label, stat != nullptr);
        if (!stat) continue;
        const StatOfSet given = StatWithPieces(stat->Value, needed, placed);
        label->SetText(Words(fmt::format("UI.EightStone.{}Set", needed)) + StatGainText(stat->Key, given.Value));
        PaintReached(label, given.IsReached);
    }
}
void Control_EightStoneInfo_Combine::ClickEightStone() {
    // CanAsk comes last because it may tell the player why he has to wait, which only makes sense
    // if there is something to ask for.
    if (!IsInfo() || chosen == 0 || !CanAsk()) return;
    // This only sends the request. The places and rows change when EightStoneResult runs.
    if (IsPlaced(chosen))
        Window()->ResultCon->EightStoneRelease(chosen);
    else
        Window()->ResultCon->EightStoneEquiment(chosen);
    UIManager::instance->Select_ListItemT(nullptr);
}
// TypeChange removes the frame, the marks on the places and the details. The 0 then turns the
// board's stats from a comparison back into the plain list.
void Control_EightStoneInfo_Combine::CloseDetails() {
    Window()->ResultCon->TypeChange();
    Window()->ResultCon->Set_SetEffectText(0);
}
void Control_EightStoneInfo_Combine::OnClickClose() {
    CloseDetails();
    ListAnew();
}
