/*
 * Runs the older window for making items: a main tab, a kind and a class choose the list of
 * recipes, a press on a recipe fills the right side, and the count buttons change how many are
 * made. New tabs and classes go through SetMakeItemList, which drops the choice before it fills
 * the list. TargetItemIDX and MakeCnt hold the choice, and ShowNeeds derives the price, materials
 * and buttons from them, so it runs after each change of the number and when items or coins
 * change. The rows only pass their item on to this window.
 */
#include "ui/older/make/ItemMakeUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/Items.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/make/Recipes.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemLines.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/make/ItemMakeParts.h"
#include "ui/older/make/KindTabs.h"
#include "ui/older/make/OlderRecipes.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_OlderMakeItem, ListItem_MakeItem, FIELDS(), ACTIONS(ClickListItem))
COMPONENT(ListItem_MakeItemMat, Component,
          FIELDS(ItemIcon, Text_Name, Text_Cnt, Button_Type1_AcquireInfo, Button_Type1_GoMake),
          ACTIONS(Click_AcquireInfo, Click_GoMake, ClickInfo))
COMPONENT(ItemMakeUIContainer, Component,
          FIELDS(ItemMakeDetailView, ItemMakeResultContainer, Image_ItemMakeSelected, Image_TryMakeItemIcon,
                 Image_Handle, TitleContainer, MakeEffObj, RightCon, MakeItemSliderCon, BtnContainer, ItemMakingCon,
                 Text_FailExplain, Text_NotWearable, Dropdown, MainTabCheckmark, Button_Type1_DetailTab, Image_Active,
                 Text_DetailTab, ListItem_MakeItem, ListItem_MakeItemMat, ScrollRect_ItemMake, ItemIcon_TryMake,
                 Text_TryMakeItem, Text_MakeCnt, Count_One, Count_Less, Count_More, Count_Ten, Count_Most, Text_MakeTry,
                 Text_Coin, Slider_Progress, Button_Type1_MakeTry),
          ACTIONS(Open, Close, CallUIAllOff, ClickMainTab, ClickDetailTab, ChangeJob, ClickMatCntControl, ClickMost,
                  ClickMakeTry, UIReset))

static const bool makingFollowsItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    // This is registered once for the whole program and not by each window, so it has to find the
    // window at each call and pass over one that isn't shown.
    if (IsShown(windows.ItemMakeUIContainer_)) windows.ItemMakeUIContainer_->ShowNeeds();
});
static const bool makingFollowsMoney = News::Hears(Refresh::Coins, [] {
    if (const auto making = OpenedOlder(&PlayUIManager::ItemMakeUIContainer_)) making->ShowNeeds();
});

// Only for code that runs while the older windows exist: both references are followed without a
// test.
ItemMakeUIContainer& ItemMaking() {
    return *Game().PlayUIManager_->ItemMakeUIContainer_;
}

void ListItem_OlderMakeItem::ClickListItem() {
    ItemMaking().ClickMakeItem(DataKey);
}
void ListItem_MakeItemMat::Click_AcquireInfo() {
    ItemMaking().ClickAcquireInfo(ItemIDX);
}
void ListItem_MakeItemMat::Click_GoMake() {
    ItemMaking().ClickGoMake(ItemIDX);
}
void ListItem_MakeItemMat::ClickInfo() {
    ItemMaking().ItemMakeDetailViewOpen(ItemIDX);
}

const _TextData_ItemMakeInfo* ItemMakeUIContainer::Recipe(int item) const {
    // Null means that the item can't be made. Callers use this as the test, for instance to show
    // the button that leads from a material to its own recipe.
    return GetTextData_ItemMakeInfo().m_dicTextData_ItemMakeInfo.Find(item);
}

// --- Opening

static constexpr int AllJobs = 0; // in the list of classes

void ItemMakeUIContainer::Open() {
    // The recipes are read first, because ClickMainTab at the end already lists them.
    GetTextData_ItemMakeInfo().Read();
    ShowPart(ItemMakeDetailView, false);
    ShowPart(ItemMakeResultContainer, false);
    LendTopBar(TitleContainer);
    StopBar();
    const Ref<PC> own = OwnCharacter();
    const int job = own ? ToInt(own->Job()) : AllJobs;
    // Without a character, or with a class that the list lacks, all classes are shown. The value
    // is set silently, as ClickMainTab fills the list below anyway.
    Dropdown->SetSilently(Dropdown->Options().Has(job) ? job : AllJobs);
    ClickMainTab(ToInt(ItemMakeUIContainer_MainTab::Weapon));
}
void ItemMakeUIContainer::Close() {
    StopBar();
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}
// Unlike Close, this only takes the window out of view; it doesn't touch the bar of a running try
// or the top bar.
void ItemMakeUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}

