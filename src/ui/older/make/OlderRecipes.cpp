/*
 * Translates the newer window's recipes into the rows that the older window reads. Read must run
 * before the table is used; it starts from an empty table and files each row under the item that a
 * success gives. Prices aren't copied in full but asked of the newer recipe, through the index
 * kept in the row.
 */
#include "ui/older/make/OlderRecipes.h"

#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "ui/make/Recipes.h"
#include "ui/older/make/ItemMakeUIContainer.h"
#include "ui/older/make/KindTabs.h"

TextData_ItemMakeInfo& GetTextData_ItemMakeInfo() {
    static TextData_ItemMakeInfo recipes;
    return recipes;
}

// Looks the newer recipe up on each call; 0 means that there is none with this index, not that
// making is free.
int64_t _TextData_ItemMakeInfo::PriceOf(int tries) const {
    const Recipes::Recipe* recipe = Recipes::Find(iItemMake_Index);
    return recipe ? recipe->Terms().PriceOf(tries) : 0;
}

// Where the player can choose between materials in the newer window, this takes the first choice.
static _TextData_ItemMakeInfo OlderRecipe(const Recipes::Recipe& row, const _TextData_ItemInfo_New& item) {
    // Dishes have no main tab of their own here and go under Etc. For the others, the type is
    // itself used as the number of the main tab.
    const bool isDish = row.iMakeItem_Type == row.Dishes;
    _TextData_ItemMakeInfo recipe;
    recipe.iItemMake_Index = row.iMakeItem_Index;
    recipe.iItemMake_Tab = isDish ? ToInt(ItemMakeUIContainer_MainTab::Etc) : row.iMakeItem_Type;
    recipe.iItemMake_DetailType = item.iItem_DetailType;
    // Needs iItemMake_Tab, which is set above, because the search covers only the tabs below it.
    recipe.iItemMake_DetailTab = DetailTabOf(recipe.iItemMake_Tab, ItemDetailType{item.iItem_DetailType});
    recipe.NeedCoin = row.Terms().Coins;
    recipe.SucPer = row.Terms().Success() / 100;
    for (const auto& slot : row.dic_MakeItemList) {
        if (slot.Empty()) continue;
        const auto& [material, number] = *slot.begin();
        const Recipes::Material needed = Recipes::Needed(material, number);
        recipe.dicItem_Material.Set(material, ItemMakeMaterial{needed.Count, needed.Step.value_or(0)});
    }
    return recipe;
}
void TextData_ItemMakeInfo::Read() {
    m_dicTextData_ItemMakeInfo.Clear();
    for (const auto& [index, row] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New) {
        // A recipe whose item isn't in the item table is left out, as its kind, and so its tab,
        // can't be told.
        const _TextData_ItemInfo_New* item = Items().Find(row->iMakeItem_SuccessIndex);
        if (item && !m_dicTextData_ItemMakeInfo.Contains(item->iItem_Index)) // an item's first recipe counts
            m_dicTextData_ItemMakeInfo.Add(item->iItem_Index, OlderRecipe(*row, *item));
    }
}
