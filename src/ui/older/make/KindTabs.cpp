#include "ui/older/make/KindTabs.h"

#include "protocol/enums/Items.h"

// For each main tab, in the order of ItemMakeUIContainer_MainTab.
static const std::vector<std::vector<KindTab>>& Tabs() {
    using enum ItemDetailType;
    static const std::set<ItemDetailType> weapons{SWORD, BOW, FAN, MONK, Needle, FIST, GUN},
        armour{CAP, TOP, BOTTOM, SHOES, SHIELD, PAULDRONS, GLOVES}, jewellery{NECKLACE, BRACELET, RING, TOSHI},
        materials{Product_Item,       Material_Item,        EnchantStorn_Whepone, ReforgeStone,
                  EnchantStorn_Lucky, EnchantStorn_Element, EnchantStorn_Ring},
        boxes{Random_Box, Package_Item, SelectBox, STATGAINER_PERMANENT, STATGAINER, SkillUpgrade, Recipe};
    static const std::set<ItemDetailType> others = [] {
        std::set<ItemDetailType> all{Food, ETC};
        all.insert(materials.begin(), materials.end());
        all.insert(boxes.begin(), boxes.end());
        return all;
    }();
    static const std::vector<std::vector<KindTab>> tabs{
        // Weapon
        {{"ItemMakeUIContainer.SetDetailTab.538.42", {SWORD}},
         {"ItemMakeUIContainer.SetDetailTab.539.42", {BOW}},
         {"ItemMakeUIContainer.SetDetailTab.540.42", {FAN}},
         {"ItemMakeUIContainer.SetDetailTab.541.42", {MONK}},
         {"ItemMakeUIContainer.SetDetailTab.542.42", {Needle}},
         {"ItemMakeUIContainer.SetDetailTab.543.42", {FIST}},
         {"ItemMakeUIContainer.SetDetailTab.544.42", {GUN}}},
        // Armor
        {{"ItemMakeUIContainer.SetDetailTab.547.42", {CAP}},
         {"ItemMakeUIContainer.SetDetailTab.548.42", {TOP}},
         {"ItemMakeUIContainer.SetDetailTab.549.42", {BOTTOM}},
         {"ItemMakeUIContainer.SetDetailTab.550.42", {SHOES}},
         {"ItemMakeUIContainer.SetDetailTab.551.42", {SHIELD}},
         {"ITEM.EQUIP.POS.12", {PAULDRONS}},
         {"ITEM.EQUIP.POS.13", {GLOVES}}},
        // Accessories
        {{"ItemMakeUIContainer.SetDetailTab.557.42", {NECKLACE}},
         {"ItemMakeUIContainer.SetDetailTab.558.42", {BRACELET}},
         {"ItemMakeUIContainer.SetDetailTab.559.42", {RING}},
         {"ITEM.EQUIP.POS.15", {TOSHI}},
         {nullptr, {BELT}}, // there are no recipes for these two
         {nullptr, {NORIGAE}}},
        // Etc
        {{"ItemMakeUIContainer.SetDetailTab.570.42", materials},
         {"ItemMakeUIContainer.SetDetailTab.571.42", boxes},
         {"ItemMakeUIContainer.SetDetailTab.572.42", {Food, Food_Make, STATGAINER_Make, SICKLE}},
         {"ItemMakeUIContainer.SetDetailTab.573.42", {}}, // purified water, which nobody makes any more
         {"ItemMakeUIContainer.SetDetailTab.574.42", {HEALTHPOTION, MANAPOTION, LEATHER_KNIFE, ETC}}},
        // Event
        {{"ItemMakeUIContainer.SetDetailTab.580.42", weapons},
         {"ItemMakeUIContainer.SetDetailTab.581.42", armour},
         {"ItemMakeUIContainer.SetDetailTab.582.42", jewellery},
         {"ItemMakeUIContainer.SetDetailTab.583.42", others}}};
    return tabs;
}
const KindTab* TabAt(int main, int detail) {
    const auto at = [](const auto& list, int place) { return place >= 0 && place < static_cast<int>(list.size()); };
    return at(Tabs(), main) && at(Tabs()[main], detail) ? &Tabs()[main][detail] : nullptr;
}
int DetailTabOf(int main, ItemDetailType kind) {
    for (int i = 0; TabAt(main, i); ++i)
        if (TabAt(main, i)->Kinds.contains(kind)) return i;
    return 0;
}
