// The materials of the goblin jar: which items can go in, putting them in, and their points.
#include "ui/draws/UICon_Alchemy.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_Alchemy.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/draws/ListItem_AlchemyEssential.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

namespace {
using Item = UICon_Alchemy::Item;

// An item without a row counts as grade 0, which IsVisible keeps out of the list.
int RankOf(const Item& item) {
    const auto* row = ItemRowOf(item);
    return row ? row->iItem_ItemRank : 0;
}

// What is worn in the places of the cash shop can't go into the jar.
bool GetAlchemyEquipCheck(int place) {
    // One kind of gear that isn't for the cash shop alone is enough for its place to count.
    return std::ranges::any_of(
        gearKinds, [place](const GearKind& gear) { return !gear.HasOnlyCashPlace() && ToInt(gear.Place) == place; });
}
bool CanGoIn(const Item& item) {
    const auto* row = ItemRowOf(item);
    if (!row || !row->IsEquipment() || !GetAlchemyEquipCheck(row->iItem_EquipLoc)) return false;
    const int* points = row->dicItem_Point.Find(item->reinforcement);
    // The points depend on the reinforcement. Only an entry of 0 or less shuts the item out here;
    // a step without an entry doesn't.
    if (points && *points <= 0) return false;
    return IsSpare(*item) && item->delTimeStemp == 0;
}
// How many materials of each grade the jar needs. Every row of the table says the same, so the first one is read.
const Dictionary<int, int>& Essentials() {
    // The method returns a reference, so the empty answer must outlive the call, too. Without a
    // first row no grade is needed.
    static const Dictionary<int, int> none;
    const auto* first = TextDataHolder::GetTextData_Alchemy().m_dicTextData_AlchemyDraw.Get(1);
    return first ? first->dic_EssentialRank : none;
}
} // namespace

// --- What can go in

void UICon_Alchemy::CollectMaterials() {
    materials.Clear();
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (CanGoIn(item)) materials.Add(item);
    // Pairs compare their first parts first: the negated grade puts the best grade on top, and
    // within a grade the detail type ascends. Grade 4 with type 7 gives (-4, 7) and comes before
    // (-3, 1). The rows are read without a check, because CanGoIn lets in only items that have
    // one.
    materials.Sort([](const Item& a, const Item& b) {
        return std::pair(-RankOf(a), ItemRowOf(a)->iItem_DetailType) <
               std::pair(-RankOf(b), ItemRowOf(b)->iItem_DetailType);
    });
}
bool UICon_Alchemy::IsVisible(const Item& item) const {
    const int rank = RankOf(item);
    // Items that already lie in the jar are left out, so the same piece can't be chosen twice.
    return rank >= 1 && (iRank == AllRanks || rank == iRank) && !item->bDamage &&
           std::find(Array_MatterItem.begin(), Array_MatterItem.end(), item) == Array_MatterItem.end();
}
// Keeps the order of the collected materials, so sorting them once on opening is enough. It must
// run again after a change of the tab or of the jar.
void UICon_Alchemy::ListMaterials() {
    List_ViewItem.Clear();
    for (const Item& item : materials)
        if (IsVisible(item)) List_ViewItem.Add(item);
}
// The first tab shows all grades; the others follow from the best grade down.
void UICon_Alchemy::ClickTabButton(int _iRank) {
    const bool isTab = _iRank >= 1 && _iRank <= AllRanks;
    // The tabs count from 0 and the grades run downwards: AllRanks, one above the best grade,
    // gives 0, and the best grade gives 1. With an invalid number the chosen grade and the list
    // stay as they were.
    PaintTabs(_Text_SubTab, Image_Active, isTab ? AllRanks - _iRank : -1);
    if (!isTab) return Log::Warning("도깨비 항아리에 등록되지 않은 등급 탭입니다. Rank : {}", _iRank);
    iRank = _iRank;
    ListMaterials();
    // The scroll list gets only a count, while SetListItem looks up each row in List_ViewItem, so
    // that list must be filled first.
    _InfinitScroll->ScrollListSet(List_ViewItem.Count());
}
void UICon_Alchemy::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_AlchemyList>();
    if (!row) return;
    row->ListArr = listArr;
    row->SetItem(List_ViewItem.Has(listArr) ? List_ViewItem[listArr] : nullptr, enum_AlchemyListType::ListItem);
}

// --- Putting materials in

