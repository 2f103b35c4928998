// The part of the market for its tabs: its pages, the two markets, the categories, and the inner tabs of a category.
#include "ui/market/UICon_Exchange.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/OpenClasses.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/CoolDown.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/items/ItemKindTab.h"
#include "ui/market/ExchangeCon_FavoriteList.h"
#include "ui/market/ExchangeCon_History.h"
#include "ui/market/ExchangeCon_ItemList.h"
#include "ui/market/ExchangeCon_MultiBuy.h"
#include "ui/market/ExchangeCon_Recommand.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/ExchangeCon_SaleList.h"
#include "ui/market/ExchangeCon_Search.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketRules.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Category = SearchMainTab_New;

// The tabs depend on the character's class and are built anew on each call; only the labels are
// kept. At least one weapon is needed, since SetSearchMainTab_Process takes the first tab without
// checking.
List<ItemKindTab> Weapons() {
    using enum ItemDetailType;
    static const Dictionary<ItemDetailType, const char*> labels{
        {SWORD, "UI.Exchange.SWORD"}, {BOW, "UI.Exchange.BOW"},       {FAN, "UI.Exchange.FAN"},
        {MONK, "UI.Exchange.MONK"},   {Needle, "UI.Exchange.DOCTOR"}, {FIST, "UI.Exchange.Fist"},
        {GUN, "UI.Exchange.Gun"}};
    List<ItemKindTab> tabs;
    for (ItemDetailType type : WeaponsOfClasses(OwnCharacter()->Job())) tabs.Add({labels.Get(type), type});
    return tabs;
}
// Kinds of equipment without a text of their own here come last. Belts and pendants, which are only worn in places for
// the cash shop, have no tab: players find them by their name.
List<ItemKindTab> WithOthers(List<ItemKindTab> tabs, ItemClassType group) {
    return WithOtherGear(std::move(tabs),
                         [group](const GearKind& gear) { return gear.Group == group && !gear.HasOnlyCashPlace(); });
}
// The order here is the order on screen, and the first entry is the list that opens with the
// category. Categories without inner tabs give an empty list, so look before taking [0].
List<ItemKindTab> InnerTabsOf(Category category) {
    using enum ItemDetailType;
    switch (category) {
    case Category::Weapon: return Weapons();
    case Category::Armor:
        return WithOthers({{"UI.Exchange.CAP", CAP},
                           {"UI.Exchange.TOP", TOP},
                           {"UI.Exchange.BOTTOM", BOTTOM},
                           {"UI.Exchange.SHOES", SHOES},
                           {"UI.Exchange.GLOVES", GLOVES},
                           {"UI.Exchange.SHOULDER", PAULDRONS},
                           {"UI.Exchange.SHIELD", SHIELD}},
                          ItemClassType::Armour);
    case Category::Accessories:
        return WithOthers({{"UI.Exchange.NECKLACE", NECKLACE},
                           {"UI.Exchange.BRACELET", BRACELET},
                           {"UI.Exchange.Ring", RING},
                           {"UI.Exchange.Toshi", TOSHI}},
                          ItemClassType::Accessory);
    case Category::Material:
        return {{"UI.Exchange.Product.Material", Material_Item},
                {"UI.Exchange.Upgrade.Material", EnchantStorn_Whepone},
                {"UI.Exchange.Upgrade.Dogam", ETC}};
    case Category::Expendables:
        return {{"UI.Exchange.Product.Sinsung", Transform_EngraveMaterial},
                {"UI.Exchange.Product.Random_Box", Random_Box},
                {"UI.Exchange.Product.Coin", Coin}};
    // ETC is an inner tab of Category::Material too. Only the category sent along tells the two
    // apart.
    case Category::Consumable:
        return {{"UI.Exchange.Ability.Rise.Perpetuity", STATGAINER_PERMANENT},
                {"Data.Item.DetailType.STATGAINER", STATGAINER},
                {"Data.Item.DetailType.STATGAINER_Make", STATGAINER_Make},
                {"UI.Exchange.Cook", Food},
                {"UI.Exchange.CookMake", Food_Make},
                {"UI.Exchange.Etc", ETC}};
    default: return {};
    }
}
} // namespace

// --- Pages and markets

