/*
 * Opens and closes the window and gives the RequestBoard base what depends on the player and on
 * this window: his rank, the ranks needed, the tab colour, and how a row is chosen and framed. A
 * press on a row runs from ClickListItem to Choose, which stores the row's DataKey in
 * _i32SeletedItem and shows its details. PaintSelection later compares rows with that same field,
 * where 0 stands for no choice.
 */
#include "ui/quests/UICon_Request.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowRules.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/ListItem_Request.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Request, UICon,
          FIELDS(_Obj_MainTap_Template, _Tr_MainTab_Parent, _infinitScroll, Text_Currunt_RequestState,
                 Text_Currunt_RemainRefleshCount, _Text_Reflash_Cost, _Image_Reflash_Cost, _Button_Reflash,
                 _Text_ReQuest_Goal, _Text_ReQuest_Explain, _Obj_Reward, _Text_Reward, _Image_Reward, ItemIcon_Reward,
                 _Obj_Cancle, _Obj_Confirm, _Image_Confirm, _Text_Confirm, List_Obj_NeedObj, List_Obj_NoneNeedObj,
                 _Obj_OnLoadingObj),
          ACTIONS(ClickMainTabForRequest, ClickConfirm, ClickCancle, ClickReflesh))

void UICon_Request::Open() {
    // Returns before the base class opens anything, so a hidden window doesn't ask the server for
    // its data either.
    if (IsHiddenByServer(enum_UICon::UICon_Request)) return;
    UICon::Open();
    _i32SeletedItem = 0;
    Request_To_Server_AllRequestData(false);
    ClickMainTabForRequest(0);
    Update_CurruntState();
    Update_Badge();
}
void UICon_Request::Close() {
    UICon::Close();
    // The manager keeps a selection of its own, so it has to be cleared together with the key
    // below.
    UIManager::instance->Select_ListItem(nullptr);
    _i32SeletedItem = 0;
}

int UICon_Request::OwnRank() const {
    const Ref<PC> own = OwnCharacter();
    return own ? own->myunghoindex : 0;
}
const Dictionary<int, int>& UICon_Request::NeededRanks() const {
    return TextDataHolder::GetTextData_Request().LeastTitles;
}
enum_TextColor UICon_Request::TabColor() const {
    return enum_TextColor::White;
}

// --- Rows

void UICon_Request::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    FillRow(listArr, listItem);
}
void UICon_Request::PaintSelection(const Ref<ListItem>& row) {
    // While nothing is chosen, the stored key is 0. Without the first test, a row whose DataKey is
    // 0 would then be framed.
    UIManager::instance->FrameListItem(&row->Object(), row->DataKey != 0 && row->DataKey == _i32SeletedItem);
}

void UICon_Request::ClickListItem(const Ref<SceneObject>& listItem) {
    UICon::ClickListItem(listItem);
    // Without a list item this passes null on, and Choose then clears the selection and sets the
    // details for key 0.
    Choose(listItem ? listItem->GetComponent<ListItem_Request>() : nullptr);
}
void UICon_Request::Choose(const Ref<ListItem_Request>& row) {
    UIManager::instance->Select_ListItem(row ? &row->Object() : nullptr);
    _i32SeletedItem = row ? row->DataKey : 0;
    SetDetailInfo(_i32SeletedItem);
}