bool UICon_Alchemy::bSkip() {
    return UIManager::instance->IsConfirmSkipCheck(SkipStart);
}
bool UICon_Alchemy::bRegistSkip() {
    return UIManager::instance->IsConfirmSkipCheck(SkipWarning);
}
void UICon_Alchemy::AskWithBox(const char* name, const char* box, const std::string& question,
                               const std::function<void()>& act) {
    // The answer comes after this method has returned, so it keeps its own copy of `act`. Of the
    // name it keeps only the pointer, so callers must pass a text that lives on, such as the
    // constants of this class.
    const auto answer = [name, act](bool confirm, bool check) {
        if (!confirm) return;
        UIManager::instance->SetConfirmSkip(name, check);
        act();
    };
    UIManager::instance->ConfirmWin_Check({this, answer}, Words("UI.Confirm.Cost.Notice"), question, Words(box),
                                          Words("UI.ConFirm.Check"));
}
// Up to two questions can come before the item goes in: first about a bound item, then, in
// SelectListItemData, about a precious one. Each has its own box, so skipping one doesn't skip the
// other.
void UICon_Alchemy::ChooseMaterial(const Item& item) {
    if (GetMatterItemCheck()) return ToastWords("UI.ALCHEMY.COUNT.ERROR");
    if (!ItemRowOf(item) || item->bDamage) return;
    if (!item->boundType || UIManager::instance->IsConfirmSkipCheck(SkipBound)) return SelectListItemData(item);
    // The answer holds its own share of the item, which thus stays alive while the dialog is open.
    AskWithBox(SkipBound, "UI.ALCHEMY.BOUNDTYPE.SKIP", Words("UI.ALCHEMY.BOUNDTYPE.ALARM"),
               [this, item] { SelectListItemData(item); });
}
void UICon_Alchemy::SelectListItemData(const Item& item) {
    const int rank = RankOf(item);
    if (bRegistSkip() || !IsDear(*item, enum_ItemRank_Harvolen::Uncommon)) return SetMatterItem(item);
    AskWithBox(SkipWarning, "UI.ALCHEMY.MATTER.SKIP",
               // The name has the step with it, so the text's own place for the step stays empty.
               GameMain::GetTranslationFile("UI.ALCHEMY.ITEMSEIECT.ALARM",
                                            List<std::string>{"<ITEM_RANK>", "<ITEM_UP> ", "<ITEM_NAME>"},
                                            {TextData_ItemInfo::GetItemHexColorCodes(rank), "",
                                             ItemRowOf(item)->GetName(item->boundType, item->reinforcement)}),
               [this, item] { SetMatterItem(item); });
}
void UICon_Alchemy::SetMatterItem(const Item& item) {
    // The check in ChooseMaterial may lie a dialog back, so the first free place is looked up
    // anew. If there is none by now, nothing happens.
    const auto free = std::find(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr);
    if (free == Array_MatterItem.end()) return;
    // A free place alone isn't enough, since it may have to stay free for a grade that is still
    // missing.
    if (!GetEssentialItem(item)) return TellNeededRank(RankWithoutPlace(item));
    *free = item;
    const int slot = static_cast<int>(free - Array_MatterItem.begin());
    // The animations count from 1: the third place has slot 2 and plays 3_3.
    PlayJar(fmt::format("3_{}", slot + 1));
    if (Eff_On.Has(slot)) ShowPart(Eff_On[slot], true);
    // Must follow the change of the places, because IsVisible hides what lies in the jar.
    ListMaterials();
    _InfinitScroll->ChangeDataCnt(List_ViewItem.Count());
    ShowMaterials();
    ShowButtons();
    Play_Sound("Sound_Twelve_Equip");
}
void UICon_Alchemy::RemoveMatterItem(const Item& item) {
    const auto slot = std::find(Array_MatterItem.begin(), Array_MatterItem.end(), item);
    // A closed jar gives nothing back. Null must be refused as well, since the search would find a
    // free place for it.
    if (bMatterConfirmed || !item || slot == Array_MatterItem.end()) return;
    *slot = nullptr;
    if (Eff_On.Has(slot - Array_MatterItem.begin())) ShowPart(Eff_On[slot - Array_MatterItem.begin()], false);
    PlayFilling();
    ListMaterials();
    _InfinitScroll->ChangeDataCnt(List_ViewItem.Count());
    ShowMaterials();
    ShowButtons();
}
bool UICon_Alchemy::GetMatterItemCheck() const {
    return std::find(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr) == Array_MatterItem.end();
}

