/*
 * Runs the three pages around one list of owned stones and one chosen stone. ClickTab sets UIType,
 * and by it a press in the list either chooses a stone or hands it to CombineCon. A first press
 * goes through PressStone to SetDetailInfo, a second one to ClickRegistOrRemove; ClickedID and
 * DetailInfoType carry the choice between them. Requests are put together by place in RegistID,
 * and the window changes only when RegistResult draws list and places again. Open has to come
 * first, as it brings the list of set stones to its full length.
 */
#include "ui/older/stones/EightStoneUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/PlacedStones.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Growth.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/stones/EightStoneCombineCon.h"
#include "ui/older/stones/EightStoneConfirmation.h"
#include "ui/older/stones/EightStoneRows.h"
#include "ui/stones/EightStoneIcon.h"

COMPONENT(EightStoneUIContainer, Component,
          FIELDS(TitleContainer, CenterEff, Image_Selected, Image_Selected_RegistLoc, DetailInfo, EffectInfo,
                 Image_BotBG, m_ConfirmBadge, Checkmarks, Containers, Image_Active, ListItem_ESLine,
                 ScrollRect_EightStone, ListItem_ESHold, ListItem_ESRegist, Text_Selected, Text_Detail_Name,
                 Text_Detail_Cnt, Text_Detail_Explain, Text_RegistOrRemove, Text_Effect_Explain, Detail_EightStoneIcon,
                 Button_Type1_Detail, CombineCon, ConfirmationCon),
          ACTIONS(Open, Close, CallUIAllOff, ClickTab, SetEightStoneList, DetailInfoClose, ClickRegistOrRemove,
                  ClickAutoRegist))
OPTIONAL(EightStoneUIContainer, Image_Active) // there are no stones of grade 0

std::string EightStoneUIContainer::StatsOf(const _TextData_EightStoneInfo& row) {
    std::string lines;
    // Each stat ends with a line break, the last one too.
    for (const auto& [stat, value] : row.dicES_Stats) lines += StatGainText(stat, value) + "\n";
    return lines;
}

