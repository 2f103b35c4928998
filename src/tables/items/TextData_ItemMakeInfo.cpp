/*
 * Reads two tables, the recipes for making items and the dishes that have to be learned, and
 * answers questions about them. Each table is registered with its getter and its reader, and a
 * reader empties its object before it fills it. A recipe is one row object that several
 * dictionaries point to, so a change to it shows in each of them. Chances and prices stay as the
 * table has them until Terms() works out what holds.
 */
#include "tables/items/TextData_ItemMakeInfo.h"

#include "game/texts/CountTexts.h"
#include "tables/TableReader.h"

TextData_ItemMakeInfo_New& TextDataHolder::GetTextData_ItemMakeInfo_New() {
    return Held<TextData_ItemMakeInfo_New>();
}
static const TableResource itemMakeInfo_New("Harvolen_ItemMakeInfo", TextDataHolder::GetTextData_ItemMakeInfo_New,
                                            &TextData_ItemMakeInfo_New::ReadTextData);

bool TextData_ItemMakeInfo_New::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Materials1 = 9, Price = 21 };
        auto* recipe = NewRow<_TextData_ItemMakeInfo_New>();
        row.Read(0, recipe->iMakeItem_Index, recipe->iMakeItem_Type, recipe->iMakeItem_SubType, recipe->iMakeItem_Job,
                 recipe->iMakeItem_GreatSuccessIndex, recipe->iMakeItem_GreatSuccessLevel,
                 recipe->iMakeItem_SuccessIndex, recipe->iMakeItem_SuccessLevel);
        // Six slots of two columns each, from 9 to 20: the items, then their counts.
        for (int column = Materials1; column < Price; column += 2) {
            // A cell can hold several parts, which belong together by position: items 11 and 12
            // with counts 3 and 5 mean three of 11 or five of 12.
            CellParts items = row[column].Split(), counts = row[column + 1].Split();
            // Unused slots are left out, so an index in dic_MakeItemList needn't be the number of
            // the slot in the table.
            if (items[0].Int() == 0) continue;
            Dictionary<int, int> slot;
            for (int i = 0; i < items.Count(); ++i)
                if (int item = items[i].Int()) slot.Add(item, counts[i].Int());
            recipe->dic_MakeItemList.Add(std::move(slot));
        }
        row.Read(Price, recipe->iMakeItem_Goods, recipe->iMakeItem_GreatSuccessRate, recipe->iMakeItem_SuccessRate,
                 recipe->iMakeItem_Notice, recipe->iMakeItem_LimitUnit, recipe->iMakeItem_LimitInitType,
                 recipe->iMakeItem_LimitCount, recipe->iMakeItem_StartData, recipe->iMakeItem_EndData,
                 recipe->iLimitLevel);
        if (recipe->iMakeItem_Type != recipe->Dishes) dic_OpenTab.Set(recipe->iMakeItem_Type, 1);
        // If a number or a result occurs again, the first row read stays in the dictionary. A
        // search by item therefore finds only one of several recipes for it, and only by its usual
        // result, not by that of a great success.
        if (!m_dicTextData_ItemMakeInfo_New.Contains(recipe->iMakeItem_Index))
            m_dicTextData_ItemMakeInfo_New.Add(recipe->iMakeItem_Index, recipe);
        if (!m_dicTextData_ItemMakeInfo_To_ItemIndex.Contains(recipe->iMakeItem_SuccessIndex))
            m_dicTextData_ItemMakeInfo_To_ItemIndex.Add(recipe->iMakeItem_SuccessIndex, recipe);
        successIndex.insert({recipe->iMakeItem_SuccessIndex, recipe->iMakeItem_GreatSuccessIndex});
    });
}

MakingTerms _TextData_ItemMakeInfo_New::Terms() const {
    return TermsOfMaking(iMakeItem_Goods, iMakeItem_GreatSuccessRate, iMakeItem_SuccessRate, iMakeItem_SuccessLevel);
}
std::string TextData_ItemMakeInfo_New::GetSuccessRate(int fRate) {
    // Dividing as double keeps the fraction: a quarter of Certain gives 0.25, where whole numbers
    // would give 0.
    return ChanceText(static_cast<double>(fRate) / MakingTerms::Certain, WholePercent);
}

// --- Dishes that have to be learned

TextData_CookRecipe& TextDataHolder::GetTextData_CookRecipeInfo() {
    return Held<TextData_CookRecipe>();
}
static const TableResource cookRecipeInfo("Harvolen_CookRecipe", TextDataHolder::GetTextData_CookRecipeInfo,
                                          &TextData_CookRecipe::ReadTextData);

bool TextData_CookRecipe::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        constexpr int NoRecipe = 1001;
        // This row is no recipe. Left in, it could be returned by RecipeFor.
        if (row.Id() == NoRecipe) return;
        auto* recipe = NewRow<_TextData_CookRecipe>();
        row.Read(0, recipe->iRecipe_Index, recipe->iCook_Index);
        m_dicTextData_CookRecipeInfo.Add(recipe->iRecipe_Index, recipe);
    });
}
// The dictionary is ordered by recipe and not by dish, so this goes through its rows until one has
// the dish.
int TextData_CookRecipe::RecipeFor(int dish) const {
    for (const auto& [index, recipe] : m_dicTextData_CookRecipeInfo)
        if (recipe->iCook_Index == dish) return index;
    return 0;
}