void UICon_Exchange::MainTab(int tab) {
    UIManager::instance->Select_Tab(nullptr);
    PaintTabs(_Text_MainTap, _Img_MainTabSelected, tab);
    // The steps belong to the page being left. This has to happen before the favourites are shown
    // below, since they are remembered as the first step of the search page.
    LinkedList_ToServerAction.Clear();
    // Everything is closed whichever page was open, and the switch below then opens only the parts
    // of the new one.
    CloseSearch();
    CloseMyExchange();
    CloseDetail();
    _exchangeCon_History->Close();
    // Has to change before the loop below, which compares it to decide whether the search parts
    // are shown.
    ExchangeTab = ::ExchangeTab{tab};
    for (const auto& part : {SearchUIContainer, _SerchInputField}) ShowPart(part, ExchangeTab == ::ExchangeTab::Search);
    switch (ExchangeTab) {
    case ::ExchangeTab::Search: return SetSearchMainTab_Process(Category::Favorite);
    case ::ExchangeTab::MyExchange: ShowPart(MyExchangeUIContainer, true); return _exchangeCon_Register->Open();
    case ::ExchangeTab::History: return _exchangeCon_History->Open();
    }
}

void UICon_Exchange::ClickZoneTab() {
    // Presses within 1.5 seconds of the last change of market are ignored. ShowMarket sets that
    // time itself, so a change made from elsewhere starts the wait too.
    if (Clock::ExactRealTime() > _fChangeDelayTime)
        ShowMarket(ZoneTab == ::ZoneTab::Local ? ::ZoneTab::World : ::ZoneTab::Local);
}
void UICon_Exchange::ShowMarket(::ZoneTab market) {
    constexpr float Cooling = 1.5f;
    _fChangeDelayTime = Clock::ExactRealTime() + Cooling;
    ShowPart(_ChangeButtonCool->_Text_Cool, false); // so that the button's text can still be read
    _ChangeButtonCool->SetCoolTime(static_cast<float>(_fChangeDelayTime), Cooling);

    // Must come before MainTab, because the favourites opened there ask for the lists of the
    // market in ZoneTab.
    ZoneTab = market;
    const bool isWorld = market == ::ZoneTab::World;
    _Text_ExchangeTitle->SetText(Words(isWorld ? "UI.EXCHANGE.WORLD_EXCHANGE" : "UI.EXCHANGE.SERVER_EXCHANGE"));
    ShowTax();
    _exchangeCon_ItemList->Initialize();
    _exchangeCon_ItemList_Favorite->Initialize();
    _exchangeCon_Search->Initialize();
    MainTab(ToInt(::ExchangeTab::Search));
    const auto* wanted = TextDataHolder::GetTextData_ItemInfo().Find(_iSerchIndex);
    // The item last looked for is searched in the new market too, if its rank is traded there.
    // This comes after MainTab, which would otherwise clear the step and put the favourites over
    // the result.
    if (wanted && MarketRules::TakesRank(market, wanted->iItem_ItemRank)) Serch_Item_Index(_iSerchIndex);
}

// --- Categories

void UICon_Exchange::ClickSearchMainTab(int tab) {
    // A category chosen by hand starts a new row of steps, so going back doesn't lead to the
    // category before it. MainTab has cleared them already and calls SetSearchMainTab_Process
    // directly.
    LinkedList_ToServerAction.Clear();
    SetSearchMainTab_Process(Category{tab});
}

