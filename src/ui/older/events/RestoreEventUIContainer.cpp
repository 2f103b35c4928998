/*
 * Lets the player look through lost equipment and bring an item back for a ticket. Open sets
 * whether the items are those of the world or of the shop, then chooses the tab for all of them,
 * which asks for the first page; the other tabs first offer a choice of kinds. Answers arrive in
 * RestoreListResult, which replaces dicRestoreItem and the rows. A choice goes through
 * Set_Image_Selected, which sets _Info and uClickedUnique together; ClickRestore needs the one and
 * Restore_ConfirmRecive sends the other.
 */
#include "ui/older/events/RestoreEventUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/DoubledItems.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/hud/dialogs/ConfirmManager2.h"
#include "ui/items/ItemMarks.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/OlderEventRows.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/market/ExchangeUIContainer.h"

COMPONENT(RestoreEventUIContainer, Component,
          FIELDS(Text_Title, Text_Page, Page_Before, Page_Next, Text_Detail_Title, Text_Detail_Content, Image_Selected,
                 InnerTabContainer, TitleContainer, Button_Type1_Restore, ScrollRect_Restore, Button_Type1_Tab,
                 Image_Tab, Text_Tab, Text_InnerTab, Button_Type1_InnerTab, ListItem_RestoreEvent_),
          ACTIONS(Open, Close, ClickRestoreMainTab, ClickPage, ClickRestore, ClickExplain))

namespace {
// The window opens for equipment from the world, or for that of the shop. They differ in these texts, by their keys,
// and in the ticket.
struct RestoreForm {
    const char* Title;
    const char *Question, *QuestionTitle;
    const char *Explanation, *ExplanationTitle, *ExplanationHeading; // Explanation: a name in TextData_Define
    int Ticket;
};
// Any type but Cash gets the form of the world. Both forms are static, so the reference stays good
// after the call.
const RestoreForm& FormOf(RestoreType type) {
    static constexpr RestoreForm world{.Title = "RestoreEventUIContainer.Open.74.31",
                                       .Question = "RestoreEventUIContainer.ClickRestore.387.141",
                                       .QuestionTitle = "RestoreEventUIContainer.ClickRestore.389.109",
                                       .Explanation = "RestoreEventExplain1",
                                       .ExplanationTitle = "RestoreEventUIContainer.ClickExplain.421.172",
                                       .ExplanationHeading = "RestoreEventUIContainer.ClickExplain.421.180",
                                       .Ticket = KnownItem::ReturnTicket};
    static constexpr RestoreForm shop{.Title = "RestoreEventUIContainer.Open.81.31",
                                      .Question = "RestoreEventUIContainer.ClickRestore.393.141",
                                      .QuestionTitle = "RestoreEventUIContainer.ClickRestore.395.109",
                                      .Explanation = "RestoreEventExplain2",
                                      .ExplanationTitle = "RestoreEventUIContainer.ClickExplain.429.172",
                                      .ExplanationHeading = "RestoreEventUIContainer.ClickExplain.429.180",
                                      .Ticket = KnownItem::ShopReturnTicket};
    return type == RestoreType::Cash ? shop : world;
}
} // namespace

bool GameScreen::OfferLostEquipment(bool isOfShop) {
    const Ref<PlayUIManager> older = Game().PlayUIManager_;
    // Nothing has been closed yet at this point, so on false the screen is as it was.
    if (!older || !older->RestoreEventUIContainer_) return false;
    UIManager::instance->CloseEverything();
    // Open doesn't do this itself: it only fills the window.
    UICon::ComeIntoView(older->RestoreEventUIContainer_->Object());
    older->RestoreEventUIContainer_->Open(isOfShop ? RestoreType::Cash : RestoreType::Normal);
    return true;
}

void RestoreEventUIContainer::Open(::RestoreType _type) {
    // A request doesn't hold the RestoreType. Without this, the first request for the shop could
    // equal the last one for the world, and GetRestoreItemList would drop it and leave the old
    // list.
    lastRequest.reset();
    RestoreType = _type;
    LendTopBar(TitleContainer);
    Text_Title->SetText(Words(FormOf(RestoreType).Title));
    // The shop has never sold weapons or armour, so there are none to bring back.
    for (const auto tab : {RestoreMainTab::Weapon, RestoreMainTab::Armor})
        ShowPart(Button_Type1_Tab[ToInt(tab)], RestoreType != RestoreType::Cash);
    // Until the answer comes there is one page of one, so ClickPage finds no other page to ask
    // for.
    CurPage = LastPage = 1;
    ShowPage();
    // Comes last, since it sends the request, and that reads RestoreType.
    SetRestoreMainTab(RestoreMainTab::All);
}
void RestoreEventUIContainer::Close() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

