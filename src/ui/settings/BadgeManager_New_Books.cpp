// Dots of collections and books: what could be handed in, and what the fights with other players have added.
#include "ui/settings/BadgeManager_New.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Growth.h"
#include "game/records/MonsterKills.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_RecordPiece.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ReadyRecords.h"
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/social/UICon_PVPBook.h"

namespace {
using Icon = enum_MenuIcon_New;
using Item = BadgeManager_New::Item;

// Null for an index that the table doesn't know, so the result is tested before use, except where
// CanBeGivenAway has done so already.
const _TextData_ItemInfo_New* FindRow(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
List<Item> Held() {
    return Game().inventoryItems_New.Values();
}
// Goes by the item's own number, not its kind: a reported item may have left the bag while another
// of the same index is still there.
bool IsHeld(const ItemLiveData_New& item) {
    return Game().inventoryItems_New.Contains(item.unique);
}

// Collections take what isn't locked, bound or worn.
bool CanBeGivenAway(const ItemLiveData_New& item) {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    // The row is tested first, and later code relies on it: once this returns true, FindRow gives
    // a row for the item. Without a main screen nothing counts as worn.
    return FindRow(item.index) && IsHeld(item) && item.itemLock != ItemLock::Lock && !item.boundType &&
           !(screen && screen->IsEquiped(item.unique, true));
}

void AddOnce(List<int>& all, int index) {
    // Several held items can lead to the same index, which is listed once.
    if (!all.Contains(index)) all.Add(index);
}

// Whether the item fills that place of a collection: at one of its items with the step or number that is asked.
bool Fills(const _TextData_SuJibInfo_Item& place, const ItemLiveData_New& item) {
    // Takes the row for granted, so CanBeGivenAway has to come before this call.
    const bool isEquipment = FindRow(item.index)->IsEquipment();
    for (int i = 0; i < place.List_iSuJibItem_ItemIndex.Count(); ++i) {
        if (place.List_iSuJibItem_ItemIndex[i] != item.index) continue;
        // The two lists run in parallel: entry i here belongs to entry i of the item indices.
        const int wanted = place.List_iSuJibItem_Var[i];
        Item any;
        // Equipment has to match the step exactly: where 5 is wanted, an item at 7 doesn't fill
        // the place. Other items need at least the number, so a total of 12 does for a wanted 10.
        // FindTotalInvenCount takes a second argument that isn't used here.
        if (isEquipment ? wanted == item.reinforcement : Game().FindTotalInvenCount(item.index, any) >= wanted)
            return true;
    }
    return false;
}

bool IsRecordMaterial(int item) {
    for (const auto& [index, piece] : TextDataHolder::GetTextData_RecordPieceInfo().m_dicTextData_RecordPieceInfo)
        for (const RecordPieceMaterial& material : piece->list_RecordPieceMaterials)
            if (material.iMaterialID == item) return true;
    return false;
}
} // namespace

// --- Collections

void BadgeManager_New::SetSuJibRegisterable_Item() {
    SetSuJibRegisterable_Item(Held(), true);
}
void BadgeManager_New::SetSuJibRegisterable_Item(const Item& livedata, bool bisListClear, bool IsDelete) {
    // The lost item's places can't simply be struck off, as another item may still fill them, so
    // the list is built anew from the bag.
    if (IsDelete) return SetSuJibRegisterable_Item();
    SetSuJibRegisterable_Item(List<Item>{livedata}, bisListClear);
}
void BadgeManager_New::SetSuJibRegisterable_Item(const List<Item>& List_itemLiveData_News, bool bisListClear) {
    GameMain& game = Game();
    const auto& places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item;
    const auto& sets = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
    List<int>& open = game.listSuJibRegisterable_Item;
    // A full check starts empty, so that places which can no longer be filled drop out; a single
    // new item adds to the list that is there.
    if (bisListClear) open.Clear();
    for (const Item& item : List_itemLiveData_News) {
        const auto* wanting = item ? places.Find(item->index) : nullptr;
        // The order matters: a null item stops at wanting, and CanBeGivenAway makes sure of the
        // row from which iItem_UseSuJib is read.
        if (!wanting || !CanBeGivenAway(*item) || FindRow(item->index)->iItem_UseSuJib == 0) continue;
        for (const _TextData_SuJibInfo_Item* place : *wanting) {
            const _TextData_SuJibInfo* set = sets.Get(place->iSuJibItem_SID);
            // An end time of 0 means no end. With an end at 1000 the set still counts at 1000 and
            // is over at 1001.
            const bool isOver = set && set->iSujibEndTime != 0 &&
                                static_cast<uint32_t>(set->iSujibEndTime) < game.GetTImestampNowRealTime();
            // Places already filled are left out, and so are those whose set isn't in the table.
            if (set && !isOver && !game.listSuJibAttain_Item.Contains(place->iSuJibItem_Index) && Fills(*place, *item))
                AddOnce(open, place->iSuJibItem_Index);
        }
    }
    // The list is complete by now, so the icon, the open window and the listeners all work from
    // the same state.
    SetDogamBadge();
    if (const auto window = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook); window && window->ItemSujib)
        window->ItemSujib->Reflesh();
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_Item);
}