// Leaves the category with no inner tab open or chosen: HideInnerTabs sets currentOpenTab to -1,
// and SearchInnerTab becomes -1. Callers that need the old values must read them first.
void UICon_Exchange::ChooseCategory(Category tab) {
    PaintTabs(_Text_MainSearchTap, _Img_MainSearchTabSelected, ToInt(tab));
    HideInnerTabs();
    SearchMainTab = tab;
    SearchInnerTab = -1;
}
void UICon_Exchange::SetSearchMainTab_Process(Category tab) {
    if (tab >= Category::Histroy) return; // these have no list here
    if (tab == Category::Favorite) {
        ShowFavorites();
        // ShowFavorites gives no result, but a step has to tell whether it worked, or
        // ClickBeforeMode would put back the step it left.
        return Remember([this] {
            ShowFavorites();
            return true;
        });
    }
    // Read before ChooseCategory, which resets currentOpenTab; afterwards no press would ever
    // count as the second one.
    const bool closes = ToInt(tab) == currentOpenTab; // a second press on the category
    ChooseCategory(tab);
    _exchangeCon_ItemList_Favorite->Close();
    if (!closes) SetInnerTabActive(tab);
    // Books have no inner tabs, so their kind is named here instead of taking the first entry of
    // an empty list.
    const ItemDetailType first = tab == Category::Book ? ItemDetailType::Skill_Book : InnerTabsOf(tab)[0].Kind;
    // When a category closes, its first list is asked for again. Only that of armour stays as it is.
    const bool asksAgain = !closes || tab != Category::Armor;
    // A second press on armour passes false. Its first list is then asked for only if it differs
    // from the last request, for example when gloves were shown before.
    ClickSearchInnerTab(ToInt(first), 0, asksAgain);
}

void UICon_Exchange::ShowFavorites() {
    ChooseCategory(Category::Favorite);
    SearchInit();
    // Closes the favourites as well, so they have to be opened after this.
    CloseSearch();
    // Without a type, UpPage does nothing while the favourites are shown.
    LastType.reset();
    CurPage = LastPage = 1;
    _exchangeCon_ItemList_Favorite->Open();
    ReQuest_Recent_RegistItem();
}

void UICon_Exchange::SetSertchMainTap_Clear() {
    ChooseCategory(Category::Null);
    CloseSearch();
    // Forgets the last request, so the next list is asked for even if it is the same one.
    asked.reset();
}

// --- The inner tabs, which open below a category

void UICon_Exchange::SetInnerTabActive(Category category) {
    // Relies on HideInnerTabs having moved the old tabs to the end. A tab still standing above the
    // button would shift this place when it is moved below. With the button at 3, the new tabs go
    // to 4, 5 and so on.
    const int place = Button_SearchMainTab[ToInt(category)]->SiblingIndex();
    const List<ItemKindTab> inner = InnerTabsOf(category);
    UIManager::CheckAndCreateTab(Button_Type1_InnerTab, inner.Count() - 1);
    for (int i = 0; i < inner.Count(); ++i) {
        ListItem_ExchangeInnerTab& tab = *Button_Type1_InnerTab[i];
        // ClickTab hands these two on later: the place for the marking and the timer, the kind for
        // the request.
        tab.arr = i;
        tab.DetailType = ToInt(inner[i].Kind);
        tab._Name->SetText(inner[i].Name());
        tab.Object().SetActive(true);
        tab.Object().SetSiblingIndex(place + 1 + i);
    }
    // The favourites have no arrow, so those of the others begin at 0.
    TurnFoldArrow(_Obj_MainSearchTapArrow[ToInt(category) - 1], true);
    // Makes the next press on this category count as the one that closes it.
    currentOpenTab = ToInt(category);
    Rect_SerchMainTab->RebuildNow();
}
void UICon_Exchange::HideInnerTabs() {
    // Also frees ClickSearchInnerTab, which refuses while this timer runs. A new category can
    // therefore be opened at once, without waiting for the second after the last choice.
    Stop(innerTabTimer);
    for (const Ref<ListItem_ExchangeInnerTab>& tab : Button_Type1_InnerTab) {
        // The stopped timer can't hide its cover any more, so that is done here.
        ShowPart(tab->TimerImg, false);
        tab->Object().SetActive(false);
        tab->Object().SetAsLastSibling();
    }
    for (const Ref<SceneObject>& arrow : _Obj_MainSearchTapArrow) TurnFoldArrow(arrow, false);
    currentOpenTab = -1;
}
void UICon_Exchange::PaintInnerTabs(int chosen) {
    List<Ref<Text>> names;
    List<Ref<SceneObject>> marks;
    for (const Ref<ListItem_ExchangeInnerTab>& tab : Button_Type1_InnerTab) {
        names.Add(tab->_Name);
        marks.Add(tab->Img_Selected);
    }
    PaintTabs(names, marks, chosen);
}

