/*
 * Puts the shared behaviour of RequestBoard to work for a page whose regions open by the player's
 * level. Opening the page drops the earlier choice and asks the server for region 0; the list is
 * filled later, when the answer reaches the board. A pressed row goes through Choose, which stores
 * the row's DataKey before the repaint, because PaintSelection compares the rows with that stored
 * number.
 */
#include "ui/quests/RegionQuestCon.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/QuestRecords.h"
#include "game/texts/TextColours.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/ListItem_Request.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(RegionQuestCon, Component,
          FIELDS(_Obj_MainTap_Template, _Tr_MainTab_Parent, _infinitScroll, Text_Currunt_RequestState,
                 Text_Currunt_RemainRefleshCount, _Text_Reflash_Cost, _Image_Reflash_Cost, _Button_Reflash,
                 _Text_ReQuest_Goal, _Text_ReQuest_Explain, _Obj_Reward, _Text_Reward, _Image_Reward, ItemIcon_Reward,
                 _Obj_Cancle, _Obj_Confirm, _Image_Confirm, _Text_Confirm, List_Obj_NeedObj, List_Obj_NoneNeedObj,
                 _Obj_OnLoadingObj),
          ACTIONS(ClickMainTabForRequest, ClickConfirm, ClickCancle, ClickRemainButton))

void RegionQuestCon::Open() {
    Object().SetActive(true);
    // Dropped before the server is asked, so that a choice from an earlier visit doesn't count as
    // still listed when the new list comes.
    _i32SeletedItem = 0;
    ClickMainTabForRequest(0);
    Update_Badge();
}
void RegionQuestCon::RequestData() {
    Request_To_Server_AllRequestData(false);
}

// Without a character the level counts as 0, which keeps regions with a higher least level shut.
int RegionQuestCon::OwnRank() const {
    const Ref<PC> own = OwnCharacter();
    return own ? own->level : 0;
}
const Dictionary<int, int>& RegionQuestCon::NeededRanks() const {
    return TextDataHolder::GetTextData_Request().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll;
}
enum_TextColor RegionQuestCon::TabColor() const {
    return enum_TextColor::Gray;
}

// --- Rows

static void PaintRequest(ListItem_Request& row, bool isChosen) {
    ShowPart(row._Image_Selected, isChosen);
    for (const Ref<Text>& label : {row._Text_Title, row._Text_State})
        TextColours::SetTextColor(isChosen ? enum_TextColor::White : enum_TextColor::Gray, label);
}

void RegionQuestCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    FillRow(listArr, listItem);
}
void RegionQuestCon::PaintSelection(const Ref<ListItem>& row) {
    // Unused rows have DataKey 0, and so has an empty choice. Without the first test the two would
    // match and an empty row would look chosen.
    if (const auto request = row.As<ListItem_Request>())
        PaintRequest(*request, row->DataKey != 0 && row->DataKey == _i32SeletedItem);
}

void RegionQuestCon::ClickListItem(const Ref<ListItem_Request>& listItem) {
    Choose(listItem);
}
void RegionQuestCon::Choose(const Ref<ListItem_Request>& row) {
    _i32SeletedItem = row ? row->DataKey : 0;
    SetDetailInfo(_i32SeletedItem);
    // The whole list is repainted, since the row chosen before has to lose its mark too.
    for (const Ref<ListItem>& item : _infinitScroll->list_ListItem) PaintSelection(item);
}

// For defeats the target's name is enough, as SetDetailInfo puts the count behind it.
std::string RegionQuestCon::GoalOf(const _TextData_Request& request) const {
    return request._i32Type == request.Defeats ? request.TargetName() : RequestBoard::GoalOf(request);
}

void RegionQuestCon::Update_Badge() {
    RequestBoard::Update_Badge();
    const Ref<UICon_Quest> quests = UIManager::instance->Find<UICon_Quest>(enum_UICon::UICon_Quest);
    if (IsShown(quests)) quests->UpdateBadge();
}
