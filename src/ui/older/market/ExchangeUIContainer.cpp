/*
 * Leads the player from opening the market to a search. Open and the zone tabs go through
 * ShowZone, MainTab and SetSearchMainTab, which ends in a search for everything on the tab for all
 * items. A category only offers its kinds, and ClickSearchInnerTab starts the search once one is
 * chosen. Each level resets the ones below it and stores its choice before going on, because the
 * later steps and the requests read ZoneTab, SearchMainTab and SearchInnerTab.
 */
#include "ui/older/market/ExchangeUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/widgets/CoolUIManager.h"
#include "ui/market/MarketRules.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/market/ExchangeDetailUIContainer.h"
#include "ui/older/market/ExchangeInvenContainer.h"
#include "ui/older/market/ExchangeRows.h"

COMPONENT(ExchangeUIContainer, Component,
          FIELDS(Text_TaxRate, Text_Page, Text_MyExchangeCount, Text_Class, Text_Job, Text_Sort, Image_InActive_Zone,
                 TabCheckmark, Image_Active, Button_Type1_InnerTab, Text_SearchTab, Text_InnerTab, Image_Selected,
                 SearchUIContainer, MyExchangeUIContainer, InnerTabContainer, TitleContainer, OptionCon,
                 ScrollRect_Search, Dropdown_Class, Dropdown_Job, Dropdown_Sort, SearchInputBg, Button_Refresh,
                 Page_Before, Page_Next, ListItem_Exchange_Search, ListItem_Exchange_MyRegist,
                 ExchangeDetailUIContainer, ExchangeInvenContainer),
          ACTIONS(Close, ClickZoneTab, ClickMainTab, ClickSearchMainTab, ClickSearchInnerTab, OptionOpen,
                  ChangeDropdown_Class, ChangeDropdown_Job, ChangeDropdown_Sort, OptionApply, SearchInit, ItemSearch,
                  ClickRefresh, ClickPage))

static const bool purseFollows = News::Hears(Refresh::Coins, [] {
    // The handler is registered before any market exists, so it looks the window up each time the
    // news comes.
    if (const auto market = OpenedOlder(&PlayUIManager::ExchangeUIContainer_)) market->ShowPurse();
});
static const bool taxFollows = News::Hears(Refresh::Tax, [] {
    if (const auto market = OpenedOlder(&PlayUIManager::ExchangeUIContainer_)) market->SetTax();
});

// --- Opening

void ExchangeUIContainer::Open(const std::string& _Search) {
    // Has to be set before ShowZone, which ends in SearchEverything and thus already searches for
    // this name.
    SearchTarget = _Search;
    ShowZone(ZoneTab::Local);
}
void ExchangeUIContainer::Close() {
    LendTopBar(nullptr);
    ShowPart(OptionCon, false);
    UICon::GoOutOfView(Object());
}

void ExchangeUIContainer::ClickZoneTab(int tab) {
    // Keeps what is typed now: SearchEverything writes SearchTarget back into the field, so the
    // same name is searched for in the other zone.
    SearchTarget = SearchInputBg->GetText();
    // A number other than that of World counts as Local.
    ShowZone(static_cast<::ZoneTab>(tab) == ZoneTab::World ? ZoneTab::World : ZoneTab::Local);
}
void ExchangeUIContainer::ShowZone(::ZoneTab zone) {
    // Stored first, since SetTax and the search at the end both go by it.
    ZoneTab = zone;
    for (int i = 0; i < Image_InActive_Zone.Count(); ++i) ShowPart(Image_InActive_Zone[i], i != ToInt(zone));
    // The fee of the world market is worked out here without asking. That of the local one comes
    // from the server, and the news of it calls SetTax; until then the old text stays.
    if (zone == ZoneTab::World)
        SetTax();
    else
        Game().networkMain->Tax(); // the answer shows the tax
    LendTopBar(TitleContainer);
    ShowPart(OptionCon, false);
    ShowPage();
    ShowPurse();
    // Comes last because it starts the search, for which the zone must be settled. It also means
    // that a change of zone leads back to the search page.
    MainTab(ExchangeTab::Search);
}