// --- The kinds of items

namespace {
struct RestoreKind {
    int DetailType;
    const char* Key;
};
// The place in a list is the place of the button, and DetailType is what the server is asked for.
// A list longer than the row of buttons would lose its end.
std::vector<RestoreKind> RestoreKindsOf(RestoreMainTab tab, bool isCash) {
    using namespace ReturnKind;
    switch (tab) {
    case RestoreMainTab::Weapon:
        return {{Sword, "RestoreEventUIContainer.SetRestoreMainTab.200.45"},
                {Bow, "RestoreEventUIContainer.SetRestoreMainTab.201.45"},
                {Fan, "RestoreEventUIContainer.SetRestoreMainTab.202.45"},
                {Staff, "RestoreEventUIContainer.SetRestoreMainTab.203.45"},
                {Needle, "RestoreEventUIContainer.SetRestoreMainTab.Needle"},
                {Fist, "RestoreEventUIContainer.SetRestoreMainTab.Gauntlet"},
                {Gun, "RestoreEventUIContainer.SetRestoreMainTab.Gun"}};
    case RestoreMainTab::Armor:
        return {{Cap, "RestoreEventUIContainer.SetRestoreMainTab.217.45"},
                {Top, "RestoreEventUIContainer.SetRestoreMainTab.218.45"},
                {Bottom, "RestoreEventUIContainer.SetRestoreMainTab.219.45"},
                {Shoes, "RestoreEventUIContainer.SetRestoreMainTab.220.45"},
                {Shield, "RestoreEventUIContainer.SetRestoreMainTab.221.45"}};
    case RestoreMainTab::Accessories:
        // The shop has belts where the world has necklaces, and its texts have their own keys.
        if (isCash)
            return {{Bracelet, "RestoreEventUIContainer.SetRestoreMainTab.244.49"},
                    {Ring, "RestoreEventUIContainer.SetRestoreMainTab.245.49"},
                    {Belt, "RestoreEventUIContainer.SetRestoreMainTab.246.49"}};
        return {{Necklace, "RestoreEventUIContainer.SetRestoreMainTab.230.49"},
                {Bracelet, "RestoreEventUIContainer.SetRestoreMainTab.231.49"},
                {Ring, "RestoreEventUIContainer.SetRestoreMainTab.232.49"}};
    // The tab for all items has no kinds to choose from.
    default: return {};
    }
}
} // namespace

