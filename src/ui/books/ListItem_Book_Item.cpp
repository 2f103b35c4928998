/*
 * Shows a collection set as a row with its title, places and buttons, and turns clicks into
 * requests to register items. Show fills the title and the places first, then the buttons, whose
 * state is worked out from the places. What is filled or can be filled comes from lists kept in
 * Game(), which this code reads but doesn't change. A click leads through a question to the
 * player, and for a single place often through the bag window first, to networkMain. The row
 * itself changes when it is shown again.
 */
#include "ui/books/ListItem_Book_Item.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/rules/Registrable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/GrowthActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/AskToCollect.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/inventory/UICon_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Book_EachItem, ListItem, FIELDS(ItemIcon, Image_NoReg, Image_Complete, _obj_Badge),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_Book_Item, ListItem,
          FIELDS(Text_Title, Image_Complete, ListItem_Book_EachItem, _Button_AllRegist, Button_RewardItem, EndBlocker),
          ACTIONS(ClickAllRegist, ClickRewardButton))

// --- The set

void ListItem_Book_Item::Show(int listArr, int set) {
    // The places must be filled first, since ShowButtons asks them whether they are shown and can
    // be filled.
    ShowWithoutButtons(listArr, set);
    ShowButtons();
}
void ListItem_Book_Item::ShowWithoutButtons(int listArr, int set) {
    // Both are kept even if the table doesn't know the set; ShowButtons then finds no set either
    // and leaves the buttons alone.
    ListArr = listArr;
    DataKey = set;
    const _TextData_SuJibInfo* row = TextDataHolder::GetTextData_SuJibInfo().Find(set);
    if (!row) return;
    // A reused row could still have this button from its former set. Show brings it back if it is
    // needed.
    AllRegistCheck(false);
    ShowPart(Image_Complete, Game().listSuJibAttain.Contains(set));
    ShowPart(EndBlocker, row->HasEnded(Game().GetTImestampNowRealTime()));
    ShowTitle(*row);
    ShowPlaces(*row);
}

// Rank 1 is the fallback when the set has no places, its first place is unknown or lists no items,
// or the item isn't in the table.
static int RankOfFirstItem(const _TextData_SuJibInfo& set) {
    const auto* place = set.List_SuJibItem.Empty() ? nullptr : CollectionPlaceOf(set.List_SuJibItem.First());
    if (!place || place->List_iSuJibItem_ItemIndex.Empty()) return 1;
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(place->List_iSuJibItem_ItemIndex.First());
    return item ? item->iItem_ItemRank : 1;
}

// Writes the name in the colour of the set's first item, and below it in smaller letters the stats that the set gives.
void ListItem_Book_Item::ShowTitle(const _TextData_SuJibInfo& set) {
    constexpr int Smaller = 2;
    std::string text = set.strSuJib_Name, lines;
    // The size goes into the text as a tag: a title of size 24 gets lines of size 22.
    const int size = static_cast<int>(Text_Title->FontSize()) - Smaller;
    // The reward type decides what the keys of dicSuJib_Reward mean: stats with their values here,
    // items with their counts below. Items that the table doesn't know are left out.
    if (set.iSujib_RewardType == set.GivesStats)
        for (const auto& [stat, value] : set.dicSuJib_Reward)
            lines += fmt::format("\n<size={}>{}</size>", size, StatGainText(stat, value));
    if (set.iSujib_RewardType == set.GivesItems)
        for (const auto& [index, count] : set.dicSuJib_Reward)
            if (const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(index))
                lines += fmt::format("\n<size={}>{}</size>", size, PiecesText(item->GetName(false), count));
    // The lines bring a colour of their own, so that the grade's colour set below applies to the
    // name. Each begins with a line break, so they can follow the name directly.
    if (!lines.empty()) text += TextColours::RichTextColor(TextColours::Bright, lines);
    PaintInGrade(Text_Title, RankOfFirstItem(set));
    Text_Title->SetText(text);
}

void ListItem_Book_Item::ShowPlaces(const _TextData_SuJibInfo& set) {
    // The layout fixes the number of slots. With 6 slots and 4 places the last two are hidden;
    // places beyond the last slot aren't shown.
    for (int i = 0; i < ListItem_Book_EachItem.Count(); ++i) {
        const auto& slot = ListItem_Book_EachItem[i];
        const auto* place = set.List_SuJibItem.Has(i) ? CollectionPlaceOf(set.List_SuJibItem[i]) : nullptr;
        ShowPart(slot, place != nullptr);
        // A hidden slot keeps the DataKey of the place it showed before. That is why ShowButtons
        // and ItemsToGive check IsShown before they ask CanBeFilled.
        if (!place) continue;
        slot->Show(*place);
    }
}