void ExchangeUIContainer::SetTax() {
    const int percent = MarketRules::FeeOf(ZoneTab);
    // With a fee of 0 percent the label is hidden.
    ShowPart(Text_TaxRate, percent != 0);
    Text_TaxRate->SetText(TaxText(percent));
}

void ExchangeUIContainer::MainTab(::ExchangeTab tab) {
    // Drops the selection first, which also hides the details, so that they don't stay beside a
    // list they don't belong to.
    Set_Image_Selected(nullptr);
    PaintTabs(TabCheckmark, ToInt(tab));
    // All three are hidden, then the chosen tab shows its own. InnerTabContainer comes back only
    // when SetSearchMainTab opens a category.
    for (const Ref<SceneObject>& part : {SearchUIContainer, MyExchangeUIContainer, InnerTabContainer})
        ShowPart(part, false);
    ExchangeTab = tab;
    if (tab == ExchangeTab::MyExchange) {
        ShowPart(MyExchangeUIContainer, true);
        MyExchangeListOpen();
    } else if (tab == ExchangeTab::Search) {
        Button_Refresh->ActiveSet();
        ShowPart(SearchUIContainer, true);
        SetSearchMainTab(SearchMainTab::All);
    }
}

// --- Categories

namespace {
// A kind of items, for which a button below a tab searches.
struct SearchKind {
    // Kinds of equipment and the market's other kinds share the one number in Asked. Only
    // equipment may go without a key, since Name() then takes the text by ItemDetailType; that is
    // why the other constructor demands one.
    SearchKind(ItemDetailType equipment, const char* key = nullptr) : Asked(ToInt(equipment)), Key(key) {}
    SearchKind(decltype(MarketKind::Potions) others, const char* key) : Asked(others), Key(key) {}
    std::string Name() const { return Key ? Words(Key) : TextData_ItemInfo::GetString_DetailType(Asked); }

