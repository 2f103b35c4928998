#include "tables/items/TextData_SelectBoxInfo.h"

#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- Boxes

TextData_SelectBoxInfo& TextDataHolder::GetTextData_SelectBoxInfo() {
    return Held<TextData_SelectBoxInfo>();
}
static const TableResource selectBoxInfo("Harvolen_SelectBoxInfo", TextDataHolder::GetTextData_SelectBoxInfo,
                                         &TextData_SelectBoxInfo::ReadTextData);

bool TextData_SelectBoxInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        int index, item, count, bound;
        row.Read(0, index, item, count, bound);
        if (!m_dicTextData_SelectBoxInfo.Contains(index))
            m_dicTextData_SelectBoxInfo.Add(index, NewRow<_TextData_SelectBoxInfo>())->_i32Index = index;
        _TextData_SelectBoxInfo& box = *m_dicTextData_SelectBoxInfo[index];
        box._List_i32_ItemIndex.Add(item);
        box._List_i32_ItemCount.Add(count);
        box._List_i32_ItemBounType.Add(bound != 0);
    });
}
int _TextData_SelectBoxInfo::PiecesOf(int place) const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(_List_i32_ItemIndex[place]);
    return item && item->IsEquipment() ? 1 : std::max(_List_i32_ItemCount[place], 1);
}

// --- Alchemy

TextData_Alchemy& TextDataHolder::GetTextData_Alchemy() {
    return Held<TextData_Alchemy>();
}
static const TableResource alchemy("Harvolen_AlchemyDraw", TextDataHolder::GetTextData_Alchemy,
                                   &TextData_Alchemy::ReadTextData);

bool TextData_Alchemy::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        // The first of five columns each, for the ranks 2 to 6.
        enum Column { Material2 = 5, Out2 = 10, Weight2 = 15, Draws2 = 20 };
        constexpr int LowestRank = 2, HighestRank = 6;
        auto* draw = NewRow<_TextData_Alchemy>();
        row.Read(0, draw->iIndex, draw->iBelonging, draw->iPointMin, draw->iPointMax, draw->iResetCost);
        for (int rank = LowestRank; rank <= HighestRank; ++rank) {
            const int place = rank - LowestRank, materials = row[Material2 + place].Int(),
                      chance = row[Weight2 + place].Int();
            draw->dic_EssentialRank.Add(rank, materials);
            for (int i = 0; i < materials; ++i) draw->List_EssentialRank.Add(rank);
            draw->dic_OutltemRank.Add(rank, row[Out2 + place].Int());
            draw->dic_ProbRank.Add(rank, chance);
            draw->iProbMax += chance;
            if (chance != 0) draw->List_GachaRate.Add(row[Draws2 + place].Int());
        }
        m_dicTextData_AlchemyDraw.Add(draw->iIndex, draw);
        if (draw->iBelonging == 0) iLastNoneBoundTypeIndex = draw->iIndex;
    });
}
List<const _TextData_Alchemy*> TextData_Alchemy::RowsOf(bool isBound) const {
    List<const _TextData_Alchemy*> rows;
    for (const auto& [index, row] : m_dicTextData_AlchemyDraw)
        if ((index > iLastNoneBoundTypeIndex) == isBound) rows.Add(row);
    return rows;
}

// --- Recipes

TextData_CookRecipe& TextDataHolder::GetTextData_CookRecipeInfo() {
    return Held<TextData_CookRecipe>();
}
static const TableResource cookRecipeInfo("Harvolen_CookRecipe", TextDataHolder::GetTextData_CookRecipeInfo,
                                          &TextData_CookRecipe::ReadTextData);

bool TextData_CookRecipe::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        constexpr int NoRecipe = 1001;
        if (row.Id() == NoRecipe) return;
        auto* recipe = NewRow<_TextData_CookRecipe>();
        row.Read(0, recipe->iRecipe_Index, recipe->iCook_Index);
        m_dicTextData_CookRecipeInfo.Add(recipe->iRecipe_Index, recipe);
    });
}

// --- How much stats are worth

TextData_StatWeight& TextDataHolder::GetTextData_StatWeight() {
    return Held<TextData_StatWeight>();
}
static const TableResource statWeight("Harvolen_StatWeight", TextDataHolder::GetTextData_StatWeight,
                                      &TextData_StatWeight::ReadTextData);

bool TextData_StatWeight::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Job = 2, Strength };
        Dictionary<CHARACTER_STAT, float> weights;
        int column = Strength;
        for (CHARACTER_STAT stat : {CHARACTER_STAT::STR, CHARACTER_STAT::DEX, CHARACTER_STAT::WIS, CHARACTER_STAT::INT,
                                    CHARACTER_STAT::CON, CHARACTER_STAT::CHA})
            weights.Add(stat, static_cast<float>(row[column++].Int()) / 1000);
        m_dicTextData_StatWeight.Add(row[Job].Int(), std::move(weights));
    });
}
float TextData_StatWeight::GetStatWeight(int Stat) const {
    Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    const auto* weights = me ? m_dicTextData_StatWeight.Find(ToInt(me->_Job)) : nullptr;
    return weights ? weights->Get(static_cast<CHARACTER_STAT>(Stat)) : 0;
}