// The member RestoreMainTab has the name of its enum. Before :: C++ looks only for types and
// namespaces, so RestoreMainTab::All is the enum's value, while the bare name is the member; the
// parameter's type needs the :: in front. RestoreType works the same way.
void RestoreEventUIContainer::SetRestoreMainTab(::RestoreMainTab tab) {
    Set_Image_Selected(nullptr);
    RestoreMainTab = tab;
    PaintTabs(Image_Tab, ToInt(tab));
    const bool isAll = tab == RestoreMainTab::All;
    ShowPart(InnerTabContainer, !isAll);
    // Only the tab for all items asks the server right away. The others wait for a kind, and the
    // old list stays until then.
    if (isAll)
        ShowFirstPageOf(AnyKind);
    else
        OfferKinds();
    // ClickRestoreInnerTab writes the chosen kind over the name of its tab, so the names are put
    // back whenever a main tab is chosen.
    Text_Tab[ToInt(RestoreMainTab::Weapon)]->SetText(Words("RestoreEventUIContainer.SetRestoreMainTab.258.32"));
    Text_Tab[ToInt(RestoreMainTab::Armor)]->SetText(Words("RestoreEventUIContainer.SetRestoreMainTab.259.32"));
    Text_Tab[ToInt(RestoreMainTab::Accessories)]->SetText(Words("RestoreEventUIContainer.SetRestoreMainTab.260.32"));
}
void RestoreEventUIContainer::OfferKinds() {
    const std::vector<RestoreKind> kinds = RestoreKindsOf(RestoreMainTab, RestoreType == RestoreType::Cash);
    if (kinds.empty()) return;
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        // With seven buttons, the three kinds of accessories use the places 0 to 2, and 3 to 6 are
        // hidden. Buttons left over from the weapons would otherwise still send their old
        // DetailType.
        const bool isUsed = i < static_cast<int>(kinds.size());
        ShowPart(Button_Type1_InnerTab[i], isUsed);
        if (!isUsed) continue;
        const RestoreKind& kind = kinds[static_cast<size_t>(i)];
        Button_Type1_InnerTab[i]->DetailType = kind.DetailType;
        Text_InnerTab[i]->SetText(Words(kind.Key));
    }
}
void RestoreEventUIContainer::ClickRestoreInnerTab(int detailType, int arr) {
    Set_Image_Selected(nullptr);
    // Ends the choice of a kind, which also lets ClickPage work again.
    ShowPart(InnerTabContainer, false);
    // arr is the button's place in the scene, so it is checked before it serves as an index.
    if (Text_Tab.Has(ToInt(RestoreMainTab)) && Text_InnerTab.Has(arr))
        Text_Tab[ToInt(RestoreMainTab)]->SetText(Text_InnerTab[arr]->GetText());
    ShowFirstPageOf(detailType);
}
void RestoreEventUIContainer::ShowFirstPageOf(int kind) {
    // Set before the request, which takes the kind from this member and not from a parameter.
    RestoreInnerTab = kind;
    CurPage = 1;
    GetRestoreItemList(CurPage);
}
void RestoreEventUIContainer::ClickPage(int control) {
    // the player is choosing another kind, and the list still shows the one before
    if (IsShown(InnerTabContainer)) return;
    Set_Image_Selected(nullptr);
    // control is added to the page: on page 3 of 5, 1 asks for page 4, while on page 5 it would
    // give 6, and nothing is sent. CurPage itself changes only with the answer, so a second press
    // in the meantime asks for the same page and is dropped as a repeat.
    const int page = CurPage + control;
    if (page >= 1 && page <= LastPage) GetRestoreItemList(page);
}

// --- The list

void RestoreEventUIContainer::ShowPage() {
    Text_Page->SetText(PageText(CurPage, LastPage));
    ShowPageWays(Page_Before, Page_Next, CurPage, LastPage);
}
void RestoreEventUIContainer::GetRestoreItemList(int page) {
    const Request now{ToInt(RestoreMainTab), RestoreInnerTab, page};
    // The last request stays here after its answer, too, so choosing the same list again sends
    // nothing.
    if (lastRequest == now) return;
    // Set before asking, so that a failure told at once still finds it. The end of a request
    // clears it only if it is still the same one; a late failure must not wipe out a newer
    // request.
    lastRequest = now;
    // The first function borrows now and page by reference and is good only while this method
    // runs. The second copies now, as the request may end later.
    Requests::Ask(
        *this,
        [&] {
            Game().networkMain->RestoreEventProcess_Wait(ToInt(RestoreType),
                                                         static_cast<uint16_t>(now.CurRestoreMainTab),
                                                         static_cast<uint16_t>(now.CurRestoreInnerTab), page);
        },
        [this, now](RequestEnd how) {
            // so that it can be asked for again
            if (how != RequestEnd::Answered && lastRequest == now) lastRequest.reset();
        });
}

void RestoreEventUIContainer::RestoreListResult(std::span<const ItemInfo> _Item, int cur, int last) {
    ScrollRect_Restore->SetVerticalPosition(1);
    Set_Image_Selected(nullptr); // the chosen item may not be in this list
    dicRestoreItem.Clear();
    for (const ItemInfo& item : _Item) {
        // An id of 0 marks a place without an item.
        const OlderItems::Row* row = item.u64ItemUnique != 0 ? OlderItems::RowOf(item.index) : nullptr;
        if (!row || !row->IsEquipment()) continue;
        ReportIfOwned(item.index, item.u64ItemUnique, PROTOCOL::SM_RESTORE_EVENT_LIST, "RestoreList");
        // If an id comes twice, the first item stays.
        if (!dicRestoreItem.Contains(item.u64ItemUnique)) dicRestoreItem.Add(item.u64ItemUnique, item);
    }
    // The server's numbers replace those shown so far, and ShowPage must come after them.
    CurPage = cur;
    LastPage = last;
    ShowPage();
    SetExchangeList();
}
void RestoreEventUIContainer::SetExchangeList() {
    // Rows are reused, so they are all hidden first and only those that get an item are shown:
    // five items in eight rows leave the last three hidden.
    for (const auto& row : ListItem_RestoreEvent_) row->Object().SetActive(false);
    int place = 0;
    for (const auto& [unique, item] : dicRestoreItem) {
        const OlderItems::Row* info = OlderItems::RowOf(item.index);
        // place moves on only when a row is filled, so a skipped item leaves no gap. Items beyond
        // the last row aren't shown.
        if (!info || !ListItem_RestoreEvent_.Has(place)) continue;
        ListItem_RestoreEvent& row = *ListItem_RestoreEvent_[place++];
        row.Object().SetActive(true);
        // The link back to the item: Set_Image_Selected looks it up in dicRestoreItem by this id.
        row.uUnique = unique;
        ShowItemIcon(row._ItemIcon, item.index, item.reinforcement);
        row._ItemIcon->_ItemMarks->HideWearMarks(); // whether the player can wear the item doesn't matter here
        ShowPart(row._ItemIcon->Image_Job, false);  // the mark of the class would cover half of this small picture
        ShowItemName(row.Text_Name, *info, item.reinforcement);
    }
}

