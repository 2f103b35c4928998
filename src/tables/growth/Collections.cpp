/*
 * Reads the collections of guardians and of transforms, two tables with the same columns, so a
 * change to the layout of one usually concerns the other. Each row gives an index and a class, up
 * to eight conditions and up to three stats, while the name comes from the translations by row id.
 * The shared readers in Columns.cpp turn the cells into lists.
 */
#include "game/GameMain.h"
#include "tables/growth/Columns.h"
#include "tables/growth/TextData_SinSuCollectionInfo.h"
#include "tables/growth/TextData_TransformCollectionInfo.h"

// Growth_NotBuilt.cpp defines this getter too, but as weak. The linker takes this definition when
// both are linked, and the same goes for the transform getter below.
TextData_SinSuCollectionInfo& TextDataHolder::GetTextData_SinSuCollectionInfo() {
    return Held<TextData_SinSuCollectionInfo>();
}
static const TableResource sinSuCollectionInfo("Harvolen_SinSuCollectionInfo",
                                               TextDataHolder::GetTextData_SinSuCollectionInfo,
                                               &TextData_SinSuCollectionInfo::ReadTextData);

TextData_TransformCollectionInfo& TextDataHolder::GetTextData_TransformCollectionInfo() {
    return Held<TextData_TransformCollectionInfo>();
}
static const TableResource transformCollectionInfo("Harvolen_TransformCollectInfo",
                                                   TextDataHolder::GetTextData_TransformCollectionInfo,
                                                   &TextData_TransformCollectionInfo::ReadTextData);

bool TextData_SinSuCollectionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* one = NewRow<_TextData_SinSuCollectionInfo>();
        row.Read(0, one->iSinSuCollection_Index, one->iSinSuCollection_Class);
        one->strSinSuCollection_Name =
            GameMain::GetTranslationFile(fmt::format("TextData.SinSuCollectionInfo.SujibName.{}", row.Id()));
        // Eight cells, columns 3 to 10. Zeros are dropped, so 5, 0, 7 becomes a list of 5 and 7,
        // and a place in the list doesn't tell the column.
        one->List_SinSuCollectionCondition = ReadNonZero(row, 3, 8);
        one->dicSinSuCollection_Stat = ReadCollectionStats(row, 11);
        m_dicTextData_SinSuCollectionInfo.Add(row.Id(), one);
        // One row of class 0 is enough to set this; later rows can't clear it again.
        IsSujibEvent |= one->iSinSuCollection_Class == 0;
    });
}

bool TextData_TransformCollectionInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* one = NewRow<_TextData_TransformCollectionInfo>();
        row.Read(0, one->iTransformCollection_Index, one->iTransformCollection_Class);
        one->strTransformCollection_Name =
            GameMain::GetTranslationFile(fmt::format("TextData.TransformCollection.Name.{}", row.Id()));
        one->List_TransformCollectionCondition = ReadNonZero(row, 3, 8);
        // Three pairs at most, so this reads no further than column 16.
        one->dicTransformCollection_Stat = ReadCollectionStats(row, 11);
        m_dicTransformCollectionInfo.Add(row.Id(), one);
        IsSujibEvent |= one->iTransformCollection_Class == 0;
    });
}