    int Asked;       // the market's number for the kind
    const char* Key; // of its text; null: the usual name of this kind of equipment
};
std::map<SearchMainTab, std::vector<SearchKind>> AllSearchKinds() {
    using enum ItemDetailType;
    // The order within a tab is that of its buttons: OfferKinds and ClickSearchInnerTab both use
    // the place in the list, so button 1 under Weapon is BOW. OtherEquip isn't listed, as the loop
    // below fills it.
    std::map<SearchMainTab, std::vector<SearchKind>> kinds{
        {SearchMainTab::Weapon,
         {{SWORD, "ExchangeUIContainer.SetSearchMainTab.383.45"},
          {BOW, "ExchangeUIContainer.SetSearchMainTab.384.45"},
          {FAN, "ExchangeUIContainer.SetSearchMainTab.385.45"},
          {MONK, "ExchangeUIContainer.SetSearchMainTab.386.45"},
          {Needle, "ExchangeUIContainer.SetSearchMainTab.387.45"},
          {FIST, "ExchangeUIContainer.SetSearchMainTab.388.45"},
          {GUN, "ExchangeUIContainer.SetSearchMainTab.389.45"}}},
        {SearchMainTab::Armor,
         {{CAP, "ExchangeUIContainer.SetSearchMainTab.395.45"},
          {TOP, "ExchangeUIContainer.SetSearchMainTab.396.45"},
          {BOTTOM, "ExchangeUIContainer.SetSearchMainTab.397.45"},
          {SHOES, "ExchangeUIContainer.SetSearchMainTab.398.45"},
          {SHIELD, "ExchangeUIContainer.SetSearchMainTab.399.45"}}},
        {SearchMainTab::Accessories,
         {{NECKLACE, "ExchangeUIContainer.SetSearchMainTab.411.45"},
          {BRACELET, "ExchangeUIContainer.SetSearchMainTab.412.45"},
          {RING, "ExchangeUIContainer.SetSearchMainTab.413.45"}}},
        {SearchMainTab::Consum,
         {{MarketKind::Potions, "ExchangeUIContainer.SetSearchMainTab.431.45"},
          {MarketKind::Charms, "ExchangeUIContainer.SetSearchMainTab.432.45"},
          {MarketKind::Recharges, "ExchangeUIContainer.SetSearchMainTab.433.45"},
          {MarketKind::Letters, "ExchangeUIContainer.SetSearchMainTab.434.45"}}},
        {SearchMainTab::ETC,
         {{MarketKind::Enhancing, "ExchangeUIContainer.SetSearchMainTab.444.45"},
          {MarketKind::Materials, "ExchangeUIContainer.SetSearchMainTab.445.45"},
          {MarketKind::SkillBooks, "ExchangeUIContainer.SetSearchMainTab.446.45"},
          {MarketKind::Boxes, "ExchangeUIContainer.SetSearchMainTab.447.45"},
          {MarketKind::NatureStones, "ExchangeUIContainer.SetSearchMainTab.448.45"}}},
    };
    // All other kinds of equipment.
    for (const GearKind& gear : gearKinds) {
        // Looks for the number among the kinds of one tab.
        const auto has = [&gear](const auto& tab) {
            return std::ranges::count(tab.second, ToInt(gear.Kind), &SearchKind::Asked) > 0;
        };
        const bool isWeapon = gear.Group == ItemClassType::Weapon;
        // Checks every tab, including what the loop has added so far, so a kind isn't offered
        // twice. SWORD is skipped as it is listed above; an unlisted kind goes to Weapon if it is
        // a weapon, and otherwise to OtherEquip, which is created with its first entry.
        if (std::ranges::none_of(kinds, has))
            kinds[isWeapon ? SearchMainTab::Weapon : SearchMainTab::OtherEquip].emplace_back(gear.Kind);
    }
    return kinds;
}
const std::vector<SearchKind>& SearchKindsOf(SearchMainTab tab) {
    // Built at the first call and not changed afterwards, so callers may hold the reference. The
    // texts aren't stored: Name() looks them up each time.
    static const std::map<SearchMainTab, std::vector<SearchKind>> kinds = AllSearchKinds();
    // For tabs without kinds, such as All.
    static const std::vector<SearchKind> none;
    const auto found = kinds.find(tab);
    return found == kinds.end() ? none : found->second;
}
} // namespace

void ExchangeUIContainer::ClickSearchMainTab(int tab) {
    const auto chosen = static_cast<::SearchMainTab>(tab);
    // A second press on All only drops the selection. A category goes on even when pressed again,
    // which is how its kind buttons come back after one was chosen.
    if (chosen == SearchMainTab::All && SearchMainTab == SearchMainTab::All) return Set_Image_Selected(nullptr);
    SetSearchMainTab(chosen);
}
void ExchangeUIContainer::SetSearchMainTab(::SearchMainTab tab) {
    Set_Image_Selected(nullptr);
    PaintTabs(Image_Active, ToInt(tab));
    SearchMainTab = tab;
    // With no kind chosen, IsChoosingKind holds for a category and searches wait. This must
    // precede NameCategories, or the old kind would still stand behind the name.
    SearchInnerTab.reset();
    NameCategories();
    const bool isAll = tab == SearchMainTab::All;
    ShowPart(InnerTabContainer, !isAll);
    if (isAll)
        SearchEverything();
    else
        OfferKinds();
}

static const std::map<SearchMainTab, const char*>& NamesOfCategories() {
    using enum SearchMainTab;
    static const std::map<SearchMainTab, const char*> names{
        {Weapon, "ExchangeUIContainer.SetSearchMainTab.456.34"},
        {Armor, "ExchangeUIContainer.SetSearchMainTab.457.34"},
        {Accessories, "ExchangeUIContainer.SetSearchMainTab.458.34"},
        {OtherEquip, "ExchangeUIContainer.SetSearchMainTab.459.34"},
        {Consum, "ExchangeUIContainer.SetSearchMainTab.460.34"},
        {ETC, "ExchangeUIContainer.SetSearchMainTab.461.34"},
    };
    return names;
}
void ExchangeUIContainer::NameCategories() {
    for (const auto& [tab, name] : NamesOfCategories()) {
        // Starts from the plain name each time, so a kind chosen earlier disappears. With BOW
        // chosen, Weapon reads as its own name, BetweenFacts and the name of BOW, while the other
        // categories stay plain.
        std::string text = Words(name);
        for (const SearchKind& kind : SearchKindsOf(tab))
            if (tab == SearchMainTab && SearchInnerTab == kind.Asked) text += BetweenFacts + kind.Name();
        // Categories without a label in the layout are passed over.
        if (Text_SearchTab.Has(ToInt(tab))) Text_SearchTab[ToInt(tab)]->SetText(text);
    }
}