void ListItem_ExchangeInnerTab::ClickTab() {
    // No refresh is forced, so pressing the kind that is already listed sends nothing.
    if (const auto market = MarketWindow()) market->ClickSearchInnerTab(DetailType, arr, false);
}
void UICon_Exchange::ClickSearchInnerTab(int detailType, int arr, bool bReflesh) {
    // The running timer serves as the lock: for one second after a choice, further ones are
    // dropped and not remembered either.
    if (innerTabTimer.IsRunning()) return Log::Info("A kind of items was chosen a moment ago");
    ClickSearchInnerTab_Process(detailType, arr, bReflesh);
    // The category is copied at the time of the press, as SearchMainTab may be another one when
    // the step runs. The step forces the refresh, since going back or refreshing may well ask for
    // the same list as last time.
    Remember([this, category = SearchMainTab, detailType, arr] {
        SearchMainTab = category; // a search for one item has left none
        PaintTabs(_Text_MainSearchTap, _Img_MainSearchTabSelected, ToInt(category));
        return ClickSearchInnerTab_Process(detailType, arr, true);
    });
    Start(innerTabTimer, InnerTabTimerCor(arr));
}
bool UICon_Exchange::ClickSearchInnerTab_Process(int detailType, int arr, bool bReflesh) {
    // The kind, and the search line that SearchInit empties, are both part of the request, so they
    // have to be set before it.
    SearchInnerTab = detailType;
    PaintInnerTabs(arr);
    SearchInit();
    return GetExchangeItemList(MarketRequest::Kinds, bReflesh);
}
Routine UICon_Exchange::InnerTabTimerCor(int arr) {
    const Ref<Image> cover = Button_Type1_InnerTab[arr]->TimerImg;
    ShowPart(cover, true);
    // The end is fixed when the routine starts, one second of game time ahead, and the cover
    // shrinks with what is left of it.
    const auto left = [end = Clock::GameTime() + 1] { return static_cast<float>(end - Clock::GameTime()); };
    while (left() > 0) {
        FillCover(cover, left(), 1);
        co_await NextFrame();
    }
    FillCover(cover, 0, 1);
    ShowPart(cover, false);
}

// --- Closing parts

void UICon_Exchange::SetSearchLine(const std::string& itemName) {
    SearchInputBg->SetText(itemName);
    ShowPart(Text_SearchHint, itemName.empty());
}
void UICon_Exchange::SearchInit() {
    SetSearchLine("");
    if (IsShown(_exchangeCon_Search)) _exchangeCon_Search->Close(); // it would cover the list
    CloseDetail();
}
// Closes the parts of the search page, the favourites included, so whatever should stay visible
// has to be opened afterwards.
void UICon_Exchange::CloseSearch() {
    _exchangeCon_ItemList->Close();
    _exchangeCon_ItemList_Favorite->Close();
    _exchangeCon_Sale->Close();
    _exchangeCon_MultiBuy->Close();
    _exchangeCon_SarchSetting->Close();
    _exchangeCon_Search->Close();
}
void UICon_Exchange::CloseMyExchange() {
    _exchangeCon_Register->Close();
    ShowPart(MyExchangeUIContainer, false);
}
void UICon_Exchange::CloseDetail() {
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
}
void UICon_Exchange::ClickSerchSetting() {
    CloseDetail();
    _exchangeCon_SarchSetting->Open();
}
void UICon_Exchange::ClickSearchName() {
    CloseDetail();
    _exchangeCon_Search->Open();
}

void UICon_Exchange::ClickRecommended() {
    // The line is shown only while the two lists are folded, so its state also serves as the
    // memory of which way to switch.
    const bool wereFolded = BottomLine->ActiveSelf();
    BottomLine->SetActive(!wereFolded);
    for (const auto& list : {_exchangeCon_Recommand, _exchangeCon_Recent_Regist}) list->Object().SetActive(wereFolded);
    // The favourites end above what is shown now, which hangs below them.
    const RectTransform& below = *(wereFolded ? _exchangeCon_Recommand->Object() : *BottomLine).Rectangle();
    RectTransform& favorites = *_exchangeCon_ItemList_Favorite->Object().Rectangle();
    // Turns the lower edge of what hangs below into the lower edge of the favourites: an offset of
    // -300 there becomes 300 here. The left edge keeps its place.
    favorites.SetOffsetMin({favorites.OffsetMin().X, -below.OffsetMin().Y});
}