// --- The item book

void BadgeManager_New::SetDogamRegisterable_Item() {
    SetDogamRegisterable_Item(Held(), true);
}
void BadgeManager_New::SetDogamRegisterable_Item(const Item& livedata, bool bisListClear, bool IsDelete) {
    // As with the collections, a loss calls for the full check, and livedata isn't looked at then.
    if (IsDelete) return SetDogamRegisterable_Item();
    SetDogamRegisterable_Item(List<Item>{livedata}, bisListClear);
}
void BadgeManager_New::SetDogamRegisterable_Item(const List<Item>& List_itemLiveData_News, bool bisListClear) {
    TextData_ItemDogam& book = TextDataHolder::GetTextData_ItemDogam();
    if (bisListClear) book.list_CanRegist_DogamItemIndex.Clear();
    for (const Item& item : List_itemLiveData_News) {
        // Three cases: null for an item that the book doesn't have, false for one not registered
        // yet, true for one that is. Only false goes on.
        const bool* isRegistered = item ? book.dic_AttainItemDogam.Find(item->index) : nullptr;
        if (isRegistered && !*isRegistered && CanBeGivenAway(*item))
            AddOnce(book.list_CanRegist_DogamItemIndex, item->index);
    }
    SetDogamBadge();
    if (const auto window = Opened<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook)) window->Reflesh(true);
}

void BadgeManager_New::SetDogamBadge() {
    // Collections and item book share this icon. Reading both lists keeps the check of one from
    // putting the dot out while the other still has something.
    OnOffMeNuIcon(Icon::ItemDogam, !Game().listSuJibRegisterable_Item.Empty() ||
                                       !TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.Empty());
}

// --- The record book

void BadgeManager_New::SetRecordRegisterable(const Item& livedata, bool, bool IsDelete) {
    // No list is kept here to which one item could be added, so a gained material leads to the
    // same full check as a loss; other gains are skipped.
    if (IsDelete || (livedata && IsRecordMaterial(livedata->index))) SetRecordRegisterable();
}
void BadgeManager_New::SetRecordRegisterable() {
    OnOffMeNuIcon(Icon::Record, !ReadyRecords().empty());
}

// --- The monster book

