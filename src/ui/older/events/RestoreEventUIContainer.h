// The older window that brings back a lost piece of equipment for a ticket. The item comes by mail.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/Structures.h"

#include <span>

class Button;
class ListItem_RestoreEvent;
class ListItem_RestoreEventInnerTab;
class ScrollView;
class Text;
class _TextData_ItemInfo_New;
enum class RestoreMainTab : int32_t;
enum class RestoreType : int32_t;

class RestoreEventUIContainer : public Component {
public:
    void Open(int type) { Open(static_cast<::RestoreType>(type)); }
    void Open(::RestoreType _type); // Normal: for equipment from the world; Cash: for that of the shop
    void Close();
    void ClickRestoreMainTab(int tab) { SetRestoreMainTab(static_cast<::RestoreMainTab>(tab)); }
    void SetRestoreMainTab(::RestoreMainTab tab);
    void ClickRestoreInnerTab(int detailType, int arr); // detailType: a ReturnKind; arr: the place of its button
    void ClickPage(int control);                        // control: how many pages to go forward, or back if negative
    void ClickRestoreListItem(const Ref<ListItem_RestoreEvent>& ListItem);
    void RestoreListResult(std::span<const ItemInfo> _Item, int cur, int last); // a page has come; cur, last: from 1
    void ClickRestore();                       // asks whether to spend a ticket on the chosen item
    void Restore_ConfirmRecive(bool bConfirm); // the player's answer to that question
    void ClickExplain();

    Dictionary<uint64_t, ItemInfo> dicRestoreItem; // the items of the page that is shown
    ::RestoreType RestoreType{};                   // what the window was opened for
    ::RestoreMainTab RestoreMainTab{};             // the chosen tab
    static constexpr int AnyKind = 0; // stands for a ReturnKind in the tab of all items, where kinds don't count
    int RestoreInnerTab = AnyKind;    // the ReturnKind that is listed
    int CurPage = 1, LastPage = 1;
    uint64_t uClickedUnique = 0; // the chosen item; 0: none

    Ref<Text> Text_Title, Text_Page, Text_Detail_Title, Text_Detail_Content;
    Ref<SceneObject> Image_Selected, InnerTabContainer, TitleContainer, Button_Type1_Restore;
    Ref<ScrollView> ScrollRect_Restore;
    Ref<Button> Page_Before, Page_Next;
    List<Ref<SceneObject>> Button_Type1_Tab, Image_Tab;
    List<Ref<Text>> Text_Tab, Text_InnerTab;
    List<Ref<ListItem_RestoreEventInnerTab>> Button_Type1_InnerTab;
    List<Ref<ListItem_RestoreEvent>> ListItem_RestoreEvent_;

    RestoreEventUIContainer() : Component(Steps::None) {}

private:
    void OfferKinds();                 // shows a button for each kind of item of the chosen tab
    void ShowFirstPageOf(int kind);    // kind: as RestoreInnerTab has it
    void GetRestoreItemList(int page); // does nothing if this page was the last one asked for
    void ShowPage();                   // its number, and the buttons for its neighbours
    void SetExchangeList();            // fills the rows with dicRestoreItem
    void Set_Image_Selected(const Ref<ListItem_RestoreEvent>& row); // chooses its item; null: none

    struct Request {
        int CurRestoreMainTab, CurRestoreInnerTab, CurCurPage;
        bool operator==(const Request&) const = default;
    };
    std::optional<Request> lastRequest;            // what was asked for last, so that it isn't asked for twice
    const _TextData_ItemInfo_New* _Info = nullptr; // the row of the chosen item
};
