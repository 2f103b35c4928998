/*
 * Shows the player's saved places as rows and turns presses of buttons into requests to the
 * server. Rows, the chosen key and the requests use the same number, the position in the player's
 * list, so a deletion can shift it. The buttons don't change the list themselves: the
 * ServerRespons methods redraw through UpdateUI once the server has agreed, and UpdateUI fills the
 * rows before it chooses one. The number of charms also follows news about items.
 */
#include "ui/maps/UICon_MapSave.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/MapRules.h"
#include "protocol/World.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/WindowKinds.h"
#include "ui/maps/UICon_Confirm_MapNameEdit.h"

COMPONENT(ListItem_MapSave, ListItem, FIELDS(_Text_Name, _Image_Seleted), ACTIONS(ClickListItem, Click_Warp))
COMPONENT(UICon_MapSave, UICon,
          FIELDS(_Text_Title, _List_listItem_MapSaves, _Text_MoveItemNum, _Text_CurruntSavedPos, _Obj_NoneList,
                 Button_Delete, Button_Rename),
          ACTIONS(Close, Click_Delete, ClickNameChange, Click_SaveCurruntPos))

[[maybe_unused]] static const bool refreshes = WindowKinds::RefreshesWith<UICon_MapSave>(
    Refresh::Items, enum_UICon::UICon_MapSave, [](UICon_MapSave& window) { window.UpdateUi_CharmItem(); });

namespace {
// Taken from the name field of the request, so that the limit of the input follows what the
// request can hold.
constexpr int LongestName = decltype(CP_CASH_ITEM_WARP::m_wszName)::MaxLength;

const List<PersonalWarpInfo>& Places() {
    return Game()._list_PersonalWarpInfo;
}
void Ask(int key, CP_CASH_ITEM_WARP_enum_Type what, const std::string& name = "") {
    Game().networkMain->UI_MapSave(key, what, name);
}
int Charms() {
    return Game().GetItemInvenCnt(ItemDetailType::Special_Charm);
}
} // namespace

// --- One place

void ListItem_MapSave::Set(int i32DataKey) {
    DataKey = i32DataKey;
    // An entry can exist and still count as no place: its map index has to be above 0. Has comes
    // first, as it guards the access by number.
    const bool isThere = Places().Has(i32DataKey) && Places()[i32DataKey]._Struct_PersonalWarpinfo._i32MapIndex > 0;
    Object().SetActive(isThere);
    if (isThere) _Text_Name->SetText(Places()[i32DataKey].Name);
}
void ListItem_MapSave::ClickListItem() {
    if (const auto window = Opened<UICon_MapSave>(enum_UICon::UICon_MapSave)) window->ClickListItem(Ref(this));
}
void ListItem_MapSave::Click_Warp() {
    if (const auto window = Opened<UICon_MapSave>(enum_UICon::UICon_MapSave)) window->Click_WarpTry(DataKey);
}

// --- The list

void UICon_MapSave::Open() {
    const InnerMapInfo* place = CurrentInnerMap();
    // Without a known inner map, the window opens all the same.
    if (place && place->MiniMapUse == enum_MiniMapUse::NonClickable) return ToastWords("UI.MAPSAVE.MSG.1");
    UICon::Open();
    UpdateUI(true);
}

const PersonalWarpInfo* UICon_MapSave::Chosen() const {
    return Places().Has(_i32_SeletedKey) ? &Places()[_i32_SeletedKey] : nullptr;
}

void UICon_MapSave::UpdateUI(bool bIsOpen) {
    WriteText(_Text_Title, Words(fmt::format("Ui.MapSave.Title_{}", ToInt(Game()._e_CashWarpListType))));
    bool isAnyShown = false;
    for (int i = 0; i < _List_listItem_MapSaves.Count(); ++i) {
        SetListItem(i, _List_listItem_MapSaves[i], false, 0);
        // Asked after the row was set, since Set decides whether it is shown. One shown row is
        // enough to hide the note about an empty list.
        isAnyShown |= IsShown(_List_listItem_MapSaves[i]);
    }
    ShowPart(_Obj_NoneList, !isAnyShown);
    // Key 0 may be missing too, when the list is empty. Chosen is then null, and ClickListItem
    // turns the key into -1.
    if (bIsOpen || !Chosen()) _i32_SeletedKey = 0;
    const bool isThere = Chosen() && _List_listItem_MapSaves.Has(_i32_SeletedKey);
    ClickListItem(isThere ? _List_listItem_MapSaves[_i32_SeletedKey] : Ref<ListItem_MapSave>());
    UpdateUi_CharmItem();
    _Text_CurruntSavedPos->SetText(PlacesText(Places().Count(), CP_CASH_ITEM_WARP::MostPlaces));
}

