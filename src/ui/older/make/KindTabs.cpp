/*
 * Holds the fixed table that says which kinds of items each tab lists, and answers questions about
 * it. The table is built once, on first use: the tabs for equipment come from gearKinds, those of
 * Etc and Event are written out. TabAt is the checked way into it, and DetailTabOf searches it
 * through TabAt. A tab is known only by its place, so the order of the rows matters to all
 * callers.
 */
#include "ui/older/make/KindTabs.h"

#include "game/texts/Words.h"
#include "protocol/GearKinds.h"
#include "tables/items/TextData_ItemInfo.h"

// A tab without a Key must have at least one kind, as the first of its set gives the name.
// TabsOfGear keeps to this by giving each tab exactly one kind.
std::string KindTab::Name() const {
    return Key ? Words(Key) : TextData_ItemInfo::GetString_DetailType(*Kinds.begin());
}

// Puts a whole group into one set, for the Event tabs, where all weapons share a single tab. Kinds
// that have only a cash place are included too.
static std::set<ItemDetailType> AllGear(ItemClassType group) {
    std::set<ItemDetailType> kinds;
    for (const GearKind& gear : gearKinds)
        if (gear.Group == group) kinds.insert(gear.Kind);
    return kinds;
}
// A tab for each kind of equipment. There are no recipes for what is only worn in a place of the cash shop: these tabs
// come last, and without a button.
static std::vector<KindTab> TabsOfGear(ItemClassType group) {
    using enum ItemDetailType;
    // A kind that isn't listed here still gets a tab, but with a null Key, so that Name falls back
    // on the name of the kind.
    static const std::map<ItemDetailType, const char*> texts{
        {SWORD, "ItemMakeUIContainer.SetDetailTab.538.42"},    {BOW, "ItemMakeUIContainer.SetDetailTab.539.42"},
        {FAN, "ItemMakeUIContainer.SetDetailTab.540.42"},      {MONK, "ItemMakeUIContainer.SetDetailTab.541.42"},
        {Needle, "ItemMakeUIContainer.SetDetailTab.542.42"},   {FIST, "ItemMakeUIContainer.SetDetailTab.543.42"},
        {GUN, "ItemMakeUIContainer.SetDetailTab.544.42"},      {CAP, "ItemMakeUIContainer.SetDetailTab.547.42"},
        {TOP, "ItemMakeUIContainer.SetDetailTab.548.42"},      {BOTTOM, "ItemMakeUIContainer.SetDetailTab.549.42"},
        {SHOES, "ItemMakeUIContainer.SetDetailTab.550.42"},    {SHIELD, "ItemMakeUIContainer.SetDetailTab.551.42"},
        {NECKLACE, "ItemMakeUIContainer.SetDetailTab.557.42"}, {BRACELET, "ItemMakeUIContainer.SetDetailTab.558.42"},
        {RING, "ItemMakeUIContainer.SetDetailTab.559.42"}};
    std::vector<KindTab> tabs;
    for (const GearKind& gear : gearKinds) {
        if (gear.Group != group) continue;
        const auto text = texts.find(gear.Kind);
        tabs.push_back({text == texts.end() ? nullptr : text->second, {gear.Kind}, !gear.HasOnlyCashPlace()});
    }
    // Stable, so both halves keep the order of gearKinds: with A, B and C, of which only B has no
    // button, the result is A, C, B. The tabs with buttons are then numbered from 0 without gaps.
    std::stable_partition(tabs.begin(), tabs.end(), [](const KindTab& tab) { return tab.HasButton; });
    return tabs;
}

// For each main tab, in the order of ItemMakeUIContainer_MainTab.
static const std::vector<std::vector<KindTab>>& Tabs() {
    using enum ItemDetailType;
    static const std::set<ItemDetailType> materials{Product_Item,     Material_Item,      EnchantStorn_Whepone,
                                                    ReforgeStone,     EnchantStorn_Lucky, EnchantStorn_Element,
                                                    EnchantStorn_Ring},
        boxes{Random_Box, Package_Item, SelectBox, STATGAINER_PERMANENT, STATGAINER, SkillUpgrade, Recipe};
    // Built from the two sets above, which must therefore be declared before it. A kind added to
    // either also appears in the last Event tab.
    static const std::set<ItemDetailType> others = [] {
        std::set<ItemDetailType> all{Food, ETC};
        all.insert(materials.begin(), materials.end());
        all.insert(boxes.begin(), boxes.end());
        return all;
    }();
    // The rows are indexed by the number of the main tab, so they must stay in the order of the
    // enum. The tab with no kinds also holds its place: without it, the potions would move from 4
    // to 3.
    static const std::vector<std::vector<KindTab>> tabs{
        TabsOfGear(ItemClassType::Weapon),
        TabsOfGear(ItemClassType::Armour),
        TabsOfGear(ItemClassType::Accessory),
        // Etc
        {{"ItemMakeUIContainer.SetDetailTab.570.42", materials},
         {"ItemMakeUIContainer.SetDetailTab.571.42", boxes},
         {"ItemMakeUIContainer.SetDetailTab.572.42", {Food, Food_Make, STATGAINER_Make, SICKLE}},
         {"ItemMakeUIContainer.SetDetailTab.573.42", {}}, // purified water, which nobody makes any more
         {"ItemMakeUIContainer.SetDetailTab.574.42", {HEALTHPOTION, MANAPOTION, LEATHER_KNIFE, ETC}}},
        // Event
        {{"ItemMakeUIContainer.SetDetailTab.580.42", AllGear(ItemClassType::Weapon)},
         {"ItemMakeUIContainer.SetDetailTab.581.42", AllGear(ItemClassType::Armour)},
         {"ItemMakeUIContainer.SetDetailTab.582.42", AllGear(ItemClassType::Accessory)},
         {"ItemMakeUIContainer.SetDetailTab.583.42", others}}};
    return tabs;
}
const KindTab* TabAt(int main, int detail) {
    const auto at = [](const auto& list, int place) { return place >= 0 && place < static_cast<int>(list.size()); };
    // The main tab is checked first, because only then may its row be indexed. Etc has five tabs,
    // so TabAt(3, 5) is null, as is any negative place. The pointer stays valid, since the table
    // never changes.
    return at(Tabs(), main) && at(Tabs()[main], detail) ? &Tabs()[main][detail] : nullptr;
}
int DetailTabOf(int main, ItemDetailType kind) {
    // Ends at the first null from TabAt, so an unknown main tab gives 0 as well. For MANAPOTION
    // under Etc, places 0 to 3 don't match and the result is 4.
    for (int i = 0; TabAt(main, i); ++i)
        if (TabAt(main, i)->Kinds.contains(kind)) return i;
    return 0;
}