void ItemMakeUIContainer::ClickMainTab(int iTab) {
    GoMainTab(iTab);
    ClickDetailTab(0);
}
// Changes the main tab without filling the list, so the caller has to choose a kind next. That
// lets ClickGoMake go straight to another kind than the first one.
void ItemMakeUIContainer::GoMainTab(int iTab) {
    mainTab = static_cast<ItemMakeUIContainer_MainTab>(iTab);
    PaintTabs(MainTabCheckmark, iTab);
    for (int i = 0; i < Button_Type1_DetailTab.Count(); ++i) {
        const KindTab* tab = TabAt(iTab, i);
        // There can be more buttons than kinds, and a kind can do without a button; in both cases
        // the button is hidden.
        const bool hasButton = tab && tab->HasButton;
        ShowPart(Button_Type1_DetailTab[i], hasButton);
        if (hasButton) Text_DetailTab[i]->SetText(tab->Name());
    }
}
void ItemMakeUIContainer::ClickDetailTab(int iTab) {
    DetailTab = iTab;
    PaintTabs(Image_Active, iTab);
    SetMakeItemList();
}
void ItemMakeUIContainer::ChangeJob() {
    SetMakeItemList();
}

// --- The recipes

static bool IsForClass(const OlderItems::Row& item, int job) {
    return job == AllJobs || item.IsForClass(PCJob{job});
}

// Lists what fits the main tab, the kind and the chosen class, in the order of the recipe table.
// SetMakeItemList fills the rows from it and ClickGoMake finds its scroll position by it, so both
// have to see the same order.
List<int> ItemMakeUIContainer::ItemsOf(int kind) const {
    List<int> items;
    const KindTab* tab = TabAt(ToInt(mainTab), kind);
    if (!tab) return items;
    for (const auto& [index, recipe] : GetTextData_ItemMakeInfo().m_dicTextData_ItemMakeInfo) {
        const OlderItems::Row* item = OlderItems::RowOf(index);
        if (item && recipe.iItemMake_Tab == ToInt(mainTab) &&
            tab->Kinds.contains(ItemDetailType{item->iItem_DetailType}) && IsForClass(*item, Dropdown->Value()))
            items.Add(index);
    }
    return items;
}

void ItemMakeUIContainer::SetMakeItemList() {
    // The choice is dropped first, because the rows are about to get other items and the mark
    // would stand on the wrong one.
    RightConInit();
    const List<int> items = ItemsOf(DetailTab);
    ShowRows(ListItem_MakeItem, items.Count(), [&items](int i, ListItem_OlderMakeItem& row) {
        row.DataKey = items[i];
        if (row.ItemIcon) row.ItemIcon->SetItemIcon(items[i]);
        // ItemsOf leaves out items without a table row, so the pointer can be followed here
        // without a test.
        ShowItemName(row.Text_Name, *OlderItems::RowOf(items[i]));
    });
    ScrollRect_ItemMake->SetVerticalPosition(1);
}

void ItemMakeUIContainer::RightConInit() {
    MoveMark(Image_ItemMakeSelected, nullptr, &Object());
    ShowPart(Text_FailExplain, false);
    ShowPart(Text_NotWearable, false);
    ShowPart(Image_TryMakeItemIcon, false);
    StopBar();
    Text_TryMakeItem->SetText("");
    // 0 stands for no choice. As long as no recipe is found for it, ShowNeeds and SetMakeCount
    // return at once.
    TargetItemIDX = MakeCnt = 0;
    Text_MakeCnt->SetText("0");
    SetUsable(Button_Type1_MakeTry, false);
    Text_Coin->SetText("0");
    for (const auto& row : ListItem_MakeItemMat) row->Object().SetActive(false);
}