void UICon_MapSave::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    if (const auto row = listItem.As<ListItem_MapSave>()) row->Set(listArr);
}

void UICon_MapSave::UpdateUi_CharmItem() {
    _Text_MoveItemNum->SetText(PiecesInText(Charms()));
}

void UICon_MapSave::ClickListItem(const Ref<ListItem_MapSave>& row) {
    // Chosen reads this key, so it is set before the buttons are lit.
    _i32_SeletedKey = row ? row->DataKey : -1;
    SetLit(Button_Delete, Chosen());
    SetLit(Button_Rename, Chosen());
    for (const Ref<ListItem_MapSave>& each : _List_listItem_MapSaves)
        ShowPart(each->_Image_Seleted, row && each->DataKey == row->DataKey);
}

// --- Buttons

void UICon_MapSave::Click_WarpTry(int i32Datakey) {
    // The charms are only counted here, not taken. Both checks come before the request, and the
    // first that fails is the one the player is told about.
    if (Charms() < 1) return ToastWords("UI.MAPSAVE.MSG.6");
    if (const int reasons = Game().TryWarp_ExceptionQuestWarpCheck({enum_TryWarpBit::GwangSal}))
        return Game().TryWarpErrorMsg(reasons);
    Ask(i32Datakey, CP_CASH_ITEM_WARP_enum_Type::Warp);
}

void UICon_MapSave::Click_Delete() {
    if (Chosen()) return Ask(_i32_SeletedKey, CP_CASH_ITEM_WARP_enum_Type::Delete);
    ToastWords("UI.MAPSAVE.MSG.2");
    Log::Info("UICon_MapSave - Click_Delete - Error Try : {}", _i32_SeletedKey);
}

void UICon_MapSave::ClickNameChange() {
    if (!Chosen()) return ToastWords("UI.MAPSAVE.MSG.2");
    // Copied, as fill is handed to the UI manager and so doesn't depend on an entry of a list that
    // can change.
    const std::string name = Chosen()->Name;
    const auto fill = [this, name](enum_UICon kind) {
        UIManager::instance->Find<UICon_Confirm_MapNameEdit>(kind)->Set({this, &UICon_MapSave::ClickNameChangeConfirm},
                                                                        {.Title = Words("UI.MAPSAVE.MSG.3"),
                                                                         .Explain = Words("UI.MAPSAVE.MSG.4"),
                                                                         .Limit = LongestName,
                                                                         .Text = name,
                                                                         .Hint = Words("UI.MAPSAVE.MSG.5") + name});
    };
    UIManager::instance->UIOpen(enum_UICon::UICon_Confirm_MapNameEdit, {this, fill});
}
void UICon_MapSave::ClickNameChangeConfirm(bool bConfirm, const std::string& StrNewName) {
    if (bConfirm) Ask(_i32_SeletedKey, CP_CASH_ITEM_WARP_enum_Type::NameChange, StrNewName);
}

void UICon_MapSave::Click_SaveCurruntPos() {
    // An unknown map skips the check of its type; the limit on the number of places holds
    // regardless.
    const std::shared_ptr<MapInfo> map = CurrentMap();
    if (map && !MapRules::AllowsSaving(map->MapType)) return ToastWords("SYSTEM.ERROR.SAVEWARP");
    if (Places().Count() >= CP_CASH_ITEM_WARP::MostPlaces) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    // A new place gets the number after the last one: with 3 places, numbered 0 to 2, the request
    // carries 3.
    Ask(Places().Count(), CP_CASH_ITEM_WARP_enum_Type::Regist_CurPos);
}

// --- Answers

void UICon_MapSave::ServerRespons_SaveCurruntPos(int i32Result) {
    if (i32Result == 0) UpdateUI(false);
}

void UICon_MapSave::ServerRespons_Deleted(int i32IsOk, int i32Datakey) {
    // With place 3 chosen and place 1 deleted, the key becomes 2 and still means the same place.
    // If the chosen place itself was deleted, the key stays and now means the one that followed.
    // If none followed, UpdateUI goes back to the first.
    if (i32IsOk != 0) return;
    if (i32Datakey < _i32_SeletedKey) --_i32_SeletedKey; // the chosen place has moved up by one
    UpdateUI(false);
}

void UICon_MapSave::ServerRespons_NameChange(int i32Result) {
    if (i32Result == 0) UpdateUI(false);
}