void BadgeManager_New::SetMonsterDogamRegisterable() {
    SetMonsterDogamRegisterable(Held());
}
void BadgeManager_New::SetMonsterDogamRegisterable(const Item& livedata, bool, bool IsDelete) {
    if (IsDelete) return SetMonsterDogamRegisterable();
    SetMonsterDogamRegisterable(List<Item>{livedata});
}
// Lights the dot or leaves it as it is; of the methods here, only LoginMonsterBook_BadgeCheck can
// also put it out. An empty list, as SetMonsterDogamRefresh passes, leaves just the seasonal
// check.
void BadgeManager_New::SetMonsterDogamRegisterable(const List<Item>& List_itemLiveData_News) {
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    // The indices are gathered first, so that the monsters are walked once however many items
    // come. Bound and worn items count here, unlike in CanBeGivenAway.
    std::set<int> wanted;
    for (const Item& item : List_itemLiveData_News)
        if (item && item->itemLock != ItemLock::Lock && book.list_monsterItemInfo.Contains(item->index) &&
            FindRow(item->index) && IsHeld(*item))
            wanted.insert(item->index);
    for (const auto& [index, monster] : book.m_dicTextData_MonsterInfo)
        if (!monster->bReceive && wanted.contains(monster->iCollection_ItemIndex)) {
            OnOffMeNuIcon(Icon::NPCDogam, true);
            break;
        }
    // The seasonal book shares this dot and is asked only while the dot is still out.
    if (_obj_Badge_Book_NPCDogam && !IsShown(_obj_Badge_Book_NPCDogam) && Control_SeasonMonsterDogam::HasBadge())
        OnOffMeNuIcon(Icon::NPCDogam, true);
    News::Tell(Refresh::Badges, enum_UICon::UICon_Book_NPC);
}

void BadgeManager_New::LoginMonsterBook_BadgeCheck(int collectedItemIdx) {
    const TextData_MonsterDogamInfo& book = TextDataHolder::GetTextData_MonsterDogamInfo();
    // With an index given, only that item goes into the list; with 0, the ETC items in the bag do,
    // each index once.
    _List_MonsterDogam_Collect.Clear();
    if (collectedItemIdx != 0)
        _List_MonsterDogam_Collect.Add(collectedItemIdx);
    else
        for (const Item& item : Held()) {
            const _TextData_ItemInfo_New* row = FindRow(item->index);
            if (row && static_cast<ItemDetailType>(row->iItem_DetailType) == ItemDetailType::ETC)
                AddOnce(_List_MonsterDogam_Collect, item->index);
        }
    const auto isDue = [&](const _TextData_MonsterDogamInfo& monster) {
        // With 5 needed, a monster at 5 is due until its reward is taken, and one at 3 only if its
        // item is in the list.
        return monster.iCollectedCount >= monster.iCollection_NeedCount
                   ? !monster.bReceive
                   : _List_MonsterDogam_Collect.Contains(monster.iCollection_ItemIndex);
    };
    // A group's own reward waits once those of all its monsters were taken.
    const auto isComplete = [&](int group) {
        const List<_TextData_MonsterDogamInfo*> monsters = book.GetEachMonstersFromSubTab(group);
        // all_of is true for an empty range, so a group without monsters has to be ruled out
        // first.
        return !monsters.Empty() &&
               std::all_of(monsters.begin(), monsters.end(), [](const auto* monster) { return monster->bReceive; });
    };
    bool due = !MonsterKills::NewLevels.Empty();
    // due stands first in each test, so after the first hit the remaining checks aren't run.
    for (const auto& [index, monster] : book.m_dicTextData_MonsterInfo) due = due || isDue(*monster);
    for (const auto& [group, wasTaken] : Game().monsterDogamGroupInfo) due = due || (!wasTaken && isComplete(group));
    OnOffMeNuIcon(Icon::NPCDogam, due);
}

// --- Fights with other players

void BadgeManager_New::Update_PVPRecord(bool IsMyKill, uint32_t KillingTimeStamp) {
    // The time stamp becomes the key under which the fight is kept, whatever the parameter there
    // is called.
    Update_UICon_PVPBook(IsMyKill, KillingTimeStamp);
}

// The fight is entered before the window redraws, so an open book can show it at once. The same
// key given twice leaves one entry.
void BadgeManager_New::Update_UICon_PVPBook(bool IsMyKill, uint32_t UL_Charunique) {
    (IsMyKill ? Dic_MyKillingBadge : Dic_MyDeadBadge).Set(UL_Charunique, false);
    if (const auto window = Opened<UICon_PVPBook>(enum_UICon::UICon_PVPBook)) window->Update_UI();
    OnOffMeNuIcon(Icon::PVPBook, true);
}

// Kills and defeats share one dot, so both dictionaries are emptied before it goes out.
void BadgeManager_New::Clear_PVPBook() {
    Dic_MyKillingBadge.Clear();
    Dic_MyDeadBadge.Clear();
    OnOffMeNuIcon(Icon::PVPBook, false);
}