void RestoreEventUIContainer::ClickRestoreListItem(const Ref<ListItem_RestoreEvent>& ListItem) {
    Set_Image_Selected(ListItem);
}
// Null takes the choice away, and so does a row whose id is no longer in the list.
void RestoreEventUIContainer::Set_Image_Selected(const Ref<ListItem_RestoreEvent>& row) {
    const ItemInfo* item = row ? dicRestoreItem.Find(row->uUnique) : nullptr;
    MoveMark(Image_Selected, item ? &row->Object() : nullptr, &Object());
    ShowPart(Button_Type1_Restore, item != nullptr);
    _Info = item ? OlderItems::RowOf(item->index) : nullptr;
    // The id is kept and not the address of the item, which the next list makes invalid when it
    // clears dicRestoreItem.
    uClickedUnique = item ? row->uUnique : 0;
    // Without an item the title is emptied and its colour set back, and the text asks for a choice
    // or tells what to do instead of describing an item.
    if (!_Info) {
        Text_Detail_Title->SetText("");
        Text_Detail_Title->SetColor(Color::White);
        return Text_Detail_Content->SetText(Words("RestoreEventUIContainer.Set_Image_Selected.103.40"));
    }
    ShowItemName(Text_Detail_Title, *_Info, item->reinforcement);
    Text_Detail_Content->SetText(
        DescribeItem(*_Info, item->reinforcement, "", Words("RestoreEventUIContainer.Set_Image_Selected.155.45")));
}

// --- Bringing an item back

void RestoreEventUIContainer::ClickRestore() {
    if (!_Info) return;
    const RestoreForm& form = FormOf(RestoreType);
    // The name is taken from the title that Set_Image_Selected has written, so the question names
    // the item as the player sees it. The colour has to be put in front as a code, since the text
    // alone doesn't carry it.
    const std::string item =
        TextData_ItemInfo::GetItemHexColorCodes(_Info->iItem_ItemRank) + Text_Detail_Title->GetText();
    OlderDialog().SetConfirm(enum_BtnType::TwoBtn, item + Words(form.Question),
                             {this, &RestoreEventUIContainer::Restore_ConfirmRecive}, Words(form.QuestionTitle));
}
// A refusal changes nothing: the window stays open and the item stays chosen.
void RestoreEventUIContainer::Restore_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    const int ticket = FormOf(RestoreType).Ticket; // it stands in the page's place
    // AnyKind fills the places of tab and kind, since uClickedUnique alone names the item.
    Game().networkMain->RestoreEventProcess(CP_RestoreEvent_Process::BringBack, AnyKind, AnyKind, ticket,
                                            uClickedUnique);
    // Doesn't wait for the answer. EndRestoring calls Close as well when it comes, so Close must
    // bear being called twice.
    Close();
}

void RestoreEventUIContainer::ClickExplain() {
    const RestoreForm& form = FormOf(RestoreType);
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    // Without this text in the table no dialog opens.
    if (!defines.Has(form.Explanation)) return;
    LargerOlderDialog().SetConfirm(
        enum_BtnType::OneBtn, defines.Value(form.Explanation),
        [](bool confirm) { Log::Info("ComingSoon_ConfirmRecive : {}", confirm); }, Words(form.ExplanationTitle),
        Words(form.ExplanationHeading));
}