void EightStoneUIContainer::Open() {
    // ClickAutoRegist reads this list by place without asking for its length, so it needs an entry
    // for each place. A longer list is left alone.
    if (List<int>& placed = Game().listEightStone_RegistData; placed.Count() < GrowthState::PlacesForStones)
        placed.Resize(GrowthState::PlacesForStones);
    // The top bar is only lent to this window; Close gives it back with null.
    LendTopBar(TitleContainer);
    ShowPart(ConfirmationCon->m_ConfirmContainer, false); // a question may still be open from the last time
    ClickTab(0);
}
void EightStoneUIContainer::Close() {
    if (const auto badges = OlderBadges()) badges->EightStoneUIOff();
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
void EightStoneUIContainer::CallUIAllOff() {
    // Unlike Close, this leaves the badges and the top bar as they are.
    UICon::GoOutOfView(Object());
}

void EightStoneUIContainer::ClickTab(int index) {
    PaintTabs(Checkmarks, index);
    for (int i = 0; i < Containers.Count(); ++i) ShowPart(Containers[i], i == index);
    const auto badges = OlderBadges();
    // The dot is only lit here, not put out; ConfirmationTab does that when the player looks at
    // the page.
    if (badges && !badges->list_Badge_EightStoneRedrawID.Empty()) ShowPart(m_ConfirmBadge, true);
    // Has to be set before the list is filled, because SetListItem_Hold asks it whether materials
    // must be subtracted.
    UIType = static_cast<EightStoneUIType>(index);
    switch (UIType) {
    case EightStoneUIType::Regist:
        ListStones(AllGrades);
        SetRegistEightStone();
        break;
    case EightStoneUIType::Combine: CombineCon->CombineTab(); break;
    case EightStoneUIType::Confirmation:
        // ConfirmationTab takes away the frame around the row itself, but not the one around a
        // place.
        MarkPlace(nullptr);
        ConfirmationCon->ConfirmationTab();
        break;
    }
}

// --- Frames around the chosen stone

void EightStoneUIContainer::Mark(const Ref<SceneObject>& row, bool hasCaption) {
    MoveMark(Image_Selected, row, &Object());
    ShowWithBox(Text_Selected, hasCaption);
}
void EightStoneUIContainer::MarkPlace(const Ref<SceneObject>& place) {
    MoveMark(Image_Selected_RegistLoc, place, &Object(), 10);
}

// --- The stones that the player owns

void EightStoneUIContainer::SetEightStoneList(int iGrade) {
    // The materials go first, since the rows show what is left after them; the other way round,
    // the new rows would still lack those stones.
    if (UIType == EightStoneUIType::Combine) CombineCon->CombineListInit();
    ListStones(iGrade);
}
void EightStoneUIContainer::ListStones(int iGrade) {
    CurGradeTab = iGrade;
    // The rows are about to get other stones, so a choice and its frame can't outlast this.
    SetEightStoneEffInfo();
    for (int i = 0; i < Image_Active.Count(); ++i) ShowPart(Image_Active[i], i == iGrade);
    List<int> stones;
    for (const auto& [stone, data] : Game().dicEightStone_HoldData) {
        const auto* row = EightStoneRow(stone);
        // A stone whose pieces are all set has none free and gets no row.
        if (row && (iGrade == AllGrades || row->iES_Grade == iGrade) && PlacedStones::Free(stone) > 0)
            stones.Add(stone);
    }
    // Gives the rows a fixed order by number, whatever order the dictionary has.
    stones.Sort();
    // Takes the last index that is needed, not the count, so with no stones this is -1.
    UIManager::CheckAndCreateTab(ListItem_ESHold, stones.Count() - 1);
    // Rows are kept and used again. If 8 were filled and now 5 are, the last three stay hidden,
    // and their ID of 0 keeps ShowLeft from finding them under an old stone.
    for (const auto& row : ListItem_ESHold) {
        row->ID = 0;
        row->Object().SetActive(false);
    }
    for (int i = 0; i < stones.Count(); ++i) SetListItem_Hold(i, stones[i], PlacedStones::Free(stones[i]));
    ScrollRect_EightStone->SetVerticalPosition(1);
}

void EightStoneUIContainer::SetListItem_Hold(int arr, int key, int cnt) {
    ::ListItem_ESHold& row = *ListItem_ESHold[arr];
    const auto badges = OlderBadges();
    ShowPart(row.Image_Badge, badges && badges->List_EightStoneBadgeIndex.Contains(key));
    row.ID = key;
    row.EightStoneIcon->SetIcon(key);
    const int used = UIType == EightStoneUIType::Combine ? CombineCon->CountOf(key) : 0;
    // With 5 free and 4 among the materials the row shows 1; with all 5 there it is hidden. It
    // keeps its ID even then, so that ShowLeft finds it again when a stone is taken back.
    row.Object().SetActive(used == 0 || used < cnt);
    row.Text_Cnt->SetText(CountInCorner(cnt - used, CornerOf::Piece));
}
void EightStoneUIContainer::ShowLeft(int stone) {
    // Only the row of this stone is drawn again, so the list neither scrolls nor loses its order
    // while materials are picked.
    for (int i = 0; i < ListItem_ESHold.Count(); ++i)
        if (ListItem_ESHold[i]->ID == stone) SetListItem_Hold(i, stone, PlacedStones::Free(stone));
}

void EightStoneUIContainer::SetEightStoneEffInfo() {
    Mark(nullptr);
    MarkPlace(nullptr);
    ShowPart(DetailInfo, false);
    ShowPart(EffectInfo, true);
    ClickedID = 0;
    DetailInfoType = Held;
    Dictionary<int, int> dic_EightStoneEff;
    // Empty places hold 0, which has no row, and so add nothing. Stats of the same kind are added
    // up: 10 from one stone and 15 from another give a single line with 25.
    for (int stone : Game().listEightStone_RegistData)
        if (const auto* row = EightStoneRow(stone))
            for (const auto& [stat, value] : row->dicES_Stats) dic_EightStoneEff.Ensure(stat) += value;
    std::string lines;
    for (const auto& [stat, value] : dic_EightStoneEff) lines += StatGainText(stat, value) + "\n";
    Text_Effect_Explain->SetText(!lines.empty() ? lines : Words("EightStoneUIContainer.SetEightStoneEffInfo.1.1"));
}

void EightStoneUIContainer::SetRegistEightStone() {
    // Put out first; a single filled place is enough to light it again in the loop.
    ShowPart(CenterEff, false);
    const List<int>& placed = Game().listEightStone_RegistData;
    for (int i = 0; i < placed.Count() && ListItem_ESRegist.Has(i); ++i) {
        ::ListItem_ESRegist& place = *ListItem_ESRegist[i];
        // A number that the table doesn't know is shown as an empty place, and its ID becomes 0,
        // so a press there has no effect.
        const bool isFilled = EightStoneRow(placed[i]) != nullptr;
        place.ID = isFilled ? placed[i] : 0;
        ShowPart(place.Image_Loc, !isFilled);
        ShowPart(place.EightStoneIcon, isFilled);
        if (ListItem_ESLine.Has(i)) ShowPart(ListItem_ESLine[i], isFilled);
        // A filled place keeps its ItemCover as it is. Here the cover is only put out, for empty
        // places; RegistResult is what lights it.
        if (isFilled) {
            place.EightStoneIcon->SetIcon(placed[i]);
            ShowPart(CenterEff, true);
        } else
            ShowPart(place.ItemCover, false);
    }
}

// --- The chosen stone

void EightStoneUIContainer::HoldListItemClick(const Ref<::ListItem_ESHold>& row) {
    if (UIType == EightStoneUIType::Combine) return CombineCon->AddCombineList(row);
    // The free pieces are counted again, as the row may have been drawn before the last change. On
    // the third page a press does nothing.
    if (UIType == EightStoneUIType::Regist && PlacedStones::Free(row->ID) > 0)
        PressStone(&row->Object(), row->ID, Held);
}
void EightStoneUIContainer::RegistListItemClick(const Ref<::ListItem_ESRegist>& row) {
    PressStone(&row->Object(), row->ID, Placed);
}
void EightStoneUIContainer::PressStone(const Ref<SceneObject>& row, int id, DetailOf type) {
    // Also stops presses on an empty row or place, whose ID is 0.
    if (!EightStoneRow(id)) return;
    // The type counts as well, because the same stone can be both in the list and set. A press on
    // the set one after the one in the list shows its details and doesn't yet take it out.
    if (id == ClickedID && type == DetailInfoType)
        ClickRegistOrRemove();
    else
        SetDetailInfo(row, id, type);
}

void EightStoneUIContainer::SetDetailInfo(const Ref<SceneObject>& listitem, int id, DetailOf type) {
    // Used without a test: PressStone has already made sure that the row exists.
    const _TextData_EightStoneInfo& row = *EightStoneRow(id);
    ClickedID = id;
    DetailInfoType = type;
    Mark(listitem);
    ShowPart(DetailInfo, true);
    ShowPart(EffectInfo, false);
    const bool isHeld = type == Held;
    // marks the place where the stone can be set
    const bool hasPlace = isHeld && ListItem_ESRegist.Has(row.iES_EquipLoc);
    MarkPlace(hasPlace ? Ref<SceneObject>(&ListItem_ESRegist[row.iES_EquipLoc]->Object()) : nullptr);
    ShowPart(Image_BotBG, isHeld); // the box behind the count
    if (isHeld) Text_Detail_Cnt->SetText(CountInCorner(PlacedStones::Free(id), CornerOf::Piece));
    Button_Type1_Detail->SetSpriteName(isHeld ? ButtonPicture::OlderGolden : ButtonPicture::OlderRed);
    Text_RegistOrRemove->SetText(isHeld ? Words("EightStoneUIContainer.SetDetailInfo.405.40")
                                        : Words("EightStoneUIContainer.SetDetailInfo.415.40"));
    Text_Selected->SetText(isHeld ? Words("EightStoneUIContainer.SetDetailInfo.406.34")
                                  : Words("EightStoneUIContainer.SetDetailInfo.416.34"));
    Text_Detail_Name->SetText(row.strES_Name);
    PaintInGrade(Text_Detail_Name, row.iES_Grade);
    Detail_EightStoneIcon->SetIcon(id);
    Text_Detail_Explain->SetText(StatsOf(row));
}
void EightStoneUIContainer::DetailInfoClose() {
    SetEightStoneEffInfo();
}

// --- Setting stones and taking them out

// Setting or taking out stones is under way. The answer doesn't say which stones it is about, so only one can be
// awaited.
static bool IsSettingAwaited() {
    return MustWaitFor(CP_EightStone_Regist::ProtocolId);
}
void EightStoneUIContainer::RegistIDInit() {
    // Each request begins with zeros, so that no stone of an earlier one is asked for again.
    RegistID = List<int>::Sized(GrowthState::PlacesForStones);
}
void EightStoneUIContainer::ClickRegistOrRemove() {
    const auto* row = EightStoneRow(ClickedID);
    if (!row || IsSettingAwaited()) return;
    RegistIDInit();
    // A stone whose place lies outside the list can't be asked for, and nothing is sent.
    if (!RegistID.Has(row->iES_EquipLoc)) return;
    RegistID[row->iES_EquipLoc] = row->iES_Index;
    // The list holds just this one stone, and where the player chose it decides between setting
    // and taking out.
    Regist(DetailInfoType == Held ? CP_EightStone_Regist::Equip : CP_EightStone_Regist::Release);
}
void EightStoneUIContainer::ClickAutoRegist() {
    if (ClickedID != 0 || IsSettingAwaited()) return; // the details of a chosen stone have a button of their own
    RegistIDInit();
    bool isBetter = false;
    for (const auto& [stone, data] : Game().dicEightStone_HoldData) {
        const auto* row = EightStoneRow(stone);
        // A stone without a row gets -1, which is no place, so the next test passes over it.
        const int place = row ? row->iES_EquipLoc : -1;
        // The table numbers the stones of a place by grade, so the highest number is the best.
        if (!RegistID.Has(place) || RegistID[place] >= stone) continue;
        // Only a higher number than the one already set is worth asking for. If 203 is set and
        // 201, 205 and 207 are owned for that place, 201 drops out here and 207 wins over 205, in
        // whichever order they come.
        if (Game().listEightStone_RegistData[place] >= stone) continue;
        RegistID[place] = stone;
        isBetter = true;
    }
    // If each place already has its best stone, no request goes out.
    if (isBetter) Regist(CP_EightStone_Regist::Equip);
}
void EightStoneUIContainer::Regist(int what) {
    // PlacedStones gets the order as well as the request, since the answer names no stones;
    // RegistResult reads it back from there.
    Asked.Ask(*this, CP_EightStone_Regist::ProtocolId, [&] { PlacedStones::Ask(what, RegistID); });
}
void EightStoneUIContainer::RegistResult() {
    const PlacedStones::Order& done = PlacedStones::Asked();
    // Lights the covers of the places that were just set. This comes before SetRegistEightStone,
    // which puts out the cover of a place that turns out to be empty.
    for (int place = 0; place < done.Stones.Count(); ++place)
        if (done.What == CP_EightStone_Regist::Equip && done.Stones[place] != 0 && ListItem_ESRegist.Has(place))
            ShowPart(ListItem_ESRegist[place]->ItemCover, true);
    // Keeps the listed grade but drops the choice, as the numbers of free pieces have changed. On
    // the second page it also empties the materials.
    SetEightStoneList(CurGradeTab);
    SetRegistEightStone();
    Game().AllBuffCheck();
}
