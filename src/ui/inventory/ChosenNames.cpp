/*
 * Adds up the chosen stacks by the name that the player reads, and joins the sums into one text.
 */
#include "ui/inventory/ChosenNames.h"

#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"

std::string ChosenNames(const Dictionary<std::shared_ptr<ItemLiveData_New>, int>& chosen) {
    constexpr int MostKinds = 3;
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    Dictionary<std::string, int> kinds; // how many of each, by name
    // Entries without an item or a table row are skipped. Stacks of 2 and 3 under the same name
    // become one entry of 5.
    for (const auto& [item, count] : chosen)
        if (const auto* row = item ? table.Find(item->index) : nullptr)
            kinds.Ensure(row->NameInText(row->IsEquipment() && item->boundType, item->reinforcement)) += count;
    List<std::string> names;
    for (const auto& [name, count] : kinds) names.Add(PiecesText(name, count));
    return ListWithRest(names, MostKinds);
}