void ListItem_Book_Item::ShowButtons() {
    const _TextData_SuJibInfo* set = TextDataHolder::GetTextData_SuJibInfo().Find(DataKey);
    if (!set) return;
    const bool canFill = std::ranges::any_of(ListItem_Book_EachItem,
                                             [](const auto& slot) { return IsShown(slot) && slot->CanBeFilled(); });
    // One place that can be filled is enough for the button, unless the set is already complete.
    AllRegistCheck(canFill && !Game().listSuJibAttain.Contains(DataKey));
    // The window with all sets has no place for the reward.
    const bool hasPlace = Object().GetComponentInParent<ItemSujib>() != nullptr;
    ShowPart(Button_RewardItem, hasPlace && set->iSujib_RewardType == set->GivesItems);
}
void ListItem_Book_Item::AllRegistCheck(bool bCheck) {
    ShowPart(_Button_AllRegist, bCheck);
}
// The names of the items from the bag that would fill all places at once.
std::string ListItem_Book_Item::ItemsToGive() const {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    List<std::string> names;
    for (const auto& slot : ListItem_Book_EachItem) {
        // Hidden slots and those that can't be filled now add no name.
        const auto* place = IsShown(slot) && slot->CanBeFilled() ? CollectionPlaceOf(slot->DataKey) : nullptr;
        if (!place) continue;
        for (int i = 0; i < place->List_iSuJibItem_ItemIndex.Count(); ++i) {
            const auto* row = items.Find(place->List_iSuJibItem_ItemIndex[i]);
            // The two lists of a place run in parallel. For equipment the number goes into the
            // name through GetItemName; for other items it is also the number of pieces written
            // beside it.
            const int stepOrCount = place->List_iSuJibItem_Var[i];
            if (!row || !Registrable::CanGive(row->iItem_Index, stepOrCount)) continue;
            const std::string name = items.GetItemName(row->iItem_Index, false, stepOrCount);
            names.Add(row->IsEquipment() ? name : PiecesText(name, stepOrCount));
            // The items of a place are alternatives, so the first one that can be given ends the
            // search: if the second of three fits, the third isn't looked at.
            break;
        }
    }
    return ListText(names);
}
void ListItem_Book_Item::ClickAllRegist() {
    const std::string items = ItemsToGive();
    // The answer may come when this row already shows another set, so the set is copied now and
    // the handler doesn't use the row.
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, [set = DataKey](bool confirm) { ConfirmAllRegist(confirm, set); },
        Words("UI.ITEM_SUJIB.ALL_REGIST_CONTENT") +
            (items.empty() ? "" : "\n" + NamedText(Words("UI.ITEM_SUJIB.REGIST_ITEMS"), items)));
}
void ListItem_Book_Item::ConfirmAllRegist(bool confirm, int set) {
    // Just the set is sent, with 0 in place of an item. The names from ItemsToGive serve the
    // question alone.
    if (confirm) Game().networkMain->SuJibRegist(BookEntry::All, set, 0);
}
void ListItem_Book_Item::ClickRewardButton() {
    // Outside the ItemSujib page there is no parent to find, and the click does nothing.
    if (const auto page = Object().GetComponentInParent<ItemSujib>()) page->ClickSujibRewardInfo(this);
}

// --- One place of a set

void ListItem_Book_EachItem::Show(const _TextData_SuJibInfo_Item& place) {
    // Must come first, because CanBeFilled looks up this key. The place has to list at least one
    // item, since the icon shows the first.
    DataKey = place.iSuJibItem_Index;
    ItemIcon->SetItemIcon(place.List_iSuJibItem_ItemIndex[0], false, place.List_iSuJibItem_Var[0]);
    const bool isFilled = Game().listSuJibAttain_Item.Contains(DataKey);
    ShowPart(Image_Complete, isFilled);
    // One of three marks appears: complete if the place is filled, the badge if it can be filled
    // now, and otherwise the mark for a missing item.
    ShowPart(Image_NoReg, !isFilled && !CanBeFilled());
    ShowPart(_obj_Badge, !isFilled && CanBeFilled());
}
bool ListItem_Book_EachItem::CanBeFilled() const {
    return !Game().listSuJibAttain_Item.Contains(DataKey) && Game().listSuJibRegisterable_Item.Contains(DataKey);
}

void ListItem_Book_EachItem::ClickListItem() {
    UIManager& manager = *UIManager::instance;
    // This also covers a place that is already filled: the click then just shows the details of
    // the icon's item.
    if (!CanBeFilled())
        return manager.UIOpen_DetailItem(ItemIcon->index, ItemIcon->boundType, ItemIcon->UpOrCnt,
                                         enum_UICon_Item_DetailOpenType::DoGam);
    const auto* place = CollectionPlaceOf(DataKey);
    if (!place) return;
    const int index = place->List_iSuJibItem_ItemIndex[0];
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return Log::Error("올바르지 않은 아이템 인덱스: {}", index);

    // Of stackable items any stack will do, so the player needn't choose one.
    if (!row->IsEquipment()) {
        const Item anyLiveData = Game().FindForCollection(index);
        const int total = Game().FindTotalInvenCount(index);
        // The total counts, not the single stack: if 10 are wanted, stacks of 6 and 5 are enough.
        // If the first item falls short, the bag window opens for the whole place, where another
        // of its items may fit.
        if (anyLiveData && total >= place->List_iSuJibItem_Var[0]) return OpenItemDetail(anyLiveData, total, DataKey);
    }
    // The place is copied, so neither this handler nor the inner one depends on the row while the
    // windows are open.
    manager.UIOpen(enum_UICon::UICon_MiniInven, [asked = DataKey](enum_UICon kind) {
        const auto picker = UIManager::instance->Find<UICon_MiniInven>(kind);
        if (!picker) return;
        picker->Open_For_SuJibInfo(asked, [asked](const Item& item) {
            if (item) OpenItemDetail(item, item->qtx, asked);
        });
    });
}
// The question remembers the place, since this row may show another one when the player answers.
void ListItem_Book_EachItem::OpenItemDetail(const Item& item, int64_t count, int place) {
    // The copy of the shared pointer keeps the item alive until the player answers.
    AskToCollect(Collection::Sets, item, count, [=](bool confirm) { ConfirmRecive(confirm, item, place); });
}
void ListItem_Book_EachItem::ConfirmRecive(bool confirm, const Item& item, int place) {
    if (!confirm) return;
    // For a single place the request names the place and the very item chosen, by its unique
    // number. The detail window then closes without waiting for the reply.
    Game().networkMain->SuJibRegist(BookEntry::One, place, item->unique);
    if (const auto details = Visible<UICon>(enum_UICon::UICon_Item_Detail)) details->Close();
}