bool ExchangeUIContainer::IsChoosingKind() const {
    return SearchMainTab != SearchMainTab::All && !SearchInnerTab;
}
void ExchangeUIContainer::SearchEverything() {
    SearchInputBg->SetSilently(SearchTarget);
    // GetExchangeItemList skips a search that is already shown. Forgetting the last request makes
    // it ask again, so opening the market or returning to this tab brings a fresh list.
    lastRequest.reset();
    GetExchangeItemList();
}
void ExchangeUIContainer::OfferKinds() {
    const auto& kinds = SearchKindsOf(SearchMainTab);
    // Goes over the buttons rather than the kinds, so that spare ones are hidden: Accessories has
    // three kinds, so 0 to 2 are shown and the rest are not. Each button in use needs a label at
    // the same place in Text_InnerTab.
    for (int i = 0; i < Button_Type1_InnerTab.Count(); ++i) {
        const bool hasKind = i < std::ssize(kinds);
        ShowPart(Button_Type1_InnerTab[i], hasKind);
        if (hasKind) Text_InnerTab[i]->SetText(kinds[static_cast<size_t>(i)].Name());
    }
}
void ExchangeUIContainer::ClickSearchInnerTab(int arr) {
    const auto& kinds = SearchKindsOf(SearchMainTab);
    if (arr < 0 || arr >= std::ssize(kinds)) return;
    ShowPart(InnerTabContainer, false);
    // Must be set before the two calls that depend on it: NameCategories adds the kind to the
    // label, and GetExchangeItemList would do nothing while none is chosen.
    SearchInnerTab = kinds[static_cast<size_t>(arr)].Asked;
    NameCategories();
    // Empties the name field, so that a name typed earlier doesn't narrow the search for this
    // kind.
    SearchInit();
    GetExchangeItemList();
}

// --- Conditions

void ExchangeUIContainer::OptionOpen() {
    ShowPart(OptionCon, true);
}
void ExchangeUIContainer::OptionApply() {
    ShowPart(OptionCon, false);
    // While a category waits for its kind this sends nothing; the conditions then count when the
    // kind is pressed.
    GetExchangeItemList();
}
void ExchangeUIContainer::ChangeDropdown_Class() {
    // Only stored here, as in the two handlers below. The next new search uses it, even one
    // started by a kind button, while turning a page keeps to the conditions of the last search.
    SearchingCondition_Class = Dropdown_Class->Value();
}
void ExchangeUIContainer::ChangeDropdown_Job() {
    SearchingCondition_Job = Dropdown_Job->Value();
}
void ExchangeUIContainer::ChangeDropdown_Sort() {
    SearchingCondition_Sort = Dropdown_Sort->Value();
}
void ExchangeUIContainer::SetSortText() {
    const auto show = [](const Ref<Text>& label, const char* name, const Ref<Dropdown>& choices, int chosen) {
        // A place that the dropdown doesn't have leaves just the lead text, and the list of
        // options isn't read outside its range.
        const bool isKnown = choices->Options().Has(chosen);
        label->SetText(Words(name) + (isKnown ? choices->Options()[chosen] : ""));
    };
    show(Text_Class, "ExchangeUIContainer.SetSortText.153.27", Dropdown_Class, SearchingCondition_Class);
    show(Text_Job, "ExchangeUIContainer.SetSortText.154.25", Dropdown_Job, SearchingCondition_Job);
    show(Text_Sort, "ExchangeUIContainer.SetSortText.155.26", Dropdown_Sort, SearchingCondition_Sort);
}
