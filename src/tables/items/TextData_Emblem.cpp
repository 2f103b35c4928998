/*
 * Reads the emblems, their options and the slots of equipment into one shared object, and the
 * costs of succession into a second one. The three tables of the first object have their own
 * readers, which fill separate dictionaries and can run in any order. Lookups build a key from
 * type, rank and, for options, a sub-index. That key must have the same order as the one used
 * while reading.
 */
#include "tables/items/TextData_Emblem.h"

#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_Emblem& TextDataHolder::GetTextData_EmblemInfo() {
    return Held<TextData_Emblem>();
}
static const TableResource emblemInfo("Harvolen_EmblemInfo", TextDataHolder::GetTextData_EmblemInfo,
                                      &TextData_Emblem::ReadTextData);
static const TableResource emblemOptions("Harvolen_EmblemOptionInfo", TextDataHolder::GetTextData_EmblemInfo,
                                         &TextData_Emblem::ReadTextData_Option);
static const TableResource emblemSlots("Harvolen_EmblemSlotInfo", TextDataHolder::GetTextData_EmblemInfo,
                                       &TextData_Emblem::ReadTextData_Slot);

// Only the dictionaries of this table are cleared. Resetting the whole object, as the succession
// table does, would throw away the options and slots that the other two readers may have filled
// already.
bool TextData_Emblem::ReadTextData(std::string_view text) {
    m_dict_emblem.Clear();
    m_dict_emblemByTypeRank.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Icon = 3 };
        auto* emblem = NewRow<_TextData_Emblem>();
        row.Read(0, emblem->iIndex, emblem->iType);
        row.Read(Icon, emblem->strIcon, emblem->iRank, emblem->iOptionGroup);
        emblem->strName = Localization::Translate(fmt::format("TextData.EmblemInfo.Name.{}", emblem->iIndex));
        // The key has three numbers, but just two are given here. GetEmblemInfo leaves out the
        // same one, so both keys match.
        m_dict_emblemByTypeRank.Add({emblem->iType, emblem->iRank}, emblem);
        m_dict_emblem.Add(emblem->iIndex, emblem);
    });
}
// The pools must be cleared with the rest, since their lists grow with each row: a second read
// would otherwise put every option into its pool twice.
bool TextData_Emblem::ReadTextData_Option(std::string_view text) {
    m_dict_emblemOption.Clear();
    m_dict_emblemOptionByIndex.Clear();
    m_dict_emblemOptionPool.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* option = NewRow<_TextData_EmblemOption>();
        row.Read(0, option->iIndex, option->strName, option->iRank, option->iType, option->iPoolGroupIndex,
                 option->iSubIndex, option->iMainOption, option->iValue, option->iPercent);
        // The row has the rank before the type, but the key has the type first, as GetOptionInfo
        // expects it. Swapping them here alone would make lookups miss or find another option.
        m_dict_emblemOption.Add({option->iType, option->iRank, option->iSubIndex}, option);
        m_dict_emblemOptionByIndex.Add(option->iIndex, option);
        m_dict_emblemOptionPool.Ensure(option->iPoolGroupIndex).Add(option);
    });
}
bool TextData_Emblem::ReadTextData_Slot(std::string_view text) {
    m_dict_emblemSlot.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Open1 = 3, Shapes1, Material = 11 };
        auto* slot = NewRow<_TextData_EmblemSlot>();
        row.Read(0, slot->iIndex, slot->iType, slot->iRank);
        constexpr int ColumnsOfEach = 2;
        // The two columns of a place stand side by side: place 0 uses 3 and 4, place 1 uses 5 and
        // 6. Before the material in column 11 there is room for four places, so raising the limit
        // beyond that needs a wider table.
        for (int place = 0; place < Limits::EmblemSlots; ++place) {
            auto& chances = slot->percentInfos[place];
            chances.iOpenPercent = row[Open1 + ColumnsOfEach * place].Int();
            const CellParts shapes = row[Shapes1 + ColumnsOfEach * place].Split();
            // The cell may list more or fewer shapes than the array holds. Extra parts are
            // ignored, and shapes that the cell lacks keep their initial chance.
            for (int shape = 0; shape < std::min(shapes.Count(), Limits::EmblemShapes); ++shape)
                chances.iTypePercents[shape] = shapes[shape].Int();
        }
        row.Read(Material, slot->iItemIndex, slot->iItemValue);
        m_dict_emblemSlot.Add({slot->iType, slot->iRank}, slot);
    });
}

const _TextData_Emblem* TextData_Emblem::GetEmblemInfo(int type, int rank) const {
    return m_dict_emblemByTypeRank.Get({type, rank});
}
const _TextData_EmblemOption* TextData_Emblem::GetOptionInfo(int type, int rank, int subIndex) const {
    return m_dict_emblemOption.Get({type, rank, subIndex});
}
const _TextData_EmblemSlot* TextData_Emblem::GetSlotInfo(int type, int rank) const {
    return m_dict_emblemSlot.Get({type, rank});
}

// --- Succession

TextData_EmblemSuccessionInfo& TextDataHolder::GetTextData_EmblemSuccessionInfo() {
    return Held<TextData_EmblemSuccessionInfo>();
}
static const TableResource emblemSuccessionInfo("Harvolen_EmblemSuccessionInfo",
                                                TextDataHolder::GetTextData_EmblemSuccessionInfo,
                                                &TextData_EmblemSuccessionInfo::ReadTextData);

// This object is filled by a single table, so it can be reset as a whole.
bool TextData_EmblemSuccessionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* step = NewRow<_TextData_EmblemSuccessionInfo>();
        row.Read(0, step->iIndex, step->iRank, step->iMaterial_Index, step->iMaterial_BoundIndex,
                 step->iMaterial_Value);
        // As the index is also the item's rank, the cost can be looked up directly by rank.
        m_dicTextData_EmblemSuccessionInfo.Add(step->iIndex, step);
    });
}