void ItemMakeUIContainer::ClickMakeItem(int idx) {
    RightConInit();
    const OlderItems::Row* item = OlderItems::RowOf(idx);
    const _TextData_ItemMakeInfo* recipe = Recipe(idx);
    // Only shown rows count, since a hidden one can still hold the DataKey of an earlier, longer
    // list.
    const auto* TargetListItemObj =
        ListItem_MakeItem.Find([idx](const auto& one) { return IsShown(one) && one->DataKey == idx; });
    // The right side is empty by now, so an item that isn't in the list leaves the window without
    // a choice.
    if (!TargetListItemObj || !item || !recipe) return;
    TargetItemIDX = idx;
    MakeCnt = 1;
    ShowPart(Text_FailExplain, !recipe->IsCertain());
    // SucPer counts ten-thousandths, so 7500 becomes 0.75.
    Text_FailExplain->SetText(ReplaceAll(Words("UI.MAKE.MAY_FAIL"), "<PERCENT>", ChanceText(recipe->SucPer / 1e4)));
    const bool isOfOtherJob = !item->IsForOwnClass();
    // This is only a notice: ShowNeeds doesn't look at it when it sets the button for making. If
    // both the class and the level are wrong, the text names the class.
    ShowPart(Text_NotWearable, item->IsEquipment() && (item->IsAboveOwnLevel() || isOfOtherJob));
    Text_NotWearable->SetText(isOfOtherJob ? Words("UI.MAKE.OTHER_JOB")
                                           : ReplaceAll(Words("UI.ITEM.LEVEL.ERROR.MSG.1"), "<LEVEL>",
                                                        NeededLevelText(item->iItem_UseLimitLevel)));
    ShowPart(Image_TryMakeItemIcon, true);
    ShowItemIcon(ItemIcon_TryMake, idx, recipe->iItemMake_Upgrade);
    Text_TryMakeItem->SetText(NameWithStep(*item, recipe->iItemMake_Upgrade));
    PaintInGrade(Text_TryMakeItem, item->iItem_ItemRank);
    MoveMark(Image_ItemMakeSelected, &(*TargetListItemObj)->Object(), &Object());
    ShowNeeds();
}

// --- What a recipe needs

// How many of a material the player can use. step: the enhancement step that equipment must have.
static int Held(int index, int step) {
    if (Game().IsEquip(index)) return Game().GetEquipItemCount(index, {.Step = step});
    const auto stacks = Game().StacksToSpend(index);
    return stacks.Empty() ? 0 : stacks[0]->qtx; // only the newer window adds up several stacks
}

namespace {
// One material for the whole number of pieces, not for a single one. Count has 64 bits because it
// is a product of two ints.
struct Need {
    int Item = 0, Step = 0; // Step: the enhancement step of equipment
    int64_t Count = 0;
    int Held = 0;
    bool IsMet() const { return Held >= Count; }
};
void SetListItemMat(ListItem_MakeItemMat& row, const Need& need) {
    row.ItemIDX = need.Item;
    ShowItemIcon(row.ItemIcon, need.Item, need.Step);
    const OlderItems::Row* item = OlderItems::RowOf(need.Item);
    if (item) {
        ShowItemName(row.Text_Name, *item, need.Step);
        // The note is added to the text that ShowItemName has just written, so it has to come
        // after that call.
        row.Text_Name->SetText(row.Text_Name->GetText() + Recipes::LeftOutNote(need.Item, need.Step));
    }
    ShowPart(row.Button_Type1_AcquireInfo, item && ItemMakeAcquireInfo::IsKnown(*item));
    ShowPart(row.Button_Type1_GoMake, ItemMaking().Recipe(need.Item) != nullptr);
    PriceLook::ShowItemsNeeded(row.Text_Cnt, need.Count, need.Item, need.Held);
}
} // namespace

// How many can be made at once, whatever money and materials the player has. At least 1.
static int MostOf(const _TextData_ItemMakeInfo& recipe) {
    if (recipe.NeedCoin < 1) return 1; // the price limits the number, so what costs nothing is made one at a time
    constexpr int MostUncertain = 100; // each of these tries gets a row of its own in the result
    constexpr int MostCoins = 1'000'000'000;
    // A price of 20,000,000 allows 1,000,000,000 / 20,000,000 = 50 pieces, unless MadeAtOnce is
    // lower. A price of 1,000,000 would allow 1000, but an uncertain recipe stops at 100. This
    // also keeps the whole price within what an int can hold.
    int most = std::min(MostCoins / recipe.NeedCoin, Limits::MadeAtOnce);
    if (!recipe.IsCertain()) most = std::min(most, MostUncertain);
    if (const Recipes::Recipe* limited = Recipes::Find(recipe.iItemMake_Index))
        most = std::min(most, Recipes::Left(*limited));
    // Nothing may be left of a limited recipe. The result must still be 1 or more, because
    // SetMakeCount uses it as the upper bound of std::clamp, which must not lie below the lower
    // one.
    return std::max(most, 1);
}

