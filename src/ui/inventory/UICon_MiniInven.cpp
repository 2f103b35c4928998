#include "ui/inventory/UICon_MiniInven.h"

#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ListItem_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_MiniInven, UICon, FIELDS(_infinitScroll, UIRect, _Button_Confirm, _Text_Title),
          ACTIONS(ClickSelectItem))

// --- What it offers

void UICon_MiniInven::Begin(const char* title) {
    _Text_Title->SetText(GameMain::GetTranslationFile(title));
    _lst_Show_Unique.Clear();
    _lst_Show_Index.Clear();
}
void UICon_MiniInven::Begin(const char* title, Place place) {
    Begin(title);
    const bool atRight = place == Place::Right;
    UIRect->SetAnchor({0.5f, 0.5f});
    UIRect->SetPivot(atRight ? Vector2{0, 1} : Vector2{0.5f, 0.5f});
    UIRect->SetSize(place == Place::CentreWide ? Vector2{700, 600} : Vector2{560, 640});
    UIRect->SetAnchoredPosition(atRight ? Vector2{222, 340} : Vector2{});
}

void UICon_MiniInven::Offer(const Test& passes) {
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (const Row* row = table.Find(item->index); row && passes(*item, *row)) _lst_Show_Unique.Add(unique);
}
void UICon_MiniInven::OfferAmong(const List<int>& kinds, const Test& passes) {
    std::set<int> found;
    Offer([&](const ItemLiveData_New& item, const Row& row) {
        const bool isOffered = kinds.Contains(item.index) && passes(item, row);
        if (isOffered) found.insert(item.index);
        return isOffered;
    });
    for (int kind : kinds)
        if (!found.contains(kind)) _lst_Show_Index.Add(kind);
}

void UICon_MiniInven::Answer(Delegate_Confirm_MiniInven dele) {
    _delegate_Confirm_MiniInven = std::move(dele);
    _delegate_Confirm_MiniInven_Unique = nullptr;
}
void UICon_MiniInven::Answer(Delegate_Confirm_MiniInven_Unique dele) {
    _delegate_Confirm_MiniInven = nullptr;
    _delegate_Confirm_MiniInven_Unique = std::move(dele);
}

void UICon_MiniInven::Open_For_Unique(const Uniques& lst_Show_Unique, Delegate_Confirm_MiniInven dele) {
    Begin("UI.MINIINVEN.TITLE");
    for (uint64_t unique : lst_Show_Unique)
        if (!_lst_Show_Unique.Contains(unique)) _lst_Show_Unique.Add(unique);
    Answer(std::move(dele));
    Process();
}

void UICon_MiniInven::Open_For_DetailType(const List<int>& Lst_DetailType, Delegate_Confirm_MiniInven dele) {
    Begin("UI.MINIINVEN.TITLE");
    Offer([&](const ItemLiveData_New&, const Row& row) { return Lst_DetailType.Contains(row.iItem_DetailType); });
    Answer(std::move(dele));
    Process();
}

void UICon_MiniInven::Open_For_Index(const List<int>& Lst_ItemIndex, Delegate_Confirm_MiniInven dele,
                                     bool bShow_NotHasItem, bool) {
    Begin("UI.MINIINVEN.TITLE");
    if (bShow_NotHasItem) _lst_Show_Index = Lst_ItemIndex;
    Offer([&](const ItemLiveData_New& item, const Row&) {
        _lst_Show_Index.Remove(item.index); // who asks for two of a kind sees which is missing
        return Lst_ItemIndex.Contains(item.index);
    });
    Answer(std::move(dele));
    Process();
}

// --- How it shows that

void UICon_MiniInven::Process() {
    if (IsEmpty()) {
        Log::Info("Count == 0");
        return Close();
    }
    Open();
    const auto& bag = Game().inventoryItems_New;
    _lst_Show_Unique.RemoveAll([&](uint64_t unique) { return !bag.Contains(unique); });
    _lst_Show_Unique.Sort([&](uint64_t a, uint64_t b) { return bag[a]->index < bag[b]->index; });
    Fill();
    if (_lst_Show_Unique.Count() != 1 || _lst_Show_Unique[0] == SeletedId) return;
    for (const Ref<ListItem>& row : _infinitScroll->list_ListItem) {
        const Item item = row.As<ListItem_MiniInven>()->_ItemIcon->LiveData;
        if (item && item->unique == _lst_Show_Unique[0]) return ClickListItem(&row->Object());
    }
}

void UICon_MiniInven::MakeProcess(bool bChecking) {
    const Item only = _lst_Show_Unique.Count() == 1 ? Game().inventoryItems_New.Get(_lst_Show_Unique[0]) : nullptr;
    if (only)
        _delegate_Confirm_MiniInven(only);
    else if (IsEmpty()) {
        Log::Info("Count == 0");
        return Close();
    }
    Open();
    Fill();
    if (bChecking) Close();
}

void UICon_MiniInven::Fill() {
    _infinitScroll->ScrollListSet(_lst_Show_Unique.Count() + _lst_Show_Index.Count(), true, true);
    ShowConfirm(SeletedId != 0);
}

void UICon_MiniInven::ShowConfirm(bool canConfirm) {
    _Button_Confirm->SetSprite(
        UIManager::instance->GetSprite(canConfirm ? "UI_Btn2" : "UI_Btn1", AtlasType::BundleUIAtlas));
    _Button_Confirm->TakesTouches = canConfirm;
}

void UICon_MiniInven::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_MiniInven>();
    if (!row) return;
    row->ListArr = listArr;
    const uint64_t unique = _lst_Show_Unique.Has(listArr) ? _lst_Show_Unique[listArr] : 0;
    const int missing = listArr - _lst_Show_Unique.Count();
    if (const Item item = Game().inventoryItems_New.Get(unique)) {
        row->SetListItem(item);
        row->On_Off_BlurObj(false, true);
        row->Check_On_Off(SeletedId == unique);
    } else if (_lst_Show_Index.Has(missing)) {
        row->SetListItem(_lst_Show_Index[missing], false);
        row->On_Off_BlurObj(true, true);
    } else
        row->SetListItem(nullptr);
}

// --- The choice

void UICon_MiniInven::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto row = listItem ? listItem->GetComponent<ListItem_MiniInven>() : nullptr;
    const Item item = row ? row->_ItemIcon->LiveData : nullptr;
    if (!item) return;
    SeletedId = item->unique;
    for (const Ref<ListItem>& each : _infinitScroll->list_ListItem)
        each.As<ListItem_MiniInven>()->Check_On_Off(each == row);
    ShowConfirm(true);
}

void UICon_MiniInven::ClickSelectItem() {
    const Item chosen = Game().inventoryItems_New.Get(SeletedId);
    if (!chosen) return;
    if (const auto answer = _delegate_Confirm_MiniInven)
        answer(chosen);
    else if (const auto answerUnique = _delegate_Confirm_MiniInven_Unique)
        answerUnique(SeletedId);
    UICon::Close();
    Play_Sound("Sound_UI_Confirm");
    SeletedId = 0;
    Object().SetActive(false);
}

void UICon_MiniInven::Open() {
    UICon::Open();
    Object().SetAsLastSibling();
    if (!bCheck) return;
    Close();
    bCheck = false;
}
void UICon_MiniInven::Close() {
    UICon::Close();
    SeletedId = 0;
    Object().SetActive(false);
    Play_Sound("Sound_UI_Cancle");
}
