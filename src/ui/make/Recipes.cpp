/*
 * Answers questions about recipes from the tables, the player's level and his bag, and stores
 * nothing itself. Needed turns a number from the table into a demand, and EnoughFor measures the
 * bag against it. UseOf gathers level and remaining uses for the shared rule WhyNotMade, from
 * which both the texts for the player and CanMake take their verdict; CanMake then adds the look
 * into the bag.
 */
#include "ui/make/Recipes.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

const Recipes::Recipe* Recipes::Find(int index) {
    return TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New.Get(index);
}
const Recipes::Recipe* Recipes::Of(int item) {
    return TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_To_ItemIndex.Get(item);
}

bool Recipes::Take(int item) {
    const auto isTakenBy = [item](const Recipe& recipe) {
        // A slot lists materials of which one is enough, so the item counts as taken if it is
        // among the choices of any slot.
        return std::ranges::any_of(recipe.dic_MakeItemList, [item](const auto& slot) { return slot.Contains(item); });
    };
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New)
        if (isTakenBy(*recipe)) return true;
    return false;
}

Recipes::Material Recipes::Needed(int item, int number) {
    // The same number has two meanings: 3 asks for three pieces of ore, but for one piece of
    // equipment with enhancement 3.
    return Game().IsEquip(item) ? Material{.Item = item, .Step = number} : Material{.Item = item, .Count = number};
}
int Recipes::EnoughFor(const Material& material, Locked locked) {
    const bool countsLocked = locked == Locked::Counted;
    // This asks whether a step is given, not whether it is above zero: step 0 is a real demand,
    // for a piece without enhancement.
    if (material.Step)
        return Game().GetEquipItemCount(material.Item, {.Step = material.Step, .WithLocked = countsLocked});
    // A demand for nothing is met any number of times; this also keeps the division below from
    // dividing by zero.
    if (material.Count < 1) return std::numeric_limits<int>::max();
    // Whole times only: 7 pieces at 3 each are enough for 2.
    return Game().CountItems(material.Item, {.WithLocked = countsLocked, .WithWorn = true}) / material.Count;
}
std::string Recipes::LeftOutNote(int equipment, int step) {
    // The questions go from strict to loose. If a fitting piece is free, there is no note; if one
    // turns up only when worn pieces count, wearing is the reason. Only for step 0 is a piece with
    // another step looked for: one with step 4 then gives the note about enhancement.
    if (Game().GetEquipItemCount(equipment, {.Step = step}) > 0) return "";
    const auto isHeldOrWorn = [equipment](std::optional<int> ofStep) {
        return Game().GetEquipItemCount(equipment, {.Step = ofStep, .WithWorn = true}) > 0;
    };
    if (isHeldOrWorn(step)) return BetweenFacts + Words("UI.MAKE.NOT_WORN");
    if (step == 0 && isHeldOrWorn({})) return BetweenFacts + Words("UI.MAKE.NOT_ENHANCED");
    return "";
}
int Recipes::Made(const Recipe& recipe) {
    const stMakeCountData* made = Game().dic_ItemMakeCount.Find(recipe.iMakeItem_Index);
    return made ? made->ui16Count : 0;
}
int Recipes::Left(const Recipe& recipe) {
    // The highest int stands for no limit, so callers can compare without a special case.
    if (recipe.iMakeItem_LimitUnit == Recipe::Unlimited || recipe.iMakeItem_LimitCount < 1)
        return std::numeric_limits<int>::max();
    // Never below zero, even if more were made than the limit allows: 5 allowed and 7 made gives
    // 0.
    return std::max(recipe.iMakeItem_LimitCount - Made(recipe), 0);
}
bool Recipes::HasLevel(const Recipe& recipe) {
    return OwnCharacter()->level >= recipe.iLimitLevel;
}
static RecipeUse UseOf(const Recipes::Recipe& recipe) {
    return {.IsKnown = true, // the server refuses dishes that he hasn't learned
            .Level = OwnCharacter()->level,
            .LeastLevel = recipe.iLimitLevel,
            .Left = Recipes::Left(recipe)};
}
static std::string WithLevel(const char* key, const Recipes::Recipe& recipe) {
    return ReplaceAll(Words(key), "#", NeededLevelText(recipe.iLimitLevel));
}
static std::string TextOf(const RecipeUse& use, const Recipes::Recipe& recipe) {
    const char* why = WhyNotMade(use);
    return why ? WithLevel(why, recipe) : "";
}
std::string Recipes::WhyNot(const Recipe& recipe) {
    return TextOf(UseOf(recipe), recipe);
}
std::string Recipes::WhyClosed(const Recipe& recipe) {
    RecipeUse use = UseOf(recipe);
    // As many uses are left as are asked for, so only the other reasons can remain.
    use.Left = use.Times;
    return TextOf(use, recipe);
}
std::string Recipes::FromLevel(const Recipe& recipe) {
    return WithLevel("UI.MAKE.LIMIT.LEVEL", recipe);
}
bool Recipes::CanMake(const Recipe& recipe) {
    // One sufficient material fills a slot. A slot without choices is never filled, while a recipe
    // without slots needs nothing from the bag.
    const auto isFilled = [](const Dictionary<int, int>& slot) {
        for (const auto& [material, number] : slot)
            if (Holds(Needed(material, number), 1)) return true;
        return false;
    };
    const List<Dictionary<int, int>>& slots = recipe.dic_MakeItemList;
    return !WhyNotMade(UseOf(recipe)) && std::all_of(slots.begin(), slots.end(), isFilled);
}

// An item without a row gives an empty name. The number of pieces is added only from 2 on, and
// never for equipment. The closing tag at the end belongs to the colour with which the text
// begins.
std::string Recipes::NameOf(const Recipe& recipe, int item, int pieces) {
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    const auto* row = items.Find(item);
    if (!row) return "";
    const std::string name = row->GetName(recipe.iMakeItem_SuccessBoundType);
    const bool areSeveral = !Game().IsEquip(item) && pieces > 1;
    return items.GetColorBaseOnItemRank(item) + (areSeveral ? PiecesText(name, pieces) : name) + "</color>";
}