void ItemMakeUIContainer::ShowNeeds() {
    const _TextData_ItemMakeInfo* chosen = Recipe(TargetItemIDX);
    if (!chosen) return;
    const _TextData_ItemMakeInfo& recipe = *chosen;
    const int most = MostOf(recipe);
    Text_MakeCnt->SetText(ChosenText(MakeCnt));
    for (const Ref<Image>& less : {Count_One, Count_Less}) SetUsable(less, MakeCnt > 1);
    for (const Ref<Image>& more : {Count_More, Count_Ten}) SetUsable(more, MakeCnt < most);
    SetUsable(Count_Most, most > 1);
    List<Need> missing, met;
    for (const auto& [material, each] : recipe.dicItem_Material) {
        // Multiplied in 64 bits, since the need of one piece times MakeCnt could overflow an int.
        const Need need{material, each.iUp, int64_t{each.iCnt} * MakeCnt, Held(material, each.iUp)};
        (need.IsMet() ? met : missing).Add(need);
    }
    const int64_t price = recipe.PriceOf(MakeCnt);
    const bool isPaid = PriceLook::ShowPrice(Text_Coin, price, enum_CostType::Coin);
    SetUsable(Button_Type1_MakeTry, bMakeTryBar() || (missing.Empty() && isPaid)); // it also calls the making off

    List<Need> needs = missing; // what is missing stands at the top
    needs.AddRange(met);
    // The number of rows is fixed, so those beyond the last material are hidden and keep nothing
    // of the recipe before.
    for (int i = 0; i < ListItem_MakeItemMat.Count(); ++i) {
        ::ListItem_MakeItemMat& row = *ListItem_MakeItemMat[i];
        row.Object().SetActive(needs.Has(i));
        if (needs.Has(i)) SetListItemMat(row, needs[i]);
    }
}

void ItemMakeUIContainer::ClickMatCntControl(int iCnt) {
    // 0 is the way back to one piece, and other values are added: from 5 pieces, 10 leads to 15
    // and -1 to 4. SetMakeCount brings the sum into range.
    SetMakeCount(iCnt == 0 ? 1 : MakeCnt + iCnt);
}
void ItemMakeUIContainer::SetMakeCount(int wanted) {
    const _TextData_ItemMakeInfo* recipe = Recipe(TargetItemIDX);
    // The number can't change while a try is running, so it stays the one that the try was started
    // with.
    if (!recipe || bMakeTryBar()) return;
    // The limit takes no account of what the player owns. He can choose more than he can pay for,
    // and ShowNeeds then shows what is missing and turns the button off.
    MakeCnt = std::clamp(wanted, 1, MostOf(*recipe));
    ShowNeeds();
}

void ItemMakeUIContainer::ClickMost() {
    const _TextData_ItemMakeInfo* recipe = Recipe(TargetItemIDX);
    // The price is the divisor below. For what costs nothing MostOf allows only one piece anyway,
    // so there is nothing to raise.
    if (!recipe || recipe->NeedCoin < 1) return;
    int64_t most = std::min<int64_t>(Game().money / recipe->NeedCoin, MostOf(*recipe));
    // The scarcest thing decides. With 9000 coins at a price of 1000, 9 pieces can be paid for;
    // with 20 of a material and 3 needed for each, 20 / 3 = 6 remain. If the result is 0,
    // SetMakeCount makes it 1.
    for (const auto& [material, need] : recipe->dicItem_Material)
        if (need.iCnt > 0) most = std::min<int64_t>(most, Held(material, need.iUp) / need.iCnt);
    SetMakeCount(static_cast<int>(most));
}

// --- The buttons of a material

void ItemMakeUIContainer::ClickGoMake(int idx) {
    const _TextData_ItemMakeInfo* recipe = Recipe(idx);
    if (!recipe || !OlderItems::RowOf(idx)) return;
    GoMainTab(recipe->iItemMake_Tab);
    // The material may belong to another class than the chosen one, and would then be missing from
    // the list. The list also has to be filled before ClickMakeItem, which looks for the item
    // among the shown rows.
    Dropdown->SetSilently(AllJobs);
    ClickDetailTab(recipe->iItemMake_DetailTab);
    ClickMakeItem(idx);
    const List<int> items = ItemsOf(DetailTab);
    const int place = items.IndexOf(idx);
    // Position 1 is the top, so place 5 of 20 scrolls to 1 - 5 / 20 = 0.75. For the first place
    // the list stays at the top, where SetMakeItemList has put it.
    if (place > 0)
        ScrollRect_ItemMake->SetVerticalPosition(1 - static_cast<float>(place) / static_cast<float>(items.Count()));
}
void ItemMakeUIContainer::ClickAcquireInfo(int idx) {
    const Ref<ItemMakeAcquireInfo>& sources = Game().PlayUIManager_->ItemMakeAcquireInfo_;
    if (!sources) return;
    // The window has to come into view before it is filled, because Open takes it out again when
    // the sources of the item aren't known. The other way round, it would stay open without an
    // answer.
    UICon::ComeIntoView(sources->Object());
    sources->Open(idx);
}
void ItemMakeUIContainer::ItemMakeDetailViewOpen(int idx) {
    ShowPart(ItemMakeDetailView, true);
    ItemMakeDetailView->Open(idx);
}