int UICon_Alchemy::CountOfRank(int rank) const {
    return static_cast<int>(std::count_if(Array_MatterItem.begin(), Array_MatterItem.end(),
                                          [&](const Item& item) { return item && RankOf(item) == rank; }));
}
// Example: three places are free, and two materials of grade 3 and one of grade 2 are still
// missing. An item of grade 1 leaves 3 missing with 2 free places beside it, so the answer is 2,
// the lowest missing grade. An item of grade 3 leaves only 2 missing, which fit, so the answer is
// 0.
int UICon_Alchemy::RankWithoutPlace(const Item& item) const {
    int missing = 0, lowest = 0;
    for (const auto& [rank, needed] : Essentials()) {
        const int have = CountOfRank(rank) + (RankOf(item) == rank ? 1 : 0); // with the item in the jar
        // Never below 0, or a surplus of one grade would hide the lack of another.
        const int lack = std::max(needed - have, 0);
        if (lack > 0 && (lowest == 0 || rank < lowest)) lowest = rank;
        missing += lack;
    }
    // The item itself takes one place. In a full jar this would be -1, so SetMatterItem looks for
    // a free place first.
    const auto freeBesideItem = std::count(Array_MatterItem.begin(), Array_MatterItem.end(), nullptr) - 1;
    return missing <= freeBesideItem ? 0 : lowest;
}
bool UICon_Alchemy::GetEssentialItem(const Item& item) const {
    return RankWithoutPlace(item) == 0;
}
void UICon_Alchemy::TellNeededRank(int rank) {
    // The list starts with grade 1, so the entry of grade 2 is at 1.
    if (EssentialCon.Has(rank - 1)) EssentialCon[rank - 1]->Light(false);
    GameScreen::Refuse(GameMain::GetTranslationFile("UI.ALCHEMY.ESSENTIAL.ERROR", "<ITEM_RANK>",
                                                    TextData_ItemInfo::GetRankText(rank)));
}
void UICon_Alchemy::NameEssentials() {
    for (int i = 0; i < EssentialCon.Count(); ++i) {
        const int rank = i + 1, needed = Essentials().Get(rank);
        ShowPart(EssentialCon[i], needed > 0);
        EssentialCon[i]->Text_Essential->SetText(
            GameMain::GetTranslationFile("UI.ALCHEMY.ESSENTIAL", List<std::string>{"<ITEM_RANK>", "<ITEM_COUNT>"},
                                         {TextData_ItemInfo::GetRankText(rank), PiecesInText(needed)}));
    }
}
void UICon_Alchemy::SetEssentialItemList() {
    for (int i = 0; i < EssentialCon.Count(); ++i) {
        const int needed = Essentials().Get(i + 1);
        // Without the first condition a grade that isn't needed would count as met, since 0 >= 0.
        EssentialCon[i]->Light(needed > 0 && CountOfRank(i + 1) >= needed);
    }
}

// Has to run after a change of the places, because the cells, the needed grades, the points and
// the row for the chances are all derived from them here.
void UICon_Alchemy::ShowMaterials() {
    // The window may have fewer or more cells than the jar has places, so the smaller number
    // counts.
    for (int i = 0; i < std::min(ListItem_AlchemyMatter.Count(), Slots); ++i)
        ListItem_AlchemyMatter[i]->SetItem(Array_MatterItem[static_cast<size_t>(i)], enum_AlchemyListType::Matter);
    SetEssentialItemList();
    SetAlchemyPoint();
}

// --- Points. A bound material makes the result bound, and counts less.

bool UICon_Alchemy::IsBoundType() const {
    return std::ranges::any_of(Array_MatterItem, [](const Item& item) { return item && item->boundType; });
}
void UICon_Alchemy::SetAlchemyPoint() {
    _curScore = 0;
    for (const Item& item : Array_MatterItem) {
        const auto* row = ItemRowOf(item);
        if (!row) continue;
        _curScore += Limits::PointsInJar(row->dicItem_Point.Get(item->reinforcement), item->boundType);
    }
    const _TextData_Alchemy* draw = DrawFor(_curScore);
    // If no draw fits the points, the index falls back to 1. SetExpectProbs reads both this index
    // and the points, so they must be up to date before the chances are worked out.
    _iGachaIndex = draw ? draw->iIndex : 1;
    _Text_CurScore->SetColor(_curScore == 0 ? Color::Gray : Color::White);
    // The old count is stopped first, or two of them would write the same text. The new one starts
    // from the number on show: if the old one is stopped at 40 on its way to 100, it goes on from
    // 40.
    counting.Kill();
    counting = Tween::Value(
        _tweenScore, static_cast<float>(_curScore), 0.5f,
        [this](float value) {
            _tweenScore = value;
            _Text_CurScore->SetText(GameMain::GetAutoTranslate("UICon_Alchemy.SetAlchemyPoint.1879.27") +
                                    ScoreText(TruncateToInt<int>(value)));
        },
        Ref<Referable>(this));
}
